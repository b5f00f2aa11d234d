#include "server/footing/calendar.h"

#include <chrono>

#include "engine/values/numbers.h"
#include "model/beans/counters.h"

namespace game::server {

static constexpr int kFirstMonday = 19723;  // 2024-01-01

static int64_t floored(int64_t value, int64_t unit) { return value / unit - (value % unit < 0 ? 1 : 0); }

int dayOf(int64_t time) { return int(floored(time + kTownZone * kHour, kDay)); }
int weekOf(int day) { return int(floored(day - kFirstMonday, 7)); }

int monthOf(int day) {
  const Date date = dateOf(day);
  return date.year * 12 + date.month - 1;
}

int64_t startOfDay(int day) { return day * kDay - kTownZone * kHour; }
int64_t startOfWeek(int week) { return startOfDay(kFirstMonday + 7 * week); }

int64_t startOfMonth(int month) {
  const std::chrono::sys_days first = std::chrono::year(month / 12) / (month % 12 + 1) / 1;
  return startOfDay(int(first.time_since_epoch().count()));
}

Date dateOf(int day) {
  const std::chrono::year_month_day date{std::chrono::sys_days(std::chrono::days(day))};
  return {int(date.year()), int(unsigned(date.month())), int(unsigned(date.day())),
          day - kFirstMonday - 7 * weekOf(day)};
}

// ---- counters

static int64_t endOfPeriod(const PomDailyTimes& counter) {
  const int64_t late = counter.recoverHour * kHour;
  const int day = dayOf(Clock::now() - late);
  switch (counter.recoverType) {
    case PomDailyTimes::RECOVER_TYPE_DAY: return startOfDay(day + 1) + late;
    case PomDailyTimes::RECOVER_TYPE_WEEK: return startOfWeek(weekOf(day) + 1) + late;
    case PomDailyTimes::RECOVER_TYPE_MONTH: return startOfMonth(monthOf(day) + 1) + late;
    default: return INT64_MAX;
  }
}

int usesOf(PomDailyTimes& counter) {
  if (Clock::now() >= counter.recoverTimestamp) {
    counter.times = 0;
    counter.recoverTimestamp = endOfPeriod(counter);
  }
  return counter.times;
}

void useUp(PomDailyTimes& counter, int limit, int code, int uses, Here here) {
  need(uses >= 1, Response::ERROR_WRONG_PARAM, here);
  need(int64_t(usesOf(counter)) + uses <= limit, code, here);
  counter.times += uses;
  counter.totalTimes += uses;
}

int64_t townTimeOf(const std::string& text) {
  const auto part = [&](size_t from, size_t length) { return parseInt(text.substr(from, length)); };
  return startOfMonth(part(0, 4) * 12 + part(4, 2) - 1) + (part(6, 2) - 1) * kDay + part(8, 2) * kHour +
         part(10, 2) * kMinute;
}

}  // namespace game::server
