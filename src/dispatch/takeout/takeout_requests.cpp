#include "dispatch/takeout/takeout_requests.h"

#include "api/pop_ups.h"
#include "api/visits.h"
#include "defs/booking_time.h"
#include "dispatch/errands.h"
#include "dispatch/takeout/takeout_screen.h"
#include "engine/core/analytics.h"
#include "engine/core/log.h"
#include "model/booking/sales.h"
#include "protocol/takeout.h"
#include "requests/net_sender.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/names/trade.h"
#include "ui/core/request_origin.h"
#include "wire/flow.h"

namespace game::NetSender {

// Like accepted(), but with an `OrderText` for each code.
static bool acceptedForOrder(const Response& reply, std::initializer_list<std::pair<int, OrderText>> refusals) {
  std::map<int, std::string> toasts;
  for (const auto& [code, text] : refusals) toasts[code] = textOf(text);
  return accepted(reply, toasts);
}

static void renewOrderItem(const GameDataTakeoutBlock& block, Ref<PomTakeoutOrderItemBean>& item) {
  for (const auto& order : block.orders)
    for (auto& good : order->items)
      if (good->bean_id == item->bean_id) return wire::updateInPlace(good, item);
}

static void takeFromStock(const PomItem& item) { user->kitchen.subMaterial(item.type, item.id, item.getSum()); }

static void refreshParkedVehicles() {
  if (MapLayer* map = MapLayer::own()) map->scenery.resetche();
}

// ---- the player's orders

void sendTakeOut_SyncOrder(callbackInt callInt) {
  ask(make<X10501Request>(), [=](X10501Response& reply) {
    if (!accepted(reply)) return;
    ownTakeOut().setOrders(reply.takeoutOrders);
    callBack(callInt, Callback::SUCCESS);
  });
}

// Takes only the goods of the orders that the player already has. The girl and the vehicle chosen for them stay. The
// server fills up the list with each such request, so the reply can also contain new orders.
void fetchHelpWithOrders() {
  ask(make<X10501Request>(), inBackground, [](X10501Response& reply) {
    if (!accepted(reply)) return;
    auto& orders = ownTakeOut().orders;
    for (const auto& order : reply.takeoutOrders)
      if (anyWith(orders, [&](auto& held) { return held.bean_id == order->bean_id; }))
        for (auto& item : order->items) renewOrderItem(ownTakeOut(), item);
      else
        orders.add(order);
    TakeOutInteface::refreshTakeOut();
  });
}

// Removes a girl from all open orders for which she was proposed. The girls' screen looks up an order by its girl, and
// must find the one that she delivers.
static void removeFromOpenOrders(int64_t staffUid) {
  for (const auto& order : ownTakeOut().orders)
    if (order->isOrdertaking() && order->staff && order->staff->uid == staffUid) order->staff = nullptr;
}

void sendTakeOut_SendOrder(const Ref<PomTakeoutOrderBean>& bean, const Ref<OrderBean>&, callbackInt callInt) {
  using Reply = X10520Response;
  const Ref<UserStaff> driver = bean->staff;
  auto request = make<X10520Request>();
  request->orderId = bean->bean_id;
  request->staffId = driver->uid;
  request->rideId = int(bean->vehicle_uid);
  ask(request, visibleAtOnceUpToTenSeconds, [=](Reply& reply) {
    if (!acceptedForOrder(reply, {{Reply::ERROR_ORDER_NOT_FOUND, OrderText::isOver},
                                  {Reply::ERROR_STAFF_NOT_FOUND, OrderText::noSuchGirl},
                                  {Reply::ERROR_VEHICLE_NOT_FOUND, OrderText::noSuchVehicle},
                                  {Reply::ERROR_NOT_ALL_IN_READINESS, OrderText::isIncomplete},
                                  {Reply::ERROR_STAFF_NO_ENERGY, OrderText::girlIsTired},
                                  {Reply::ERROR_VEHICLE_IS_OVERDUE, OrderText::vehicleRanOut},
                                  {Reply::ERROR_NO_DELIVERIES_LEFT, OrderText::enoughForToday}}))
      return;
    if (user->girls.getBorrowedStaff(driver->uid)) Errands::dismissBorrowedGirl(driver);
    user->girls.replaceUserStaff(reply.staff);
    ownTakeOut().setOrder(reply.takeoutOrders);
    addTakeoutOrderTask(bean);
    for (const auto& item : bean->items)
      if (!item->clear) user->kitchen.subMaterial(item->type, item->id, item->getSum());
    removeFromOpenOrders(driver->uid);
    callBack(callInt, Callback::SUCCESS);
    Analytics::event("send_order");
  });
}

void sendTakeOut_CancelOrder(const Ref<PomTakeoutOrderBean>& bean) {
  auto request = make<X10506Request>();
  request->orderId = bean->bean_id;
  ask(request, [](X10506Response& reply) {
    if (!acceptedForOrder(reply, {{X10506Response::ERROR_ORDER_NOT_FOUND, OrderText::isOver}})) return;
    ownTakeOut().setOrders(reply.takeoutOrders);
    addReward(reply.rewards);
    TakeOutInteface::refreshTakeOut();
  });
}

void sendTakeOut_IMCenterOrderCD(const Ref<PomTakeoutOrderBean>& bean, callbackInt callInt) {
  using Reply = X10518Response;
  auto request = make<X10518Request>();
  request->orderUid = bean->bean_id;
  ask(request, [=](Reply& reply) {
    if (!acceptedForOrder(reply, {{Reply::ERROR_ORDER_NOT_FOUND, OrderText::isOver},
                                  {Reply::ERROR_ORDER_NOT_CANCEL, OrderText::hasCooledDown}}))
      return callBack(callInt, Callback::FAILED);
    user->subCurrency(reply.price);
    callBack(callInt, Callback::SUCCESS);
    ownTakeOut().setOrder(reply.takeoutOrder);
    TakeOutInteface::refreshTakeOut();
  });
}

void sendTakeOut_FinishOrder(const Ref<PomTakeoutOrderBean>& bean, callbackInt callInt) {
  using Reply = X10505Response;
  auto request = make<X10505Request>();
  request->orderId = bean->bean_id;
  ask(request, [=](Reply& reply) {
    const Ref<StaffBean> driver = Posts::applyServerPost(reply.staff);  // null if she was borrowed
    if (!acceptedForOrder(reply, {{Reply::ERROR_ORDER_NOT_FOUND, OrderText::isOver},
                                  {Reply::ERROR_ORDER_NOT_COMPLETE, OrderText::isNotOver},
                                  {Reply::ERROR_ORDER_NO_COMPLETE_COUNT, OrderText::enoughForToday}}))
      return callBack(callInt, Callback::FAILED);
    ownTakeOut().setOrders(reply.takeoutOrders);
    TakeOutInteface::refreshTakeOut();
    addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    countDelivery(*user, *bean, driver ? driver->getId() : -1);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- the goods of an order

void sendTakeOut_RequestHelp(int64_t orderItemId, callbackObj callObj) {
  using Reply = X10511Response;
  auto request = make<X10511Request>();
  request->orderItemId = orderItemId;
  ask(request, [=](Reply& reply) {
    if (!acceptedForOrder(reply, {{Reply::ERROR_ORDER_ITEM_NOT_FOUND, OrderText::isOver},
                                  {Reply::ERROR_ALREADY_SEEK_HELP, OrderText::askedAlready},
                                  {Reply::ERROR_HAS_ENOUGH_ITEM, OrderText::needsNoHelp},
                                  {Reply::ERROR_TODAY_MAX_SEEK_HELP, OrderText::noMoreHelpToday},
                                  {Reply::ERROR_IS_CLEAR, OrderText::helpedAlready}}))
      return;
    renewOrderItem(ownTakeOut(), reply.orderItem);
    callBack(callObj, reply.orderItem);
    ownTakeOut().seekHelpDailyTimes->addOneTime();
  });
}

static bool acceptedAsFilled(const Response& reply) {
  using Reply = X10516Response;
  return acceptedForOrder(reply, {{Reply::ERROR_ORDER_ITEM_NOT_FOUND, OrderText::isOver},
                                  {Reply::ERROR_ORDER_ITEM_ENOUGH, OrderText::needsNoFilling},
                                  {Reply::ERROR_IS_CLEAR, OrderText::filledAlready}});
}

void sendTakeOut_ConfigByCrystal(const Ref<PomTakeoutOrderBean>& curBean, const Ref<PomTakeoutOrderItemBean>& bean,
                                 bool isCrystal, callbackInt callInt) {
  auto request = make<X10516Request>();
  request->orderItemId = bean->bean_id;
  request->onlyFromStock = !isCrystal;
  ask(request, [=](X10516Response& reply) {
    if (!acceptedAsFilled(reply)) return;
    curBean->setItemClear(bean->bean_id, true);
    user->subCurrency(reply.price);
    Analytics::event("order_spend_diamonds", "sum", std::to_string(reply.price->price));
    if (reply.price->price == 0) takeFromStock(*reply.orderItem);  // free, because the stock was enough
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(OrderText::filled));
  });
}

void sendTakeOut_ConfigBySkill(const Ref<PomTakeoutOrderBean>& curBean, const Ref<PomTakeoutOrderItemBean>& bean, bool,
                               callbackInt callInt) {
  auto request = make<X10519Request>();
  request->orderItemId = bean->bean_id;
  ask(request, [=](X10519Response& reply) {
    if (reply.code == X10519Response::ERROR_100) return explain(reply, "找不到技能");
    if (reply.code == X10519Response::ERROR_101) return explain(reply, "技能冷却中");
    if (!acceptedAsFilled(reply)) return;
    curBean->setItemClear(bean->bean_id, true);
    PomTakeoutOrderItemBean::useskillflag = false;
    MapLayer::usenewskill44(reply.nextCDOverTime);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(OrderText::filled));
  });
}

// ---- the player's vehicles

void sendTakeOut_BuyVchieve(int rideTemplateId, bool useItem, callbackInt callInt, bool autouse) {
  auto request = make<X10510Request>();
  request->rideTemplateId = rideTemplateId;
  request->useItem = useItem;
  // A reward can contain several cards, each with a request of its own. They are sent in the background, because
  // otherwise all but the first would be dropped as repetitions.
  ask(request, autouse ? inBackground : whileBooked, [=](X10510Response& reply) {
    if (!acceptedForOrder(reply, {{X10510Response::ERROR_NOT_FOUND, OrderText::isOver},
                                  {X10510Response::ERROR_HAS_THIS, OrderText::hasVehicle}}))
      return;
    ownTakeOut().setRide(reply.ride);
    if (reply.useItem && !autouse) user->subItem(Statics::TYPE_VEHICLE, rideTemplateId, 1);
    if (!reply.useItem && reply.currencyType == Statics::TYPE_CRYSTALS) user->subCrystals(reply.price);
    if (!reply.useItem && reply.currencyType == Statics::TYPE_COINS) user->subCoins(reply.price);
    refreshParkedVehicles();
    callBack(callInt, Callback::SUCCESS);
    Log::write(Log::normal, "购买成功====");
  });
}

void sendTakeOut_VichieOutTime(callbackInt callInt) {
  ask(make<X10517Request>(), [=](X10517Response& reply) {
    if (!accepted(reply)) return;
    TakeOutInteface::autoRejustVechie();
    for (const auto& ride : reply.invalidRideList)
      if (ReplyScope::isStale())
        UIHelp::showToast("载具到期啦");
      else
        UIHelp::showVechielOutTime(ride);
    refreshParkedVehicles();
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- friends' orders

static Ref<GameDataTakeoutBlock> takeOutOfHost() {
  const auto& where = *BeanInstance::getInstance();
  return where.isVisiting ? where.visitBean->gameData->takeoutBlock : nullptr;
}

void sendTakeOut_CheckVisitOrder(int targetUserId) {
  auto request = make<X10512Request>();
  request->targetUserId = targetUserId;
  ask(request, [=](X10512Response& reply) {
    if (!acceptedForOrder(reply, {{X10512Response::ERROR_USER_NOT_FOUND, OrderText::noSuchPlayer},
                                  {X10512Response::ERROR_NOT_FAN, OrderText::notFollowed}}))
      return;
    if (const auto host = takeOutOfHost()) host->setOrders(reply.takeoutOrders);
    UIHelp::showVisitTakeOut(targetUserId);
  });
}

void sendTakeOut_CheckHelpList(int pageNum, int pageCount) {
  auto request = make<X10513Request>();
  request->pageNum = pageNum;
  request->pageCount = pageCount;
  ask(request, [](X10513Response& reply) {
    if (accepted(reply)) UIHelp::showTakeOutHelpList(reply.friendOrderItems);
  });
}

// Fetches the host's orders anew, because another friend has helped first.
static void renewOrdersOfHost(int hostId) {
  auto request = make<X10512Request>();
  request->targetUserId = hostId;
  ask(request, inBackground, [=](X10512Response& reply) {
    const auto host = takeOutOfHost();
    if (!host || BeanInstance::getInstance()->visitBean->getUserId() != hostId || !accepted(reply)) return;
    host->setOrders(reply.takeoutOrders);
    Visits::refreshTakeOut();
  });
}

void sendTakeOut_HelpRequest(bool visit, int targetUserId, const Ref<PomTakeoutOrderItemBean>& bean,
                             callbackInt callInt) {
  using Reply = X10514Response;
  auto request = make<X10514Request>();
  request->targetUserId = targetUserId;
  request->orderItemId = bean->bean_id;
  ask(request, [=](Reply& reply) {
    if (reply.code == Reply::ERROR_ORDER_ITEM_NOT_FOUND) {
      if (visit) renewOrdersOfHost(targetUserId);
      callBack(callInt, Callback::FAILED);
    }
    if (!acceptedForOrder(reply, {{Reply::ERROR_ORDER_ITEM_NOT_FOUND, OrderText::friendsOrderIsOver},
                                  {Reply::ERROR_TODAY_MAX_HELP, OrderText::noMoreHelpToday},
                                  {Reply::ERROR_NO_ENOUGH_ITEMS, OrderText::lacksGoods}}))
      return;
    addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    ownTakeOut().helpDailyTimes->addOneTime();
    ownTakeOut().lastHelpTime = ServerTime::bookingTimeOrNow();
    if (const auto host = takeOutOfHost()) renewOrderItem(*host, reply.orderItem);
    takeFromStock(*bean);
    if (visit) Visits::refreshTakeOut();
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendTakeOut_GiveUpHelp(int targetUserId, const Ref<PomTakeoutOrderItemBean>& bean, callbackInt callInt) {
  auto request = make<X10515Request>();
  request->targetUserId = targetUserId;
  request->orderItemId = bean->bean_id;
  ask(request, [=](X10515Response& reply) {
    const bool done =
        acceptedForOrder(reply, {{X10515Response::ERROR_ORDER_ITEM_NOT_FOUND, OrderText::friendsOrderIsOver}});
    callBack(callInt, done ? Callback::SUCCESS : Callback::FAILED);
  });
}

void sendGetFriendsTakeoutOrders(int friendId, callbackInt callInt,
                                 std::function<void(const List<Ref<TakeoutOrderBean>>&)> callObj) {
  auto request = make<GetFriendsTakeoutOrdersRequest>();
  request->userId = user->getUserId();
  request->friendId = friendId;
  ask(request, [=](GetFriendsTakeoutOrdersResponse& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    for (int place = 0; place < reply.orders.size(); ++place) reply.orders[place]->place_id = place;
    callBack(callObj, reply.orders);
  });
}

}  // namespace game::NetSender
