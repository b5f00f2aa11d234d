// What goals can watch in the shops.
#pragma once
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"

namespace game::Monitor {

inline constexpr int itemsBought = 174, itemsSold = 175, coinsSpentInShops = 251;
inline constexpr int mysticPurchases = 134, themeDraws = 296;

}  // namespace game::Monitor
