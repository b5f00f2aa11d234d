#include "ui/blocks/buttons/icon_table.h"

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
  if (itemCallBack) itemCallBack(itemId);
}

// ---- the strip

void IconTable::onCreate() { scrollView = node->parent()->get<ScrollView>(); }

void IconTable::setGridItems(const List<Ref<IconBaseItem_Data>>& entries, Node* prefab, callbackInt event,
                             int defaultShow) {
  prefabObject = prefab;
  tableEvent = std::move(event);
  for (const Ref<IconBaseItem_Data>& data : entries) addCell(data);
  ResetPosotion();
  setShowItemIndex(defaultShow);
}

void IconTable::addCell(const Ref<IconBaseItem_Data>& data) {
  Node* made = addChild(node.get(), prefabObject.get());
  made->name = "item" + std::to_string(iconItems.size());
  made->setActive(true);
  auto* cell = made->get<IconBaseItem>();
  cell->initWidget();
  cell->setGridItem_Data(data);
  cell->_initItem();
  cell->setItemCallBack([this](int itemId) { setShowItemIndex(itemId); });
  iconItems.add(cell);
  datas.add(data);
}

void IconTable::ResetPosotion() {
  const Collider* first = iconItems.empty() ? nullptr : iconItems[0]->node->get<Collider>();
  const float width = first ? first->size.x : 0;
  const float part = float(int(cellPivot) % 3) / 2;  // 0 for the left pivots, 1 for the right ones
  for (int i = 0; i < iconItems.size(); ++i)
    iconItems[i]->node->setPosition({padding.x / 2 + width * part + (width + padding.x) * float(i), 0});
}

void IconTable::setShowItemIndex(int itemId) {
  for (int i = 0; i < iconItems.size(); ++i) {
    const bool chosen = datas[i]->itemId == itemId;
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
  iconItems = {};
  datas = {};
  tableEvent = {};
}

void IconTable::removeItem(TopTabItem* cell) {
  if (const int place = iconItems.indexOf(cell); place >= 0) {
    iconItems.removeAt(place);
    datas.removeAt(place);
    ResetPosotion();
  }
  for (int i = 0; i < datas.size(); ++i) datas[i]->itemId = i;
  destroyNow(cell->node.get());
}

void IconGroup::setItem(TopTabItem* itemScript, int index) {
  if (index < mSprite.size()) itemScript->setIcon(mSprite[index].get());
}

}  // namespace game
