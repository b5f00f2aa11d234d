#include "defs/server_tool.h"

#include <climits>

#include "common/durations.h"
#include "defs/numbers/statics.h"
#include "defs/server_time.h"
#include "engine/values/numbers.h"

namespace game::ServerTool {

int64_t getCurrTimeMM() { return ServerTime::now(); }
int64_t getCurrTimeMM(int timeZone) { return getCurrTimeMM() + (timeZone - Statics::SERVER_TIMEZONE) * kHour; }
int mmToDay(int64_t mm) { return int(mm / kDay); }

// ---- chance

static int drawBelow(int count) {
  if (count == 0) divisionByZero();
  return getRandom() % count;
}

int getRandom() { return Tool::bitMoveRight(Random::range(0, INT_MAX), 1); }
int getRandom(int limit) { return limit ? drawBelow(limit) : getRandom(); }
int getRandomIn(int start, int end) { return start + drawBelow(end - start + 1); }
bool getRandomBoolean() { return Tool::getRandomBool(); }
float getRandomFloat() { return Random::unit(); }
bool getProb(int p) { return drawBelow(p) == 0; }
bool getProb(int p, int t) { return getRandomIn(0, t) < p; }

// ---- lengths of time

std::string mmToTimeHHMMSS(int64_t mm) { return Tool::mmToTimeHHMMSS(mm, true); }
std::string mmToTimeHHMM(int64_t mm) { return Tool::mmToTimeHHMM(mm < 0 ? mm : mm % kDay); }
std::string mmToTimeMMSS(int mm) { return Tool::mmToTimeMMSS(mm); }
std::string mmToTimeHHMMSS_HMS(int64_t mm) {
  return mm < 0 ? "0h00m00s" : TimeSpan(mm, true).downToSeconds("h", "m", "s");
}
std::string mmToTimeHHMM_HM(int64_t mm) { return mm < 0 ? "0h00m" : TimeSpan(mm, true).downToMinutes("h", "m"); }
std::string mmToTimeMMSS_MS(int mm) { return mm < 0 ? "0m00s" : mmToTimeHHMMSS_HMS(mm % kHour); }

}  // namespace game::ServerTool
