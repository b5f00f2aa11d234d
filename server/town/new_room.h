// The restaurant and the staff room as a new player finds them.
#pragma once
#include "model/player/game_data.h"

namespace game::server {

void furnishNewRooms(GameData& data);

}  // namespace game::server
