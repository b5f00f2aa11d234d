// Rules of the stove that the game and the server must both know.
#pragma once
#include <cstdint>

namespace game {

inline constexpr int kHourglass = 47;  // the article that hurries a cooking
int hourglassesFor(int64_t msLeft);

// Rows of the table of work skills. The server decides when they work.
namespace CookSkill {

inline constexpr int savesIngredients = 2, needsNoIngredients = 15;
inline constexpr int multipliesBatch = 23, addsPortions = 59, addsPortionsToo = 66;
inline constexpr int sharesEnergy = 7, addsPortionsByHeat = 56;  // when the heat is set

}  // namespace CookSkill

// The share of ingredients that is saved when `used` of them are needed: 0.2 for 0.8, and not a hair less.
float savedShareOf(float used);

}  // namespace game
