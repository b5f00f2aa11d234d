// The server's days. They turn at midnight in the town, wherever a player or the machine stands.
#pragma once
#include <cstdint>

#include "engine/scene/clock.h"
#include "server/footing/refusal.h"

namespace game {
struct PomDailyTimes;
}

namespace game::server {

constexpr int64_t kSecond = 1000, kMinute = 60 * kSecond, kHour = 60 * kMinute, kDay = 24 * kHour, kWeek = 7 * kDay;
constexpr int kTownZone = 8;  // hours

// Times are epoch ms, and `Clock::now()` is the only present. Days count from 1970, weeks from Monday 2024-01-01,
// months from the year 0.
int dayOf(int64_t time);
inline int today() { return dayOf(Clock::now()); }
int weekOf(int day);
int monthOf(int day);

int64_t startOfDay(int day);
int64_t startOfWeek(int week);
int64_t startOfMonth(int month);
int64_t townTimeOf(const std::string& text);  // "yyyyMMddHHmm", as the tables write it

struct Date {
  int year, month, day;  // from 1
  int weekday;           // 0 for Monday
};
Date dateOf(int day);

// Counters of uses. Their own `getTimes` goes by the machine's calendar, so the server asks these.
int usesOf(PomDailyTimes& counter);  // in the running period
void useUp(PomDailyTimes& counter, int limit, int code = Response::ERROR_OUT_OF_LIMIT, int uses = 1,
           Here here = Here::current());

}  // namespace game::server
