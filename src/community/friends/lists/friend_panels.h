// The pages of the friends' window. Those for followed players and for invitations have files of their own.
#pragma once
#include "community/friends/lists/friend_item.h"
#include "engine/text/input.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// A page with a bar at the top and a list below it.
class FriendPage : public GridItem {
 public:
  void onCreate() override;

  Ptr<GridAdapter> grid;

 protected:
  virtual void fitBarToScreen();
};

// A page whose list shows players.
class PlayerListPage : public FriendPage {
 public:
  void initData() { fill(players()); }
  void addFriendItem(const Ref<UserInfoBean>& userInfo);
  void removeFriendItem(int userId);
  void onCreate() override;

  Ptr<Node> friendItem;  // the rows' template

 protected:
  virtual int listKind() const = 0;       // a value of `FriendList`
  virtual ProfileList known() const = 0;  // the player's list from which the page is filled
  virtual ProfileList players() const { return withoutBlocked(known()); }  // whom the page shows, in their order
  virtual void deleteRow(const Ref<UserInfoBean>& player) {}
  GridAdapter::Entries rowsOf(const ProfileList& players);
  void fill(const ProfileList& players, bool keepsPlace = false);
  static ProfileList withoutBlocked(const ProfileList& players);
};

class Friend_Panel_Fans : public PlayerListPage {
 public:
  void uiUpdate() override;  // requests more fans at the end of the list

  bool isRequest = false;  // true while a request is pending, and after the last page

 private:
  int listKind() const override { return FriendList::fans; }
  ProfileList known() const override { return UserBean::own()->friends.fans; }
};

class Friend_Panel_Visitor : public PlayerListPage {
  int listKind() const override { return FriendList::visitors; }
  ProfileList known() const override { return UserBean::own()->friends.visitor; }
};

class Friend_PanelCommand : public PlayerListPage {
 public:
  void onCreate() override;

 private:
  int listKind() const override { return FriendList::recommended; }
  ProfileList known() const override { return UserBean::own()->friends.recommandUsers; }
  ProfileList players() const override;
};

class Friend_PanelNear : public PlayerListPage {
 public:
  enum { EVERYBODY, MEN, WOMEN };
  void onEvent_PopupEvent(int index);
  void onCreate() override;

  Ptr<PellixPopupList> popupList;
  int orderIndex = EVERYBODY;

 private:
  int listKind() const override { return FriendList::nearby; }
  ProfileList known() const override { return UserBean::own()->friends.nearbyUsers; }
  ProfileList players() const override;
  ProfileList orderGrid(const ProfileList& players) const;  // players who hide their gender are always listed
};

class Friend_Panel_Add : public PlayerListPage {
 public:
  void onEvent_but_Search(Node*);
  void onCreate() override;

  Ptr<TextInput> searchInput;

 private:
  int listKind() const override { return FriendList::found; }
  ProfileList known() const override { return UserBean::own()->friends.searchUsers; }
};

class Friend_Panel_Block : public PlayerListPage {
 public:
  void initData();
  void onEvent_but_Edit(Node*) { setEditing(!isEditor); }
  void uiUpdate() override;

  Ptr<Label> label_Editor;
  bool isEditor = false;

 private:
  int listKind() const override { return FriendList::blocked; }
  ProfileList known() const override { return UserBean::own()->friends.blockedUsers; }
  ProfileList players() const override { return known(); }
  void deleteRow(const Ref<UserInfoBean>& player) override;
  void setEditing(bool editing);
};

class Friend_PanelTheme : public FriendPage {
 public:
  void initData();

  Ptr<Node> themeItem;
};

}  // namespace game
