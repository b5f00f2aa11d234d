// What a player may do anew each day. Game and server both renew it at midnight, each on its own copy.
#pragma once

namespace game {

struct GameData;

void renewDailyAllowances(GameData& data);

}  // namespace game
