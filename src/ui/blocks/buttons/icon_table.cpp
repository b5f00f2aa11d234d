#include "ui/blocks/buttons/icon_table.h"

#include "api/tasks.h"
#include "engine/touch/collider.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

// ---- cells

void IconBaseItem::setGridItem_Data(const Ref<IconBaseItem_Data>& data) {
  gridData = data;
  isInited = false;
}
void IconBaseItem::_initItem() {
  if (!isInited) refreshData();
}
void IconBaseItem::refreshData() {
  isInited = true;
  initItem(gridData);
}
void IconBaseItem::excateCallBack(int itemId) {
  if (const callbackInt call = itemCallBack) call(itemId);
}

// ---- the strip

void IconTable::onCreate() { scrollView = node->parent()->get<ScrollView>(); }

void IconTable::setGridItems(List<Ref<IconBaseItem_Data>> entries, Node* prefab, callbackInt event, int defaultShow) {
  datas = entries;
  prefabObject = prefab;
  tableEvent = std::move(event);
  for (int index = 0; index < datas.size(); ++index) addCell(index);
  ResetPosotion();
  setShowItemIndex(defaultShow);
}

void IconTable::addCell(int index) {
  Node* made = addChild(node.get(), prefabObject.get());
  made->name = "item" + std::to_string(index);
  made->setActive(true);
  auto* cell = made->get<IconBaseItem>();
  cell->initWidget();
  cell->setGridItem_Data(datas[index]);
  cell->_initItem();
  cell->setItemCallBack([this](int itemId) { setShowItemIndex(itemId); });
  iconItems.add(cell);
}

void IconTable::ResetPosotion() {
  const Collider* first = iconItems.empty() ? nullptr : iconItems[0]->node->get<Collider>();
  const float width = first ? first->size.x : 0;
  // 0 for the left pivots, 0.5 for the middle ones, 1 for the right ones.
  const float part = float(int(cellPivot) % 3) / 2;
  for (int i = 0; i < iconItems.size(); ++i)
    iconItems[i]->node->setPosition({padding.x / 2 + width * part + (width + padding.x) * float(i), 0});
}

void IconTable::setShowItemIndex(int itemId) {
  for (int i = 0; i < iconItems.size(); ++i) {
    const bool chosen = iconItems[i]->gridData->itemId == itemId;
    if (chosen) nowindex = i;
    iconItems[i]->setItemChange(chosen);
  }
  if (const callbackInt event = tableEvent) event(itemId);
}

void IconTable::resetScrollView() {
  if (scrollView) scrollView->reset();
}

void IconTable::clear() {
  PlatformTools::clearChildImmediate(node.get(), true);
  iconItems.clear();
  datas.clear();
  tableEvent = {};
}

void IconTable::removeItem(TopTabItem* cell) {
  if (iconItems.remove(cell)) {
    datas.remove(cell->gridData);
    ResetPosotion();
  }
  for (int i = 0; i < datas.size(); ++i) datas[i]->itemId = i;
  destroyNow(cell->node.get());
}

// ---- pictures for tabs

void IconGroup::setItem(TopTabItem* itemScript, int index) {
  if (index < mSprite.size()) itemScript->setIcon(mSprite[index].get());
}
void IconGroup::setItem(TaskIconItem* item, int index) {
  if (index < mSprite.size()) Tasks::setIcon(item, mSprite[index].get());
}

void IconGroup::onDestroy() { PlatformTools::DestroyMonoRef(mSprite); }

}  // namespace game
