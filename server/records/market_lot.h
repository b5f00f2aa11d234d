#pragma once
#include "model/beans/belongings/shops.h"

namespace game {

// What is on one place of a market stall. The goods have left the seller's store. Once they are sold, the coins for
// them wait here until the seller collects them.
struct MarketLot : PomBaseBean {
  Ref<PomMarketItem> goods;
  int64_t listedAt = 0;
  int64_t wantedAt = 0;  // when a neighbour will buy it; 0 for never
  List<int> takenBy;     // for goods of a neighbour: the players who have bought them
  int64_t address = 0;   // hash of the seller's address at the time of the offer
};

}  // namespace game
