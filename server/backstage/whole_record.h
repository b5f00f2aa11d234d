// Holds two copies of a player's record against each other, in every field that travels.
#pragma once
#include <string>
#include <vector>

#include "model/player/game_data.h"

namespace game::server {

// One line for each field that differs, by its path: "shopBlock.smeltRecipeId: 3 here, -1 on the server". What only
// one side keeps, or works out anew when it needs it, is left out.
std::vector<std::string> unlikeFields(GameData& here, GameData& onServer);

}  // namespace game::server
