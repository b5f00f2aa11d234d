// The town in the market: its stalls, and neighbours who buy what is cheap and deliver what players order.
#include "defs/numbers/statics.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rules/formulas.h"
#include "engine/values/numbers.h"
#include "model/player/blocks/market.h"
#include "server/market/market.h"

namespace game::server::market {

using Statics::TYPE_BUILDMATERIAL, Statics::TYPE_DISH_MATERIAL, Statics::TYPE_STORAGE_DISH;

// ---- prices. Neighbours pay less than they ask, or players could earn coins by trading back and forth with them

int neighboursBid(int type, int id, int sellersVipLevel) {
  const int bid = Trade::basePrice(type, id) * GlobalDef::getValue("SERVER_NEIGHBOURS_PAY_VALUE") / 100;
  return std::min(bid, Trade::suggestedPrice(type, id, sellersVipLevel));
}

static int priceAt(int percent, int type, int id) { return (Trade::basePrice(type, id) * percent + 99) / 100; }

static int lowestPercentAsked() { return GlobalDef::getValue("SERVER_NEIGHBOURS_ASK_VALUE"); }

// This must not be more than the usual price, which the game suggests for a buy order.
int suppliersLowestPrice(int type, int id) {
  return priceAt(GlobalDef::getValue("SERVER_NEIGHBOURS_SUPPLY_VALUE"), type, id);
}

// ---- stalls, restocked every four hours

static int64_t nextRestocking() {
  constexpr int64_t period = Statics::REFRESH_MARKET_TIME;
  const int64_t midnight = startOfDay(today());
  return midnight + ((Clock::now() - midnight) / period + 1) * period;
}

static Ref<PomMarketItem> someLot(int place, int type, int id, int percent) {
  constexpr int smallSizes = 3;
  const List<int> sizes = Trade::lotSizes(type, id);
  const int count = sizes[Random::range(0, std::min(sizes.size(), smallSizes))];
  return goodsAt(place, {type, id, count}, priceAt(percent, type, id));
}

// The town's stall has every building material at the shops' price, and ingredients on the other places.
List<Ref<PomMarketItem>> townStallFor(Account& account) {
  constexpr int shopsPercent = 250, ingredientsPercent = 120;
  GameDataMarketBlock& block = *account.data->marketBlock;
  if (block.tavrMarketNextUpdateTime > Clock::now()) return block.tavrMarketItemList;
  block.tavrMarketNextUpdateTime = nextRestocking();
  block.tavrMarketItemList.clear();
  const int firstIngredient = Random::range(0, M_MainIngreDef::datas.size());
  for (int place = 0; place < Trade::kPlaces; ++place) {
    const auto goods = place < P_Article::datas_build.size()
                           ? someLot(place, TYPE_BUILDMATERIAL, P_Article::datas_build[place]->ID, shopsPercent)
                           : someLot(place, TYPE_DISH_MATERIAL,
                                     (firstIngredient + place) % M_MainIngreDef::datas.size(), ingredientsPercent);
    goods->player_id = kGuideId;
    goods->bean_id = account.nextUid();
    block.tavrMarketItemList.add(goods);
  }
  return block.tavrMarketItemList;
}

// The two ingredients that each neighbour trades in, in the order of the neighbours' ids.
static constexpr int kTrades[][2] = {{3, 1}, {5, 14},  {0, 1},  {11, 7}, {2, 6},  {9, 15},
                                     {4, 3}, {11, 10}, {7, 14}, {8, 13}, {9, 12}, {12, 5}};

static Ref<PomMarketItem> neighboursLot(const Resident& neighbour, int place) {
  constexpr int dearest = 130, buildingPlace = 5;
  const int percent = Random::range(lowestPercentAsked(), dearest + 1);
  const auto& trade = kTrades[size_t(neighbour.id - neighbourIds().front()) % std::size(kTrades)];
  if (place == buildingPlace) return someLot(place, TYPE_BUILDMATERIAL, randomRow(P_Article::datas_build)->ID, percent);
  if (place % 3 == 2 || place > buildingPlace)
    return someLot(place, TYPE_STORAGE_DISH, Random::range(0, std::min(neighbour.level, MenuDef::datas.size())),
                   percent);
  return someLot(place, TYPE_DISH_MATERIAL, trade[place % 3], percent);
}

void restockIfNeighbour(int userId) {
  const Resident* neighbour = residentOf(userId);
  if (!neighbour || neighbour->role != Role::neighbour) return;
  const Key stockedUntil("stall stocked until", userId);
  if (counted(stockedUntil) > Clock::now()) return;
  setCounter(stockedUntil, nextRestocking());
  const int places = std::min(5 + neighbour->level / 10, Trade::kPlaces);
  for (const auto& lot : lotsOf(userId))
    if (lot->goods->marketIndex < places) lots.remove(lot->goods->bean_id);
  for (int place = 0; place < places; ++place) putUp(userId, neighboursLot(*neighbour, place)).goods->isAd = place == 0;
}

// ---- neighbours as customers and suppliers

static const std::string kNextCaller = "market caller";  // name of a note: when the next one comes

// How long a neighbour takes to come: up to half an hour, and always the same for one lot or order.
static int64_t neighboursWay(int64_t id) { return (10 + id * 7 % 20) * kMinute; }

static void expectCallerAt(Account& account, int64_t time) {
  int64_t& next = account.notes[kNextCaller];
  if (next == 0 || time < next) next = time;
}

void awaitNeighbour(Account& seller, MarketLot& lot) {
  const PomMarketItem& goods = *lot.goods;
  if (seller.isOfTheTown() || isLocked(goods)) return;
  if (goods.marketPrice > neighboursBid(goods.type, goods.id, seller.data->getVipLevel())) return;
  lot.wantedAt = lot.listedAt + neighboursWay(goods.bean_id) / (goods.isAd ? 2 : 1);
  expectCallerAt(seller, lot.wantedAt);
}

// Neighbours deliver an order in two halves.
void meetSuppliers(Account& buyer, PomMarketBuy& order) {
  if (order.purchasingPrice < suppliersLowestPrice(order.itemType, order.itemId)) return;
  for (const int halves : {1, 2}) {
    const int64_t time = order.createTime + neighboursWay(order.id) * halves / 2;
    if (time > Clock::now()) return expectCallerAt(buyer, time);
    const int lacking = order.itemSum * halves / 2 - order.purchasingSum;
    if (lacking > 0) deliver(order, lacking, order.purchasingPrice);
  }
}

static void sellToNeighbour(PomMarketItem& goods) {
  const std::vector<int> all = neighbourIds();
  const int buyer = all[size_t(goods.bean_id) % all.size()];
  sell(goods, buyer, residentOf(buyer)->name);
}

static void receiveCallers(Account& account) {
  const int64_t due = account.note(kNextCaller);
  if (due == 0 || due > Clock::now()) return;
  account.notes.erase(kNextCaller);
  for (const auto& lot : lotsOf(account.id)) {
    if (lot->wantedAt == 0 || lot->goods->isSold) continue;
    if (lot->wantedAt <= Clock::now())
      sellToNeighbour(*lot->goods);
    else
      expectCallerAt(account, lot->wantedAt);
  }
  for (const auto& order : ordersOf(account.id)) meetSuppliers(account, *order);
}

// ---- prepared players. What isn't traded yet is too expensive, or too badly paid, for the neighbours

static void openAllPlaces(GameDataMarketBlock& block) {
  block.max = Trade::kPlaces - 1;
  block.inviteUnlock = true;
}

static void prepareStall(const Account& account, int places) {
  constexpr int dear = 130;
  for (int place = 0; place < places; ++place) {
    const int type = place % 2 ? TYPE_DISH_MATERIAL : TYPE_STORAGE_DISH;
    const Item item{type, place + 4, 10};
    const int price = Trade::basePrice(type, item.id) * (place % 3 == 0 ? 100 : dear) / 100;
    const auto goods = putUp(account.id, goodsAt(place, item, price)).goods;
    if (place % 3 == 0) sellToNeighbour(*goods);
    if (place % 3 == 2) goods->passwd = "1234";
    goods->isAd = place == 1;
  }
}

static void prepareOrders(const Account& account) {
  for (int slot = 0; slot < Trade::orderSlots(account.data->getVipLevel()); ++slot) {
    const int id = slot + 5;
    const int base = Trade::basePrice(TYPE_DISH_MATERIAL, id);
    const Item wanted{TYPE_DISH_MATERIAL, id, Trade::orderSizes(TYPE_DISH_MATERIAL, id).first()};
    PomMarketBuy& order = placeOrder(account, slot, wanted, base - 2);
    deliver(order, slot % 2 ? order.itemSum / 2 : order.itemSum, base - 3);
  }
}

static void prepareMarket(Account& account) {
  GameDataMarketBlock& block = *account.data->marketBlock;
  const bool isRich = account.role() == Role::rich;
  if (isRich || account.role() == Role::neighbour) openAllPlaces(block);
  if (!isRich && account.role() != Role::settled) return;
  block.level = isRich ? 10 : 3;
  prepareStall(account, isRich ? Trade::kPlaces : 3);
  prepareOrders(account);
}

static const Answers townTrade = {when(Moment::fetched, receiveCallers), prepare("market", prepareMarket)};

}  // namespace game::server::market
