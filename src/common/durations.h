// Lengths of time. All times and lengths are in ms, unless something else is said.
#pragma once
#include <cstdint>

namespace game {

inline constexpr int64_t kSecond = 1000, kMinute = 60 * kSecond, kHour = 60 * kMinute, kDay = 24 * kHour,
                         kWeek = 7 * kDay;

}  // namespace game
