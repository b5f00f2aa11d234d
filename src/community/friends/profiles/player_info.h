// Another player's card, and the details that he has made public.
#pragma once
#include "community/friends/lists/friend_item.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/personal_details.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// "PlayerInfo"
class PlayerInfo : public DialogBehaviour {
 public:
  // ---- who is shown
  void setUserInfo(int userId);  // the server is asked; until it has answered he is shown as lists know him
  void setUserInfo(const Ref<UserInfoBean>& userInfo);
  void setDetailedUserInfo(const Ref<DetailedUserInfo>& detailedUserInfo);
  void setVisitType(int type) { visitType = type; }
  int getUserId() const;  // -1 as long as nothing is known of him
  std::string getNickName() const;
  void refreshButton();

  // ---- until then the buttons ask to wait. A grey one still tells why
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

  Ptr<Label> label_Content;  // his sign
  Ptr<PersonalDetails> details;
  Ref<Avatar> avatar;  // none if he came from a list, whose entry has its own
  Ptr<PellixButton> but_Follow, but_Flower, but_Shelf, but_Visit;
  Ptr<Node> gou0node, gou1node;  // "gou", tick: the two lines that he can switch off, invite code and family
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

// "Set/FriendUserInfoDialog"
class FriendUserInfoDialog : public DialogBehaviour {
 public:
  void setUserInfo(const Ref<UserInfo>& him);
  void onCreate() override;

  Ptr<Label> label_Name, label_Sex;
  Ptr<Node> obj_Man, obj_Woman;
  Ptr<Label> label_Age, label_Phone, label_QQ, label_Mail;
  Ref<UserInfo> userInfo;
};

}  // namespace game
