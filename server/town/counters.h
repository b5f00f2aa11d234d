// The take-out counters by the lane. They come with levels, and can't be moved.
#pragma once
#include <array>

namespace game::server {

inline constexpr std::array kCounterLevels = {1, 10, 15, 20};
inline constexpr int kCounterX = 3;
constexpr int rowOfCounter(int number) { return 24 + 2 * number; }

}  // namespace game::server
