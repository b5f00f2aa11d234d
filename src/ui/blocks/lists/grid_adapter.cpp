#include "ui/blocks/lists/grid_adapter.h"

#include "engine/core/log.h"
#include "engine/motion/spring.h"
#include "engine/scene/scene.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "engine/touch/collider.h"
#include "engine/touch/taps.h"
#include "engine/values/numbers.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/empty_note.h"
#include "ui/blocks/lists/list_ends.h"
#include "ui/blocks/lists/ornament.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/request_origin.h"

namespace game {

// ---- set-up

void GridAdapter::initWidget() {
  if (isInit) return;
  isInit = true;
  scrollView = node->parent()->get<ScrollView>();
  scrollPanel = scrollView->panel();
  if (Grid* grid = node->get<Grid>()) {  // only its measures are needed
    cellWidth = grid->cellWidth;
    cellHeight = grid->cellHeight;
    maxColumeLimit = grid->perLine;
    destroyNow(grid);
  }
  maxColumeLimit = std::max(maxColumeLimit, 1);
  takeAxis(cellWidth, cellHeight);
  buffRange = 1600;
  scrollView->fixedWhenFits = true;
  node->ensure<ListEnds>();
  scrollView->dragEffect = ScrollView::BRACKWELL;
  if (!sprite_null && isShowNULL) addNullPicture();

  const Vec4 region = scrollPanel->baseRegion();
  scrollPanel->node->setPosition(scrollPanel->node->position() + Vec3(region.x, region.y));
  scrollPanel->setBaseRegion({0, 0, region.z, region.w});
  centerPosition = panelInitOffset = panelFinishOffset = scrollPanel->clipOffset();
  panelInitPosition = panelFinishPosition = scrollPanel->node->position();
  scrollPanel->setSoftness({});
}

void GridAdapter::addNullPicture() {
  Node* original = templateNode("GridNull");
  if (!original) return;
  sprite_null = addChild(scrollPanel->node.get(), original)->get<Sprite>();
  refreshNullFlag();
}

void GridAdapter::takeAxis(float width, float height) {
  isVor = scrollView->movement == ScrollView::vertical;
  isHor = !isVor;
  itemGap = isVor ? height : width;
  itemGapSecond = isVor ? width : height;
  measureView();
}

void GridAdapter::measureView() { showRange = isVor ? scrollPanel->viewSize().y : scrollPanel->viewSize().x; }

void GridAdapter::setCell(int width, int height) { takeAxis(float(width), float(height)); }

Node* GridAdapter::getScrollPanel() {
  initWidget();
  return scrollPanel->node.get();
}

// ---- filling

void GridAdapter::setListData(Entries entries, Node* item, GRID_RUNTYPE newRunType, bool isUseHide) {
  initWidget();
  measureView();  // the screen may have been adapted to the device since
  dataList = entries;
  itemList = Rows();
  for (int i = 0; i < dataList.size(); ++i) itemList.add(nullptr);
  runType = newRunType;
  itemPrefab = item;
  useReadLoad = runType != GRID_TYPE_NONE;
  useItemPool = runType == GRID_TYPE_READLOADPOOL;
  useHideMode = isUseHide;
  if (itemPrefab) prepareTemplate();
  isLoadFinish = true;
  buildFirstRows();
  if (!dataList.empty()) {
    repositionGrid();
    resetPosition();
  }
  refreshNullFlag();
  if (!isKeepPosition) return;
  isKeepPosition = false;
  placePanel(keepPosition, keepClipOffset);
  post([list = Ptr<GridAdapter>(this)] {
    if (list) list->scrollView->RestrictBrackwellWithinBounds();
  });
}

void GridAdapter::prepareTemplate() {
  itemPrefab->setActive(false);
  Collider* area = itemPrefab->get<Collider>();
  if (!area) {
    Log::write(Log::error, "没有添加item BoxCollider");
    area = itemPrefab->add<Collider>();
  }
  const Vec2 view = scrollPanel->viewSize();
  if (isVor) {
    area->size = {area->size.x, cellHeight, 0};
    node->setPosition({centerPosition.x, centerPosition.y + view.y / 2 - cellHeight * scale() / 2});
  } else {
    area->size = {cellWidth, area->size.y, 0};
    node->setPosition({centerPosition.x - view.x / 2 + cellWidth * scale() / 2, centerPosition.y});
  }
}

void GridAdapter::buildFirstRows() {
  float length = 0;
  for (int slot = 0; slot < dataList.size(); ++slot) {
    buildRow(slot);
    if ((slot + 1) % maxColumeLimit == 0) length += itemGap * scale();
    if (useReadLoad && length >= showRange + buffRange) return;
  }
}

void GridAdapter::buildRow(int slot) {
  const Ref<GridItem_Data> data = dataList[slot];
  Ptr<GridItem> row;
  while (useItemPool && !row && !itemPool.empty()) {
    row = itemPool[0];
    itemPool.removeAt(0);
  }
  if (!row) {
    const Node* original = itemPrefab ? itemPrefab.get() : data->obj_prefab.get();
    if (!original) fail("the entry " + std::to_string(slot) + " has no row template");
    if (!original->get<GridItem>()) fail(original->name + " is no row: its root has no GridItem");
    row = addChild(node.get(), original)->get<GridItem>();
  }
  row->node->setActive(true);
  row->showEntry(data);
  if (data) data->data_Object = row->node;
  if (slot > 0) fitCollider(row.get());
  itemList[slot] = row;
}

// Makes the touch area as long as the distance between two rows, so that there is no gap between them.
void GridAdapter::fitCollider(GridItem* row) const {
  Collider* area = row->node->get<Collider>();
  if (!area) return;
  (isVor ? area->size.y : area->size.x) = itemGap;
}

void GridAdapter::clear(bool keep) {
  initWidget();
  keep = keep && !dataList.empty();
  keepPosition = scrollPanel->node->position();
  keepClipOffset = scrollPanel->clipOffset();
  dataList.clear();
  PlatformTools::clearChildImmediate(node.get(), true);
  itemList = Rows();
  itemPool = Rows();
  useItemList = Rows();
  if (!keep) {
    Spring::stop(scrollPanel->node.get());
    placePanel(panelInitPosition, panelInitOffset);
    if (sprite_null) sprite_null->node->setActive(false);  // hidden, because new rows will follow
    refreshNullFlag();
  }
  isKeepPosition = keep;
}

// ---- filling it again

bool GridAdapter::isInUse() const {
  const DialogBehaviour* window = topWindow();
  return scrollView->isPressed() || scrollView->flingWay() != Vec2{} || !window || !node->isUnder(window->node.get());
}

void GridAdapter::onFrame() {
  if (!recordsNow_) return;
  auto records = recordsNow_();
  if (records == shownRecords_ || isInUse()) return;
  shownRecords_ = std::move(records);
  const Rows before = itemList;
  refill_();
  // If the rows are new, another one can lie under the finger, and the player needs time to see it, as in a new window.
  if (itemList.raw() != before.raw()) Taps::countAsNew(node.get(), Taps::toSee);
}

// ---- changing the entries

void GridAdapter::addListData(Entries newList) {
  const int before = dataList.size();
  dataList.addAll(newList);
  while (itemList.size() < dataList.size()) itemList.add(nullptr);
  if (!useReadLoad)
    for (int slot = before; slot < dataList.size(); ++slot) buildRow(slot);
  entriesChanged();
  countAsNew(before);
}

void GridAdapter::InsertListData(const Ref<GridItem_Data>& temp, int startIndex) {
  dataList.insert(startIndex, temp);
  itemList.insert(startIndex, nullptr);
  if (!useReadLoad) buildRow(startIndex);
  entriesChanged();
}

void GridAdapter::InsertItemListNode(int index, const Ref<GridItem_Data>& data) {
  if (index >= dataList.size()) {
    addListData({data});
  } else {
    dataList.insert(index, data);
    itemList.insert(index, nullptr);
    buildRow(index);
    for (int slot = 0; slot < itemList.size() && itemList[slot]; ++slot) itemList[slot]->node->setSiblingIndex(slot);
  }
  repositionGrid();
}

void GridAdapter::entriesChanged() {
  repositionGrid();
  refreshState();
  refreshNullFlag();
}

void GridAdapter::removeItem(const Ref<GridItem_Data>& data) {
  if (const int slot = dataList.indexOf(data); slot >= 0) removeSlot(slot);
}
void GridAdapter::removeItem(GridItem* item) {
  if (const int slot = item ? itemList.indexOf(item) : -1; slot >= 0) removeSlot(slot);
}
void GridAdapter::removeSlot(int slot) {
  Ptr<GridItem> row;
  if (slot < itemList.size()) {
    row = itemList[slot];
    itemList.removeAt(slot);
  } else {
    Log::write(Log::normal, "什么情况   移除的index  > items.Length");
  }
  dataList.removeAt(slot);
  if (row) destroyNow(row->node.get());
  refreshNullFlag();
  repositionGrid();
  const bool springsBack = scrollView->correction().length() > 1;  // then all rows move
  countAsNew(springsBack ? 0 : slot);
}

void GridAdapter::countAsNew(int first) {
  for (int slot = first; slot < itemList.size(); ++slot)
    if (itemList[slot]) Taps::countAsNew(itemList[slot]->node.get(), Taps::toSee);
}

void GridAdapter::refreshItemsData() {
  for (const Ptr<GridItem>& row : itemList)
    if (row) row->refreshData();
}

void GridAdapter::sayWhenEmpty(const std::string& words) {
  if (sprite_null) sprite_null->node->child<Label>("Words")->setText(words);
}

void GridAdapter::refreshNullFlag() {
  if (ornament) placeOrnament(*ornament, *scrollPanel, isVor, contentLength());
  if (!sprite_null) return;
  Node* picture = sprite_null->node.get();
  picture->setActive(dataList.empty());
  if (!dataList.empty()) return;
  picture->get<EmptyNote>()->fit(scrollPanel->viewSize());
  picture->setPosition(scrollPanel->clipOffset());
}

// ---- scrolling

Vec3 GridAdapter::placeOf(int slot) const {
  const int columns = maxColumeLimit;
  const float along = itemGap * float(slot / columns);
  const float across = itemGapSecond * (float(slot % columns) - float(columns - 1) / 2);
  return isVor ? Vec3(across, -along) : Vec3(along, -across);
}

void GridAdapter::repositionGrid() {
  for (int slot = 0; slot < itemList.size(); ++slot)
    if (itemList[slot]) itemList[slot]->node->setPosition(placeOf(slot));
  scrollView->RestrictBrackwellWithinBounds();
}

void GridAdapter::placePanel(Vec3 position, Vec2 clipOffset) {
  scrollPanel->node->setPosition(position);
  scrollPanel->setClipOffset(clipOffset);
}

void GridAdapter::resetPosition() {
  scrollView->reset();
  panelFinishOffset = scrollPanel->clipOffset();
  panelFinishPosition = scrollPanel->node->position();
  refreshNullFlag();
}

void GridAdapter::toStart() {
  if (itemGap * scale() * float(dataList.size()) < showRange) return;
  for (const Ptr<GridItem>& row : itemList)
    if (row) row->node->setActive(true);
  resetPosition();
  refreshState();
}

void GridAdapter::toEnd() {
  if (contentLength() < showRange) return;
  Spring::stop(scrollPanel->node.get());
  const float way = contentLength() - showRange + 10;  // slightly too far; it springs back by itself
  Vec2 offset = scrollPanel->clipOffset();
  Vec3 position = scrollPanel->node->position();
  if (isVor) {
    offset.y = panelFinishOffset.y - way;
    position.y = panelFinishPosition.y + way;
  } else {
    offset.x = panelFinishOffset.x + way;
    position.x = panelFinishPosition.x - way;
  }
  placePanel(position, offset);
  refreshState();
}

void GridAdapter::scrollOn(int lines) {
  const float way = itemGap * scale() * float(lines);
  const Vec2 along = isVor ? Vec2{0, -way} : Vec2{way, 0};
  placePanel(scrollPanel->node->position() - Vec3(along), scrollPanel->clipOffset() + along);
  refreshState();
}

bool GridAdapter::isEndPosition() const {
  const float way = contentLength() - showRange;
  if (way < 0) return true;
  const Vec2 offset = scrollPanel->clipOffset();
  const Vec3 position = scrollPanel->node->position();
  const float offsetAway = isVor ? offset.y - panelFinishOffset.y + way : offset.x - panelFinishOffset.x - way;
  const float panelAway = isVor ? position.y - panelFinishPosition.y - way : position.x - panelFinishPosition.x + way;
  return std::abs(offsetAway) < 15 && std::abs(panelAway) < 15;
}

static Routine springBackNextFrame(Ptr<ScrollView> view) {
  co_await frames(1);
  view->RestrictBrackwellWithinBounds();
}
void GridAdapter::restrictOffset() { start(this, springBackNextFrame(scrollView)); }

Routine GridAdapter::respositionInitNow() {
  co_await frameDrawn();
  repositionGrid();
  resetPosition();
}

int GridAdapter::lines() const { return lineOf(dataList.size() + maxColumeLimit - 1); }
int GridAdapter::getListHeight() const { return toInt(float(lines()) * (isVor ? cellHeight : cellWidth)); }
float GridAdapter::getGridSize() const {
  int entries = 0;
  for (const Ref<GridItem_Data>& data : dataList) entries += data ? 1 : 0;
  return float(entries) * (isVor ? cellHeight : cellWidth);
}

// ---- which rows exist

GridAdapter::Window GridAdapter::window() const {
  const float line = itemGap * scale();
  if (line <= 0) return {0, dataList.size() - 1};
  const Vec2 offset = scrollPanel->clipOffset();
  const float way = isVor ? panelFinishOffset.y - offset.y : offset.x - panelFinishOffset.x;
  return {toInt((way - buffRange / 2) / line) * maxColumeLimit,
          toInt((way + showRange + buffRange / 2) / line) * maxColumeLimit};
}

void GridAdapter::refreshState() {
  if (!isLoadFinish) return;
  const Window seen = window();
  const auto inside = [&](int slot) { return slot >= seen.first && slot <= seen.last; };
  useItemList = Rows();
  if (useItemPool)
    for (int slot = 0; slot < itemList.size(); ++slot)
      if (itemList[slot] && !inside(slot)) parkRow(slot);
  bool built = false;
  // `dataList` is shared with the screen, which may have changed its length since.
  const int first = std::max(seen.first, 0);
  for (int slot = first; slot <= seen.last && slot < itemList.size() && slot < dataList.size(); ++slot) {
    if (!itemList[slot]) {
      buildRow(slot);
      built = true;
    }
    if (useItemPool) useItemList.add(itemList[slot]);
  }
  if (useHideMode)
    for (int slot = 0; slot < itemList.size(); ++slot)
      if (itemList[slot]) itemList[slot]->node->setActive(inside(slot));
  if (built) repositionGrid();
}

void GridAdapter::parkRow(int slot) {
  itemList[slot]->node->setActive(false);
  itemPool.add(itemList[slot]);
  itemList[slot] = nullptr;
}

void GridAdapter::onLateFrame() {
  const Vec2 offset = scrollPanel->clipOffset();
  if (loopScrollBar)
    loopScrollBar->updataBar(*scrollView, scale() * (isVor ? cellHeight : cellWidth), lines(),
                             isVor ? offset.y : offset.x, showRange);
  refreshState();
}

void GridAdapter::onDestroy() {
  dataList.clear();
  itemList = Rows();
  if (sprite_null) destroy(sprite_null.get());
}

}  // namespace game
