// The calendar of the town where the game takes place. Daily, weekly and monthly limits begin anew at midnight in the
// town's time zone, for game and server alike. The time zones of their machines don't matter.
#pragma once
#include <cstdint>

namespace game {

inline int townZone = 8;  // hours ahead of UTC; at login the game gets that of its server

// Times are epoch ms. Days count from 1970, weeks from Monday 2024-01-01, months from the year 0.
int dayOf(int64_t time);
int weekOf(int day);
int monthOf(int day);

int64_t startOfDay(int day);
int64_t startOfWeek(int week);
int64_t startOfMonth(int month);

struct CalendarDay {
  int year, month, day;  // from 1
  int weekday;           // 0 for Monday
};
CalendarDay dateOf(int day);

}  // namespace game
