#include "ui/blocks/lists/loop_scroll_view.h"

#include "engine/core/log.h"
#include "engine/motion/spring.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

static constexpr int kMostParked = 3;

void LoopScrollView::onCreate() {
  scrollView->movement = isVertical() ? ScrollView::vertical : ScrollView::horizontal;
  const Vec2 view = scrollView->panel()->viewSize();
  totlePanelWidth = isVertical() ? view.y : view.x;
  initLocalX = node->position().x;
  initLocalY = node->position().y;
}

void LoopScrollView::Init(List<Ref<LoopItemData>> datas, DelegateHandler onItemInitCallback) {
  datasList = datas;
  OnItemInit = std::move(onItemInitCallback);
  followView();
  initLocalX = node->position().x;
}

Vec3 LoopScrollView::forward() const {
  static const Vec3 ways[] = {{1, 0}, {-1, 0}, {0, -1}, {0, 1}};
  return ways[arrangeDirection];
}

float LoopScrollView::lengthOf(const LoopItemObject& row) const {
  return float(isVertical() ? row.widget->height() : row.widget->width());
}

// ---- adding and removing rows

void LoopScrollView::followView() {
  if (datasList.empty()) return;
  if (itemsList.empty()) itemsList.add(takeRow(0));
  do findEnds();
  while (adjustEnd(front) || adjustEnd(back));
  if (loopScrollBar) loopScrollBar->updataBar(datasList, firstItem, this);
}

bool LoopScrollView::adjustEnd(End end) {
  const int place = end == front ? 0 : itemsList.size() - 1;
  const Ref<LoopItemObject> outer = itemsList[place];
  if (!outer->widget->onScreen()) {
    if (itemsList.size() < 2 || itemsList[place - end]->widget->onScreen()) return false;
    parkRow(place);
    return true;
  }
  const int index = outer->dataIndex + end;
  if (index < 0 || index >= datasList.size()) return false;
  const Ref<LoopItemObject> row = takeRow(index);
  const float way = gapDis + (lengthOf(*outer) + lengthOf(*row)) / 2;
  row->widget->node->setPosition(outer->widget->node->position() + forward() * (way * float(end)));
  itemsList.insert(end == front ? 0 : itemsList.size(), row);
  return true;
}

Ref<LoopItemObject> LoopScrollView::takeRow(int index) {
  Ref<LoopItemObject> row;
  if (itemLoop.empty()) {
    row = make<LoopItemObject>();
    row->widget = addChild(itemParent.get(), &*itemPrefab)->get<Widget>();
  } else {
    row = itemLoop[0];
    itemLoop.removeAt(0);
  }
  row->widget->node->setActive(true);
  InitItem(row, index);
  return row;
}

// If a row can't show its entry, it is kept anyway. Otherwise it would be created again in every frame.
void LoopScrollView::InitItem(const Ref<LoopItemObject>& row, int index) {
  row->dataIndex = index;
  if (OnItemInit) guarded([&] { return node->path(); }, [&] { OnItemInit(row, datasList[index]); });
  row->widget->node->setPosition(itemStartPos);
}

void LoopScrollView::parkRow(int place) {
  const Ref<LoopItemObject> row = itemsList[place];
  itemsList.removeAt(place);
  if (itemLoop.size() >= kMostParked) return destroy(row->widget->node.get());
  row->dataIndex = -1;
  row->widget->node->setActive(false);
  itemLoop.add(row);
}

void LoopScrollView::findEnds() {
  firstItem = itemsList.empty() ? nullptr : itemsList.first();
  lastItem = itemsList.empty() ? nullptr : itemsList.last();
}

// ---- entries

int LoopScrollView::indexOfEntry(int id) const {
  if (id == -1) return -1;
  for (int index = 0; index < datasList.size(); ++index)
    if (datasList[index]->id == id) return index;
  return -1;
}

void LoopScrollView::setShowIndex(int id) {
  if (indexOfEntry(id) < 0) Log::write(Log::normal, "没有找到该id.");
}

void LoopScrollView::RemoveNode(int id) {
  const int index = indexOfEntry(id);
  if (index < 0) return Log::write(Log::normal, "删除节点失败...  未找到该ID.");
  datasList.removeAt(index);
  const int place = firstItem ? index - firstItem->dataIndex : -1;  // the rows in `itemsList` show consecutive entries
  const bool hasRow = place >= 0 && place < itemsList.size();
  const Vec3 gap = hasRow ? forward() * (gapDis + lengthOf(*itemsList[place])) : Vec3();
  if (hasRow) parkRow(place);
  for (const Ref<LoopItemObject>& row : itemsList) {
    if (row->dataIndex < index) continue;
    --row->dataIndex;
    row->widget->node->setPosition(row->widget->node->position() - gap);
  }
  findEnds();
  if (!hasRow) return Log::write(Log::normal, "删除节点失败，未找到需要删除的ITEM.");
  scrollView->restrictWithinBounds();
}

void LoopScrollView::clear() {
  Spring::stop(node.get());
  scrollView->node->setPosition({initLocalX, initLocalY});
  scrollView->panel()->setClipOffset({});
  PlatformTools::clearChild(itemParent.get());
  itemsList.clear();
  itemLoop.clear();
  datasList.clear();
  findEnds();
}

}  // namespace game
