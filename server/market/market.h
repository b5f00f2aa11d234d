// The market keeps what is in trade: a lot holds its goods or the coins paid for them, an order its coins and the goods
// bought with them. Between players nothing comes or goes but the tax. The town is the one source and sink.
#pragma once
#include "defs/rules/trade.h"
#include "model/beans/lists.h"
#include "server/answers.h"
#include "server/records/market_lot.h"

namespace game::server::market {

// ---- stalls.cpp
extern const Shared<MarketLot> lots;  // under their id
List<Ref<MarketLot>> lotsOf(int sellerId);
List<Ref<MarketLot>> openLots(int type, int id, int upToPrice);  // of players, for anybody; the cheapest first
Ref<PomMarketItem> goodsAt(int place, const Item& item, int price);
MarketLot& putUp(int sellerId, const Ref<PomMarketItem>& goods);
void sell(PomMarketItem& goods, int buyerId, const std::string& buyerName);
inline bool isLocked(const PomMarketItem& goods) { return !goods.passwd.empty() || goods.friendLock; }
void needMarket(const Account& account);
bool mayTrade(const Account& buyer, const Account& seller);

// ---- orders.cpp
List<Ref<PomMarketBuy>> ordersOf(int userId);
PomMarketBuy& placeOrder(const Account& buyer, int slot, const Item& item, int price);  // with its coins; not paid here
void deliver(PomMarketBuy& order, int count, int price);
void offerToOrders(PomMarketItem& goods);
void noteRecentPrice(int type, int id, int price);

// ---- town_trade.cpp
int neighboursBid(int type, int id, int sellersVipLevel);  // the most that they pay for a piece
int neighboursLowestPrice(int type, int id);               // before the tax
List<Ref<PomMarketItem>> townStallFor(Account& account);   // each player has one to himself
void restockIfNeighbour(int userId);
void awaitNeighbour(Account& seller, MarketLot& lot);
void meetSuppliers(Account& buyer, PomMarketBuy& order);  // takes what is due, and expects the rest

}  // namespace game::server::market
