// How much girls recover when they rest upstairs. This depends on the furniture there.
#pragma once

namespace game {

struct GameData;

namespace Rest {

float coveredFraction(const GameData& player);        // cells covered by furniture, as a fraction of one floor
float bonusADay(const GameData& player, int effect);  // `Furniture_EventDef::POWER_ADD` or `EXP_ADD`

// Factor for all recovery; it falls if furniture covers more than half of the floor.
float recoveryFactor(float coveredFraction);

// What a girl regains in an hour. `factor` is the result of `recoveryFactor`.
float energyAnHour(const GameData& player, float factor);
float experienceAnHour(const GameData& player, float factor);
inline float energyAnHour(const GameData& player) {
  return energyAnHour(player, recoveryFactor(coveredFraction(player)));
}
inline float experienceAnHour(const GameData& player) {
  return experienceAnHour(player, recoveryFactor(coveredFraction(player)));
}

}  // namespace Rest

}  // namespace game
