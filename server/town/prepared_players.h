// Records of players who have played for a while, made from the tables. Features add their state with `prepare`.
#pragma once
#include "model/player/game_data.h"

namespace game::server {

Ref<GameData> residentPlayer(int userId);
Ref<GameData> settledPlayer(int userId);
Ref<GameData> richPlayer(int userId);

}  // namespace game::server
