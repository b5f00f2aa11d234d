// The rules of the market that game and server share: which goods are traded, in what lots, and at what prices.
#pragma once
#include "defs/numbers/item_types.h"
#include "engine/core/list.h"

namespace game::Trade {

inline constexpr int kPlaces = 10;           // in a stall
inline constexpr int kPullOffFee = 5;        // crystals
inline constexpr int kShiningTakenDown = 1;  // how many of the dishes that come back from the stall are shining
inline constexpr size_t kPasswordDigits = 4;

// The name of a buyer who stays anonymous; the id is then that of the town's stall.
inline const std::string kSomebody = "有人";

// ---- goods: dishes, ingredients and building materials
bool isTraded(int type, int id);
int basePrice(int type, int id);  // coins for one piece; 0 if it isn't traded
// The price that is suggested to a seller. Neighbours don't pay more for ingredients than the seller pays in the shop,
// where high VIP levels get a discount.
int suggestedPrice(int type, int id, int sellersVipLevel);
List<int> lotSizes(int type, int id);

// ---- stalls
float taxRate();
float taxRate(int buyersVipLevel, int sellerId);
int withTax(float rate, int price, int count);
int priceOfNextPlace(int placesBought);  // crystals

// ---- buy orders
List<int> orderSizes(int type, int id);
int lowestBid(int basePrice);
int highestBid(int basePrice);
int64_t orderLifetime();  // ms
int orderSlots(int vipLevel);

}  // namespace game::Trade
