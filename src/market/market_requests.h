// The requests that only the market's own screens send; the others are in api/market.h. `callInt` is called only on
// success.
#pragma once
#include "api/market.h"

namespace game {

namespace NetSender {

// ---- the player's own stall
void sendMarket_PullOn(int itemId, int type, int sum, int marketPrice, const std::string& pwd, bool isAd, int placeId,
                       bool friendlock, callbackInt callInt);
void sendMarket_PullOff(const Ref<PomMarketItem>& bean, callbackInt callInt);
void sendMarket_GetGoodsIncome(const Ref<PomMarketItem>& bean, callbackInt callInt);
void sendMarket_ExpendsMarket();  // buys one more place
void sendMarket_Upgrade(callbackInt callInt);

// ---- other players' stalls
void sendMarket_CheckPlayerMarket(int targetUserId);
void sendMarket_BuyGoods(int targetUserId, int64_t marketItemId, const std::string& pwd, callbackInt callInt);
bool isLockTargetMarket(int targetUserId);  // true after four wrong passwords
void addErrorBuyTargetUserId(int targetUserId);

// ---- buy orders
void sendMarket_Want(int itemId, int type, int sum, int marketPrice, bool isAnonymous, int placeId,
                     callbackInt callInt);
// Withdraws the order or collects its goods.
void sendMarket_GetWant(const Ref<PomMarketBuy>& bean, callbackInt callInt);
void sendMarket_GetWants(callbackInt callInt);
void sendMarket_GetWantsPrice(callbackInt callInt);

}  // namespace NetSender

}  // namespace game
