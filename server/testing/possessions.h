// Compares what a player has in the game and on the server, as far as both must always agree.
#pragma once
#include <string>
#include <vector>

#include "model/player/game_data.h"

namespace game::server {

// Returns a line for each difference in money, stores, girls, furniture, jobs and goals: "coins: 20 here, 25 on the
// server".
std::vector<std::string> differences(const GameData& here, const GameData& onServer);

}  // namespace game::server
