// What a new player gets: a small furnished restaurant with girls, dishes and some ingredients.
#pragma once
#include "model/player/game_data.h"

namespace game::server {

bool isTaught();  // whether new players play the tutorial
Ref<GameData> newPlayer(int userId);

// ---- steps for making any record
Ref<GameData> barePlayer(int userId);  // name and money; no rooms yet
UserStaff& hireFor(GameData& data, int staffId, int work);
void stockKitchen(GameData& data);  // menu for the player's level, cabinets and store; call it after furnishing
void finishLessons(GameData& data);

}  // namespace game::server
