// The rules for stocking dishes, buying ingredients and enlarging stores that game and server share.
#pragma once
#include "defs/reward_bean.h"

namespace game::Supplies {

// ---- the price that the player sets for all dishes, in tenths of the usual one
inline constexpr int kLowestPrice = 5, kUsualPrice = 10, kHighestPrice = 20;
int tenthsOf(float pricePercent);
int priceForGuests(int usualPrice, float pricePercent);  // for one portion
float expectedPrice(int popularity);  // what guests expect at this popularity; a lower price is as bad as a higher one

// ---- the ingredient shop
int priceForVip(int price, int vipLevel);
enum Shortage { nothing, ofCoins, ofRoom };  // why "buy all" has stopped

// ---- building materials that are missing for an upgrade can be made up for with crystals
int crystalsFor(const RewardBean& material, int missing);
int makeUpPrice(int crystalsOfAll);

}  // namespace game::Supplies
