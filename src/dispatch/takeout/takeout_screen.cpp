/*
 * Shows the player's take-out orders and replaces expired vehicles on the open ones. A new screen
 * asks the server for the orders; the answer fills the list, which chooses one order, which in
 * turn fills the goods and the panel on the right. A refresh takes the same path but holds on to
 * the order that was shown. The vehicle functions work on the player's record and on
 * `invalidRide`, which both outlive the screen, so they also run if it was closed before the
 * answer came.
 */
#include "dispatch/takeout/takeout_screen.h"

#include "defs/numbers/unlock_levels.h"
#include "dispatch/takeout/order_panel.h"
#include "dispatch/takeout/order_rows.h"
#include "dispatch/takeout/takeout_requests.h"
#include "requests/at_logout.h"
#include "text/names/general.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

void UIHelp::showTakeOut() {
  if (UserBean::own()->getRestaurantLevel() < PellixStatic::LOCK_LV_ORDER)
    return showToast(filled(textOf(DialogText::takeoutOpensAt), PellixStatic::LOCK_LV_ORDER));
  const TakeOutInteface* standing = TakeOutInteface::getInstance();
  // Only a new screen has its flag cleared, and `setLeft_TakeOut` sets it once the orders are
  // there. For one that was open before, `onCreate` sends no further request that would set it
  // again.
  if (auto* screen = open<TakeOutInteface>(prefab_TakeOut); screen && screen != standing)
    screen->setNetReadyFlag(false);
}

void TakeOutInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 644, 345, [this](Node* button) { onEvent_buttonClose(button); });
  rectSprite = node->child<Sprite>("Container/ScrollView_Order/Rect");
  siteItemGrid = node->child<GridAdapter>("Container/ScrollView_Order/Container");
  siteItem = node->child("Container/ScrollView_OrderItem");
  menuGrid = node->child<GridAdapter>("Container/ScrollView_Menu/Container");
  take_SiteBar = node->child<TakeOut_SiteRight>("Container/Right");
  shadownPanel = node->child("Container/shadowPanel");
  takeOutMenuItem = PrefabLoader::getPrefab("TakeOut/ScrollView_MenuItem");
  if (UserBean::own()) fetchOrders();  // else `--show` displays the template alone
}

void TakeOutInteface::fetchOrders() {
  constexpr int requestsAPage = 100;
  // The screen may be gone when the answer comes, hence the check. The list is filled first, so
  // that `autoRejustVechie` finds a chosen order whose panel it can redraw.
  NetSender::sendTakeOut_SyncOrder([screen = Ptr(this)](int) {
    if (screen) screen->setLeft_TakeOut(false);
    autoRejustVechie();
    checkTimeOutVichel();
  });
  if (ownTakeOut().getHelpCount() < Statics::TAKEOUT_HELP_MAX) NetSender::sendTakeOut_CheckHelpList(1, requestsAPage);
}

void TakeOutInteface::onFrame() {
  DialogBehaviour::onFrame();
  const bool coolsDown = curBean && curBean->isCding();
  menuGrid->node->setActive(!coolsDown);
  shadownPanel->setActive(coolsDown);
}

void TakeOutInteface::onEvent_buttonClose(Node*) { UIHelp::removeNotification(this); }

// ---- orders

void TakeOutInteface::refreshTakeOut() {
  if (instance && instance->node->activeInScene()) instance->setLeft_TakeOut(true);
}

void TakeOutInteface::setLeft_TakeOut(bool freshen) {
  siteItemGrid->clear();
  listBean = ownTakeOut().orders;
  setNetReadyFlag(true);
  const auto entries = entriesFor<TakeOut_LeftItem_Data>(listBean, [&](auto& entry, const auto& order) {
    entry.bean = order;
    entry.index = entry.id;
    entry.callInt = [this](int index) { setTakeOutIndex(index, false); };
  });
  siteItemGrid->setListData(entries, siteItem.get(), GRID_TYPE_NONE, false);
  if (!entries.empty()) setTakeOutIndex(mostUrgentOrder(), freshen);
  siteItemGrid->resetPosition();
}

// Finished orders come before those on their way, and the first of a kind wins. With an open, a
// sending and a finished order the result is 2; without the finished one it is 1; with open ones
// alone the search gives a negative index, which becomes 0.
int TakeOutInteface::mostUrgentOrder() const {
  const int finished = firstIndexWith(listBean, [](auto& order) { return order.isFinish(); });
  if (finished >= 0) return finished;
  return std::max(firstIndexWith(listBean, [](auto& order) { return order.isSending(); }), 0);
}

// Compares ids, because the refreshed list may hold other objects than `curBean`, which must not
// be null here. An order that is still open takes over the vehicle chosen on the screen; one that
// has left keeps its own.
int TakeOutInteface::findShownOrderAgain(int otherwise) {
  const int index = firstIndexWith(listBean, [&](auto& order) { return order.bean_id == curBean->bean_id; });
  if (index < 0) return otherwise;
  if (listBean[index]->isOrdertaking()) listBean[index]->vehicle_uid = curBean->vehicle_uid;
  return index;
}

void TakeOutInteface::setTakeOutIndex(int index, bool freshen) {
  const GridAdapter::Rows& rows = siteItemGrid->getTransList();
  rectSprite->node->setActive(index < rows.size());
  if (index >= rows.size()) return;
  // On a refresh the given index is just a fallback: if the most urgent order is 0 but the shown
  // one is now at 2, 2 stays chosen. Either branch settles the vehicle before the panel below is
  // filled from the order.
  if (freshen && curBean)
    index = findShownOrderAgain(index);
  else
    uselastche(index);
  curBean = listBean[index];
  setRight_TakeOutMenu(curBean);
  take_SiteBar->node->setActive(true);
  take_SiteBar->setSite_TakeOutBean(curBean, true);
  // The marker is a sibling of the grid, not a child, so the grid's own position is added to that
  // of the row.
  rectSprite->node->setPosition(rows[index]->node->position() + siteItemGrid->node->position());
}

void TakeOutInteface::setRight_TakeOutMenu(const Ref<PomTakeoutOrderBean>& bean) {
  menuGrid->clear();
  if (!bean) return;
  menuGrid->node->setActive(true);  // the list is hidden during a cool-down, and then can't compute its size
  const auto entries = entriesFor<TakeOut_MenuItem_Data>(bean->items, [&](auto& entry, const auto& item) {
    entry.user = UserBean::own();
    entry.orderBean = bean;
    entry.menuBean = item;
  });
  menuGrid->setListData(entries, takeOutMenuItem.get(), GRID_TYPE_NONE, false);
}

// ---- vehicles

void TakeOutInteface::autoRejustVechie() {
  // Without a usable vehicle the orders keep their expired ones. An order whose vehicle isn't in
  // the record is left alone, too.
  const auto best = getBastVechile();
  if (!best) return;
  for (const auto& order : ownTakeOut().orders) {
    const auto ride = ownTakeOut().getRides(order->vehicle_uid);
    if (order->isOrdertaking() && ride && ride->isTimeOut()) order->vehicle_uid = best->template_id;
  }
  if (instance && instance->curBean) instance->take_SiteBar->setSite_TakeOutBean(instance->curBean, false);
}

// Can leave `invalidRide` null, if the player has no usable vehicle left. That is why `uselastche`
// tests it again afterwards.
void TakeOutInteface::autoRejustVechie2() {
  if (invalidRide && invalidRide->isTimeOut()) invalidRide = getBastVechile();
}

// Sends one request however many vehicles have expired, and none if all are still valid.
void TakeOutInteface::checkTimeOutVichel() {
  if (anyWith(ownTakeOut().rides, [](auto& ride) { return ride.isTimeOut(); }))
    NetSender::sendTakeOut_VichieOutTime({});
}

// These values are static and would otherwise pass to the next player who logs in within the same
// run.
static const AtLogout forgetDelivery([] {
  TakeOutInteface::invalidRide = nullptr;
  TakeOut_SiteRight::laststaffuid = Array<int64_t>(TakeOut_SiteRight::laststaffuid.size());
  PomTakeoutOrderItemBean::useskillflag = false;
});

void TakeOutInteface::uselastche(int index) {
  if (!listBean[index]->isOrdertaking() || !invalidRide) return;
  autoRejustVechie2();
  if (invalidRide) listBean[index]->vehicle_uid = invalidRide->template_id;
}

}  // namespace game
