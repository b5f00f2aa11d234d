#include "defs/rules/cooking.h"

#include <algorithm>
#include <cmath>

#include "defs/rows/global.h"
#include "engine/values/numbers.h"

namespace game {

int hourglassesFor(int64_t msLeft) {
  const float left = float(msLeft);
  const float step = GlobalDef::getValueF("TIMEACC_EFFECT_TIME_VALUE") * 60 * 1000;
  const int begun = toInt(left / step) + (std::fmod(left, step) == 0 ? 0 : 1);
  return std::min(begun, GlobalDef::getValue("TIMEACC_ONCE_COSTMAX_VALUE"));
}

float savedShareOf(float used) { return std::round((1 - used) * 10'000) / 10'000; }

}  // namespace game
