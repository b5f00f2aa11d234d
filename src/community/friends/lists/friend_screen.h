// The friends' window, "Friend/Friend": nine tabs with lists. It slides up over the lower part of the screen. Closing
// only hides it.
#pragma once
#include "player/user_bean.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class Friend_PanelCommand;
class Friend_PanelFollow;
class Friend_PanelNear;
class Friend_PanelTheme;
class Friend_Panel_Add;
class Friend_Panel_Block;
class Friend_Panel_Fans;
class Friend_Panel_Visit;
class Friend_Panel_Visitor;

class FriendInterface : public DialogBehaviour {
 public:
  enum { TAB_FOLLOW, TAB_FANS, TAB_VISITOR, TAB_COMMAND, TAB_NEAR, TAB_ADD, TAB_INVITE, TAB_THEME, TAB_BLOCK };
  enum { BY_LEVEL, BY_LOGIN, BY_INTIMACY, FRIENDS_FIRST, REVERSED };  // in the order of `Lan::friendPopup`
  static inline Ptr<FriendInterface> instance;
  static FriendInterface* getInstance() { return instance.get(); }

  // ---- tabs. The static functions do nothing if there is no window.
  void setIndex(int index);
  static void refreshIndex(int index);
  void onToggle_TopEvent(int itemId);
  void setShowItemType(int itemId) { topTable->setShowItemIndex(itemId); }
  static void tryShowFansDialog();
  static void refreshTipPoint();

  // ---- for scripts: single rows. The game needn't add or remove any, because the lists follow the player's record.
  // "command" means recommended.
  static void addFollowUser(const Ref<UserInfoBean>& userInfo);
  static void removeFollowUser(int userId);
  static void addFansUser(const Ref<UserInfoBean>& userInfo);
  static void removeFansUser(int userId);
  static void addNearUser(const Ref<UserInfoBean>& userInfo);
  static void removeNearUser(int userId);
  static void addCommandUser(const Ref<UserInfoBean>& userInfo);
  static void removeCommandUser(int userId);
  static void addBlockUser(const Ref<UserInfoBean>& userInfo);
  static void removeBlockUser(int userId);

  // Sorts in place, but returns a copy for `REVERSED`.
  static ProfileList orderGrid(ProfileList& dataBean, int orderIndex);

  void setVisible(bool flag) override;
  void closeDialog(Node* obj) override;
  void onCreate() override;

  int selectIndex = TAB_FOLLOW;
  Ptr<IconTable> topTable;
  Ptr<Node> TopTab;
  Ptr<IconGroup> iconGroup;
  List<Ptr<Node>> panelList;
  Ptr<Friend_PanelFollow> panelFollow;
  Ptr<Friend_Panel_Fans> panelFans;
  Ptr<Friend_Panel_Visitor> panelVisitor;
  Ptr<Friend_PanelCommand> panelCommand;
  Ptr<Friend_PanelNear> panelNear;
  Ptr<Friend_Panel_Add> panelAdd;
  Ptr<Friend_Panel_Visit> panelVisit;
  Ptr<Friend_PanelTheme> panelTheme;
  Ptr<Friend_Panel_Block> panelBlock;

 private:
  void addTabs();
};

}  // namespace game
