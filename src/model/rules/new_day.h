// What a player may do anew each day, and what begins with a week or a month. Game and server renew it with this
// function as the town's day turns, each on its own copy.
#pragma once

namespace game {

struct GameData;
struct UserData;

void renewAllowances(GameData& data, int lastDay, int today);  // both as `dayOf` counts them
void renewMonth(UserData& user, int month);                    // his check-ins, which are part of that
void allowMoreByVip(GameData& data, int levelBefore);          // at once, when he has reached a new VIP level

}  // namespace game
