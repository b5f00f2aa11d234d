// Days, random numbers and lengths of time, as the server counts them. `Tool` has functions of the same names with
// slightly different limits.
#pragma once
#include <cstdint>
#include <string>

namespace game::ServerTool {

int64_t getCurrTimeMM();  // for scripts, and the next; the game calls `ServerTime::now`
int64_t getCurrTimeMM(int timeZone);
int mmToDay(int64_t milliseconds);  // days begin at 00:00 UTC

// ---- random numbers
int getRandom();
int getRandom(int limit);             // 0 <= n < limit; a limit of 0 means none
int getRandomIn(int start, int end);  // both ends included
bool getRandomBoolean();              // for scripts
float getRandomFloat();               // 0 to 1, both included
bool getProb(int oneIn);
bool getProb(int chances, int outOf);  // true in `chances` of `outOf` + 1 cases

// ---- lengths of time, without whole days
std::string mmToTimeHHMMSS(int64_t milliseconds);      // "1:02:05"
std::string mmToTimeHHMM(int64_t milliseconds);        // "1:02"
std::string mmToTimeMMSS(int milliseconds);            // "02:05"
std::string mmToTimeHHMMSS_HMS(int64_t milliseconds);  // "1h02m05s"
std::string mmToTimeHHMM_HM(int64_t milliseconds);     // for scripts; "1h02m"
std::string mmToTimeMMSS_MS(int milliseconds);         // for scripts; "02m05s"

}  // namespace game::ServerTool
