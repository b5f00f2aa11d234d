/*
 * Opens the cooking screen, fills one list of dishes for each food type and passes orders on to
 * the restaurant. `menuViewer` holds the chosen stove, and the cards and this screen ask it what
 * is being made there. An order runs from a card through `buyGoods` and `OnTakeMenuEvent` to
 * `test_BuyGoods`, which starts it at that stove. A hidden screen keeps its lists, so the static
 * entry points work on `instance` and do nothing while there is none.
 */
#include "kitchen/cooking/menu_take.h"

#include "api/help.h"
#include "api/kitchen.h"
#include "api/research.h"
#include "api/story.h"
#include "api/teaching.h"
#include "api/visits.h"
#include "defs/rows/kitchen.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/touch/touch.h"
#include "kitchen/cooking/menu_take_item.h"
#include "kitchen/cooking/menu_viewer.h"
#include "player/dish_bean.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/cells/dish_card.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

static constexpr const char* kResearchSwitch = "ContentGroup/UpTabGroup/EnterStore";

MenuTakeInteface* UIHelp::showMenu(JiaJu* kitchen) {
  auto* screen = open<MenuTakeInteface>("Menu/Menu");
  if (!screen) return nullptr;
  TutoriaInteface::object_Menu = screen->node;
  screen->setCookStaff(kitchen);
  return screen;
}

void Kitchen::open(int foodType) {
  // Captures by value, because the action may run after this function has returned. The food type
  // is chosen last, as that needs the open screen; -1 leaves the tab as it is.
  Visits::atHome([=] {
    UIHelp::showMenu(MapLayer::own()->getChuFangMaxEnergy());
    if (foodType != -1) showFoodType(foodType);
  });
}

void Kitchen::showFoodType(int foodType) {
  if (MenuTakeInteface* screen = MenuTakeInteface::getInstance()) screen->showFoodType(foodType);
}

void Kitchen::refreshKitchen() {
  MenuTakeInteface::refreshKitchen();
  Research::refreshKitchen();
}

void Kitchen::dropKeptScreens() {
  if (MenuTakeInteface* screen = MenuTakeInteface::getInstance()) {
    // Must come before the removal: with the hide type still set, closing would only hide the
    // screen and it would be kept after all.
    screen->setHideType(false);
    UIHelp::removeNotificationNoAnim(screen, false);
  }
  Research::dropKeptScreen();
}

void MenuTakeInteface::refreshKitchen() {
  if (instance) instance->menuViewer->initList();
}

void MenuTakeInteface::refreshGrid(int index) {
  if (instance) instance->initGrid(index);
}

// ---- set-up

void MenuTakeInteface::onCreate() {
  setHideType(true);
  setFullState(true);
  setClickOutZoneClose(false);
  instance = this;
  TopTitle::addTopTitle(this, textOf(DishText::cookingTitle));
  topTable = node->child<IconTable>("ContentGroup/UpTabGroup/TopTable");
  iconGroup = node->child<IconGroup>("TopIcon");
  itemObject = PrefabLoader::getPrefab("Menu/MenuItem");
  gridPrefab = node->child("ContentGroup/Container/GridList");
  // Stays inactive, since it only serves as the template that `addGrid` copies.
  gridPrefab->setActive(false);
  menuViewer = node->child<MenuViewer>("LeftContent");
  adaptToScreen();
  bindButtons();
  // The link between the cards and the stove: `buyGoods` only raises this event, so without the
  // handler an order would have no effect.
  OnTakeMenuEvent.add(this, &MenuTakeInteface::test_BuyGoods);
  // The slots have to exist before the tabs, whose callback `showGrid` indexes them. They start
  // out null, which means that the list hasn't been built.
  grids = Array<Ptr<GridAdapter>>(dish_card::foodTypes);
  TopTab = dish_card::addFoodTabs(*topTable, *iconGroup, [this](int index) { showGrid(index); });
}

void MenuTakeInteface::onStart() { menuViewer->switchEvent.add(this, &MenuTakeInteface::onEvent_SwitchKitchen); }

void MenuTakeInteface::adaptToScreen() {
  using enum AdaptiveType;
  const auto adapt = [&](const char* path, AdaptiveType way) { AdaptiveUI::adjustAdapter(node->child(path), way); };
  adapt("bg/bg_huawen", TYPE_BG_KEEPRATIO);
  adapt("ContentGroup/UpTabGroup", TYPE_TOP);
  adapt("ContentGroup/UpTabGroup/TopTable", TYPE_LEFT);
  adapt(kResearchSwitch, TYPE_RIGHT);
  adapt("Tip", TYPE_TL);
  // Fits the template and not the lists, so it has to run before the first `addGrid`; the copies
  // then take over the fitted size.
  AdaptiveUI::adjustList(gridPrefab.get(), gridPrefab->child("GridList"));
  AdaptiveUI::adjustAdapter(gou0node.get(), TYPE_TOP);
  adapt("bg/tab_blue", TYPE_IMG_HEIGHT);
  adapt("bg/tab_blue (1)", TYPE_DOWN);
  // The changes below come on top of those above and are made only when the height is fixed.
  if (!AdaptiveScreen::isFixHeight()) return;
  adapt("bg/tab_blue", TYPE_IMG_WIDTH);
  adapt("bg/tab_blue (1)", TYPE_IMG_WIDTH);
  adapt("LeftContent", TYPE_LEFT);
}

void MenuTakeInteface::bindButtons() {
  touch(gou0node.get()).click.set(this, &MenuTakeInteface::switchAutoClose);
  SoundEventer::add_But_ClickSound(gou0node.get());
  gou0->setActive(UIUntils::menuautoclose);
  touch(node->child(kResearchSwitch)).click.set(this, &MenuTakeInteface::switchToResearch);
  touch(node->child("Tip")).click.set(this, [](Node*) { HelpJumper::showHelper(HelpJumper::cooking); });
}

// ---- the lists

void MenuTakeInteface::showFoodType(int type) { topTable->setShowItemIndex(type - 1); }

void MenuTakeInteface::showGrid(int index) {
  // The previewed card is in the list that is about to be left, so its preview ends first.
  if (menuViewer->showItem) showTakeItem(nullptr);
  foodType = index + 1;
  if (!grids[index]) initGrid(index);
  for (int i = 0; i < dish_card::foodTypes; ++i)
    if (grids[i]) grids[i]->getScrollPanel()->setActive(i == index);
  // Remembers the list that was shown before, null the first time. If the same tab is chosen
  // again, both point to the same list, which `onEvent_SwitchKitchen` checks for.
  lastShowGrid = std::exchange(nowShowGrid, grids[index]);
  nowShowGrid->refreshNullFlag();
  if (Teaching::smallteachflag) nowShowGrid->toStart();
}

GridAdapter* MenuTakeInteface::addGrid() {
  Node* view = addChild(gridPrefab->parent(), gridPrefab.get());
  view->setPosition({211, -25});
  // The copy is as inactive as its template, so it has to be switched on.
  view->setActive(true);
  return view->child<GridAdapter>("GridList");
}

void MenuTakeInteface::initGrid(int index) {
  // An existing list is emptied and filled again, which is how `refreshGrid` brings in changed
  // dishes. Its node is kept.
  if (grids[index])
    grids[index]->clear();
  else
    grids[index] = addGrid();
  GridAdapter::Entries entries;
  // Without player data the list is simply empty.
  for (const Ref<DishBean>& dish : UserBean::own() ? UserBean::own()->kitchen.getDishesList(index + 1) : DishList()) {
    auto entry = make<MenuTakeItem_Data>();
    entry->dishBean = dish;
    // The size before adding is the entry's own position: the first gets 0, the second 1.
    entry->playerID = entries.size();
    entries.add(entry);
  }
  grids[index]->setListData(entries, itemObject.get(), GRID_TYPE_READLOAD, true);
  grids[index]->toStart();
}

void MenuTakeInteface::showTakeItem(Ptr<MenuTakeItem> row) {
  // The order matters: `hideButton_Do` redraws the old card by what the viewer reports. If the
  // viewer still had the old dish, that card would show its cook button again.
  const Ptr<MenuTakeItem> before = std::exchange(showItem, row);
  menuViewer->showMenuTakeItem(row);
  if (before) before->hideButton_Do();
}

// ---- the stove

void MenuTakeInteface::setCookStaff(Ptr<JiaJu> stove) {
  kitchen = stove;
  // Without a stove, the viewer keeps the one it has.
  if (kitchen) menuViewer->setKitchen(kitchen);
}

// Called when another stove was chosen. Scrolls to the card of the dish that is made there.
void MenuTakeInteface::onEvent_SwitchKitchen(Ptr<JiaJu>) {
  // The preview belonged to the stove that was left.
  showTakeItem(nullptr);
  const int dishId = menuViewer->getMakeMenuId();
  // Nothing is made at this stove, so the tab and the scroll position stay.
  if (dishId == -1) return;
  showFoodType(MenuDef::datas[dishId]->FoodType);
  // Only when the tab really changed. The panel's position and its clip offset belong together:
  // with just one of them copied, the visible window would no longer match the place of the cards.
  if (lastShowGrid && lastShowGrid != nowShowGrid) {
    nowShowGrid->getScrollPanel()->setPosition(lastShowGrid->getScrollPanel()->position());
    nowShowGrid->scrollPanel->setClipOffset(lastShowGrid->scrollPanel->clipOffset());
  }
  for (const Ref<GridItem_Data>& entry : nowShowGrid->getDataList()) {
    if (entry.as<MenuTakeItem_Data>()->dishBean->getDishId() != dishId) continue;
    if (entry->data_Object) return PlatformTools::correctScrollView_Item(entry->data_Object.get());
    return PlatformTools::correctScrollItem_GridItem(nowShowGrid.get(), entry);  // its card hasn't been built yet
  }
  Log::write(Log::error, "没有找到该菜");
}

void MenuTakeInteface::test_BuyGoods(Ref<DishBean> dish) {
  Log::write(Log::normal, filled("委托了事件===== {0}  {1}", dish->getFoodType(), dish->getDishId()));
  // Without a chosen stove nothing starts, and the caller gets no result. `onEvent_butDo`
  // therefore asks the viewer afterwards.
  if (const Ptr<JiaJu> stove = menuViewer->getJiaju()) MapLayer::own()->zuocai(stove, dish);
}

// ---- buttons

void MenuTakeInteface::switchAutoClose(Node*) {
  UIUntils::setAutoClose(!UIUntils::menuautoclose);
  gou0->setActive(UIUntils::menuautoclose);
}

void MenuTakeInteface::switchToResearch(Node*) {
  // `foodType` and `kitchen` can still be read after this, because closing only hides the screen.
  // The food type is passed on last, once the research screen is open, so that the player stays
  // with the same kind of dish.
  UIHelp::removeNotification(this);
  UIHelp::showMenuStudy(kitchen.get());
  Research::showFoodType(foodType);
}

}  // namespace game
