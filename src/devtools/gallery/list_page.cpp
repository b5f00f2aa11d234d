/*
 * Fills four kinds of list with numbered entries and changes them when buttons are pressed. An
 * entry carries little more than its id, and the rows turn that id into a sweet, a message or a
 * height by taking remainders. The counters cells_ and messages_ only grow, so whatever is added
 * later continues the numbering of what onStart made.
 */
#include "devtools/gallery/list_page.h"

#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

static constexpr int kManyRows = 1000, kCells = 40, kFirstMessages = 12, kKeptMessages = 20, kRingRows = 60;
static constexpr int kRingRowHeight = 76, kTallRingRow = 116;
static constexpr int kBubbleMargin = 36;

namespace {
struct Sweet {
  const char* icon;
  const char* name;
};
}  // namespace
static constexpr Sweet kSweets[] = {
    {"icon_pudding", "焦糖布丁"}, {"icon_cupcake", "奶油杯糕"}, {"icon_parfait", "草莓芭菲"}, {"icon_roll", "抹茶卷"},
    {"icon_donut", "甜甜圈"},     {"icon_pancake", "松饼塔"},   {"icon_macaron", "马卡龙"}};
static constexpr const char* kMessages[] = {"店长早上好@ty", "今天的草莓@cm特别新鲜，要不要多做几份草莓蛋糕？",
                                            "好呀@za", "隔壁的猫@mm又来了，蹲在门口不肯走。\n给它留一条小鱼干吧@wx",
                                            "打烊啦，晚安@yl@xx"};

// Wraps around the seven sweets, so any number has one: 9 gives index 2. The cast keeps the index
// in range even for a negative number.
static const Sweet& sweetOf(int number) { return kSweets[size_t(number) % std::size(kSweets)]; }

static List<Ref<GridItem_Data>> numberedEntries(int first, int count) {
  List<Ref<GridItem_Data>> entries;
  for (int id = first; id < first + count; ++id) {
    entries.add(make<GridItem_Data>());
    entries.last()->id = id;
  }
  return entries;
}

void ListPage::onStart() {
  emptyOrFill();
  for (int i = 0; i < kCells; ++i) makeCell();
  attached->repositionNow();
  table->setLimitCount(kKeptMessages);
  messages_ = kFirstMessages;
  table->setListData(numberedEntries(0, messages_), templateNode("GalleryParts/Message"));
  table->toEnd();
  fillRing();
}

void ListPage::emptyOrFill() {
  // Has to be read before the list is cleared, since it decides whether this call fills the list
  // or leaves it empty.
  const int count = pooled->getDataList().empty() ? kManyRows : 0;
  pooled->clear();
  pooled->setListData(numberedEntries(0, count), templateNode("GalleryParts/Row"), GRID_TYPE_READLOADPOOL, false);
}

void ListPage::makeCell() {
  Node* cell = PrefabLoader::addCopy(attached->node.get(), "GalleryParts/Cell");
  cell->name = "cell" + std::to_string(cells_);
  // Counts up only here, after the name was made, so name and icon use the same number. Removing a
  // cell doesn't lower the counter, so names don't repeat.
  cell->child<Sprite>("Icon")->setSprite(sweetOf(cells_++).icon);
  touch(cell).click.add(this, [this](Node* eaten) { attached->RemoveNode(eaten); });
}

void ListPage::addCell() {
  makeCell();
  attached->repositionNow(true);
}

// Scrolls to the new message only if the list was at its end, so that nobody who has scrolled back is disturbed.
void ListPage::addMessage() {
  // Has to be asked before the entry is added, because the new entry moves the end.
  const bool follows = table->isEndPosition();
  table->addListData(numberedEntries(messages_++, 1), true);
  if (follows) table->toEnd();
}

void ListPage::fillRing() {
  List<Ref<LoopItemData>> entries;
  for (int id = 0; id < kRingRows; ++id) {
    entries.add(make<LoopItemData>());
    entries.last()->setId(id);
  }
  ring->setItemPrefab(templateNode("GalleryParts/Row"));
  ring->Init(entries, [](const Ref<LoopItemObject>& row, const Ref<LoopItemData>& entry) {
    // Rows 1, 4, 7 and so on are 116 high, the others 76. The collider gets the same height, so
    // that touches match what is seen.
    const int height = entry->id % 3 == 1 ? kTallRingRow : kRingRowHeight;
    row->widget->setHeight(height);
    row->widget->node->get<Collider>()->size.y = float(height);
    row->widget->node->get<GalleryRow>()->showSweet(entry->id);
  });
}

void ListPage::removeSecond() {
  // Goes by position, not by a fixed id: from 0, 1, 2 it removes 1, and the next call removes 2. A
  // list with a single entry stays as it is.
  if (ring->datasList.size() > 1) ring->RemoveNode(ring->datasList[1]->id);
}

// ---- rows

void GalleryRow::showSweet(int number) {
  icon->setSprite(sweetOf(number).icon);
  label->setText(std::to_string(number + 1) + ". " + sweetOf(number).name);
}

void GalleryMessage::initItem(const Ref<GridItem_Data>& data) {
  words->setText(kMessages[size_t(data->id) % std::size(kMessages)], /*emojiEnable=*/true, /*currencyEnable=*/false);
  // The text must be set first, as the bubble takes its height from it.
  bubble->setHeight(words->height() + kBubbleMargin);
  Collider& area = *node->get<Collider>();
  area.size.y = float(bubble->height());
  // Makes the touch area hang down from the node's origin: with a height of 100 the centre is at
  // -50 and the area reaches from 0 to -100.
  area.centre.y = -area.size.y / 2;
}

}  // namespace game
