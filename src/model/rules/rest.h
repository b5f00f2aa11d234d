// How good a rest upstairs is, by the furniture that the girls' player has put up there.
#pragma once

namespace game {

struct GameData;

namespace Rest {

float coveredShare(const GameData& player);           // the cells that it covers, as a share of one floor
float bonusADay(const GameData& player, int effect);  // `Furniture_EventDef::POWER_ADD` or `EXP_ADD`

float ease(float coveredShare);  // the part that a girl gets of it all: beyond a half, furniture is in the way

// What a girl regains, with this ease.
float energyAnHour(const GameData& player, float ease);
float experienceAnHour(const GameData& player, float ease);
inline float energyAnHour(const GameData& player) { return energyAnHour(player, ease(coveredShare(player))); }
inline float experienceAnHour(const GameData& player) { return experienceAnHour(player, ease(coveredShare(player))); }

}  // namespace Rest

}  // namespace game
