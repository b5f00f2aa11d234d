// The market owns what is being traded: a lot has its goods or the coins paid for them, an order has its coins and the
// goods bought with them. Trade between players creates nothing, and only the tax disappears. Only the town adds and
// removes goods and coins.
#pragma once
#include "defs/rules/trade.h"
#include "model/beans/lists.h"
#include "server/answers.h"
#include "server/records/market_lot.h"

namespace game::server::market {

// ---- stalls.cpp
extern const Shared<MarketLot> lots;  // by id
List<Ref<MarketLot>> lotsOf(int sellerId);
List<Ref<MarketLot>> openLots(int type, int id, int upToPrice);  // of players, without locked ones; cheapest first
Ref<PomMarketItem> goodsAt(int place, const Item& item, int price);
MarketLot& putUp(int sellerId, const Ref<PomMarketItem>& goods);
void sell(PomMarketItem& goods, int buyerId, const std::string& buyerName);
inline bool isLocked(const PomMarketItem& goods) { return !goods.passwd.empty() || goods.friendLock; }
void needMarket(const Account& account);
bool mayTrade(const Account& buyer, const Account& seller);

// ---- orders.cpp
List<Ref<PomMarketBuy>> ordersOf(int userId);
// Creates an order with its coins, but doesn't take them from the buyer.
PomMarketBuy& placeOrder(const Account& buyer, int slot, const Item& item, int price);
void deliver(PomMarketBuy& order, int count, int price);
void offerToOrders(PomMarketItem& goods);
void noteRecentPrice(int type, int id, int price);

// ---- town_trade.cpp
int neighboursBid(int type, int id, int sellersVipLevel);  // the most that they pay for one
int suppliersLowestPrice(int type, int id);                // what an order must offer them for one, before the tax
List<Ref<PomMarketItem>> townStallFor(Account& account);   // the town has a separate stall for each player
void restockIfNeighbour(int userId);
void awaitNeighbour(Account& seller, MarketLot& lot);
void meetSuppliers(Account& buyer, PomMarketBuy& order);  // delivers what is due, and schedules the rest

}  // namespace game::server::market
