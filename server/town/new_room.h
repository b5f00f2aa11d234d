// The restaurant and the staff room as a new player finds them.
#pragma once
#include "model/player/game_data.h"

namespace game::server {

void furnishNewRooms(GameData& data);
void furnishRoomsOfPupil(GameData& data);  // as the tutorial leaves them: a column wider, and most pieces stored

}  // namespace game::server
