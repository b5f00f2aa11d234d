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
  void addFriendItem(const Ref<UserInfoBean>& userInfo);  // the new row ignores taps until the page is filled again
  void removeFriendItem(int userId);
  void onCreate() override;

  Ptr<Node> friendItem;  // the rows' template

 protected:
  virtual int listKind() const = 0;  // a value of `FriendList`
  virtual void deleteRow(const Ref<UserInfoBean>& player) {}
  GridAdapter::Entries rowsOf(const ProfileList& players);
  void fill(const ProfileList& players, bool keepsPlace = false);
  static ProfileList withoutBlocked(const ProfileList& players);
};

class Friend_Panel_Fans : public PlayerListPage {
 public:
  void initData();
  void uiUpdate() override;  // requests more fans at the end of the list

  bool isRequest = false;  // true while a request is pending, and after the last page

 private:
  int listKind() const override { return FriendList::fans; }
};

class Friend_Panel_Visitor : public PlayerListPage {
 public:
  void initData();

 private:
  int listKind() const override { return FriendList::visitors; }
};

class Friend_PanelCommand : public PlayerListPage {
 public:
  void initData();

 private:
  int listKind() const override { return FriendList::recommended; }
};

class Friend_PanelNear : public PlayerListPage {
 public:
  enum { EVERYBODY, MEN, WOMEN };
  void initData();
  void onEvent_PopupEvent(int index);
  void onCreate() override;

  Ptr<PellixPopupList> popupList;
  int orderIndex = EVERYBODY;

 private:
  int listKind() const override { return FriendList::nearby; }
  ProfileList orderGrid(const ProfileList& players) const;  // players who hide their gender are always listed
};

class Friend_Panel_Add : public PlayerListPage {
 public:
  void initData();
  void onEvent_but_Search(Node*);

  Ptr<TextInput> searchInput;

 private:
  int listKind() const override { return FriendList::found; }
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
  void deleteRow(const Ref<UserInfoBean>& player) override;
  void setEditing(bool editing);
};

class Friend_PanelTheme : public FriendPage {
 public:
  void initData();

  Ptr<Node> themeItem;
};

}  // namespace game
