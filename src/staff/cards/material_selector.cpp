/*
 * Builds the cells for units that can be spent, keeps track of the ticked ones and hands them to a
 * callback. `setExpBookInfo` stores the callback, the units to hide and the limit, and only then
 * runs `initList`, which a subclass supplies. `fill` turns units into cells, and `stackLists`
 * places the filled lists below each other. A tapped cell comes back through its callback to
 * `tick`, which keeps `expBooks` up to date until the player confirms or closes the dialog.
 */
#include "staff/cards/material_selector.h"

#include "api/feedback.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "text/lan.h"
#include "ui/blocks/lists/ornament.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/ui_help.h"

namespace game {

void MaterialSelector::onCreate() {
  setShowAnim(true);
  setClickOutZoneClose(false);
  spriteBG = node->child<Sprite>("bg");
  itemObject = node->child("Item");
  grid_Props = node->child<GridAdapter>("GridList/GridListProps");
  grid_ExpBook = node->child<GridAdapter>("GridList/GridList");
  grid_NStaff = node->child<GridAdapter>("GridList/GridListStaff");
  obj_Line0 = node->child("Line0");
  obj_Line1 = node->child("Line1");
  obj_Null = node->child("NULL");
  button = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -230,
                                   [this](Node* obj) { onEvent_Contrim(obj); });
  button->node->name = "Confirm";
  PellixButtonClose::addButton(node.get(), 439, 300, [this](Node* obj) { onEvent_but_Close(obj); });
}

// `initList` has to come last, because `fill` reads `remItems` while it builds the cells.
void MaterialSelector::setExpBookInfo(callbackObj call, const List<Ref<PomItem>>& hidden, int most) {
  constexpr int kHeight = 603;
  callObj = std::move(call);
  remItems = hidden;
  maxSelectCount = most;
  spriteBG->setHeight(kHeight);
  button->node->setActive(true);
  initList();
}

// ---- the lists

bool MaterialSelector::isRemoveItems(const Ref<PomItem>& item) {
  // A match uses up its entry, so asking twice about the same unit can give true and then false.
  // Ask once for each unit: with one entry for a stack of three, one cell is hidden and two
  // remain.
  return removeFirstWith(remItems, [&](auto& hidden) { return isSameUnit(hidden, *item); });
}

void MaterialSelector::fill(GridAdapter& grid, const List<Ref<PomItem>>& units, int cellType) {
  // With the usual margin, three lists would build hundreds of cells at once.
  constexpr float kBuiltAhead = 300;
  GridAdapter::Entries cells;
  for (const Ref<PomItem>& unit : units) {
    if (isRemoveItems(unit)) continue;
    const auto cell = make<ExpBookSelectorItem_Data>();
    cell->callObj = [dialog = Ptr(this)](const Ref<Record>& choice) { dialog->tick(*choice.as<ExpBookChoice>()->row); };
    cell->item = unit;
    cell->type = cellType;
    cells.add(cell);
  }
  grid.clear();
  grid.buffRange = kBuiltAhead;
  grid.setListData(cells, itemObject.get(), GRID_TYPE_READLOAD, false);
}

// The position of a list is the middle of its first row of cells.
void MaterialSelector::stackLists() {
  // The lists must be filled before this, because their data decides what is shown. Example:
  // stones at y 155 with a height of 124 end at 155 - 124 + 62 = 93, so the line goes to 78 and
  // the books to 1. If the books are also 124 high, y becomes -123, the second line goes to -77
  // and the girls to -154.
  constexpr int kFirstLine = 155, kHalfACell = 62;
  const bool stones = !grid_Props->dataList.empty();
  const bool books = !grid_ExpBook->dataList.empty();
  const bool girls = !grid_NStaff->dataList.empty();
  obj_Null->setActive(!stones && !books && !girls);
  int y = kFirstLine;
  if (stones && (books || girls)) {
    const int edge = toInt(grid_Props->node->position().y) - grid_Props->getListHeight() + kHalfACell;
    showLine(obj_Line0.get(), edge - 15);
    y = edge - 92;
  }
  if (books) {
    grid_ExpBook->node->setPosition({0, float(y)});
    y -= grid_ExpBook->getListHeight();
  }
  if (books && girls) {
    showLine(obj_Line1.get(), y + 46);
    y -= 31;
  }
  if (girls) grid_NStaff->node->setPosition({0, float(y)});
  const int rowsLength = grid_Props->getListHeight() + grid_ExpBook->getListHeight() + grid_NStaff->getListHeight();
  placeOrnament(*node->child<Sprite>("GridList/Sweets"), *grid_Props->scrollPanel, true, float(rowsLength));
}

void MaterialSelector::showLine(Node* line, int y) {
  line->setActive(true);
  PlatformTools::setPresent(grid_ExpBook->getScrollPanel(), line)->setPosition({0, float(y)});
}

// ---- taps

void MaterialSelector::tick(ExpBookSelectorItem& cell) {
  // Unticking is tried first, so that it also works when the limit is reached.
  if (expBooks.remove(cell.bean)) return;
  if (expBooks.size() < maxSelectCount) return expBooks.add(cell.bean);
  UIHelp::showToast(filled(textOf(textForTooMany()), maxSelectCount));
  // The refused unit is not in `expBooks`, so its cell must not stay ticked.
  cell.setSelected(false);
}

void MaterialSelector::onEvent_Contrim(Node*) {
  const auto picked = make<PickedMaterials>();
  picked->items = expBooks;
  // The list may be empty here, so the receiver has to cope with no units at all.
  if (callObj) callObj(picked);
  UIHelp::removeNotification(this);
}

void MaterialSelector::onEvent_but_Close(Node*) { UIHelp::removeNotification(this); }

}  // namespace game
