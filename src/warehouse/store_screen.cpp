/*
 * Runs the warehouse screen, where an icon picks a group, a tab picks a list and the grid shows
 * its cards. Choices made from code pass through setTypeItemID(), which waits a frame; all choices
 * end in onToggle_TabEvent(), which fills the grid from entriesOf() and updates the dots. `type`
 * and `itemType` hold the current list, and `instance` lets the static methods reach the open
 * screen. Each frame updates the capacity and removes a used-up card. Placing a piece closes the
 * screen but remembers its list for the next opening.
 */
#include "warehouse/store_screen.h"

#include "api/feedback.h"
#include "api/restaurant.h"
#include "api/shop.h"
#include "api/story.h"
#include "api/visits.h"
#include "api/warehouse.h"
#include "common/logger.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/pellix_static.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/records.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/cells/goods_card.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "warehouse/store_row.h"

namespace game {

static const Texts& storeTabTitles(int icon) {
  // Translates an icon into a row of the texts, whose order differs: icon 4 takes row 7 and icon 5
  // takes row 6. The icon has to be from 0 to 5, as nothing checks it here.
  constexpr int rowOfIcon[] = {2, 3, 4, 5, 7, 6};
  return Lan::storage[rowOfIcon[icon]];
}

static GameDataStorageBlock& ownStorage() { return *UserBean::own()->gameData->storageBlock; }

// ---- for the other features

StoreInteface* UIHelp::showStore() {
  auto* store = open<StoreInteface>("Store/Store");
  if (!store) return nullptr;
  TutoriaInteface::object_Store = store->node;
  const auto [icon, tab] = StoreInteface::listToBeginWith();
  start(store, store->setTypeItemID(icon, tab));
  return store;
}

int Warehouse::getFurnitureTipCount(int kind) { return StoreInteface::getFurnitureTipCount(kind); }
bool Warehouse::isShown() { return StoreInteface::instance && StoreInteface::instance->node->activeInScene(); }

void Warehouse::showList(int icon, int tab) {
  StoreInteface* store = UIHelp::showStore();
  // showStore() has already started a routine for a list of its own choice. Both wait one frame,
  // so the requested list relies on this routine being the later one.
  if (store) start(store, store->setTypeItemID(icon, tab));
}

// Does nothing unless this very list is on the screen, so replies may call it at any time. The
// last argument keeps the scroll position.
void Warehouse::refreshPackages() { StoreInteface::refreshGrid(StoreInteface::props, StoreInteface::packages, true); }
void Warehouse::refreshList() {
  // isShown() comes first because `instance` may be null.
  if (isShown()) StoreInteface::refreshGrid(StoreInteface::instance->type, StoreInteface::instance->itemType, true);
}

// ---- set-up

void StoreInteface::onCreate() {
  instance = this;
  setFullState(true);
  setClickOutZoneClose(false);
  TopTitle::addTopTitle(this, textOf(StoreText::title));
  // Has to come before adaptToScreen() and the touches below, which use the grid and the capacity
  // node found here.
  findParts();
  adaptToScreen();
  touch(node->child("ContentGroup/EnterShop")).click.add(this, &StoreInteface::onEvent_buttonEnterShop);
  touch(node->child("ContentGroup/FillList")).click.add(this, &StoreInteface::leaveEmptyList);
  touch(obj_Limit->child("Add")).click.add(this, &StoreInteface::onEvent_ClickAddLimit);
  OnPutGoodsEvent.add(this, &StoreInteface::test_PutGoods);
}

void StoreInteface::findParts() {
  iconTable = node->child<IconTable>("ContentGroup/IconGroup");
  iconGroup = node->child<IconGroup>("ContentGroup/TopIcon");
  topTable = node->child<IconTable>("ContentGroup/TopTable");
  grid = node->child<GridAdapter>("ContentGroup/Container/GridList/GridList");
  obj_Limit = node->child("ContentGroup/Capacity");
  label_Limit = obj_Limit->child<Label>("Count");
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  storeItem = PrefabLoader::getPrefab("Store/StoreGoodItem");
  storePropsItem = PrefabLoader::getPrefab("Store/StorePropsItem");
  item_TakeOut = PrefabLoader::getPrefab("Store/Store_Item_TakeOut");
  item_SecondEquip = PrefabLoader::getPrefab("Store/Store_Item_SecondEquip");
  item_Shelf = PrefabLoader::getPrefab("Store/Store_Item_Shelf");
  themeItem = PrefabLoader::getPrefab("Friend/ThemeItem");
}

void StoreInteface::adaptToScreen() {
  GoodsCard::adaptCounter(node.get());
  AdaptiveUI::adjustAdapter(node->child("ContentGroup/EnterShop"), AdaptiveType::TYPE_TR);
  AdaptiveUI::adjustAdapter(obj_Limit.get(), AdaptiveType::TYPE_TR);
  AdaptiveUI::adjustList(grid->node->parent(), grid->node.get());
  constexpr float kNextInSight = 0.94f;  // scale at which a part of the next card shows that the list goes on
  if (AdaptiveScreen::isFixWidth()) grid->node->setScale(grid->node->scale().x * kNextInSight);
}

void StoreInteface::initShop() {
  const TabList entries = namedIcons(rowOf(StoreText::groups), *iconGroup);
  iconTable->setGridItems(
      entries, PrefabLoader::getPrefab("Unit/IconItem"), [this](int icon) { onToggle_TopEvent(icon); }, restaurant);
}

// ---- choosing a list

// Returns the icon and tab of a list that isn't empty. While the player is arranging the room, the list of the last
// placed piece comes first, because the next one is often there.
std::pair<int, int> StoreInteface::listToBeginWith() {
  const auto [lastIcon, lastTab] = listOfLastPiece;
  // The remembered list may have run out with the last piece, hence the second condition; then the
  // search below decides.
  if (RestaurantScene::isBeingRearranged() && isFilled(lastIcon, lastTab)) return listOfLastPiece;
  // This is the order of preference, not that of the icons. Items and themes aren't tried, so the
  // screen doesn't open on them by this loop.
  for (const int icon : {restaurant, decoration, lounge, vending})
    if (const int tab = firstFilledTab(icon); isFilled(icon, tab)) return {icon, tab};
  return {restaurant, 0};
}

// Returns 0 both when tab 0 is filled and when no tab is, so callers ask isFilled() again. Only
// lists with a title are tried, which leaves out the shelves.
int StoreInteface::firstFilledTab(int icon) {
  for (int tab = 0; tab < storeTabTitles(icon).size(); ++tab)
    if (isFilled(icon, tab)) return tab;
  return 0;
}

// The tab strip is rebuilt only if the icon changes. The flag for the scroll position serves one
// reload: it is read while the tab is being set and must be cleared after that, or the next tab
// would open scrolled.
Routine StoreInteface::setTypeItemID(int icon, int tab) {
  co_await frames(1);
  if (icon != type) setShowType(icon);
  setShowItemType(tab);
  isKeepPosition = false;
}

void StoreInteface::setShowItemType(int tab) {
  // Going through the strip also marks the tab as chosen. A list without a tab is loaded directly,
  // and no tab gets marked for it.
  if (tab < topTable->GetChildList().size()) return topTable->setShowItemIndex(tab);
  onToggle_TabEvent(tab);  // `TYPE_SHELF` has a list, but no tab
}

void StoreInteface::onToggle_TopEvent(int icon) {
  // The old tab number would mean a different list under the new icon, so it is reset before the
  // strip is rebuilt.
  itemType = 0;
  switch_IconShopType(icon);
  refreshIconTip();
}

void StoreInteface::switch_IconShopType(int icon) {
  type = icon;
  // `type` is set even for an icon out of range, but the titles must not be looked up for it.
  if (icon < 0 || icon >= icons) return;
  List<Ref<IconBaseItem_Data>> tabs;
  for (const std::string& title : storeTabTitles(icon)) {
    const auto tab = make<TopTabItem_Data>();
    tab->itemId = tabs.size();
    // The strip is built anew on each change of icon, so the name that chooseTheme() wrote on the
    // second tab has to be put back here.
    tab->itemTitle = icon == themes && tab->itemId == 1 && showThemeBean ? showThemeBean->Name : title;
    tab->isNoIcon = true;
    tabs.add(tab);
  }
  topTable->clear();
  topTable->setGridItems(tabs, TopTab.get(), [this](int tab) { onToggle_TabEvent(tab); }, firstFilledTab(icon));
}

void StoreInteface::onToggle_TabEvent(int tab) {
  itemType = tab;
  // Must come before clear(), because it walks through the cards that the grid still holds.
  releasePictures();
  grid->clear(isKeepPosition);
  // The cards of themes are wider than the others, 364 instead of 334, at the same height.
  grid->setCell(type == themes && tab == 0 ? 364 : 334, 534);
  grid->setListData(entriesOf(tab), nullptr, GRID_TYPE_READLOAD, true);
  // Comes after the grid is filled, since a card clears the mark of a new item when it is shown.
  refreshTab();
}

void StoreInteface::releasePictures() {
  for (const Ptr<GridItem>& row : grid->getTransList())
    if (row) row->_uninstallTempResource();
}

// Reloads a list only if it is the one on the screen; otherwise it will be built afresh when
// opened. The parameter hides the member of the same name, which is set through `instance` and
// cleared by setTypeItemID().
void StoreInteface::refreshGrid(int tabIndex, int gridIndex, bool isKeepPosition) {
  if (!Warehouse::isShown() || instance->type != tabIndex || instance->itemType != gridIndex) return;
  instance->isKeepPosition = isKeepPosition;
  start(instance.get(), instance->setTypeItemID(tabIndex, gridIndex));
}

// Removes the card of an item that is used up. This is checked in each frame, because many actions and late replies can
// use up the last piece.
void StoreInteface::dropUsedUp() {
  const auto isUsedUp = [](const Ptr<GridItem>& row) {
    const auto* card = dynamic_cast<const StoreRow*>(row.get());
    // Cards that aren't a StoreRow have no count, so the cast gives null and they stay.
    return card && card->left() < 1;
  };
  const auto& rows = grid->getTransList().raw();
  // Removes at most one card per call, so the search never goes on in a list that has just
  // changed. If three items run out at once, their cards go in three successive frames.
  if (const auto card = std::ranges::find_if(rows, isUsedUp); card != rows.end()) grid->removeItem(card->get());
  offerWayOut();
}

// Shows a button below an empty list. It leads to another list of the same icon, and only if all of them are empty to
// the shop.
void StoreInteface::offerWayOut() {
  Node* button = node->child("ContentGroup/FillList");
  button->setActive(grid->getDataList().empty());
  if (!button->active()) return;
  const int tab = firstFilledTab(type);
  // leaveEmptyList() decides by the same two calls, so a click does what the caption says. If only
  // tab 2 is filled, the caption names tab 2 and the click opens it.
  button->child<Label>("Caption")->setText(isFilled(type, tab) ? "看看" + storeTabTitles(type)[tab] : "去商店看看");
}

void StoreInteface::setVisible(bool flag) {
  // Has to be worked out before the base class is called, which may change `isVisible`.
  const bool comesBack = flag && !isVisible;
  DialogBehaviour::setVisible(flag);
  if (!flag) releasePictures();
  if (!comesBack) return;
  isKeepPosition = true;
  // Hiding released the pictures, so the list is loaded again on return, at the old scroll
  // position.
  onToggle_TabEvent(itemType);
  isKeepPosition = false;
  // The list may have become shorter in the meantime, and the kept position could lie beyond its
  // end.
  grid->restrictOffset();
}

// ---- red dots and capacity

int StoreInteface::getFurnitureTipCount(int kind) {
  const UserBean& player = *UserBean::own();
  // Furniture without a card in the warehouse doesn't count, because nothing would clear its dot.
  if (kind < ALL_ITEMS || kind > ALL_BUT_FIREWORKS)
    return countWith(player.furniture.getFurnitureSetList(kind),
                     [](auto& set) { return set.isNewed() && isInWarehouse(set); });
  // Counts entries, not pieces: a new item of which the player has five adds one.
  return rowsWith(ownStorage().getStorageItemList(),
                  [kind](auto& item) {
                    // Both sides of the last comparison are yes or no. For a new potion the left
                    // one is false, so it counts if `kind` is ALL_BUT_FIREWORKS (false == false)
                    // but not if it is FIREWORKS (false == true).
                    return item.isNewed() &&
                           (kind == ALL_ITEMS || (item.type == Statics::TYPE_FIREWORKS) == (kind == FIREWORKS));
                  })
      .size();
}

// Returns what the dot of a tab counts, as an argument for getFurnitureTipCount(); 0 for nothing.
static int dottedKind(int icon, int tab, const std::vector<int>& furniture) {
  // Two tabs share all the items between them, fireworks on one and everything else on the other.
  // So the sum for the icon counts each new item once.
  if (icon == StoreInteface::props && tab == StoreInteface::packages) return StoreInteface::ALL_BUT_FIREWORKS;
  if (icon == StoreInteface::props && tab == StoreInteface::others) return StoreInteface::FIREWORKS;
  return furniture.empty() ? 0 : furniture.front();
}

void StoreInteface::refreshIconTip() {
  // The largest group has eight tabs. For smaller groups the surplus tabs have no kinds and add
  // nothing.
  constexpr int mostTabs = 8;
  for (int icon = 0; icon < iconTable->GetChildList().size(); ++icon) {
    int count = 0;
    for (int tab = 0; tab < mostTabs; ++tab) count += getFurnitureTipCount(dottedKind(icon, tab, kindsOn(icon, tab)));
    iconTable->GetChildList()[icon]->node->get<TopIconItem>()->setTipFlag(count);
  }
}

void StoreInteface::refreshTab() {
  for (int tab = 0; tab < topTable->GetChildList().size(); ++tab)
    topTable->GetChildList()[tab]->node->get<TopTabItem>()->showTip(
        getFurnitureTipCount(dottedKind(type, tab, kindsOn(type, tab))));
  refreshIconTip();
}

void StoreInteface::refreshStorageLimit() {
  // The capacity is shown for items alone, and not on the tab of fights.
  obj_Limit->setActive(type == props && itemType != fights);
  if (!obj_Limit->active()) return;
  label_Limit->setText(textOf(LabelText::itemStore) +
                       filled("{0}/{1}", ownStorage().getStorageItemSum(), ownStorage().getStorageItemLimitSum()));
}

void StoreInteface::onFrame() {
  DialogBehaviour::onFrame();
  // The player's data may not be there yet, and refreshStorageLimit() reads it without a check.
  if (UserBean::own()) refreshStorageLimit();
  dropUsedUp();
  if (Input::devKey('z')) Warehouse::refreshPackages();
}

// ---- buttons

void StoreInteface::onEvent_ClickAddLimit(Node*) {
  if (ownStorage().itemStorageLevel >= PellixStatic::MAXLevel_StorageLimit)
    return UIHelp::showToast(textOf(StoreText::isLargest));
  UIHelp::showStoreItemLimitDialog({});
}

void StoreInteface::onEvent_buttonEnterShop(Node*) {
  constexpr int shopsProps = 6;
  // Copied first, because the screen may be gone once it is removed; nothing below touches a
  // member.
  const int icon = type, tab = itemType;
  UIHelp::removeNotification(this);
  if (icon == themes) {
    UIHelp::showShop();
    return;
  }
  // The shop numbers its groups one higher, so icon 0 opens group 1. A list without a tab, such as
  // the shelves, has no counterpart there and leads to tab 0, as items do.
  const bool shopHasIt = icon != props && tab < storeTabTitles(icon).size();
  Shops::showList(icon == props ? shopsProps : icon + 1, shopHasIt ? tab : 0, {});
}

void StoreInteface::leaveEmptyList(Node* button) {
  const int tab = firstFilledTab(type);
  isFilled(type, tab) ? setShowItemType(tab) : onEvent_buttonEnterShop(button);
}

void StoreInteface::test_PutGoods(int kind, int id) {
  Logger::Log(filled("委托了事件===== {0}  {1}", kind, id));
  const GameData& data = *UserBean::own()->gameData;
  // The limit itself is still allowed: with a maximum of 4, the fourth cabinet can be placed and
  // the fifth is refused. The screen stays open after a refusal.
  if (kind == Statics::TYPE_CONTAINER && MapLayer::gethuojiatempnum() >= data.getMaxContainerSum()) {
    UIHelp::showTip(textOf(ShopText::tooManyCabinets), Lan::but_confirm, {}, {});
    return;
  }
  if (kind == Statics::TYPE_KITCHEN && MapLayer::getchufangtempnum() >= data.getMaxKitchenSum()) {
    UIHelp::showTip(textOf(ShopText::tooManyStoves), Lan::but_confirm, {}, {});
    return;
  }
  Visits::atHome([=, this] {
    // Must be stored before the screen is removed, as it reads the current list. listToBeginWith()
    // returns to it while the room is being arranged.
    listOfLastPiece = {type, itemType};
    UIHelp::removeNotification(this);
    MapLayer::own()->arranging.addjiajufromstore(kind, id, -1, -1, 0, /*movescreenflag=*/true, /*byHand=*/true);
  });
}

}  // namespace game
