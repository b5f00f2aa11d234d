#include "defs/server_tool.h"

#include <climits>

#include "common/durations.h"
#include "defs/numbers/statics.h"
#include "defs/server_time.h"
#include "engine/values/numbers.h"

namespace game::ServerTool {

int64_t getCurrTimeMM() { return ServerTime::now(); }
int64_t getCurrTimeMM(int timeZone) { return getCurrTimeMM() + (timeZone - Statics::SERVER_TIMEZONE) * kHour; }
int mmToDay(int64_t milliseconds) { return int(milliseconds / kDay); }

// ---- random numbers

static int drawBelow(int count) {
  if (count == 0) divisionByZero();
  return getRandom() % count;
}

int getRandom() { return Tool::bitMoveRight(Random::range(0, INT_MAX), 1); }
int getRandom(int limit) { return limit ? drawBelow(limit) : getRandom(); }
int getRandomIn(int start, int end) { return start + drawBelow(end - start + 1); }
bool getRandomBoolean() { return Tool::getRandomBool(); }
float getRandomFloat() { return Random::unit(); }
bool getProb(int oneIn) { return drawBelow(oneIn) == 0; }
bool getProb(int chances, int outOf) { return getRandomIn(0, outOf) < chances; }

// ---- lengths of time

std::string mmToTimeHHMMSS(int64_t milliseconds) { return Tool::mmToTimeHHMMSS(milliseconds, true); }
std::string mmToTimeHHMM(int64_t milliseconds) {
  return Tool::mmToTimeHHMM(milliseconds < 0 ? milliseconds : milliseconds % kDay);
}
std::string mmToTimeMMSS(int milliseconds) { return Tool::mmToTimeMMSS(milliseconds); }
std::string mmToTimeHHMMSS_HMS(int64_t milliseconds) {
  return milliseconds < 0 ? "0h00m00s" : TimeSpan(milliseconds, true).downToSeconds("h", "m", "s");
}
std::string mmToTimeHHMM_HM(int64_t milliseconds) {
  return milliseconds < 0 ? "0h00m" : TimeSpan(milliseconds, true).downToMinutes("h", "m");
}
std::string mmToTimeMMSS_MS(int milliseconds) {
  return milliseconds < 0 ? "0m00s" : mmToTimeHHMMSS_HMS(milliseconds % kHour);
}

}  // namespace game::ServerTool
