// The pages of the friends' window. Those of the follows and of the invitations have files of their own.
#pragma once
#include "community/friends/lists/friend_item.h"
#include "engine/text/input.h"
#include "model/player/user_bean.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// A list on its ground, below a bar.
class FriendPage : public GridItem {
 public:
  void onCreate() override;

  Ptr<GridAdapter> grid;

 protected:
  virtual void fitBarToScreen();
};

// One whose rows are players.
class PlayerListPage : public FriendPage {
 public:
  void addFriendItem(const Ref<UserInfoBean>& userInfo);  // it hears no taps until the page is filled anew
  void removeFriendItem(int userId);
  void onCreate() override;

  Ptr<Node> friendItem;  // the rows' template

 protected:
  virtual int listKind() const = 0;  // of `FriendList`
  virtual void deleteRow(const Ref<UserInfoBean>& player) {}
  GridAdapter::Entries rowsOf(const ProfileList& players);
  void fill(const ProfileList& players, bool keepsPlace = false);
  static ProfileList withoutBlocked(const ProfileList& players);
};

class Friend_Panel_Fans : public PlayerListPage {
 public:
  void initData();
  void uiUpdate() override;  // at the list's end, asks for more

  bool isRequest = false;  // a page is on its way, or there is no further one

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
  ProfileList orderGrid(const ProfileList& players) const;  // those who hide their gender always stay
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
