#include "community/visits/host_orders.h"

#include "api/dispatch.h"
#include "community/visits/visit_requests.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/takeout.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

void UIHelp::showVisitTakeOut(int) { open<VisitTakeOutInterface>("TakeOut/VisitTakeOut"); }
void Visits::refreshTakeOut() { VisitTakeOutInterface::refreshTakeOut(); }

void VisitTakeOutInterface::refreshTakeOut() {
  if (instance && instance->node->activeInScene()) instance->setLeft_TakeOut(true);
}

void VisitTakeOutInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 576, 355, [this](Node* button) { onEvent_buttonClose(button); });
}

void VisitTakeOutInterface::onStart() {
  label_NoOrder->setText(textOf(OrderText::noOrders));
  setLeft_TakeOut(false);
}

void VisitTakeOutInterface::setLeft_TakeOut(bool freshen) {
  if (!Visits::host()) return;
  siteItemGrid->clear();
  takeOutList.clear();
  listBean = Visits::host()->gameData->takeoutBlock->orders;
  label_NoOrder->node->setActive(listBean.empty());
  for (const Ref<PomTakeoutOrderBean>& order : listBean) {
    Node* row = addChild(siteItemGrid->node.get(), siteItem.get());
    row->setActive(true);
    TakeOutRows::showOrder(row, order, takeOutList.size(), [this](int index) { setTakeOutIndex(index, false); });
    takeOutList.add(row);
  }
  siteItemGrid->repositionNow();
  setTakeOutIndex(0, freshen);
}

// Returns the index of the chosen order in the new list, or else `otherwise`. If the order hasn't been sent yet, it
// keeps the vehicle and the girl that were chosen for it.
int VisitTakeOutInterface::findChosenAgain(int otherwise) const {
  const int index = firstIndexWith(listBean, [&](auto& order) { return order.bean_id == curBean->bean_id; });
  if (index < 0) return otherwise;
  PomTakeoutOrderBean& order = *listBean[index];
  if (!order.isCding() && !order.isSending() && !order.isFinish()) {
    order.vehicle_uid = curBean->vehicle_uid;
    if (curBean->getStaff()) order.setStaff(curBean->getStaff());
  }
  return index;
}

void VisitTakeOutInterface::setTakeOutIndex(int index, bool freshen) {
  rectSprite->setActive(index < takeOutList.size());
  if (index >= takeOutList.size()) return setRight_TakeOutMenu(nullptr);
  if (freshen && curBean) index = findChosenAgain(index);
  curBean = listBean[index];
  setRight_TakeOutMenu(curBean);
  rectSprite->setPosition(takeOutList[index]->position() + siteItemGrid->node->position());
}

void VisitTakeOutInterface::setRight_TakeOutMenu(const Ref<PomTakeoutOrderBean>& bean) {
  menuGrid->clear();
  if (!bean) return;
  GridAdapter::Entries entries;
  for (const auto& item : bean->items) entries.add(TakeOutRows::entryOf(Visits::host(), bean, item));
  menuGrid->setListData(entries, PrefabLoader::getPrefab("TakeOut/ScrollView_MenuItem"), GRID_TYPE_NONE, false);
}

}  // namespace game
