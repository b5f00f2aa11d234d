// Resets what a player may do in a day, a week or a month. Game and server both call this when a new day begins in the
// town, each with its own copy of the player's data.
#pragma once

namespace game {

struct GameData;
struct UserData;

void renewAllowances(GameData& data, int lastDay, int today);  // both days as `dayOf` counts them
void renewMonth(UserData& user, int month);                    // resets the check-ins; part of `renewAllowances`
// Raises today's allowances when the player reaches a new VIP level.
void allowMoreByVip(GameData& data, int levelBefore);

}  // namespace game
