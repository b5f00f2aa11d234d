// The small dialogs that belong to the lists of players.
#pragma once
#include "community/friends/lists/friend_item.h"
#include "engine/touch/buttons.h"
#include "player/user_bean.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// "Friend/FriendHandleDialog": the actions for a player, shown beside the player's card.
class FriendHandleDialog : public DialogBehaviour {
 public:
  static inline Ptr<FriendHandleDialog> instance;

  void setUserInfoBean(Node* row, const Ref<UserInfoBean>& player, int type);

  void onEvnet_but_Visit(Node*);
  void onEvnet_but_Details(Node*);
  void onEvnet_but_Chat(Node*);
  void onEvnet_but_FansGroup(Node*);
  void onEvnet_but_CancelFollow(Node*);     // unfollows or follows
  void onEvnet_but_TakeInBlockList(Node*);  // blocks or unblocks

  void onCreate() override;

  Ptr<Sprite> arrow;  // the background, with a pointer to the card
  Ptr<Node> visitObject, ViewDetails, SendPrivateMsg, FansGroup, CancelFans, TakeBlockList;
  Ptr<Label> label_Visit, label_Details, label_MSG, label_FansGroup, label_Fans, label_BlockList;
  int visitType = FriendList::follows;
  Ref<UserInfoBean> userInfo;

 private:
  List<Ptr<Node>> allButtons() const;  // from top to bottom
  void layOutButtons(bool isFollowed);
  void standBeside(Node* row);
  callbackInt thenClose();
};

// "Friend/FriendGroupDialog": puts a player into one of the five groups.
class FriendGroupDialog : public DialogBehaviour {
 public:
  static inline Ptr<FriendGroupDialog> instance;
  // "di": background. Index: group; the first one is grey and marks the group that the player is in.
  static inline const Array<std::string> diname = {"anjiu_huise", "anniu_lvse", "anniu_lvse", "anniu_fense",
                                                   "anniu_zuanshi"};

  void setUserInfoBean(const Ref<UserInfo>& player);
  void onEvnet_but(Node* obj);
  void onCreate() override;

  Array<Ptr<Node>> groupbuts;
  Ref<UserInfo> userInfo;
};

// "Chat/FriendSelectDialog": lets the player pick a friend.
class FriendSelectDialog : public DialogBehaviour {
 public:
  void setExcept(const ProfileList& list) { exceptList = list; }
  void setShowList(const ProfileList& userList, callbackObj callObj);
  void onCreate() override;

  Ptr<GridAdapter> gridAttach;
  Ptr<Node> item;
  ProfileList exceptList;

 private:
  void showFriendsIn(const ProfileList& userList, const callbackObj& callObj);
};

// "Friend/FansTipDialog": lists the new fans, so that the player can follow them, too. After it closes, they no longer
// count as new.
class FansTipDialog : public DialogBehaviour {
 public:
  static inline Ptr<FansTipDialog> instance;
  static FansTipDialog* getInstance() { return instance.get(); }

  void initList();
  void showWhetherAll();
  void onEvent_ToggleAll(Node*);
  void onEvent_but_Confirm(Node* obj);

  void closeDialog(Node* obj) override;
  void onCreate() override;
  void onStart() override;

  Ptr<Toggle> toggleAll;
  Ptr<Node> objItem;
  Ptr<GridAdapter> grid;
};

struct FansTipItem_Data : GridItem_Data {
  Ref<UserInfoBean> userInfo;
};

class FansTipItem : public GridItem {
 public:
  void setSelected(bool flag);
  void onEvent_Selected(Node*);
  void onEvent_ClickItem(Node*);

  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;

  Ptr<Node> bg_Normal, bg_Vip;
  Ptr<Label> label_Title;
  Ptr<HeadIcon> imgNode;
  Ptr<Label> label_Lv;
  Ptr<Node> obj_Selected;
  bool isSelected = true;
  Ref<UserInfoBean> userInfo;
};

// Asks for the group of a player who has just been followed. If that player's restaurant is being visited, updates the
// visit, too.
void showFollowed(const Ref<UserInfo>& followed);

}  // namespace game
