// The chat's private tab: an avatar for each partner, and the conversation with one of them.
#pragma once
#include "engine/text/label.h"
#include "player/user_info_bean.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/lists/table_adapter.h"

namespace game {

struct PrivateAvatarItem_Data : GridItem_Data {
  explicit PrivateAvatarItem_Data(const Ref<UserInfoBean>& userInfo) : userInfo(userInfo) {}
  Ref<UserInfoBean> userInfo;  // null for the last entry, which adds a partner
};

class PrivateAvatarItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setUserInfoBean(const Ref<UserInfoBean>& partner);
  void uiUpdate() override;

  void onEvent_Click(Node* obj);
  void onEvent_Add(Node* obj);
  void onEvent_Reduce(Node* obj);

  Ptr<ImgNode> imgNode;
  Ptr<Node> button_Add, button_Reduce, flag_New;
  Ref<UserInfoBean> userInfo;
};

class Chat_Panel_Private : public DialogBehaviour {
 public:
  // ---- the partners. They are known even while there is no dialog.
  static void initUser();
  static bool addUser(const Ref<UserInfoBean>& bean);
  static void clearUser(const Ref<UserInfoBean>& bean);
  static void clearUser();
  static void addNewMsg(int userId);
  static void restoreNews();  // marks the partners whose lines were unread when the game ended
  static void refreshTipPoint();
  static void followBlockList();  // counts and shows no lines of blocked partners
  static inline List<Ref<UserInfoBean>> users;
  static inline bool isInitUser = false;
  static inline int tip_Point_Count = 0;  // number of partners with unread lines

  // ---- their avatars
  void initHeadList();
  void addHead(const Ref<UserInfoBean>& bean);
  // Removes a partner's avatar. If that partner was shown, or if `mayTurn` is set, the first partner is shown next.
  void removeHead(const Ref<UserInfoBean>& userInfo, bool mayTurn = true);
  bool isHadHead(int userId) const { return bool(headOf(userId)); }

  // ---- the conversation
  void addFriendChat(const Ref<UserInfoBean>& bean, bool showNew);
  void refrePrivateMsg(int userId, bool showMessage);  // shows the new lines of this conversation
  void refresh(int userId);  // after older lines have arrived: fills the list again if this conversation is shown
  void showPrivateChatContent(const Ref<UserInfoBean>& bean, bool showNullToast);

  void onCreate() override;
  void onShow() override;
  void uiUpdate() override;

  Ref<UserInfoBean> privateShowbean;
  Ptr<Node> privateObject;
  Ptr<Label> label_PrivateTip;  // names the partner; hidden without a conversation
  Ptr<GridAdapter> headGrid;
  Ptr<Node> privateAvatarItem;
  Ptr<TableAdapter> table_Private;

 private:
  Ref<GridItem_Data> headOf(int userId) const;
  void reopen(int partnerId);
  void showFirstPartner();
  void showName(const UserInfoBean& partner);
  void showLinesWith(const Ref<UserInfoBean>& partner);
};

}  // namespace game
