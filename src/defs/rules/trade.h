// What game and server must agree on in the market: which goods are traded, in what lots, and at what prices.
#pragma once
#include "defs/numbers/item_types.h"
#include "engine/core/list.h"

namespace game::Trade {

inline constexpr int kPlaces = 10;           // of a stall
inline constexpr int kPullOffFee = 5;        // crystals
inline constexpr int kShiningTakenDown = 1;  // of the dishes that come back from it
inline constexpr size_t kPasswordDigits = 4;

// Stands in for a buyer who isn't named; his id is then that of the town's stall.
inline const std::string kSomebody = "有人";

// ---- goods: dishes, ingredients and building materials
bool isTraded(int type, int id);
int basePrice(int type, int id);  // of a piece, in coins; 0 for what isn't traded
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
