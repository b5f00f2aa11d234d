// Rules of the stove that the game and the server must both know.
#pragma once
#include <cstdint>

namespace game {

inline constexpr int kHourglass = 47;  // the article that hurries a cooking
int hourglassesFor(int64_t msLeft);
inline constexpr float kComboRateOfBatch = 0.5f;

// The share of ingredients that is saved when `used` of them are needed: 0.2 for 0.8, and not a hair less.
float savedShareOf(float used);

}  // namespace game
