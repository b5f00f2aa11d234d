// Resets what a player may do in a day, a week or a month. Game and server both call this when a new day begins in the
// town, each with its own copy of the player's data.
#pragma once

namespace game {

struct GameData;
struct UserData;

void resetAllowances(GameData& data, int lastDay, int today);  // both days as `dayOf` counts them
void resetCheckIns(UserData& user, int month);                 // resets the check-ins; part of `resetAllowances`
// Raises today's allowances when the player reaches a new VIP level.
void raiseAllowancesForVip(GameData& data, int levelBefore);

}  // namespace game
