// What game and server must agree on where dishes are stocked, ingredients bought and stores enlarged.
#pragma once
#include "defs/reward_bean.h"

namespace game::Supplies {

// ---- the player's price for all dishes, in tenths of their own
inline constexpr int kLowestPrice = 5, kUsualPrice = 10, kHighestPrice = 20;
int tenthsOf(float pricePercent);
int priceForGuests(int usualPrice, float pricePercent);  // of a portion
float expectedPrice(int popularity);                     // of so well known a house; too low is as bad as too high

// ---- the ingredient shop
int priceForVip(int price, int vipLevel);
enum Shortage { nothing, ofCoins, ofRoom };  // why "buy all" has stopped

// ---- building materials that are missing for an upgrade can be made up for with crystals
int crystalsFor(const RewardBean& material, int missing);
int makeUpPrice(int crystalsOfAll);

}  // namespace game::Supplies
