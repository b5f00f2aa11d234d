// What goals count when the player gains or spends money or popularity.
#pragma once
#include <cstdint>

namespace game {

struct Player;

// Call it once the record has changed. `type` is that of the money as an item; `amount` is negative for what was spent.
void countMoney(Player& player, int type, int64_t amount);

}  // namespace game
