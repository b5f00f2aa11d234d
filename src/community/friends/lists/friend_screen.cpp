#include "community/friends/lists/friend_screen.h"

#include "community/friends/friend_requests.h"
#include "community/friends/lists/follow_panel.h"
#include "community/friends/lists/invite_panel.h"
#include "device/jni_handler.h"
#include "engine/motion/tween.h"
#include "text/lan.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- opening and closing

FriendInterface* UIHelp::showFriend() {
  constexpr float height = 664;
  auto* screen = open<FriendInterface>(prefab_Friend);
  if (!screen) return nullptr;
  const float rest = AdaptiveScreen::isFixWidth() ? float(-AdaptiveUI::pixel_OffsetY) : 0;
  auto* slide = screen->node->get<PositionTween>();
  slide->from = {0, rest - height};
  slide->to = {0, rest};
  slide->finished.clear();
  slide->reset();
  slide->play();
  return screen;
}

void FriendInterface::onCreate() {
  instance = this;
  setHideType(true);
  AdaptiveUI::adjustAdapter(topTable->node.get(), AdaptiveType::TYPE_LEFT);
  AdaptiveUI::adjustAdapter(node->child("Close"), AdaptiveType::TYPE_RIGHT);
  for (const char* ground : {"bg", "bg/bg_lantiao", "bg/bg_huawen", "bg/bg_di"})
    AdaptiveUI::adjustAdapter(node->child(ground), AdaptiveType::TYPE_IMG_WIDTH);
  panelList = {panelFollow->node, panelFans->node,  panelVisitor->node, panelCommand->node, panelNear->node,
               panelAdd->node,    panelVisit->node, panelTheme->node,   panelBlock->node};
  for (const Ptr<Node>& panel : panelList) panel->setActive(true);
  addTabs();
  JniHandler::getInstance()->initLocationSDK();
  JniHandler::getInstance()->startLocate();
}

void FriendInterface::setVisible(bool flag) {
  DialogBehaviour::setVisible(flag);
  if (!flag) return;
  refreshIndex(selectIndex);
  NetSender::sendGetRecommendUsers();  // new players may have joined since
  refreshTipPoint();
  if (selectIndex == TAB_FANS) tryShowFansDialog();
}

void FriendInterface::closeDialog(Node*) {
  if (stage != Stage::open) return;
  setStage(Stage::closing);
  auto* slide = node->get<PositionTween>();
  slide->finished.set(this,
                      [this] { UIHelp::removeNotification(this, /*isImClose=*/true, /*isExceptCallback=*/true); });
  slide->playBack();
}

// ---- tabs

void FriendInterface::addTabs() {
  constexpr int tabWidth = 160;
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  const TabList tabs = pictureTabs(Lan::friendTitle, iconGroup.get(), {.offsetX = -5, .width = tabWidth});
  topTable->setGridItems(tabs, TopTab.get(), [this](int itemId) { onToggle_TopEvent(itemId); }, TAB_FOLLOW);
}

void FriendInterface::setIndex(int index) {
  selectIndex = index;
  for (int tab = 0; tab < panelList.size(); ++tab) panelList[tab]->setActive(tab == index);
  if (index == TAB_NEAR) NetSender::sendGetNearbyUsers();
}

void FriendInterface::refreshIndex(int index) {
  if (!instance) return;
  switch (index) {
    case TAB_FOLLOW: NetSender::updateFollowStateList(); return instance->panelFollow->initData(false);
    case TAB_FANS: return instance->panelFans->initData();
    case TAB_VISITOR: return instance->panelVisitor->initData();
    case TAB_COMMAND: return instance->panelCommand->initData();
    case TAB_NEAR: return instance->panelNear->initData();
    case TAB_ADD: return instance->panelAdd->initData();
    case TAB_INVITE: NetSender::sendFriend_InvitList({}); return instance->panelVisit->initData();
    case TAB_THEME: return instance->panelTheme->initData();
    case TAB_BLOCK: return instance->panelBlock->initData();
  }
}

void FriendInterface::onToggle_TopEvent(int itemId) {
  setIndex(itemId);
  refreshIndex(itemId);
  if (itemId == TAB_FANS) tryShowFansDialog();
  refreshTipPoint();
}

void FriendInterface::tryShowFansDialog() { UIHelp::showFansTipDialog(); }

void FriendInterface::refreshTipPoint() {
  if (!instance || instance->topTable->GetChildList().size() <= TAB_VISITOR) return;
  instance->topTable->GetChildList()[TAB_FANS]->node->get<TopTabItem>()->showTip(
      UserBean::own()->friends.newFans.size());
}

// ---- for scripts

void FriendInterface::addFollowUser(const Ref<UserInfoBean>& userInfo) {
  if (instance) instance->panelFollow->addFriendItem(userInfo);
}
void FriendInterface::removeFollowUser(int userId) {
  if (instance) instance->panelFollow->removeFriendItem(userId);
}
void FriendInterface::addFansUser(const Ref<UserInfoBean>& userInfo) {
  if (instance) instance->panelFans->addFriendItem(userInfo);
}
void FriendInterface::removeFansUser(int userId) {
  if (instance) instance->panelFans->removeFriendItem(userId);
}
void FriendInterface::addNearUser(const Ref<UserInfoBean>& userInfo) {
  if (instance) instance->panelNear->addFriendItem(userInfo);
}
void FriendInterface::removeNearUser(int userId) {
  if (instance) instance->panelNear->removeFriendItem(userId);
}
void FriendInterface::addCommandUser(const Ref<UserInfoBean>& userInfo) {
  if (instance) instance->panelCommand->addFriendItem(userInfo);
}
void FriendInterface::removeCommandUser(int userId) {
  if (instance) instance->panelCommand->removeFriendItem(userId);
}
void FriendInterface::addBlockUser(const Ref<UserInfoBean>& userInfo) {
  if (instance) instance->panelBlock->addFriendItem(userInfo);
}
void FriendInterface::removeBlockUser(int userId) {
  if (instance) instance->panelBlock->removeFriendItem(userId);
}

// ---- sorting

static int64_t keyInOrder(UserInfoBean& player, int orderIndex) {
  constexpr int64_t behindAllFriends = 999'999'999;
  const UserInfo& info = *player.getUserInfo();
  switch (orderIndex) {
    case FriendInterface::BY_LEVEL: return info.exp2;
    case FriendInterface::BY_LOGIN: return info.last_login_time;
    case FriendInterface::BY_INTIMACY: return info.friendship;
    case FriendInterface::FRIENDS_FIRST: return info.exp2 - (player.isFriend() ? 0 : behindAllFriends);
    default: return 0;
  }
}

ProfileList FriendInterface::orderGrid(ProfileList& dataBean, int orderIndex) {
  if (orderIndex == REVERSED) {
    ProfileList reversed = dataBean.copy();
    std::ranges::reverse(reversed.raw());
    return reversed;
  }
  exchangeSort(dataBean,
               [=](auto& one, auto& other) { return keyInOrder(*one, orderIndex) > keyInOrder(*other, orderIndex); });
  return dataBean;
}

// ---- for the other features

void Friends::setShowItemType(int tab) {
  if (FriendInterface::instance) FriendInterface::instance->setShowItemType(tab);
}

void Friends::closeAtOnce() {
  if (FriendInterface::instance)
    UIHelp::removeNotification(FriendInterface::getInstance(), /*isImClose=*/true, /*isExceptCallback=*/true);
}

PellixPopupList* Friends::otherDropDown(const PellixPopupList* list) {
  if (!FriendInterface::instance) return nullptr;
  const Friend_PanelFollow& panel = *FriendInterface::instance->panelFollow;
  if (list == panel.popupList.get()) return panel.popupListg.get();
  return list == panel.popupListg.get() ? panel.popupList.get() : nullptr;
}

}  // namespace game
