// Both floors of a restaurant of any size, furnished in one style.
#pragma once
#include "model/player/game_data.h"

namespace game::server {

struct Style {
  int colour = 0;  // which of the plain designs: strawberry, mint, honey, wood
  int theme = -1;  // its pieces come first, as far as the tables have some
};

// As large as the player's level allows, with all the stoves, cabinets and take-out counters that he may have.
void furnishRooms(GameData& data, const Style& style);

}  // namespace game::server
