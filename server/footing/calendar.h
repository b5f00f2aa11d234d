// The server's days, and the limits that they renew.
#pragma once
#include "common/durations.h"
#include "defs/calendar.h"
#include "engine/scene/clock.h"
#include "server/footing/refusal.h"

namespace game {
struct PomDailyTimes;
}

namespace game::server {

// A game that counts down to a moment may ask a little before it has come here.
inline bool hasCome(int64_t moment) { return Clock::now() + 5 * kSecond > moment; }

inline int today() { return dayOf(Clock::now()); }

// Its `getTimes` goes by the time that a game has been told. The server has its own.
int usesOf(PomDailyTimes& counter);  // in the running period
void useUp(PomDailyTimes& counter, int limit, const Reason& why = Response::ERROR_OUT_OF_LIMIT, int uses = 1,
           Here here = Here::current());

}  // namespace game::server
