#include "shop/shelves/good_shelf.h"

#include "api/shelves.h"
#include "engine/motion/spring.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "model/player/user_bean.h"
#include "shop/shelves/shelf_rows.h"
#include "text/lan.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"

namespace game {

static constexpr int kBoardsSeen = 2;
static constexpr float kChosenSideScale = 1.1f;
enum ShelfText { storeCapacity = 5, storeIsLargest = 6, cabinetCapacity = 14 };  // places in Lan::shelfInfo

GoodShelfInteface* UIHelp::showGoodShelf() {
  auto* dialog = open<GoodShelfInteface>("Shelf/GoodShelf");
  dialog->init();
  return dialog;
}

bool Shelves::isOpen() { return GoodShelfInteface::getInstance(); }
void Shelves::showStore() { GoodShelfInteface::getInstance()->showStore(); }

// ---- set-up

void GoodShelfInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  switch_Shelf = node->child<UISwitchButton>("swit_Shelf");
  switch_Store = node->child<UISwitchButton>("swit_Store");
  switch_Shelf->onSelectedChange.add(this, &GoodShelfInteface::onSelectedChange);
  switch_Store->onSelectedChange.add(this, &GoodShelfInteface::onSelectedChange);
  arrowUp = node->child<Sprite>("ArrowUp");
  arrowDown = node->child<Sprite>("ArrowDown");
  capacityBar = node->child<UIProgressNormal>("Bottom/Capacity");
  butExpand = node->child("Bottom/Capacity/Add");
  shelfBar = node->child("Bar");
  dishes_ = bindList("Center/Menu", "MenuItem");
  materials_ = bindList("Center/Material", "MaterialItem");
  addTabs();
}

GoodShelfInteface::StackList GoodShelfInteface::bindList(const std::string& path, const std::string& rowName) {
  Node* root = node->child(path);
  auto* view = root->child<ScrollView>("Scroll View");
  view->dragFinished.add(this, &GoodShelfInteface::onEvent_DragMenuFinish);
  view->wheelTurned.add(this, [this](int steps) { springToScroll(pageIndex - steps); });
  const Node* content = view->node->child("Content");
  return {root, view, content->child<Grid>("Grid"), content->child("Bar"), root->child(rowName)};
}

void GoodShelfInteface::addTabs() {
  const auto* pictures = node->child<IconGroup>("Bottom/TopIcon");
  List<Ref<IconBaseItem_Data>> items;
  for (const std::string& title : Lan::menuTypeName) {
    auto item = make<TopIconItem_Data>();
    item->itemId = items.size();
    item->itemTitle = title;
    item->icon = pictures->mSprite[item->itemId];
    items.add(item);
  }
  tabs = node->child<IconTable>("Bottom/IconGroup");
  tabs->setGridItems(
      items, PrefabLoader::getPrefab("Unit/IconItem"), [this](int tab) { onToggle_IconEvent(tab); }, 0);
}

void GoodShelfInteface::closeDialog(Node* obj) {
  instance = nullptr;
  DialogBehaviour::closeDialog(obj);
}

// ---- sides and tabs

// A second tap on the chosen side leaves it chosen.
void GoodShelfInteface::onSelectedChange(Node* sideSwitch, bool) {
  showSide(sideSwitch == switch_Shelf->node.get() ? TYPE_SHELF : TYPE_STORE);
}

static void setChosen(UISwitchButton& side, bool chosen) {
  side.setSelectedState(chosen);
  side.node->setScale(chosen ? kChosenSideScale : 1);
}

void GoodShelfInteface::showSide(int side) {
  type = side;
  setChosen(*switch_Shelf, type == TYPE_SHELF);
  setChosen(*switch_Store, type == TYPE_STORE);
  tabs->GetChildList().last()->node->setActive(type == TYPE_STORE);
  butExpand->setActive(type == TYPE_STORE);
  refresh();
}

void GoodShelfInteface::refresh() { tabs->setShowItemIndex(type == TYPE_SHELF && !isMenu() ? 0 : selected); }

void GoodShelfInteface::setSelected(int tab) {
  selected = tab;
  dishes_.root->setActive(isMenu());
  materials_.root->setActive(!isMenu());
  if (!UserBean::own()) return;  // the template is shown alone
  const StackList& list = shownList();
  PlatformTools::clearChildImmediate(list.grid->node.get(), true);
  addBar(isMenu() ? addDishRows() : addMaterialRows());
  list.grid->layout();
  springToScroll(0);
}

// ---- stacks, and the boards they stand on; the boards show the free places

template <class Stack>
static List<Ref<Stack>> inShelfOrder(const List<Ref<Stack>>& all) {
  List<Ref<Stack>> stacks;
  for (const Ref<Stack>& stack : all)
    if (stack->getSum() > 0) stacks.add(stack);
  exchangeSort(stacks, [](const Ref<Stack>& a, const Ref<Stack>& b) { return a->id < b->id; });
  return stacks;
}

static List<Ref<StorageDish>> dishesOn(int side, int kind) {
  if (side == GoodShelfInteface::TYPE_SHELF) return UserBean::own()->getShelfDishKind(kind);
  const auto category = UserBean::own()->getStorageDishKind(kind);
  return category ? category->items : List<Ref<StorageDish>>();
}

int GoodShelfInteface::addDishRows() {
  const int kind = menuTypeKind[selected];
  const auto stacks = inShelfOrder(dishesOn(type, kind));
  for (const Ref<StorageDish>& stack : stacks)
    addRow()->get<Item_ShelfMenu>()->setDishBean(type, MenuDef::datas[stack->id], stack);
  return stacks.size();
}

int GoodShelfInteface::addMaterialRows() {
  const auto stacks = inShelfOrder(UserBean::own()->getStorageMaterials());
  for (const Ref<StorageMaterial>& stack : stacks)
    addRow()->get<Item_MaterialShelf>()->setMaterialBean(M_MainIngreDef::datas[stack->id], stack);
  return stacks.size();
}

Node* GoodShelfInteface::addRow() {
  Node* row = addChild(shownList().grid->node.get(), shownList().row.get());
  row->setActive(true);
  return row;
}

void GoodShelfInteface::addBar(int stacks) {
  const StackList& list = shownList();
  const int perBoard = list.grid->perLine;
  const int boards = std::max((stacks + perBoard - 1) / perBoard, kBoardsSeen);
  lastPage_ = boards - kBoardsSeen;
  PlatformTools::clearChildImmediate(list.boards.get(), true);
  for (int i = 0; i < boards; ++i) {
    Node* board = addChild(list.boards.get(), shelfBar.get());
    board->setPosition({0, -list.grid->cellHeight * float(i)});
    board->setActive(true);
  }
}

// ---- pages

void GoodShelfInteface::springToScroll(int page) {
  pageIndex = std::clamp(page, 0, lastPage_);
  const StackList& list = shownList();
  list.view->node->ensure<Spring>()->begin({0, list.grid->cellHeight * float(pageIndex)});
}

void GoodShelfInteface::onEvent_DragMenuFinish() {
  const StackList& list = shownList();
  springToScroll(toInt(list.view->node->position().y / list.grid->cellHeight + 0.5f));
}

// ---- room

void GoodShelfInteface::refreshCapacity() {
  const auto look = [](bool leadsOn) { return leadsOn ? "small_yellow" : "small_grey"; };
  arrowUp->setSprite(look(pageIndex > 0));
  arrowDown->setSprite(look(pageIndex < lastPage_));
  const Ref<UserBean> user = UserBean::own();
  if (!user) return;
  if (type == TYPE_STORE)
    return capacityBar->showCount(user->getStorageSheflAllCount(), user->getShelfStoreCapacity(),
                                  Lan::shelfInfo[storeCapacity] + "：");
  capacityBar->showCount(user->getStorageDishOnContainerSum(), user->getShelfCapacity(),
                         Lan::shelfInfo[cabinetCapacity] + "：");
}

void GoodShelfInteface::onEvent_but_Expand(Node*) {
  const int steps = UserBean::own()->gameData->storageBlock->addStorageLengthTimes;
  if (steps >= F_ShelfLimitDef::datas.size() - 1) return UIHelp::showToast(Lan::shelfInfo[storeIsLargest]);
  UIHelp::showGoodShelfUpgradeDialog(selected < menuTypeKind.size() ? menuTypeKind[selected] : 0, {});
}

}  // namespace game
