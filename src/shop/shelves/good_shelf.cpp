/*
 * Shows the player's dishes and ingredients on boards, with one side for the cabinets and one for
 * the store, and adjusts the price of dishes. Side and tab decide what is listed: setSelected
 * derives the list from the tab and starts buildList, which replaces first the rows and then the
 * boards under them. Scrolling goes by pages; their number follows from the filled rows, and both
 * lists share pageIndex. The price changes only in dishPricePercent, in tenths, until saveChanges
 * sends it. onCreate has to bind the lists before init chooses a tab and a side.
 */
#include "shop/shelves/good_shelf.h"

#include "api/settings.h"
#include "api/shelves.h"
#include "defs/rules/supplies.h"
#include "engine/motion/spring.h"
#include "engine/values/numbers.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "requests/login.h"
#include "shop/shelves/shelf_requests.h"
#include "shop/shelves/shelf_rows.h"
#include "shop/shelves/stack_actions.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

static constexpr int kIngredientsTab = 5;
static constexpr int kStacksABoard = 5, kBoardsSeen = 2;
static constexpr int kPageHeight = 250;

GoodShelfInteface* UIHelp::showGoodShelf() {
  auto* dialog = open<GoodShelfInteface>("Shelf/GoodShelf");
  if (dialog) dialog->init();
  return dialog;
}

bool Shelves::isOpen() { return GoodShelfInteface::getInstance(); }
// Works only while the screen is open, so callers have to ask isOpen first.
void Shelves::showDishStore() { GoodShelfInteface::getInstance()->showStore(); }

// ---- opening

void GoodShelfInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  // Both switches share one handler, which tells them apart by their node.
  switch_Shelf->onSelectedChange.add(this, &GoodShelfInteface::onSelectedChange);
  switch_Store->onSelectedChange.add(this, &GoodShelfInteface::onSelectedChange);
  getMenu->onSelectedChange.add(this, [this](Node*, bool on) { onEvent_Switch_GetMenu(on); });
  dishes_ = bindList("Center/Menu", "MenuItem");
  materials_ = bindList("Center/Material", "MaterialItem");
  // Needs the binding above. Only the dish list turns pages by dragging and by the wheel; a wheel
  // step of 1 goes one page back.
  dishes_.view->dragFinished.add(this, &GoodShelfInteface::onEvent_DragMenuFinish);
  dishes_.view->wheelTurned.add(this, [this](int steps) { turnPage(-steps); });
  addTabs();
}

// Rows and boards have separate parents, Grid and Bar, so either can be cleared without the other.
// The template of a row lies beside the scroll view, where clearing doesn't reach it.
GoodShelfInteface::StackList GoodShelfInteface::bindList(const std::string& path, const std::string& rowName) const {
  Node* root = node->child(path);
  auto* view = root->child<ScrollView>("Scroll View");
  const Node* content = view->node->child("Content");
  return {root, view, content->child<Grid>("Grid"), content->child("Bar"), root->child(rowName)};
}

void GoodShelfInteface::addTabs() {
  const auto* pictures = node->child<IconGroup>("Bottom/TopIcon");
  const TabList items = namedIcons(Lan::menuTypeName, *pictures);
  tabs->setGridItems(items, PrefabLoader::getPrefab("Unit/IconItem"), [this](int tab) { onToggle_IconEvent(tab); }, 0);
}

// Returns the first tab of the cabinets with dishes; 0 if all are empty.
static int firstFilledTab() {
  const auto& kinds = GoodShelfInteface::menuTypeKind;
  // Stacks with a sum of 0 can remain in a cabinet, so a list that isn't empty doesn't prove that
  // there is a dish.
  for (int tab = 0; tab < kinds.size(); ++tab)
    if (anyWith(UserBean::own()->kitchen.getShelfDishKind(kinds[tab]), [](auto& stack) { return stack.getSum() > 0; }))
      return tab;
  return 0;
}

void GoodShelfInteface::init() {
  // Has to precede showSide, whose refresh reads it. It was looked up in the cabinets, which is
  // also the side shown first.
  selected = firstFilledTab();
  showSide(TYPE_SHELF);
  refreshCapacity();
}

void GoodShelfInteface::onStart() {
  const Ref<UserBean> user = UserBean::own();
  if (!user) return;  // `--show` displays the template alone
  // Held in tenths from here on: 12 stands for 120%.
  dishPricePercent = Supplies::tenthsOf(user->gameData->dishPricePercent);
  getMenu->setSelectedState(user->gameData->dishToContainerOn);
}

// ---- sides and tabs

// Shows the side of the tapped switch. Another tap on the chosen side leaves it chosen.
void GoodShelfInteface::onSelectedChange(Node* sideSwitch, bool) {
  GoodShelf_Handle::closeIfOpen();
  showSide(sideSwitch == switch_Shelf->node.get() ? TYPE_SHELF : TYPE_STORE);
}

static void setChosen(UISwitchButton& side, bool chosen) {
  constexpr float chosenScale = 1.1f;
  side.setSelectedState(chosen);
  side.node->setScale(chosen ? chosenScale : 1);
}

void GoodShelfInteface::showSide(int side) {
  type = side;
  setChosen(*switch_Shelf, type == TYPE_SHELF);
  setChosen(*switch_Store, type == TYPE_STORE);
  // The cabinets hold no ingredients, so their tab exists only on the store's side.
  tabs->GetChildList()[kIngredientsTab]->node->setActive(type == TYPE_STORE);
  refresh();
}

void GoodShelfInteface::refresh() {
  // Coming from the ingredients tab, the cabinets show tab 0 instead; another tab stays chosen
  // when the side changes.
  tabs->setShowItemIndex(type == TYPE_SHELF && selected == kIngredientsTab ? 0 : selected);
}

void GoodShelfInteface::refreshIfOpen() {
  if (auto* screen = getInstance()) screen->refresh();
}

void GoodShelfInteface::onToggle_IconEvent(int tab) {
  GoodShelf_Handle::closeIfOpen();
  setSelected(tab);
}

void GoodShelfInteface::setSelected(int tab) {
  selected = tab;
  isMenu = tab != kIngredientsTab;
  // The ingredients tab has no kind of dish, so the table isn't read for it.
  menuKind = isMenu ? menuTypeKind[tab] : 0;
  stop(building_);  // another list may still be under construction
  building_ = start(this, buildList());
}

// ---- stacks, and the boards they stand on

Routine GoodShelfInteface::buildList() {
  co_await frameDrawn();
  if (!UserBean::own() || !node->activeInScene()) co_return;  // the screen was closed; it is filled when it opens
  dishes_.root->setActive(isMenu);
  materials_.root->setActive(!isMenu);
  start(this, springToScroll(0));
  const StackList& list = isMenu ? dishes_ : materials_;
  // The old rows must be gone at once, because getMaxLine counts the children of the grid.
  PlatformTools::clearChildImmediate(list.grid->node.get(), true);
  const int stacks = isMenu ? addDishRows() : addMaterialRows();
  list.grid->layout();
  addBar(stacks, list.boards.get());
}

Node* GoodShelfInteface::StackList::addRow() const {
  Node* made = addChild(grid->node.get(), row.get());
  made->setActive(true);
  return made;
}

// Returns the stacks that aren't empty, sorted by id.
template <class Stack>
static List<Ref<Stack>> tidied(const List<Ref<Stack>>& stock) {
  // Works on a copy, so that the player's own stock keeps its order and its empty stacks. Ids 7, 3
  // and 5 with sums 2, 0 and 1 become 5, 7.
  List<Ref<Stack>> stacks = stock.copy();
  removeAllWith(stacks, [](auto& stack) { return stack.getSum() < 1; });
  exchangeSort(stacks, [](auto& a, auto& b) { return a->id < b->id; });
  return stacks;
}

static List<Ref<StorageDish>> dishesOn(int side, int kind) {
  if (side == GoodShelfInteface::TYPE_SHELF) return UserBean::own()->kitchen.getShelfDishKind(kind);
  // The store may have no category for this kind yet, which counts as an empty list.
  const auto category = UserBean::own()->kitchen.getStorageDishKind(kind);
  return category ? category->items : List<Ref<StorageDish>>();
}

// Adds a place for each dish of this kind: first the player's stacks, then free places.
int GoodShelfInteface::addDishRows() {
  const auto stacks = tidied(dishesOn(type, menuKind));
  // There is a place for each dish that exists of this kind. With 8 dishes and 3 stacks, rows 0 to
  // 2 are filled and rows 3 to 7 get null for both dish and stack.
  const int places = MenuDef::getMenuTypeList(menuKind).size();
  for (int i = 0; i < places; ++i) {
    const Ref<StorageDish> stack = i < stacks.size() ? stacks[i] : nullptr;
    dishes_.addRow()->get<Item_ShelfMenu>()->setDishBean(type, stack ? MenuDef::datas[stack->id] : nullptr, stack);
  }
  return getMaxLine();
}

int GoodShelfInteface::addMaterialRows() {
  const auto stacks = tidied(UserBean::own()->kitchen.getStorageMaterials());
  for (int i = 0; i < M_MainIngreDef::datas.size(); ++i) {
    const Ref<StorageMaterial> stack = i < stacks.size() ? stacks[i] : nullptr;
    auto* row = materials_.addRow()->get<Item_MaterialShelf>();
    row->setMaterialBean(stack ? M_MainIngreDef::datas[stack->id] : nullptr, stack);
  }
  return stacks.size();
}

int GoodShelfInteface::getMaxLine() const {
  // While the ingredients are shown, the dish list counts as empty, which leaves it a single page.
  if (!dishes_.root->active()) return 0;
  const Node* grid = dishes_.grid->node.get();
  // Counts back from the end to the last filled row, so gaps before it are included: rows with 3,
  // 0, 2, 0 and 0 dishes give 3.
  int line = grid->childCount();
  while (line > 0 && grid->childAt(line - 1)->get<Item_ShelfMenu>()->count() < 1) --line;
  return line;
}

// Rounds up, and never below the two boards in view: 0 and 10 stacks get two boards, 11 get three.
static int boardsFor(int stacks) { return std::max((stacks + kStacksABoard - 1) / kStacksABoard, kBoardsSeen); }

void GoodShelfInteface::addBar(int lines, Node* content) {
  constexpr int top = 58, spacing = 240;
  PlatformTools::clearChildImmediate(content, true);
  for (int i = 0; i < boardsFor(lines); ++i) {
    Node* board = addChild(content, shelfBar.get());
    // The boards hang downwards from the top, at 58, -182, -422 and so on.
    board->setPosition({0, float(top - spacing * i)});
    board->setActive(true);
  }
}

// ---- pages

int GoodShelfInteface::lastPage() const { return boardsFor(getMaxLine()) - kBoardsSeen; }

void GoodShelfInteface::turnPage(int by) {
  // With 11 stacks there are three boards and the last page is 1. Turning further stays there and
  // starts no movement.
  const int page = std::clamp(pageIndex + by, 0, lastPage());
  if (page != pageIndex) start(this, springToScroll(page));
}

// Scrolls to the nearest page; exactly between two, to the upper one.
void GoodShelfInteface::onEvent_DragMenuFinish() {
  // The offset becomes negative as the list moves on, hence the minus. A distance of 125 returns
  // to page 0, 126 goes on to page 1.
  const int scrolled = toInt(-dishes_.view->panel()->clipOffset().y);
  start(this, springToScroll(std::clamp((scrolled + kPageHeight / 2 - 1) / kPageHeight, 0, lastPage())));
}

Routine GoodShelfInteface::springToScroll(int page) {
  constexpr int firstPage = -12;
  co_await frameDrawn();
  // The stack under the buttons moves away.
  if (pageIndex != page) {
    pageIndex = page;
    GoodShelf_Handle::closeIfOpen();
  }
  // Starts even if the page is unchanged, because a list that was dragged a little has to spring
  // back. Both lists move, as they share the page; page 1 lies at -12 + 250 = 238.
  for (const StackList* list : {&dishes_, &materials_})
    list->view->node->ensure<Spring>()->begin({0, float(firstPage + kPageHeight * page)});
}

// ---- capacity

void GoodShelfInteface::refreshCapacity() {
  const Ref<UserBean> user = UserBean::own();
  if (!user) return;
  const bool isStore = type == TYPE_STORE;
  // Two functions named getShelfCapacity meet here: the storage block's gives the dishes held in
  // the cabinets, the kitchen's gives the room there.
  const int held = isStore ? user->kitchen.getStorageSheflAllCount() : user->gameData->storageBlock->getShelfCapacity();
  const int capacity = isStore ? user->kitchen.getShelfStoreCapacity() : user->kitchen.getShelfCapacity();
  capacityBar->showCount(held, capacity,
                         textOf(isStore ? ShelfText::storeCapacity : ShelfText::cabinetCapacity) + "：");
  butExpand->setActive(isStore);
  obj_getMenu->setActive(isStore);
  obj_Adjust->setActive(!isStore);
  showPrice();
  UIUntils::setToGray(arrowUp.get(), pageIndex == 0);
  // Tests for at least the last page, because the number of pages can shrink below pageIndex when
  // stacks are used up.
  UIUntils::setToGray(arrowDown.get(), pageIndex >= lastPage());
}

void GoodShelfInteface::onEvent_but_Expand(Node*) {
  GoodShelf_Handle::closeIfOpen();
  const int steps = UserBean::own()->gameData->storageBlock->addStorageLengthTimes;
  // The last row is the largest size: with 10 rows, the ninth step is the end.
  if (steps >= F_ShelfLimitDef::datas.size() - 1) return UIHelp::showToast(textOf(ShelfText::storeIsLargest));
  UIHelp::showGoodShelfUpgradeDialog(menuKind, {});
}

void GoodShelfInteface::onEvent_Switch_GetMenu(bool on) { UserBean::own()->gameData->dishToContainerOn = on; }

// ---- the price

void GoodShelfInteface::showPrice() {
  // The zero turns tenths into percent: 12 becomes "120%".
  label_Adjust->setText(std::to_string(dishPricePercent) + "0%");
  if (UserBean::own()->gameData->storageBlock->getShelfCapacity() == 0)
    return label_AdjustTip->setText(textOf(ShelfText::noDishes));
  // Limited to the range of the two buttons, so that the player can actually set the recommended
  // price.
  const int best = std::clamp(Supplies::tenthsOf(Supplies::expectedPrice(UserBean::own()->getGp())),
                              Supplies::kLowestPrice, Supplies::kHighestPrice);
  label_AdjustTip->setText(dishPricePercent == best ? textOf(ShelfText::priceFits)
                                                    : filled(textOf(ShelfText::bestPrice), best));
}

void GoodShelfInteface::onEvent_clickAdd(Node*) {
  if (dishPricePercent >= Supplies::kHighestPrice) return UIHelp::showToast(textOf(ShelfText::isDearest));
  // One step is 10%. Nothing is sent yet, so the player can try several prices at the cost of one
  // request.
  ++dishPricePercent;
}

void GoodShelfInteface::onEvent_clickReduce(Node*) {
  if (dishPricePercent <= Supplies::kLowestPrice) return UIHelp::showToast(textOf(ShelfText::isCheapest));
  --dishPricePercent;
}

// ---- closing

void GoodShelfInteface::clickNullTex(Node*) { GoodShelf_Handle::closeIfOpen(); }

void GoodShelfInteface::clickNullZone(Node* obj) {
  GoodShelf_Handle::closeIfOpen();
  DialogBehaviour::clickNullZone(obj);
}

void GoodShelfInteface::closeDialog(Node*) {
  GoodShelf_Handle::closeIfOpen();
  UIHelp::removeNotification(this);
  instance = nullptr;
}

void GoodShelfInteface::saveChanges() {
  const Ref<UserBean> user = UserBean::own();
  // Both sides are compared in tenths, so an unchanged price sends nothing. The cast to float
  // keeps the fraction, which a division of whole numbers would drop.
  if (user && dishPricePercent != Supplies::tenthsOf(user->gameData->dishPricePercent))
    NetSender::send_AdjustMenuPrice(float(dishPricePercent) / Supplies::kUsualPrice);
}

void GoodShelfInteface::onDestroy() {
  // The settings go to the server only while the player is logged in; saveInfo runs in either
  // case.
  if (NetSender::isOnlogin) NetSender::sendUpdateSettings();
  UIUntils::saveInfo();
}

}  // namespace game
