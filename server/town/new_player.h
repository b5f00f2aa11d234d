// What a new player finds: a small furnished restaurant with girls, dishes and something in the larder.
#pragma once
#include "model/player/game_data.h"

namespace game::server {

bool isTaught();  // whether new players play the tutorial
Ref<GameData> newPlayer(int userId);

// ---- the steps that all records are made with
Ref<GameData> barePlayer(int userId);  // name and purse; no rooms yet
UserStaff& hireFor(GameData& data, int staffId, int work);
void stockKitchen(GameData& data);  // the menu of his level, cabinets and store; after the rooms
void finishLessons(GameData& data);

}  // namespace game::server
