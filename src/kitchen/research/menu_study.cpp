#include "kitchen/research/menu_study.h"

#include "api/kitchen.h"
#include "api/research.h"
#include "api/visits.h"
#include "kitchen/cooking/menu_viewer.h"
#include "kitchen/research/menu_study_item.h"
#include "kitchen/stove.h"
#include "player/dish_bean.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/cells/dish_card.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

MenuStudyInteface* UIHelp::showMenuStudy(JiaJu* kitchen) {
  auto* screen = open<MenuStudyInteface>("Menu/MenuStudy");
  if (screen) screen->setCookStaff(kitchen);
  return screen;
}

void Research::open(int foodType) {
  Visits::atHome([=] {
    UIHelp::showMenuStudy(MapLayer::own()->getChuFangMaxEnergy());
    showFoodType(foodType);
  });
}

void Research::showFoodType(int foodType) {
  if (MenuStudyInteface* screen = MenuStudyInteface::getInstance()) screen->showFoodType(foodType);
}

void Research::refreshKitchen() { MenuStudyInteface::refreshKitchen(); }
void Research::closeScreen() { UIHelp::removeNotification(MenuStudyInteface::getInstance()); }

void Research::dropKeptScreen() {
  MenuStudyInteface* screen = MenuStudyInteface::getInstance();
  if (!screen) return;
  screen->setHideType(false);
  UIHelp::removeNotificationNoAnim(screen, false);
}

void MenuStudyInteface::refreshKitchen() {
  if (instance) instance->menuViewer->initList();
}

// ---- set-up

void MenuStudyInteface::onCreate() {
  setHideType(true);
  setFullState(true);
  setClickOutZoneClose(false);
  instance = this;
  TopTitle::addTopTitle(this, textOf(ResearchText::title));
  itemObject = PrefabLoader::getPrefab("Menu/MenuStudyItem");
  adaptToScreen();
  TopTab = dish_card::addFoodTabs(*topTable, *iconGroup, [this](int itemId) { onToggle_TopEvent(itemId); });
}

void MenuStudyInteface::adaptToScreen() {
  using enum AdaptiveType;
  const auto adapt = [&](const char* path, AdaptiveType way) { AdaptiveUI::adjustAdapter(node->child(path), way); };
  const bool isWide = AdaptiveScreen::isFixHeight();
  adapt("bg/bg_huawen", TYPE_BG_KEEPRATIO);
  adapt("ContentGroup/UpTabGroup", TYPE_TOP);
  adapt("ContentGroup/UpTabGroup/TopTable", TYPE_LEFT);
  adapt("ContentGroup/UpTabGroup/EnterMenu", TYPE_RIGHT);
  AdaptiveUI::adjustList(uiGrid->node->parent(), uiGrid->node.get());
  adapt("bg/tab_blue", isWide ? TYPE_IMG_WIDTH : TYPE_IMG_HEIGHT);
  adapt("bg/tab_blue (1)", isWide ? TYPE_IMG_WIDTH : TYPE_DOWN);
  if (isWide) adapt("LeftContent", TYPE_LEFT);
}

// ---- what it shows

void MenuStudyInteface::setCookStaff(Ptr<JiaJu> stove) {
  kitchen = stove;
  if (kitchen) menuViewer->setKitchen(kitchen);
}

void MenuStudyInteface::showFoodType(int type) { topTable->setShowItemIndex(type - 1); }

void MenuStudyInteface::switch_MenuType(byte type) {
  const UserBean& player = *UserBean::own();
  foodType = type;
  uiGrid->clear();
  GridAdapter::Entries entries;
  for (const Ref<DishBean>& dish : player.kitchen.getDishesList(type)) {
    if (const auto job = player.gameData->getDishUpgradeSequence(dish->getDishId()))
      dish->startResearch(job->startTime, player.girls.getStaff(job->staffUid));
    const bool comesWithLevel = dish->getUnlockType() == MenuDef::UNLOCK_TYPE_LEVEL;
    if (comesWithLevel ? player.getRestaurantLevel() < dish->getUnlockLv() : !dish->isUnlocked()) continue;
    auto entry = make<MenuStudyItem_Data>();
    entry->dishBean = dish;
    entries.add(entry);
  }
  uiGrid->setListData(entries, itemObject.get(), GRID_TYPE_READLOAD, true);
  uiGrid->toStart();
}

// ---- leaving

void MenuStudyInteface::buyGoods(const Ref<DishBean>& dish) {
  OnMenuStudyEvent(dish);
  UIHelp::removeNotification(this);
}

void MenuStudyInteface::onEvent_buttonEnterDev(Node*) {
  UIHelp::removeNotification(this);
  UIHelp::showMenu(kitchen.get());
  Kitchen::showFoodType(foodType);
}

}  // namespace game
