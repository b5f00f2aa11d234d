// The page of invitations: the player's own code, the code of the inviter, and a slot for each player who was invited.
#pragma once
#include "community/friends/lists/friend_panels.h"
#include "defs/rows/shops.h"
#include "model/beans/people/friends.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_attach.h"

namespace game {

class Friend_Panel_Visit : public FriendPage {
 public:
  void initData();

  void onEvent_but_Share(Node*);
  void onEvent_enterFriendCode(Node*);
  void onEvent_but_UseVivide(Node*);  // "vivide": the invite code
  void onEvent_but_getReward(Node*);

  void onCreate() override;
  void onStart() override;

  Ptr<Node> obj_mycode;
  Ptr<Label> label_MyCode;
  Ptr<PellixButton> shareBut;
  Ptr<Node> obj_othercode, input_OtherVisit;
  Ptr<Label> label_FriendCode, label_FriendName;
  Ptr<PellixButton> getVivide;
  Ptr<Label> Label_VisitCount;
  Ptr<Node> friendItem;    // the template of a slot
  Ref<UserInfo> userInfo;  // the inviter; null until known

 private:
  void init_inviteCode();
  void sendGetPromoName(const std::string& code);
  void showInviter(const Ref<UserInfo>& inviter);
};

struct Friend_Panel_VisitItem_Data : GridItem_Data {  // `id` is the slot's index
  Ref<PomInvite> pomInvite;                           // null if the slot was never taken
};

// One slot, "Friend/InvitFriendItem".
class Friend_Panel_VisitItem : public GridItem {
 public:
  void setInvitBean();
  void setRewardShow();
  void refreshButton();
  bool isCouldDelect() const;
  void sendGetReward(int rewardIndex);

  void onEvent_getReward0(Node*);
  void onEvent_getReward1(Node*);
  void onEvent_Del(Node*);

  void initItem(const Ref<GridItem_Data>& data) override;
  void onCreate() override;

  Ptr<RewardItem_Count> rewardItem1, rewardItem2;
  Ptr<FriendItem> obj_FriendItem;
  Ref<PomInvite> invitBean;
  int index = 0;
  Ptr<Label> label_Reward0Desc, label_Reward1Desc;
  Ptr<PellixButton> button_Reward0, button_Reward1, button_Del;
  Ref<Friend_Panel_VisitItem_Data> temp;
  Ref<InviteBean> invitDef;
  bool isCouldgetReward0 = false, isCouldgetReward1 = false;

 private:
  bool isTaken() const { return invitBean && invitBean->inviteUserId > 0; }
  bool hasLevelFor(int rewardIndex) const;
  bool showReward(int rewardIndex, RewardItem_Count& cell, PellixButton& button);  // returns whether it can be claimed
};

// "Friend/InviteDialog": lists the rewards of all slots.
class InviteDialogInterface : public DialogBehaviour {
 public:
  void initList();
  void onCreate() override;
  void onStart() override { initList(); }

  Ptr<Node> item;
  Ptr<GridAttach> grid;
};

class InviteDialogItem : public Component {
 public:
  void setInviteBean(const Ref<InviteBean>& bean);

  Ptr<Label> label_Tip;
};

}  // namespace game
