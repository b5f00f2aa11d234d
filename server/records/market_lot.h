#pragma once
#include "model/beans/belongings/shops.h"

namespace game {

// What stands on one place of a stall. The goods have left their seller's store; once they are sold, it is the coins
// that wait here for him.
struct MarketLot : PomBaseBean {
  Ref<PomMarketItem> goods;
  int64_t listedAt = 0;
  int64_t wantedAt = 0;  // when a neighbour comes for it; 0 for never
  List<int> takenBy;     // a neighbour's: the players who have bought it
  int64_t address = 0;   // of the seller, when he put it up
};

}  // namespace game
