// The player's own orders, which are filled, sent, and collected or cancelled, and the vehicles that carry them.
#include "server/dispatch/orders.h"

#include "defs/numbers/skills.h"
#include "defs/rows/global.h"
#include "defs/rows/skills.h"
#include "defs/rows/tasks.h"
#include "defs/rules/formulas.h"
#include "model/booking/sales.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/takeout.h"
#include "model/rules/dispatch_rules.h"
#include "protocol/takeout.h"
#include "server/core/calendar.h"
#include "server/dispatch/errands.h"

namespace game::server {

using Ride = PomTakeoutOrderRide;

static Ref<PomTakeoutOrderBean> needOrder(const Account& account, int64_t uid, int code) {
  const auto order = firstRow(takeOutOf(account).orders, [=](auto& held) { return held.bean_id == uid; });
  need(order, code);
  return order;
}

OpenItem needOpenItem(const Account& account, int64_t uid, int code) {
  for (const auto& order : takeOutOf(account).orders)
    if (const auto item = firstRow(order->items, [=](auto& held) { return held.bean_id == uid; });
        item && order->isOrdertaking())
      return {order, item};
  refuse(code);
}

static PomTakeoutOrderBean& replaceOrder(Account& account, const Ref<PomTakeoutOrderBean>& order) {
  auto& orders = takeOutOf(account).orders;
  const auto next = newOrder(account);
  orders[orders.indexOf(order)] = next;
  return *next;
}

static void listOrders(Account& account, X10501Request&, X10501Response& reply) {
  fillOrderList(account);
  reply.takeoutOrders = takeOutOf(account).orders;
}

// ---- filling an item before the order is sent

static void markFilled(PomTakeoutOrderItemBean& item) {
  item.clear = true;
  item.seekHelp = false;
}

// Uses the player's stock if it is enough, or else crystals. `player_id` tells whose goods were used.
static void fillItem(Account& account, X10516Request& request, X10516Response& reply) {
  const auto item = needOpenItem(account, request.orderItemId, X10516Response::ERROR_ORDER_ITEM_NOT_FOUND).item;
  need(!item->clear, X10516Response::ERROR_IS_CLEAR);
  const bool isInStock = hasInStock(account, *item);
  need(isInStock || !request.onlyFromStock, "库存刚刚被买走了一些，现在不够了。");
  if (isInStock) pay(account, goodsOf(*item));
  item->player_id = isInStock ? account.id : 0;
  reply.price = payPrice(account, Statics::TYPE_CRYSTALS,
                         isInStock ? 0 : TakeOutRules::crystalsToFill(*account.data, item->type, item->id, item->sum));
  markFilled(*item);
  reply.orderItem = item;
}

// Uses a girl's skill that supplies an item. Returns the end of the skill's pause.
static int64_t useSupplyingSkill(Account& account) {
  constexpr int skillId = WorkSkill::suppliesAnOrder;
  int refusal = X10519Response::ERROR_100;
  for (const auto& girl : account.data->staffList) {
    const Ref<PomStaffSkill> skill = girl->getSkillsNew(UserStaff::SKILL_ACTIVE);
    if (!skill || skill->templateId != skillId) continue;
    refusal = X10519Response::ERROR_101;
    if (hasCome(skill->nextCDOverTime))
      return skill->nextCDOverTime =
                 Clock::now() + toInt(skillValue(girl, skillId, Skill_workBean::minutesBetweenUses)) * kMinute;
  }
  refuse(refusal);
}

static void fillItemBySkill(Account& account, X10519Request& request, X10519Response& reply) {
  const auto item = needOpenItem(account, request.orderItemId, X10516Response::ERROR_ORDER_ITEM_NOT_FOUND).item;
  need(!item->clear, X10516Response::ERROR_IS_CLEAR);
  need(!hasInStock(account, *item), X10516Response::ERROR_ORDER_ITEM_ENOUGH);
  reply.nextCDOverTime = useSupplyingSkill(account);
  markFilled(*item);
  reply.orderItem = item;
}

// ---- sending

static void depart(PomTakeoutOrderBean& order, const UserStaff& driver, const Ride& ride) {
  order.staff = make<UserStaff>(driver);
  order.vehicle_uid = ride.template_id;
  order.send_time = Clock::now();
  order.send_over = Clock::now() + TakeOutRules::deliveryTime(ride.cutTime);
  order.addCoinMultiple = 1 + ride.getEffect(Ride::EFFECT_TYPE_COIN);
  order.addExpMultiple = 1 + ride.getEffect(Ride::EFFECT_TYPE_EXP);
}

static void addVehicleBonus(PomTakeoutOrderBean& order, Ride& ride) {
  const auto raise = [&](int type, int effect, int& earned) {
    RewardBean& reward = *firstRow(order.rewards, [=](auto& one) { return one.type == type; });
    earned -= reward.finalSum;
    earned += reward.finalSum = TakeOutRules::withBonus(reward.finalSum, ride.getEffect(effect));
  };
  raise(Statics::TYPE_COINS, Ride::EFFECT_TYPE_COIN, ride.addCoins);
  raise(Statics::TYPE_RESTAURANT_EXP, Ride::EFFECT_TYPE_EXP, ride.addExps);
}

// Items that are paid only now stay unmarked (`clear`): so the game knows what to take from its own stock.
static void loadGoods(Account& account, PomTakeoutOrderBean& order) {
  for (const auto& item : order.items) {
    need(item->clear || hasInStock(account, *item), X10520Response::ERROR_NOT_ALL_IN_READINESS);
    if (!item->clear) pay(account, goodsOf(*item));
    item->seekHelp = false;
  }
}

static const std::string kDeliveriesToday = "deliveries today";

// The limit for a day counts deliveries when they leave, because girls who are out must always be able to come back.
static void sendOrder(Account& account, X10520Request& request, X10520Response& reply) {
  using Reply = X10520Response;
  const auto order = needOrder(account, request.orderId, Reply::ERROR_ORDER_NOT_FOUND);
  need(order->isOrdertaking() && order->send_time == 0, Reply::ERROR_ORDER_NOT_FOUND);
  need(++account.notes[kDeliveriesToday] <= GlobalDef::getValue("SERVER_ORDERS_A_DAY_VALUE"),
       Reply::ERROR_NO_DELIVERIES_LEFT);
  const OrderBean& row = *Order::datas[order->order_template_id];
  const bool isOwn = bool(account.data->getStaff(request.staffId));
  const auto girl = isOwn ? needGirlAtHome(account, request.staffId, Reply::ERROR_STAFF_NOT_FOUND)
                          : useBorrowedGirl(account, request.staffId);
  need(girl->getSpeed(true) >= row.UnlockService, Reply::ERROR_STAFF_NOT_FOUND);
  Ride& ride = need(takeOutOf(account).getRides(request.rideId), Reply::ERROR_VEHICLE_NOT_FOUND);
  need(!ride.isTimeOut(), Reply::ERROR_VEHICLE_IS_OVERDUE);

  loadGoods(account, *order);
  if (isOwn) sendAway(account, *girl, UserStaff::TYPE_TAKEOUT, row.APCost, Reply::ERROR_STAFF_NO_ENERGY);
  depart(*order, *girl, ride);
  addVehicleBonus(*order, ride);
  reply.staff = girl;
  reply.takeoutOrders = order;
}

// ---- ending an order

// The game puts the girl in the reply back to work even if the code is a refusal. So she is filled in last.
static void collectOrder(Account& account, X10505Request& request, X10505Response& reply) {
  using Reply = X10505Response;
  const auto order = needOrder(account, request.orderId, Reply::ERROR_ORDER_NOT_FOUND);
  need(order->isFinish(), Reply::ERROR_ORDER_NOT_COMPLETE);
  const Ref<UserStaff> girl = account.data->getStaff(order->staff->uid);
  if (girl) returnToPost(account, *girl);
  reply.rewards = grant(account, costsOf(order->rewards)).rewards;
  countDelivery(account, *order, girl ? girl->id : -1);
  replaceOrder(account, order);
  reply.takeoutOrders = takeOutOf(account).orders;
  reply.staff = girl;
}

// Returns what the player has packed from the stock. The next order takes over the id, so that it stays selected in the
// game.
static void cancelOrder(Account& account, X10506Request& request, X10506Response& reply) {
  const auto order = needOrder(account, request.orderId, X10506Response::ERROR_ORDER_NOT_FOUND);
  need(order->isOrdertaking() && order->send_time == 0, X10506Response::ERROR_ORDER_NOT_FOUND);
  Items packed;
  for (const auto& item : order->items)
    if (item->clear && item->player_id == account.id) packed.push_back(goodsOf(*item));
  reply.rewards = grant(account, packed).rewards;
  PomTakeoutOrderBean& next = replaceOrder(account, order);
  next.bean_id = order->bean_id;
  next.next_cd_over_time = Clock::now() + GlobalDef::getValue("ORDER_CANCEL_CD_VALUE") * kSecond;
  reply.takeoutOrders = takeOutOf(account).orders;
}

static void skipCoolDown(Account& account, X10518Request& request, X10518Response& reply) {
  const auto order = needOrder(account, request.orderUid, X10518Response::ERROR_ORDER_NOT_FOUND);
  need(order->isCding(), X10518Response::ERROR_ORDER_NOT_CANCEL);
  const int64_t left = order->next_cd_over_time - Clock::now();
  reply.price = payPrice(account, Statics::TYPE_CRYSTALS, FormulaHandle::get_NeedCrystal_ImTakeOut(left));
  order->next_cd_over_time = 0;
  reply.takeoutOrder = order;
}

// ---- vehicles

static Ref<PomTakeoutOrderVehicleEffect> vehicleEffect(int type, float share) {
  const auto effect = make<PomTakeoutOrderVehicleEffect>();
  effect->type = type;
  effect->effect = share;
  return effect;
}

static Ref<Ride> giveVehicle(Account& account, const OrderRideBean& row) {
  const auto ride = make<Ride>();
  ride->bean_id = account.nextUid();
  ride->template_id = row.Id;
  ride->name = row.Name;
  ride->CurrencyType = row.CurrencyType;
  ride->price = row.Price;
  ride->sequence = row.Sequence;
  ride->cutTime = row.CutTime;
  ride->createTime = Clock::now();
  ride->rentTime = row.RentTime < 0 ? -1 : Clock::now() + row.RentTime * kDay;
  ride->effects = {vehicleEffect(Ride::EFFECT_TYPE_COIN, row.GoldEffect),
                   vehicleEffect(Ride::EFFECT_TYPE_EXP, row.EXPEffect)};
  takeOutOf(account).setRide(ride);
  return ride;
}

// A card that is used while the vehicle is still rented extends the rent, because the game redeems a card as soon as it
// is won.
static void rentVehicle(Account& account, X10510Request& request, X10510Response& reply) {
  const OrderRideBean& row = needRow(Order_Ride::datas, request.rideTemplateId, X10510Response::ERROR_NOT_FOUND);
  const Ref<Ride> vehicle = takeOutOf(account).getRides(row.Id);
  const bool stillRuns = vehicle && !vehicle->isTimeOut();
  need(!stillRuns || (request.useItem && vehicle->rentTime > 0), X10510Response::ERROR_HAS_THIS);
  reply.useItem = request.useItem;
  reply.currencyType = row.CurrencyType;
  if (request.useItem)
    pay(account, Item{Statics::TYPE_VEHICLE, row.Id});
  else
    reply.price = payPrice(account, row.CurrencyType, row.Price)->price;
  if (stillRuns) vehicle->rentTime += row.RentTime * kDay;
  reply.ride = stillRuns ? vehicle : giveVehicle(account, row);
}

// Removes the vehicles whose rent has ended. Each is reported once.
static void takeBackVehicles(Account& account, X10517Request&, X10517Response& reply) {
  reply.invalidRideList = rowsWith(takeOutOf(account).rides, [](auto& ride) { return ride.isTimeOut(); });
  for (const auto& ride : reply.invalidRideList) takeOutOf(account).removeRides(ride);
}

// Gives the table's first vehicle to players without any, because the game proposes it in any case.
static void giveFirstVehicle(Account& account) {
  if (takeOutOf(account).rides.empty() && !Order_Ride::datas.empty()) giveVehicle(account, *Order_Ride::datas.first());
}

// ---- prepared players

// Friends' girls deliver for `settled`, so that all of the player's own are at home.
static void prepareOrders(Account& account) {
  if (account.role() == Role::rich)
    for (const auto& row : Order_Ride::datas) giveVehicle(account, *row);
  if (account.role() != Role::settled) return;
  const Ref<Ride> scooter = giveVehicle(account, *Order_Ride::datas[1]);
  fillOrderList(account);
  const auto& orders = takeOutOf(account).orders;
  const auto& helpers = player(neighbourIds().back())->data->staffList;
  depart(*orders[4], *helpers[0], *takeOutOf(account).getRides(0));
  depart(*orders[5], *helpers[1], *scooter);
  orders[5]->send_over = Clock::now() - kMinute;
  orders[5]->send_time = orders[5]->send_over - TakeOutRules::deliveryTime(0);
}

static const Answers ownOrders = {
    serve(listOrders),
    serve(fillItem),
    serve(fillItemBySkill),
    serve(sendOrder),
    serve(collectOrder),
    serve(cancelOrder),
    serve(skipCoolDown),
    serve(rentVehicle),
    serve(takeBackVehicles),
    when(Moment::loaded, giveFirstVehicle),
    when(Moment::newDay, [](Account& account) { account.notes.erase(kDeliveriesToday); }),
    prepare("take-out", prepareOrders),
};

}  // namespace game::server
