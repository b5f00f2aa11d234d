// What the restaurant's sales change and count for.
#pragma once
#include "model/player/player.h"

namespace game {

void bookDishSale(Player& player, int dishId, int portions, int coins);  // to a guest, or a whole stack at once
void bookCombo(Player& player, int helping, int coins);                  // `helping`: 2 for the second dish of a guest

}  // namespace game
