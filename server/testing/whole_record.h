// Compares two copies of a player's record in every field that is sent.
#pragma once
#include <string>
#include <vector>

#include "model/player/game_data.h"

namespace game::server {

// Returns a line for each field that differs, with its path: "shopBlock.smeltRecipeId: 3 here, -1 on the server".
// Leaves out what only one side keeps, or computes when it needs it.
std::vector<std::string> unlikeFields(GameData& here, GameData& onServer);

}  // namespace game::server
