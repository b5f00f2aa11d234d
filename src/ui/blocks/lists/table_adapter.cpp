#include "ui/blocks/lists/table_adapter.h"

#include "engine/motion/spring.h"
#include "engine/touch/collider.h"
#include "ui/blocks/lists/list_ends.h"
#include "ui/blocks/lists/ornament.h"

namespace game {

static constexpr int kRowsBeyond = 5;
static constexpr int kMostDropped = 1000;  // in one call of addListData()
static constexpr float kNearEnd = 15;

void TableAdapter::setUp() {
  if (isInit) return;
  isInit = true;
  scrollView = node->parent()->get<ScrollView>();
  scrollPanel = scrollView->panel();
  buffRange = kRowsBeyond;
  showRange = isVertical() ? scrollPanel->viewSize().y : scrollPanel->viewSize().x;
  scrollView->fixedWhenFits = true;
  node->ensure<ListEnds>();
  scrollView->dragEffect = ScrollView::BRACKWELL;
  centerPosition = panelInitOffset = scrollPanel->clipOffset();
  panelInitPosition = scrollPanel->node->position();
}

// ---- filling

void TableAdapter::setListData(Entries entries, Node* item) {
  setUp();
  dataList = entries;
  itemPrefab = item;
  itemList = {};
  node->setPosition(centerPosition - forward() * (showRange / 2));
  for (int slot = 0; slot < dataList.size(); ++slot) {
    itemList.add(nullptr);
    buildRow(slot);
  }
  repositionNow();
  resetPosition();
}

void TableAdapter::insertListData(int slot, const Entries& added, bool isAddIm) {
  setUp();
  changeBesideReading([&] {
    for (const Ref<GridItem_Data>& entry : added) {
      dataList.insert(slot, entry);
      itemList.insert(slot, nullptr);
      if (isAddIm) buildRow(slot);
      ++slot;
    }
    for (int dropped = 0; limitCount != -1 && dataList.size() > limitCount && dropped < kMostDropped; ++dropped)
      removeSlot(0);
    if (node->activeInScene()) refreshState();
  });
}

// Calls `change`, and scrolls so that the rows that the player is reading stay in their place.
void TableAdapter::changeBesideReading(const std::function<void()>& change) {
  std::vector<std::pair<Ptr<GridItem>, float>> read;  // each row from the top of the view on, and where it begins
  if (!isEndPosition())
    for (const Ptr<GridItem>& row : itemList)
      if (row && beginOf(*row) + row->itemSize > scrolledWay()) read.emplace_back(row, beginOf(*row));
  change();
  repositionNow();
  const auto kept = std::ranges::find_if(read, [](auto& one) { return bool(one.first); });
  if (kept == read.end()) return;
  const float moved = beginOf(*kept->first) - kept->second;
  if (moved != 0) scrollTo(std::max(scrolledWay() + moved, 0.0f));
}

void TableAdapter::buildRow(int slot) {
  const Ptr<GridItem> row = addChild(node.get(), &*itemPrefab)->get<GridItem>();
  row->node->setActive(true);
  row->showEntry(dataList[slot]);
  if (Collider* area = row->node->get<Collider>()) {
    float& length = isVertical() ? area->size.y : area->size.x;
    row->itemSize = length += float(padding);
  }
  itemList[slot] = row;
}

void TableAdapter::removeItem(GridItem* item) {
  const int slot = item ? itemList.indexOf(item) : -1;
  if (slot >= 0) changeBesideReading([=, this] { removeSlot(slot); });
}

void TableAdapter::removeSlot(int slot) {
  const Ptr<GridItem> row = itemList[slot];
  itemList.removeAt(slot);
  dataList.removeAt(slot);
  if (row) destroyNow(row->node.get());
}

void TableAdapter::clear() {
  setUp();
  dataList.clear();
  for (const Ptr<GridItem>& row : itemList)
    if (row) destroy(row->node.get());
  itemList = {};
  scrollTo(0);
}

void TableAdapter::onDestroy() {
  dataList.clear();
  itemList = {};
}

// ---- scrolling

void TableAdapter::repositionNow() {
  float way = 0;
  for (const Ptr<GridItem>& row : itemList) {
    if (!row) continue;
    row->node->setPosition(forward() * way);
    way += row->itemSize;
  }
  if (ornament) placeOrnament(*ornament, *scrollPanel, isVertical(), way);
}

void TableAdapter::resetPosition() {
  if (scrollView) scrollView->reset();
}

float TableAdapter::hiddenLength() const {
  float length = itemList.empty() ? 0 : float(-2 * padding);
  for (const Ptr<GridItem>& row : itemList) length += row ? row->itemSize : 0;
  return length - showRange;
}

float TableAdapter::scrolledWay() const {
  const Vec2 moved = scrollPanel->clipOffset() - panelInitOffset;
  return isVertical() ? -moved.y : moved.x;
}

void TableAdapter::scrollTo(float way) {
  Spring::stop(scrollPanel->node.get());
  scrollPanel->node->setPosition(panelInitPosition - Vec3(forward() * way));
  scrollPanel->setClipOffset(panelInitOffset + forward() * way);
}

void TableAdapter::toStart() {
  if (!isInit || hiddenLength() < 0) return;
  scrollTo(0);
  refreshState();
}

void TableAdapter::toEnd() {
  // Also for a short list: if it was empty when it was filled, its position isn't set yet.
  if (isInit) scrollTo(std::max(hiddenLength(), 0.0f));
}

float TableAdapter::beginOf(const GridItem& row) const {
  const Vec3 place = row.node->position();
  return isVertical() ? -place.y : place.x;
}

float TableAdapter::wayTo(int slot) const {
  return std::clamp(beginOf(*itemList[slot]), 0.0f, std::max(hiddenLength(), 0.0f));
}

void TableAdapter::toEntry(int slot) { scrollTo(wayTo(slot)); }
bool TableAdapter::isBeforeView(int slot) const { return wayTo(slot) < scrolledWay(); }

bool TableAdapter::isEndPosition() const {
  return !isInit || hiddenLength() < 0 || std::abs(scrolledWay() - hiddenLength()) < kNearEnd;
}

// ---- which rows exist

TableAdapter::Window TableAdapter::window() const {
  const float viewBegins = scrolledWay();
  int near = -1, far = -1;
  float begins = 0;
  for (int slot = 0; slot < itemList.size(); ++slot) {
    if (!itemList[slot]) continue;
    if (begins <= viewBegins) near = slot;
    far = slot;
    if (begins >= viewBegins + showRange) break;
    begins += itemList[slot]->itemSize;
  }
  return {near - buffRange, far + buffRange};
}

void TableAdapter::refreshState() {
  const Window seen = window();
  const bool scrolls = isVertical() || scrollView->movement == ScrollView::horizontal;
  bool built = false;
  for (int slot = 0; slot < itemList.size(); ++slot) {
    const bool inside = slot >= seen.first && slot <= seen.last;
    if (itemList[slot]) {
      if (!inside || scrolls) itemList[slot]->node->setActive(inside);
    } else if (inside && scrolls && slot < dataList.size()) {
      buildRow(slot);
      built = true;
    }
  }
  if (built) repositionNow();
}

}  // namespace game
