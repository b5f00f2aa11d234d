#include "shop/shelves/shelf_rows.h"

#include "api/feedback.h"
#include "api/shelves.h"
#include "player/user_bean.h"
#include "shop/shelves/good_shelf.h"
#include "shop/shelves/shelf_requests.h"
#include "shop/shelves/stack_actions.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"

namespace game {

void showDishOnPlate(const Ptr<UIDovPlayer>& icon, const MenuDefBean& dish) {
  constexpr int onPlate = 5;  // added to the kind of food, for pictures with a plate
  UIUntils::initPlayerNode(icon, "Icon_Dish", dish.FoodType + onPlate, dish.MonitorID);
}

std::string largeCellFor(int rarity) {
  static const Array<std::string> looks = {"n", "r", "sr", "ssr", "ur"};
  return "cell_large_" + looks[std::clamp(rarity, 1, looks.size()) - 1];
}

// ---- what rows of dishes and of ingredients share

void ShelfStackRow::onCreate() {
  constexpr int iconSize = 137, iconDepth = 100;
  label_Title = node->child<Label>("Title/Label_Title");
  label_Count = node->child<Label>("Count/Label_Count");
  obj_Up = node->child("up");
  obj_Down = node->child("down");
  player = PrefabLoader::addUIDovPlayer(node.get(), false);
  player->setShowRectLimit(iconSize);
  player->setDepth(iconDepth);
  player->node->setPosition({0, -34});
  touch(node.get()).series = "stack";
}

// Hides everything: only the board behind a free place is visible.
void ShelfStackRow::showFreePlace() {
  for (Node* part : node->children()) part->setActive(false);
}

void ShelfStackRow::showStack(const std::string& name, int rarity) {
  for (Node* part : node->children()) part->setActive(part != obj_Up.get() && part != obj_Down.get());
  node->child<Sprite>("BG")->setSprite(largeCellFor(rarity));
  label_Title->setText(name);
  writeCount();
}

void ShelfStackRow::onFrame() {
  constexpr int framesBetweenUpdates = 12;
  delay_ = (delay_ + 1) % framesBetweenUpdates;
  if (delay_ != 0) return;
  findStack();
  writeCount();
}

// ---- dishes

void Item_ShelfMenu::setDishBean(int side, const Ref<MenuDefBean>& dish, const Ref<StorageDish>& stack) {
  type = side;
  def = dish;
  dishBean = stack;
  setStar(0);
  if (!stack) return showFreePlace();
  showStack(def->Name, def->Rare);
  showDishOnPlate(player, *def);
  (type == GoodShelfInteface::TYPE_SHELF ? obj_Down : obj_Up)->setActive(true);
}

void Item_ShelfMenu::setStar(int star) {
  for (int i = 0; i < starObj.size(); ++i) starObj[i]->setActive(i < star);
}

void Item_ShelfMenu::findStack() {
  if (!def) return;
  const Ref<UserBean> user = UserBean::own();
  dishBean = type == GoodShelfInteface::TYPE_SHELF ? user->kitchen.getShelfDishItem(def->Id)
                                                   : user->kitchen.getStorageDishItem(def->Id);
}

void Item_ShelfMenu::onEvent_Click(Node*) { UIHelp::showGoodShelf_Handle(type, node.get(), dishBean, def); }

void Item_ShelfMenu::onEvent_Move(Node*) {
  const bool isUp = type == GoodShelfInteface::TYPE_STORE;
  const int room = GoodShelf_SellDialog::canMoveMaxCount(type);
  if (room == 0) return UIHelp::showToast(isUp ? "橱柜已满，无法上架" : "仓库已满，无法放入");
  const auto send = isUp ? NetSender::sendStoreMove_Shelf : NetSender::sendShelfMove_Store;
  send(def->Id, std::min(room, count()), [isUp](int) {
    auto* screen = GoodShelfInteface::getInstance();
    if (!screen) return;
    screen->refresh();
    UIHelp::showToast(isUp ? "成功上架到橱柜" : "成功放入仓库");
  });
}

// ---- ingredients

void Item_MaterialShelf::setMaterialBean(const Ref<ItemDefBean>& def, const Ref<StorageMaterial>& stack) {
  itemDef = def;
  stoItem = stack;
  if (!def) return showFreePlace();
  showStack(def->Name, def->Quality);
  UIUntils::initPlayerNode(player, Statics::TYPE_DISH_MATERIAL, def->Id);
}

void Item_MaterialShelf::findStack() {
  if (itemDef) stoItem = UserBean::own()->kitchen.getStorageMaterialItem(itemDef->Id);
}

void Item_MaterialShelf::onEvent_Click(Node*) {
  if (stoItem && count() < 1) return;
  UIHelp::showGoodShelf_Handle(GoodShelfInteface::TYPE_MATERIAL, node.get(), stoItem, itemDef);
}

}  // namespace game
