// The take-out counters at the lane. The player gets them at certain levels, and can't move them.
#pragma once
#include <array>

namespace game::server {

inline constexpr std::array kCounterLevels = {1, 10, 15, 20};
inline constexpr int kCounterX = 3;
constexpr int rowOfCounter(int number) { return 24 + 2 * number; }

}  // namespace game::server
