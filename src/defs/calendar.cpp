/*
 * Converts between epoch ms and the town's days, weeks and months. Times are shifted by townZone
 * and floored to a day number, and weeks and months are derived from that number alone. The way
 * back also goes through a day, in startOfDay().
 */
#include "defs/calendar.h"

#include <chrono>

#include "common/durations.h"
#include "common/tool.h"

namespace game {

static constexpr int kFirstMonday = 19723;  // 2024-01-01

// Division in C++ rounds towards zero, which would put the last ms of 1969 into day 0. This rounds
// down: -1 / 7 gives 0, less 1 is -1.
static int64_t floored(int64_t value, int64_t unit) { return value / unit - (value % unit < 0 ? 1 : 0); }

int dayOf(int64_t time) { return int(floored(time + townZone * kHour, kDay)); }
int weekOf(int day) { return int(floored(day - kFirstMonday, 7)); }

int monthOf(int day) {
  const CalendarDay date = dateOf(day);
  // January 2024 is 2024 * 12 + 0 = 24288, which startOfMonth() takes apart again.
  return date.year * 12 + date.month - 1;
}

int64_t startOfDay(int day) { return day * kDay - townZone * kHour; }
int64_t startOfWeek(int week) { return startOfDay(kFirstMonday + 7 * week); }

int64_t startOfMonth(int month) {
  const std::chrono::sys_days first = std::chrono::year(month / 12) / (month % 12 + 1) / 1;
  return startOfDay(int(first.time_since_epoch().count()));
}

CalendarDay dateOf(int day) {
  const std::chrono::year_month_day date{std::chrono::sys_days(std::chrono::days(day))};
  return {int(date.year()), int(unsigned(date.month())), int(unsigned(date.day())),
          day - kFirstMonday - 7 * weekOf(day)};
}

}  // namespace game
