// The server's current day, and counters that are limited for each day or other period.
#pragma once
#include "common/durations.h"
#include "defs/calendar.h"
#include "engine/scene/clock.h"
#include "server/core/refusal.h"

namespace game {
struct PomDailyTimes;
}

namespace game::server {

// Whether the time has come, up to 5 seconds early: a game that counts down may ask a little before the server's clock
// gets there.
inline bool hasCome(int64_t moment) { return Clock::now() + 5 * kSecond > moment; }

inline int today() { return dayOf(Clock::now()); }

int usesOf(PomDailyTimes& counter);  // uses in the current period
void useUp(PomDailyTimes& counter, int limit, const Reason& why = Response::ERROR_OUT_OF_LIMIT, int uses = 1,
           Here here = Here::current());

}  // namespace game::server
