// The first page of the friends' window: the players whom the player follows, filtered by name and group, in a chosen
// order.
#pragma once
#include "community/friends/lists/friend_panels.h"

namespace game {

class Friend_PanelFollow : public PlayerListPage {
 public:
  void initData(bool isKeepPosition);
  void refreshnum();
  static ProfileList filtergrid(const ProfileList& dataBean, int groupindex);  // group 0 stands for all

  void onEvent_but_Search(Node*);
  void onEvent_PopupEvent(int index);
  void onEvent_PopupEventg(int index);
  void onEvent_buttonReviseName(Node*);
  void onEvent_but_Edit(Node*) { setEditing(!isEditor); }
  void onEvent_but_Random(Node*);

  void onCreate() override;
  void uiUpdate() override;

  Ptr<TextInput> searchInput;
  Ptr<Label> label_Random;
  Ptr<FriendItem> officFriend;  // the guide's card, beside the list
  Ptr<Label> label_Editor, label_FollowSum;
  Ptr<PellixPopupList> popupList, popupListg;  // the choices of order and of group
  Ptr<Node> reviseObj;
  bool isEditor = false;
  int orderIndex = 0, groupindex = 0;

 private:
  int listKind() const override { return FriendList::follows; }
  ProfileList known() const override { return UserBean::own()->friends.follow; }
  ProfileList players() const override;
  void fitBarToScreen() override;
  void deleteRow(const Ref<UserInfoBean>& player) override;
  void pinGuide();
  void setEditing(bool editing);
};

}  // namespace game
