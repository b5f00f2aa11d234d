// Another player's card, and the dialog with the details that this player has made public.
#pragma once
#include "community/friends/lists/friend_item.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/personal_details.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// The card, "PlayerInfo".
class PlayerInfo : public DialogBehaviour {
 public:
  // ---- the player who is shown
  void setUserInfo(int userId);  // requests the details; until they arrive, shows what the lists know
  void setUserInfo(const Ref<UserInfoBean>& userInfo);
  void setDetailedUserInfo(const Ref<DetailedUserInfo>& detailedUserInfo);
  void setVisitType(int type) { visitType = type; }
  int getUserId() const;  // -1 until something is known about the player
  std::string getNickName() const;
  void refreshButton();

  // ---- buttons. Until something is known about the player, they ask to wait. A disabled one tells the reason.
  void onEvent_but_Follow(Node*);
  void onEvent_but_Flower(Node*);
  void onEvent_but_Shelf(Node*);
  void onEvent_but_Visit(Node*);
  void onEvent_InviteCode(Node*);
  void onEvent_Family(Node*);
  void onEvent_VoiceSign(Node*);
  void showMovingPicture();

  void onCreate() override;
  void onDestroy() override;

  Ptr<Label> label_Content;  // the shown player's sign
  Ptr<PersonalDetails> details;
  Ref<Avatar> avatar;  // null if the player came from a list, whose entry has its own picture
  Ptr<PellixButton> but_Follow, but_Flower, but_Shelf, but_Visit;
  // "gou": tick. Invite code and family, which each player can hide.
  Ptr<Node> gou0node, gou1node;
  Ptr<Label> gou0label, gou1label;
  int visitId = 0;
  Ref<UserInfoBean> userInfoBean;
  Ref<DetailedUserInfo> detailsBean;
  int visitType = FriendList::visitors;

 private:
  Ref<UserInfo> record() const;
  void fetchPicture(int64_t changeTime, int frame);
  void showRecord();
};

// The public details, "Set/FriendUserInfoDialog".
class FriendUserInfoDialog : public DialogBehaviour {
 public:
  void setUserInfo(const Ref<UserInfo>& player);
  void onCreate() override;

  Ptr<Label> label_Name, label_Sex;
  Ptr<Node> obj_Man, obj_Woman;
  Ptr<Label> label_Age, label_Phone, label_QQ, label_Mail;
  Ref<UserInfo> userInfo;
};

}  // namespace game
