// What a player has, as far as game and server must always agree on it.
#pragma once
#include <string>
#include <vector>

#include "model/player/game_data.h"

namespace game::server {

// One line for each difference in purse, stores, girls, furniture and jobs: "coins: 20 here, 25 on the server".
std::vector<std::string> differences(const GameData& here, const GameData& onServer);

}  // namespace game::server
