// What new dishes and their stars count for.
#pragma once
#include "model/player/player.h"

namespace game {

struct Menu;

void countNewStar(Player& player, const Menu& dish);
void countDishesKnown(Player& player);  // after a new star, and after a new level, which unlocks dishes

}  // namespace game
