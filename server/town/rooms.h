// Furnishes both floors of a restaurant of any size in one style.
#pragma once
#include "model/player/game_data.h"

namespace game::server {

struct Style {
  int colour = 0;  // which plain designs: 0 strawberry, 1 mint, 2 honey, 3 wood
  int theme = -1;  // its pieces are preferred, where there are any; -1 for none
};

// The rooms are as large as the player's level allows, with all stoves, cabinets and take-out counters for that level.
void furnishRooms(GameData& data, const Style& style);

}  // namespace game::server
