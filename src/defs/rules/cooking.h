// The rules of the stove that game and server share.
#pragma once
#include <cstdint>

namespace game {

inline constexpr int kHourglass = 47;  // the article that shortens a cooking
int hourglassesFor(int64_t msLeft);
inline constexpr float kComboRateOfBatch = 0.5f;

// The share of ingredients that is saved if only `used` of them is needed. Rounded, so that 0.8 gives exactly 0.2.
float savedShareOf(float used);

}  // namespace game
