#include "community/friends/lists/friend_panels.h"

#include "api/activity.h"
#include "community/friends/friend_requests.h"
#include "model/beans/people/user.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/cells/theme_item.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"

namespace game {

// ---- what all pages share

void FriendPage::onCreate() {
  grid = node->child<GridAdapter>("Scroll View/Grid");
  AdaptiveUI::adjustAdapter(node->child("SpriteRect"), AdaptiveType::TYPE_IMG_WIDTH);
  AdaptiveUI::adjustAdapter(grid->node->parent(), AdaptiveType::TYPE_PANELCLIP);
  fitBarToScreen();
}

void FriendPage::fitBarToScreen() {
  for (Node* part : node->child("Top")->children())
    AdaptiveUI::adjustAdapter(part, part->position().x > 0 ? AdaptiveType::TYPE_RIGHT : AdaptiveType::TYPE_LEFT);
}

void PlayerListPage::onCreate() {
  FriendPage::onCreate();
  friendItem = PrefabLoader::getPrefab("Friend/FriendItem");
  fill({});
  const auto follow = [this] {
    refillKeepingRows(*grid, rowsOf(players()), &FriendItem_Data::userInfoBean, friendItem, GRID_TYPE_READLOAD);
  };
  grid->refillOnChange(follow, known(), UserBean::own()->friends.blockedUsers);
}

GridAdapter::Entries PlayerListPage::rowsOf(const ProfileList& players) {
  GridAdapter::Entries rows;
  for (const Ref<UserInfoBean>& player : players) {
    const auto row = make<FriendItem_Data>();
    row->userInfoBean = player;
    row->type = listKind();
    row->isRefreshEditState = listKind() == FriendList::follows;
    row->callInt = [this, player, &card = row->data_Object](int code) {
      if (code == FriendItem::DELETED) return deleteRow(player);
      UIHelp::showFriendHandleDialog(card.get(), player, listKind());
    };
    rows.add(row);
  }
  return rows;
}

void PlayerListPage::fill(const ProfileList& players, bool keepsPlace) {
  refill(*grid, rowsOf(players), friendItem, GRID_TYPE_READLOAD, keepsPlace);
}

ProfileList PlayerListPage::withoutBlocked(const ProfileList& players) {
  return rowsWith(players, [](auto& player) { return !UserBean::own()->friends.isBlockUser(player.getUserId()); });
}

void PlayerListPage::addFriendItem(const Ref<UserInfoBean>& userInfo) { grid->addListData(rowsOf({userInfo})); }

void PlayerListPage::removeFriendItem(int userId) {
  const auto isRowOfUser = [=](GridItem_Data& row) {
    return dynamic_cast<FriendItem_Data&>(row).userInfoBean->getUserId() == userId;
  };
  grid->removeItem(firstRow(grid->getDataList(), isRowOfUser));
}

// ---- fans

void Friend_Panel_Fans::uiUpdate() {
  if (isRequest || !grid->isEndPosition()) return;
  isRequest = true;
  NetSender::sendAllFans(false, {}, [page = Ptr(this)](const UserInfoList& fans) {
    if (fans.empty()) return;
    const ProfileList added = UserBean::own()->friends.addNewFans(fans);
    if (!page) return;
    page->isRequest = false;
    page->grid->addListData(page->rowsOf(withoutBlocked(added)));
  });
}

// ---- strangers

void Friend_PanelCommand::onCreate() {
  PlayerListPage::onCreate();
  grid->sayWhenEmpty("暂时没有新的店长可以推荐");
}

ProfileList Friend_PanelCommand::players() const {
  const UserBean& own = *UserBean::own();
  return rowsWith(PlayerListPage::players(), [&](auto& player) {
    return !own.friends.isMyFolloww(player.getUserId()) && !own.friends.isMyFans(player.getUserId());
  });
}

void Friend_PanelNear::onCreate() {
  PlayerListPage::onCreate();
  popupList->initPopup(Lan::friendPopup2);
  popupList->onPopupEvent.set(this, &Friend_PanelNear::onEvent_PopupEvent);
  grid->sayWhenEmpty("附近没有找到别的店长，开启定位才找得到哦");
}

ProfileList Friend_PanelNear::players() const {
  const UserBean& own = *UserBean::own();
  return orderGrid(rowsWith(PlayerListPage::players(),
                            [&](auto& player) { return !own.friends.isMyFollowbyUserId(player.getUserId()); }));
}

ProfileList Friend_PanelNear::orderGrid(const ProfileList& players) const {
  if (orderIndex == EVERYBODY) return players;
  const int unwanted = orderIndex == MEN ? UserData::FEMALE : UserData::MALE;
  return rowsWith(players, [=](auto& player) { return player.getGender() != unwanted; });
}

void Friend_PanelNear::onEvent_PopupEvent(int index) {
  orderIndex = index;
  initData();
}

void Friend_Panel_Add::onCreate() {
  PlayerListPage::onCreate();
  grid->sayWhenEmpty("输入昵称，找找认识的店长吧");
}

void Friend_Panel_Add::onEvent_but_Search(Node*) {
  if (searchInput->text().empty()) UIHelp::showToast("请先输入要找的昵称");
  NetSender::sendGetUserByName(searchInput->text(), [page = Ptr(this)](const UserInfoList& found) {
    UserBean::own()->friends.setSearchList(found.isNull() ? UserInfoList() : found);
    if (page) page->initData();
  });
}

// ---- the block list

void Friend_Panel_Block::initData() {
  PlayerListPage::initData();
  setEditing(false);
}

void Friend_Panel_Block::setEditing(bool editing) {
  isEditor = editing;
  label_Editor->setText(textOf(editing ? FriendText::endEditing : FriendText::removeSeveral));
}

// Set in every frame, because rows are built only when the player scrolls to them.
void Friend_Panel_Block::uiUpdate() {
  for (const Ptr<GridItem>& row : grid->getTransList())
    if (row) row->node->get<FriendItem>()->setEditorMode(isEditor);
}

void Friend_Panel_Block::deleteRow(const Ref<UserInfoBean>& player) {
  NetSender::sendDeleteBlackList({player->getUserId()}, {});
}

// ---- the themes' showrooms

static bool isThemeRunning(const Ref<ThemeItem_Data>& row) { return ThemePoolTypeDef::isInActivityTime(row->def); }
static bool isThemeOnSale(const Ref<ThemeItem_Data>& row) {
  return ActivityUIUnits::themeActivityDiscount(row->def->Id) > 0;
}

void Friend_PanelTheme::initData() {
  List<Ref<ThemeItem_Data>> themes = ThemeItem_Data::ofShownThemes();
  exchangeSort(themes, [](auto& one, auto& other) {
    return isThemeRunning(one) > isThemeRunning(other) || isThemeOnSale(one) > isThemeOnSale(other);
  });
  GridAdapter::Entries rows;
  for (const Ref<ThemeItem_Data>& theme : themes) {
    theme->id = rows.size();
    rows.add(theme);
  }
  themeItem = PrefabLoader::getPrefab("Friend/ThemeItem");
  refill(*grid, rows, themeItem, GRID_TYPE_READLOAD);
}

}  // namespace game
