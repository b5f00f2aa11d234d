// Days and chances, counted as the server counts them.
#pragma once
#include <cstdint>

#include "engine/values/numbers.h"

namespace game::ServerTool {

inline int mmToDay(int64_t mm) { return int(mm / 86'400'000); }                       // days begin at 00:00 UTC
inline int getRandomIn(int start, int end) { return Random::range(start, end + 1); }  // both ends
inline bool getProb(int p, int t) { return getRandomIn(0, t) < p; }                   // `p` chances in `t` + 1

}  // namespace game::ServerTool
