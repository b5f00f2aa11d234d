// What a player may do anew each day, and what begins with a week or a month. Game and server renew it with this
// function as the town's day turns, each on its own copy.
#pragma once

namespace game {

struct GameData;

void renewAllowances(GameData& data, int lastDay, int today);  // both as `dayOf` counts them
void allowMoreByVip(GameData& data, int levelBefore);          // at once, when he has reached a new VIP level

}  // namespace game
