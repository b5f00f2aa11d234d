// Lengths of time. Wherever nothing else is said, times and lengths are in ms.
#pragma once
#include <cstdint>

namespace game {

inline constexpr int64_t kSecond = 1000, kMinute = 60 * kSecond, kHour = 60 * kMinute, kDay = 24 * kHour,
                         kWeek = 7 * kDay;

}  // namespace game
