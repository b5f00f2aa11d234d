// Buy orders. Players can't sell directly to an order. It buys every open lot of other players that is cheap enough and
// has no more than the order still lacks, at the lot's own price.
#include "model/beans/people/user.h"
#include "protocol/market.h"
#include "protocol/pushes.h"
#include "server/market/market.h"

namespace game::server::market {

static const Shared<PomMarketBuy> orders("market order", [](const PomMarketBuy& order) {
  Listings listings = {{{"of", order.userId}, -order.buyIndex}};
  if (order.purchasingStatus != PomMarketBuy::PURCHASING_STATUS_OVER)
    listings.push_back({{"for", order.itemType, order.itemId}, order.purchasingPrice});
  return listings;
});

// By {type, id}; the item's count is the price.
static const Shared<PomItem> recentPrices("market price", [](const PomItem&) -> Listings { return {{"all"}}; });

List<Ref<PomMarketBuy>> ordersOf(int userId) { return orders.list({"of", userId}); }

void noteRecentPrice(int type, int id, int price) { recentPrices.put({type, id}, make<PomItem>(type, id, price)); }

static bool isRunning(const PomMarketBuy& order) {
  return order.purchasingSum < order.itemSum && order.createTime + Trade::orderLifetime() >= Clock::now();
}

PomMarketBuy& placeOrder(const Account& buyer, int slot, const Item& item, int price) {
  const int id = orders.nextId();
  PomMarketBuy& order = orders.findOrAdd(id);
  order.id = id;
  order.userId = buyer.id;
  order.nickname = buyer.user().nick_name;
  order.buyIndex = slot;
  order.itemType = item.type;
  order.itemId = item.id;
  order.itemSum = int(item.count);
  order.purchasingPrice = price;
  order.purchasingBalance = Trade::withTax(Trade::taxRate(), price, order.itemSum);
  order.createTime = Clock::now();
  return order;
}

// ---- filling

void deliver(PomMarketBuy& order, int count, int price) {
  order.purchasingBalance -= std::min(Trade::withTax(Trade::taxRate(), price, count), order.purchasingBalance);
  order.purchasingSum += count;
  order.lastPurchasingPrice = price;
  if (order.purchasingSum >= order.itemSum) order.purchasingStatus = PomMarketBuy::PURCHASING_STATUS_OVER;
  noteRecentPrice(order.itemType, order.itemId, price);
  sendPush(order.userId, notice(X11309Response::MARKET));
}

static bool fits(const PomMarketItem& goods, const PomMarketBuy& order) {
  return !goods.isSold && goods.player_id != order.userId && goods.sum <= order.itemSum - order.purchasingSum;
}

// Fetches only players whose goods and orders fit: it takes long, and there can be hundreds of others.
static void takeIfItFits(PomMarketBuy& order, PomMarketItem& goods) {
  if (!fits(goods, order)) return;
  const Account* buyer = playerIfReadable(order.userId);
  const Account* seller = playerIfReadable(goods.player_id);
  if (!buyer || !seller || !mayTrade(*buyer, *seller)) return;
  if (!fits(goods, order)) return;  // neighbours have delivered or bought something when the players were fetched
  deliver(order, goods.sum, goods.marketPrice);
  if (order.isAnonymity)
    sell(goods, kGuideId, Trade::kSomebody);
  else
    sell(goods, order.userId, order.nickname);
}

// The order with the highest bid comes first.
void offerToOrders(PomMarketItem& goods) {
  if (isLocked(goods)) return;
  for (const auto& order : orders.list({"for", goods.type, goods.id}, {.from = goods.marketPrice})) {
    if (isRunning(*order))
      takeIfItFits(*order, goods);
    else
      order->purchasingStatus = PomMarketBuy::PURCHASING_STATUS_OVER;
  }
}

// ---- the answers

static void needFairOrder(const Account& buyer, const X11010Request& wish) {
  const bool isTaken = anyWith(ordersOf(buyer.id), [&](auto& order) { return order.buyIndex == wish.buyIndex; });
  need(wish.buyIndex >= 0 && wish.buyIndex < Trade::orderSlots(buyer.data->getVipLevel()) && !isTaken,
       X11010Response::ERROR_100);
  need(Trade::isTraded(wish.itemType, wish.itemId));
  need(wish.itemSum > 0 && Trade::orderSizes(wish.itemType, wish.itemId).contains(wish.itemSum));
  const int base = Trade::basePrice(wish.itemType, wish.itemId);
  need(wish.purchasingPrice >= Trade::lowestBid(base) && wish.purchasingPrice <= Trade::highestBid(base),
       X11010Response::ERROR_101);
}

static void orderGoods(Account& buyer, X11010Request& request, X11010Response& reply) {
  needMarket(buyer);
  needFairOrder(buyer, request);
  PomMarketBuy& order =
      placeOrder(buyer, request.buyIndex, {request.itemType, request.itemId, request.itemSum}, request.purchasingPrice);
  order.isAnonymity = request.isAnonymity;
  reply.price = payPrice(buyer, Statics::TYPE_COINS, order.purchasingBalance);
  for (const auto& lot : openLots(order.itemType, order.itemId, order.purchasingPrice))
    takeIfItFits(order, *lot->goods);
  meetSuppliers(buyer, order);
  reply.buyObj = Ref(&order);
  reply.buyList = ordersOf(buyer.id);
}

static void showOrders(Account& account, X11011Request&, X11011Response& reply) {
  reply.buyList = ordersOf(account.id);
}

static RewardList settle(Account& buyer, const Ref<PomMarketBuy>& order) {
  Items due = {{order->itemType, order->itemId, order->purchasingSum}, coins(order->purchasingBalance)};
  std::erase_if(due, [](const Item& item) { return item.count == 0; });
  orders.remove(order->id);
  return grant(buyer, due, IfFull::mailWhole).rewards;
}

static void closeOrder(Account& buyer, X11012Request& request, X11012Response& reply) {
  const auto order = orders.find(request.id);
  need(order && order->userId == buyer.id, X11012Response::ERROR_102);
  need(!isRunning(*order) || Clock::now() - order->createTime >= kMinute, X11012Response::ERROR_100);
  reply.rewards = settle(buyer, order);
  reply.buyList = ordersOf(buyer.id);
}

static void collectOrders(Account& buyer, X11013Request&, X11013Response& reply) {
  for (const auto& order : ordersOf(buyer.id))
    if (!isRunning(*order)) reply.rewards.addAll(settle(buyer, order));
  reply.buyList = ordersOf(buyer.id);
}

static void sendRecentPrices(Account&, X11014Request&, X11014Response& reply) {
  reply.priceList = recentPrices.list("all");
}

static const Answers orderAnswers = {
    serve(orderGoods),       serve(showOrders),
    serve(closeOrder),       serve(collectOrders),
    serve(sendRecentPrices), when(Moment::deleted, [](Account& account) { orders.keepOnly({"of", account.id}, 0); }),
};

}  // namespace game::server::market
