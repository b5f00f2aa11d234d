/*
 * Formats spans of milliseconds as clock texts, counts whole days in them, and splits a speed into
 * its two directions. Negative spans count as zero.
 */
#include "text/tool.h"

#include <cmath>

namespace game::Tool {

static std::string twoDigits(int64_t number) { return (number < 10 ? "0" : "") + std::to_string(number); }
static std::string minutesOf(int64_t mm) { return twoDigits(mm / Statics::MIN_TO_MM % 60); }
static std::string secondsOf(int64_t mm) { return twoDigits(mm / 1000 % 60); }

// 93,784,000 ms gives "26:03:04", or "2:03:04" with `cut24hr`, which drops whole days.
std::string mmToTimeHHMMSS(int64_t mm, bool cut24hr) {
  if (mm < 0) return "0:00:00";
  const int64_t hours = mm / Statics::HOUR_TO_MM;
  return std::to_string(cut24hr ? hours % 24 : hours) + ":" + minutesOf(mm) + ":" + secondsOf(mm);
}

// Whole hours are dropped, so 61 minutes show as "01分00秒".
std::string mmToTimeMMSSCHN(int64_t mm) { return mm < 0 ? "00:00" : minutesOf(mm) + "分" + secondsOf(mm) + "秒"; }

int mmToDay(int64_t mm) { return mm < 0 ? 0 : int(mm / 86'400'000); }

// The shares refer to |dx| + |dy|, not to the straight distance: for a way of (3, 4), speed 7
// gives {3, 4}. Start and target must differ, because `way` is the divisor.
Array<float> calcSpeed(float x, float y, float targetX, float targetY, float linerSpeed) {
  const float dx = targetX - x, dy = targetY - y, way = std::abs(dx) + std::abs(dy);
  return {dx / way * linerSpeed, dy / way * linerSpeed};
}

}  // namespace game::Tool
