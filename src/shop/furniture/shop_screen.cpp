#include "shop/furniture/shop_screen.h"

#include "api/restaurant.h"
#include "api/shop.h"
#include "api/story.h"
#include "api/visits.h"
#include "api/warehouse.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "shop/furniture/shop_lists.h"
#include "staff/cards/power_dialog.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/cells/goods_card.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

static const Texts& tabNames() { return Lan::shop[1]; }
static const Texts& listNames(int tab) { return Lan::shop[tab + 2]; }

static int furnitureTypeOf(int tab, int place) {
  using namespace Statics;
  static const Array<Array<int>> types = {
      {ShopLists::mixed, ShopLists::mixed},
      {TYPE_KITCHEN, TYPE_CONTAINER, TYPE_TABLE, TYPE_CHAIR},
      Array<int>{TYPE_F_SECONDFLOOR},
      {TYPE_FLOOR, TYPE_WALL, TYPE_WALLDECO, TYPE_DECO, TYPE_F_OUTWALL, TYPE_F_RAIL, TYPE_F_CARPET},
      Array<int>{TYPE_VENDING}};
  return types[tab][place];
}

// ---- for the other features

ShopInteface* UIHelp::showShop() {
  auto* shop = open<ShopInteface>("Shop/Shop");
  if (!shop) return nullptr;
  shop->setDialogCallInt({});  // drops the callback of the last opening
  TutoriaInteface::object_Shop = shop->node;
  RestaurantScene::setMapShown(false);
  return shop;
}

bool Shops::isShopScreen(const DialogBehaviour* dialog) { return dynamic_cast<const ShopInteface*>(dialog); }
bool Shops::isShopScreenShown() { return ShopInteface::instance && ShopInteface::instance->node->activeInScene(); }
void Shops::refreshGrid(int tab, int grid) { ShopInteface::refreshGrid(tab, grid); }

void Shops::showList(int tab, int grid, callbackInt left) {
  ShopInteface* shop = UIHelp::showShop();
  if (!shop) return;
  shop->setDialogCallInt(std::move(left));
  shop->setTypeItemID(byte(tab), grid);
}

// ---- set-up

void ShopInteface::onCreate() {
  instance = this;
  setFullState(true);
  setHideType(true);
  setClickOutZoneClose(false);
  TopTitle::addTopShop(this, textOf(ShopText::title), [this](int) { goBack(); });
  findParts();
  adaptToScreen();
  touch(node->child("ContentGroup/EnterStore")).click.set(this, &ShopInteface::goToWarehouse);
  OnBuyGoodsEvent.add(this, &ShopInteface::placeInRoom);
  grids = Array<Array<Ptr<GridAdapter>>>(tabs);
  for (int tab = 0; tab < tabs; ++tab) grids[tab] = Array<Ptr<GridAdapter>>(listNames(tab).size());
  addTabs();
  setTypeItemID(restaurant, 0);
}

void ShopInteface::findParts() {
  iconTable = node->child<IconTable>("ContentGroup/IconGroup");
  iconGroup = node->child<IconGroup>("ContentGroup/TopIcon");
  topTable = node->child<IconTable>("ContentGroup/TopTable");
  container = node->child("ContentGroup/Container");
  iconTab = PrefabLoader::getPrefab("Unit/IconItem");
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  gridPrefab = PrefabLoader::getPrefab("Shop/GridList");
  expandItem = PrefabLoader::getPrefab("Shop/Shop_Item_Expand");
  propsItem = PrefabLoader::getPrefab("Shop/Shop_Item_Props");
  themeItem = PrefabLoader::getPrefab("Friend/ThemeItem");
  loadCards();
}

void ShopInteface::adaptToScreen() {
  GoodsCard::adaptCounter(node.get());
  for (const char* path : {"bg/bg_huawen1", "ContentGroup/EnterStore"})
    AdaptiveUI::adjustAdapter(node->child(path), AdaptiveType::TYPE_TR);
}

// ---- tabs

void ShopInteface::addTabs() {
  List<Ref<IconBaseItem_Data>> entries;
  for (int tab = restaurant; tab < tabs; ++tab) {
    const auto entry = make<TopIconItem_Data>();
    entry->itemId = tab;
    entry->itemTitle = tabNames()[tab];
    entry->icon = iconGroup->mSprite[tab];
    entries.add(entry);
  }
  iconTable->setGridItems(entries, iconTab.get(), [this](int tab) { chooseTab(tab); }, novelties);
}

void ShopInteface::chooseTab(int tab) {
  tabIndex = tab;
  const TabList entries = plainTabs(listNames(tab));
  topTable->clear();
  topTable->setGridItems(entries, TopTab.get(), [this](int place) { showGrid(tabIndex, place); }, 0);
}

// Chooses a tab and a list in it. If the tab doesn't have this list, its first one is shown.
void ShopInteface::setTypeItemID(byte tab, int place) {
  iconTable->setShowItemIndex(tab);
  if (place > 0 && place < grids[tab].size()) topTable->setShowItemIndex(place);
}

// ---- lists

static void keepPicturesOf(const GridAdapter& grid, bool keep) {
  for (const Ptr<GridItem>& row : grid.getTransList()) {
    if (!row) continue;
    if (keep)
      row->_installTempResource();
    else
      row->_uninstallTempResource();
  }
}

void ShopInteface::showGrid(int tab, int place) {
  tabIndex = tab;
  gridIndex = place;
  if (!grids[tab][place] || tab == expansions) initGrid(tab, place);
  const Ptr<GridAdapter> chosen = grids[tab][place];
  for (const auto& ofTab : grids)
    for (const Ptr<GridAdapter>& grid : ofTab) {
      if (!grid || grid == chosen) continue;
      keepPicturesOf(*grid, false);
      grid->getScrollPanel()->setActive(false);
    }
  chosen->getScrollPanel()->setActive(true);
  presentList();
}

// Loads the pictures of the chosen list, and scrolls it to its start if it is new. That only works while the list is
// visible.
void ShopInteface::presentList() {
  const Ptr<GridAdapter> chosen = grids[tabIndex][gridIndex];
  keepPicturesOf(*chosen, true);
  if (node->activeInScene() && unseen_.remove(chosen)) chosen->resetPosition();
}

void ShopInteface::setVisible(bool flag) {
  if (flag)
    presentList();
  else
    keepPicturesOf(*grids[tabIndex][gridIndex], false);
}

void ShopInteface::refreshGrid(int tab, int place) {
  if (instance) instance->initGrid(tab, place);
}

GridAdapter* ShopInteface::addGrid() {
  const int depth = PlatformTools::getPanelMaxDeath(node.get()) + 1;
  Node* window = addChild(container.get(), gridPrefab.get());
  window->setActive(false);
  window->setPosition({0, -160});
  window->get<Panel>()->setDepth(depth);
  auto* grid = window->child<GridAdapter>("GridList");
  AdaptiveUI::adjustList(window, grid->node.get());
  return grid;
}

void ShopInteface::initGrid(int tab, int place) {
  if (!grids[tab][place]) grids[tab][place] = addGrid();
  GridAdapter& grid = *grids[tab][place];
  const GameData& data = *UserBean::own()->gameData;
  grid.clear();
  if (tab == expansions) {
    const auto steps = ShopLists::expansions(data.restaurantXTileSum, data.restaurantYTileSum);
    grid.setListData(steps, expandItem.get(), GRID_TYPE_READLOAD, true);
    constexpr int limits = 23, isLargest = 3;
    grid.sayWhenEmpty(Lan::shop[limits][isLargest]);
  } else if (tab == props) {
    grid.setListData(ShopLists::props(), propsItem.get(), GRID_TYPE_READLOAD, true);
  } else if (tab == decoration && place == themes) {
    grid.setCell(364, 534);
    grid.setListData(ShopLists::themes(), themeItem.get(), GRID_TYPE_READLOAD, true);
  } else {
    listFurniture(grid, tab, place);
  }
  const bool isInView = node->activeInScene() && grid.getScrollPanel()->active();
  if (!isInView && !unseen_.contains(&grid)) unseen_.add(&grid);
}

void ShopInteface::listFurniture(GridAdapter& grid, int tab, int place) {
  const int type = furnitureTypeOf(tab, place);
  const FurnitureRows designs =
      tab == novelties ? PlayerFurniture::getNewFurnitureData(place) : GameData::getFurnitureDefList(type);
  grid.setListData(ShopLists::furniture(designs, type), cardFor(type), GRID_TYPE_READLOAD, true);
}

// ---- leaving

// Why no further piece of this type may be placed; empty if one may.
static std::string limitReached(int type, const MapLayer& map) {
  const GameData& data = *UserBean::own()->gameData;
  const int placed = rowsWith(data.storageFurnitureList, [=](auto& piece) {
                       return piece.type == type && piece.useType == StorageFurniture::USE_IN_CAFE;
                     }).size();
  if (type == Statics::TYPE_KITCHEN && placed >= data.getMaxKitchenSum()) return textOf(ShopText::tooManyStoves);
  if (type == Statics::TYPE_CONTAINER && placed >= data.getMaxContainerSum()) return textOf(ShopText::tooManyCabinets);
  return type == Statics::TYPE_VENDING && map.waimainum < 1 ? textOf(ShopText::noTakeoutYet) : "";
}

void ShopInteface::placeInRoom(int type, int id) {
  Visits::atHome([=, this] {
    MapLayer& map = *MapLayer::own();
    if (const std::string why = limitReached(type, map); !why.empty()) {
      UIHelp::showTip(why, Lan::but_confirm, {}, {});
      return;
    }
    map.arranging.addjiajufromshop(type, id, -1, -1, 0, /*movescreenflag=*/true, /*byHand=*/true);
    UIHelp::removeNotification(this);
    ShopFurniturePicker::closePick();
    UIHelp::removeNotification(PowerDialogInteface::getInstance());
  });
}

void ShopInteface::goBack() {
  UIHelp::removeNotification(this);
  if (const callbackInt left = dialogCallInt) left(Callback::SUCCESS);
}

void ShopInteface::goToWarehouse(Node*) {
  constexpr int itemsInWarehouse = 5;
  UIHelp::removeNotification(this);
  if (tabIndex == props) return Warehouse::showList(itemsInWarehouse, 0);
  if (tabIndex >= restaurant && tabIndex <= vending) return Warehouse::showList(tabIndex - restaurant, gridIndex);
  UIHelp::showStore();
}

// ---- the picker

ShopFurniturePicker* UIHelp::showShopFurniturePicker(const Array<Ref<FurnitureDefBean>>& beans) {
  auto* picker = open<ShopFurniturePicker>("Shop/ShopFurniturePicker");
  if (picker) picker->setFurnitereBeans(beans);
  return picker;
}

void ShopFurniturePicker::closePick() { UIHelp::removeNotification(instance.get()); }

void ShopFurniturePicker::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(483, 305);
  gridAdapter = node->child<GridAdapter>("Scroll View/Grid");
  loadCards();
}

void ShopFurniturePicker::setFurnitereBeans(const Array<Ref<FurnitureDefBean>>& designs) {
  beans = designs;
  const int type = beans[0]->type;
  GridAdapter::Entries entries;
  for (const Ref<FurnitureDefBean>& design : beans) {
    const auto entry = entryFor(type);
    entry->id = entries.size();
    entry->bean = design;
    entries.add(entry);
  }
  refill(*gridAdapter, entries, cardFor(type));
}

}  // namespace game
