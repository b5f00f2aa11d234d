// Lengths of time, given in milliseconds, as screens show them.
#pragma once
#include <cstdint>
#include <string>

#include "engine/core/core.h"

namespace game::Statics {

inline constexpr int64_t MIN_TO_MM = 60'000, HOUR_TO_MM = 3'600'000;

}  // namespace game::Statics

namespace game::Tool {

std::string mmToTimeHHMMSS(int64_t mm, bool cut24hr);  // "1:02:05"
std::string mmToTimeMMSSCHN(int64_t mm);               // "02分05秒"; the hours are dropped
int mmToDay(int64_t mm);                               // whole days; 0 for less than none

// x and y of a step towards the target; the two together are `linerSpeed` long.
Array<float> calcSpeed(float x, float y, float targetX, float targetY, float linerSpeed);

}  // namespace game::Tool
