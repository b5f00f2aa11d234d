// What a sale of dishes counts for, to a guest or of a whole stack at once.
#pragma once
#include "model/player/player.h"

namespace game {

void countDishSale(Player& player, int dishId, int portions, int coins);

}  // namespace game
