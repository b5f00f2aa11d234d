// What a new player finds: a small furnished restaurant with girls, dishes and something in the larder.
#pragma once
#include "model/player/game_data.h"

namespace game::server {

Ref<GameData> newPlayer(int userId);

}  // namespace game::server
