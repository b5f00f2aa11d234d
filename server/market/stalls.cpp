// Selling from the player's own stall, and buying from other stalls.
#include <map>
#include <set>

#include "defs/numbers/pellix_static.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/shops.h"
#include "defs/rules/formulas.h"
#include "engine/values/numbers.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "model/booking/sales.h"
#include "model/player/blocks/market.h"
#include "model/player/blocks/storage.h"
#include "protocol/account.h"
#include "protocol/market.h"
#include "protocol/pushes.h"
#include "server/core/new_accounts.h"
#include "server/core/relations.h"
#include "server/market/market.h"
#include "text/lan.h"

namespace game::server::market {

static constexpr int64_t kAdvertPause = 30 * kMinute;
static constexpr int64_t kAdvertLead = kDay;  // an advertised lot counts as this much newer in the list

const Shared<MarketLot> lots("market lot", [](const MarketLot& lot) {
  const PomMarketItem& goods = *lot.goods;
  Listings listings = {{{"of", goods.player_id}, -goods.marketIndex}};
  if (goods.isSold || isLocked(goods) || residentOf(goods.player_id)) return listings;
  listings.push_back({"on show", lot.listedAt + (goods.isAd ? kAdvertLead : 0)});
  listings.push_back({{"goods", goods.type, goods.id}, goods.marketPrice});
  return listings;
});

List<Ref<MarketLot>> lotsOf(int sellerId) { return lots.list({"of", sellerId}); }

List<Ref<MarketLot>> openLots(int type, int id, int upToPrice) {
  constexpr int enough = 200;
  return lots.list({"goods", type, id}, {.most = enough, .lowestFirst = true, .to = upToPrice});
}

Ref<PomMarketItem> goodsAt(int place, const Item& item, int price) {
  const auto goods = make<PomMarketItem>();
  goods->marketIndex = place;
  goods->type = item.type;
  goods->id = item.id;
  goods->sum = int(item.count);
  goods->marketPrice = price;
  return goods;
}

MarketLot& putUp(int sellerId, const Ref<PomMarketItem>& goods) {
  goods->player_id = sellerId;
  goods->bean_id = lots.nextId();
  MarketLot& lot = lots.findOrAdd(goods->bean_id);
  lot.goods = goods;
  lot.listedAt = Clock::now();
  return lot;
}

void sell(PomMarketItem& goods, int buyerId, const std::string& buyerName) {
  goods.isSold = true;
  goods.purchaserUserId = buyerId;
  goods.purchaserNickname = buyerName;
  if (!isLocked(goods)) noteRecentPrice(goods.type, goods.id, goods.marketPrice);
  sendPush(goods.player_id, notice(X11309Response::MARKET));
}

void needMarket(const Account& account) {
  need(account.level() >= PellixStatic::LOCK_LV_MARKET,
       filled("餐厅达到{0}级才能使用市场。", PellixStatic::LOCK_LV_MARKET));
  needPlayingTime(account);
}

// Checks both players, because a low price helps the buyer as much as a high price helps the seller.
bool mayTrade(const Account& buyer, const Account& seller) {
  return mayBenefit(buyer, seller) && mayBenefit(seller, buyer);
}

static Item itemOf(const PomMarketItem& goods) { return {goods.type, goods.id, goods.sum}; }

static List<Ref<PomMarketItem>> goodsOf(int sellerId) {
  List<Ref<PomMarketItem>> goods;
  for (const auto& lot : lotsOf(sellerId)) goods.add(lot->goods);
  return goods;
}

// ---- the player's own stall

static void showOwnStall(Account& account, X11002Request&, X11002Response& reply) {
  reply.marketItems = goodsOf(account.id);
}

// Takes dishes only from the store. The ledger would take them from the cabinets first, which aren't for the market.
static void takeFromStore(Account& account, const Item& item) {
  if (item.type != Statics::TYPE_STORAGE_DISH) {
    need(held(account, item.type, item.id) >= item.count, X11001Response::ERROR_NO_ENOUGH_ITEM);
    return pay(account, item);
  }
  const auto stack = account.storage().getStorageDish(item.id);
  need(stack && stack->getSum() >= item.count, X11001Response::ERROR_NO_ENOUGH_ITEM);
  account.storage().subStorageDish(item.id, int(item.count), true);
}

static void needFreePlace(const Account& account, int place) {
  const int open = std::min(account.data->marketBlock->unlockCount(), Trade::kPlaces);
  need(place >= 0 && place < open, X11001Response::ERROR_MARKET_IS_FULL);
  need(!anyWith(goodsOf(account.id), [=](auto& goods) { return goods.marketIndex == place; }),
       X11001Response::ERROR_101);
}

static void needFairOffer(const X11001Request& offer, int marketLevel) {
  need(Trade::isTraded(offer.type, offer.itemId));
  need(Trade::lotSizes(offer.type, offer.itemId).contains(offer.sum), X11001Response::ERROR_102);
  const int base = Trade::basePrice(offer.type, offer.itemId);
  need(offer.marketPrice >= FormulaHandle::getMarketSell_LowPrice(base) &&
       offer.marketPrice <= FormulaHandle::getMarketSell_TopPrice(base, marketLevel));
  need(offer.passwd.size() <= Trade::kPasswordDigits &&
           offer.passwd.find_first_not_of("0123456789") == std::string::npos,
       X11001Response::ERROR_PASSWD);
}

static void listGoods(Account& seller, X11001Request& request, X11001Response& reply) {
  GameDataMarketBlock& block = *seller.data->marketBlock;
  needMarket(seller);
  needFairOffer(request, block.level);
  needFreePlace(seller, request.marketIndex);
  const auto goods = goodsAt(request.marketIndex, {request.type, request.itemId, request.sum}, request.marketPrice);
  goods->passwd = request.passwd;
  goods->friendLock = request.friendLock;
  goods->isAd = request.isAd;
  if (goods->isAd) {
    need(!isLocked(*goods));
    need(block.nextAdTime <= Clock::now(), X11001Response::ERROR_AD_CD);
    block.nextAdTime = Clock::now() + kAdvertPause;
  }
  takeFromStore(seller, itemOf(*goods));
  MarketLot& lot = putUp(seller.id, goods);
  lot.address = addressOf(seller);
  awaitNeighbour(seller, lot);
  offerToOrders(*goods);
  reply.marketItems = goodsOf(seller.id);
  reply.nextAdTime = block.nextAdTime;
}

// Removes one of the seller's lots from its place. Both requests that do this have the same codes for refusals.
static Ref<PomMarketItem> takeOwnLot(const Account& seller, int64_t lotId) {
  using Reply = X11007Response;
  const auto goods = need(lots.find(lotId), Reply::ERROR_MARKET_ITEM_NOT_FOUND).goods;
  need(goods->player_id == seller.id, Reply::ERROR_NOT_SELF_MARKET_ITEM);
  lots.remove(lotId);
  return goods;
}

static void collectIncome(Account& seller, X11007Request& request, X11007Response& reply) {
  const auto goods = takeOwnLot(seller, request.marketItemId);
  need(goods->isSold, reply.ERROR_MARKET_ITEM_NOT_SOLD);
  reply.rewards = grant(seller, coins(int64_t(goods->marketPrice) * goods->sum)).rewards;
  countSoldLot(seller, *goods);
}

static void pullOff(Account& seller, X11008Request& request, X11008Response& reply) {
  reply.marketItem = takeOwnLot(seller, request.marketItemId);
  need(!reply.marketItem->isSold, reply.ERROR_MARKET_ITEM_IS_SOLD);
  reply.price = payPrice(seller, Statics::TYPE_CRYSTALS, Trade::kPullOffFee);
  const Item goods = itemOf(*reply.marketItem);
  grant(seller, goods, IfFull::refuse);
  if (goods.type == Statics::TYPE_STORAGE_DISH)
    seller.storage().getStorageDish(goods.id)->shinningDishSum += Trade::kShiningTakenDown;
}

static void unlockPlace(Account& account, X11005Request&, X11005Response& reply) {
  constexpr int placesForSale = Trade::kPlaces - 1;  // the last one comes only with an invited friend
  needMarket(account);
  int& bought = account.data->marketBlock->max;
  need(bought < placesForSale, X11005Response::ERROR_MAX);
  reply.currencyType = Statics::TYPE_CRYSTALS;
  reply.price = payPrice(account, reply.currencyType, Trade::priceOfNextPlace(bought))->price;
  reply.marketLength = ++bought;
}

static void raiseLevel(Account& account, X11009Request&, X11009Response& reply) {
  int& level = account.data->marketBlock->level;
  need(level < MarketLvDef::datas.size(), X11009Response::ERROR_NO_NEXT_LEVEL);
  const MarketLvBean& step = *MarketLvDef::datas[level - 1];
  need(account.level() >= step.RestaurantLv, X11009Response::ERROR_RESTAURANT_LEVEL);
  reply.price = payPrice(account, step.CurrencyType, step.Price);
  reply.nowLevel = ++level;
}

// ---- stalls of others

// Other players see that there is a password, but neither the password nor who has bought something.
static Ref<PomMarketItem> asOthersSeeIt(const PomMarketItem& goods) {
  const auto seen = make<PomMarketItem>(goods);
  if (!seen->passwd.empty()) seen->passwd = "****";
  seen->purchaserUserId = 0;
  seen->purchaserNickname.clear();
  return seen;
}

// Every player can buy each of a neighbour's lots once, so nobody can buy up the market.
static Ref<PomMarketItem> asOfferedTo(const Account& customer, const MarketLot& lot) {
  if (!residentOf(lot.goods->player_id)) return lot.goods;
  const auto offered = make<PomMarketItem>(*lot.goods);
  offered->isSold |= lot.takenBy.contains(customer.id);
  return offered;
}

// Loads the seller first, because a neighbour may have bought something meanwhile.
static List<Ref<PomMarketItem>> stallOf(int sellerId, Account& customer, int codeForNobody) {
  if (sellerId == kGuideId) return townStallFor(customer);
  need(player(sellerId), codeForNobody);
  restockIfNeighbour(sellerId);
  List<Ref<PomMarketItem>> goods;
  for (const auto& lot : lotsOf(sellerId)) goods.add(asOfferedTo(customer, *lot));
  return goods;
}

static void showStall(Account& account, X11003Request& request, X11003Response& reply) {
  for (const auto& goods : stallOf(request.targetUserId, account, X11003Response::ERROR_NO_USER))
    reply.marketItems.add(asOthersSeeIt(*goods));
}

static void buyGoods(Account& buyer, X11006Request& request, X11006Response& reply) {
  using Reply = X11006Response;
  const int sellerId = request.targetUserId;
  need(sellerId != buyer.id, Reply::ERROR_CANT_BUY_SELF_MARKET_ITEM);
  const auto stall = stallOf(sellerId, buyer, Reply::ERROR_CANT_BUY_SELF_MARKET_ITEM);
  PomMarketItem& goods = need(firstRow(stall, [&](auto& one) { return one.bean_id == request.marketItemId; }),
                              Reply::ERROR_MARKET_ITEM_NOT_FOUND);
  need(!goods.isSold, Reply::ERROR_MARKET_ITEM_IS_SOLD);
  need(!goods.friendLock || areFriends(buyer, *player(sellerId)), Reply::ERROR_101);
  need(goods.passwd.empty() || checkDigits(buyer, {"lot", goods.bean_id}, goods.passwd == request.passwd),
       Reply::ERROR_PASSWD);
  needToBenefit(buyer, *player(sellerId));
  needToBenefit(*player(sellerId), buyer);

  const int price = Trade::withTax(Trade::taxRate(buyer.data->getVipLevel(), sellerId), goods.marketPrice, goods.sum);
  reply.currencyType = Statics::TYPE_COINS;
  reply.price = payPrice(buyer, reply.currencyType, price)->price;
  grant(buyer, itemOf(goods), IfFull::refuse);
  sell(goods, buyer.id, buyer.user().nick_name);
  if (sellerId != kGuideId && residentOf(sellerId)) lots.find(goods.bean_id)->takenBy.add(buyer.id);
  reply.marketItem = asOthersSeeIt(goods);
}

// ---- the list of stalls

static Ref<PomMarket> signOf(const PomMarketItem& goods, int64_t listedAt) {
  const auto sign = make<PomMarket>();
  sign->player_id = goods.player_id;
  sign->nickname = profileOf(goods.player_id)->nick_name;
  sign->icon_type = goods.type;
  sign->icon_id = goods.id;
  sign->market_price = goods.marketPrice;
  sign->item_sum = goods.sum;
  sign->lastExhibitGoodsTime = listedAt;
  return sign;
}

static Ref<PomMarket> townSignFor(Account& account) {
  const auto stall = townStallFor(account);
  const auto unsold = firstRow(stall, [](auto& goods) { return !goods.isSold; });
  const auto sign = signOf(*(unsold ? unsold : stall.first()), 0);
  sign->updateTime = account.data->marketBlock->tavrMarketNextUpdateTime;
  return sign;
}

static void addShuffled(List<Ref<MarketLot>> list, List<Ref<MarketLot>> others) {
  while (!others.empty()) {
    const int place = Random::range(0, others.size());
    list.add(others[place]);
    others.removeAt(place);
  }
}

// Adverts come first, but only a few from each address. Then come other players in random order, and neighbours fill
// the rest.
static List<Ref<MarketLot>> lotsToShowTo(const Account& customer) {
  constexpr int newest = 100, advertsOfAnAddress = 3;
  std::map<int64_t, int> adverts;
  List<Ref<MarketLot>> chosen, others;
  const auto comesFirst = [&](const MarketLot& lot) {
    if (!lot.goods->isAd) return false;
    if (!lot.address) return true;
    return ++adverts[lot.address] <= advertsOfAnAddress;
  };
  for (const Ref<MarketLot>& lot : lots.list("on show", {.most = newest})) {
    List<Ref<MarketLot>>& part = comesFirst(*lot) ? chosen : others;
    part.add(lot);
  }
  addShuffled(chosen, others);
  List<Ref<MarketLot>> ofTheTown;
  for (const int neighbour : neighbourIds()) {
    restockIfNeighbour(neighbour);
    ofTheTown.addAll(rowsWith(lotsOf(neighbour),
                              [&](auto& lot) { return !asOfferedTo(customer, lot)->isSold && !isLocked(*lot.goods); }));
  }
  addShuffled(chosen, ofTheTown);
  return chosen;
}

static void listStalls(Account& account, X11004Request& request, X11004Response& reply) {
  const int most = std::min(request.getCount, X11004Request::GET_COUNT_MAX);
  need(most > 0);
  reply.markets.add(townSignFor(account));
  std::set<int> sellers = {account.id};
  for (const auto& lot : lotsToShowTo(account))
    if (reply.markets.size() < most && sellers.insert(lot->goods->player_id).second)
      reply.markets.add(signOf(*lot->goods, lot->listedAt));
}

static const Answers stallAnswers = {
    serve(showOwnStall),
    serve(listGoods),
    serve(collectIncome),
    serve(pullOff),
    serve(unlockPlace),
    serve(raiseLevel),
    serve(showStall),
    serve(buyGoods),
    serve(listStalls),
    atLogin([](Account& account, X10102Response& reply) { reply.myMarketGoods = goodsOf(account.id); }),
    when(Moment::deleted, [](Account& account) { lots.keepOnly({"of", account.id}, 0); }),
};

}  // namespace game::server::market
