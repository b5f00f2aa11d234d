#include "shop/shelves/shelf_rows.h"

#include "api/shelves.h"
#include "model/player/user_bean.h"
#include "shop/shelves/good_shelf.h"
#include "ui/core/item_icons.h"

namespace game {

static constexpr int kCountFrames = 12;  // between two looks at the stock

// ---- what both kinds share

void ShelfStackRow::showStack(const std::string& name, int rarity) {
  static const Array<std::string> rarities = {"n", "r", "sr", "ssr", "ur"};
  const std::string& look = rarities[std::clamp(rarity, 1, rarities.size()) - 1];
  node->child<Sprite>("BG")->setSprite("cell_large_" + look);
  auto* badge = node->child<Sprite>("Rare");
  badge->setSprite("rare_" + look);
  badge->pixelPerfect();
  label_Title->setText(name);
  writeCount();
}

void ShelfStackRow::writeCount() {
  const Ref<PomItem> stack = findStack();
  label_Count->setText("x" + std::to_string(stack ? stack->getSum() : 0));
}

void ShelfStackRow::onFrame() {
  delay_ = (delay_ + 1) % kCountFrames;
  if (delay_ == 0) writeCount();
}

void ShelfStackRow::onEvent_Click(Node*) {
  const Ref<PomItem> stack = findStack();
  if (stack && stack->getSum() > 0) showActions();
}

// ---- dishes

void Item_ShelfMenu::showActions() { UIHelp::showGoodShelf_Handle(type, node.get(), dishBean, def); }

void Item_ShelfMenu::setDishBean(int side, const Ref<MenuDefBean>& dish, const Ref<StorageDish>& stack) {
  constexpr int kOnShelfActions = 5;  // added to the kind of food
  type = side;
  def = dish;
  dishBean = stack;
  UIUntils::initPlayerNode(player, "Icon_Dish", def->FoodType + kOnShelfActions, def->MonitorID);
  showStack(def->Name, def->Rare);
}

Ref<PomItem> Item_ShelfMenu::findStack() const {
  if (type == GoodShelfInteface::TYPE_SHELF) return UserBean::own()->getShelfDishItem(dishBean->id);
  return UserBean::own()->getStorageDishItem(dishBean->id);
}

// ---- ingredients

void Item_MaterialShelf::showActions() {
  UIHelp::showGoodShelf_Handle(GoodShelfInteface::TYPE_STORE, node.get(), stoItem, itemDef);
}

void Item_MaterialShelf::setMaterialBean(const Ref<ItemDefBean>& def, const Ref<StorageMaterial>& stack) {
  itemDef = def;
  stoItem = stack;
  UIUntils::initPlayerNode(player, Statics::TYPE_DISH_MATERIAL, stack->id);
  showStack(def->Name, def->Quality);
}

Ref<PomItem> Item_MaterialShelf::findStack() const { return UserBean::own()->getStorageMaterialItem(stoItem->id); }

}  // namespace game
