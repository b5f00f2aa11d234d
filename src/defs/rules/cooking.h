// The rules of the stove that game and server share.
#pragma once
#include <cstdint>

namespace game {

inline constexpr int kHourglass = 47;  // the article that shortens a cooking
int hourglassesFor(int64_t msLeft);
inline constexpr float kComboRateOfBatch = 0.5f;

// Returns the share of ingredients that a cook saves if she needs only the share `used` of them. Rounded, so that 0.8
// gives exactly 0.2.
float savedShareOf(float used);

}  // namespace game
