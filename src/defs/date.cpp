/*
 * Keeps a moment as calendar fields and milliseconds, without noting which time zone the fields
 * are in. The constructor splits epoch ms into fields. For the way back, mktime takes them as the
 * device's time and timegm as UTC, and the callers must choose the one that fits. The setters and
 * before() use timegm, so daylight saving doesn't disturb them.
 */
#include "defs/date.h"

#include <chrono>

#include "common/durations.h"
#include "common/tool.h"
#include "defs/calendar.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"

namespace game {

Date::Date() : Date(Clock::now(), false) {}

// Keeps the milliseconds within 0 to 999 before 1970 too: -1 gives 999, and the seconds become (-1
// - 999) / 1000 = -1.
Date::Date(int64_t milliseconds, bool useServerZone) : milliseconds_(int((milliseconds % 1000 + 1000) % 1000)) {
  // For the town, the offset is added by hand and the sum split as if it were UTC, so the device's
  // time zone has no part in it.
  const time_t seconds = (milliseconds - milliseconds_) / 1000 + (useServerZone ? townZone * 3600 : 0);
  (useServerZone ? gmtime_r : localtime_r)(&seconds, &dataTime);
}

// ---- converting between calendar fields and epoch ms

int64_t Date::parseDate(const std::string& timeYMDHM, bool useServerZoneTime) {
  // A part that the text doesn't hold completely counts as 0. "20190503" is thus midnight, while a
  // missing month or day fails the test below.
  const auto part = [&](size_t at, size_t count) {
    return at + count <= timeYMDHM.size() ? parseInt(timeYMDHM.substr(at, count)) : 0;
  };
  const int year = part(0, 4);
  const int month = part(4, 2);
  const int day = part(6, 2);
  const int hour = part(8, 2);
  const int minute = part(10, 2);
  const std::string complaint = "\"" + timeYMDHM + "\" is no time: yyyyMMddHHmm";
  const auto within = [](int value, int least, int most) { return value >= least && value <= most; };
  // The month is tested before getLastDay() is called, as that throws for a wrong month.
  const bool isDate = year >= 1 && within(month, 1, 12) && within(day, 1, getLastDay(year, month));
  const bool isTime = within(hour, 0, 23) && within(minute, 0, 59);
  if (!isDate || !isTime) fail(complaint);
  if (timeYMDHM.size() < 12) Log::write(Log::error, complaint);

  Date date(0, true);
  date.dataTime = {.tm_min = minute, .tm_hour = hour, .tm_mday = day, .tm_mon = month - 1, .tm_year = year - 1900};
  // Town fields taken as UTC are ahead by the zone's hours: 08:00 in zone 8 is 00:00 UTC.
  return useServerZoneTime ? date.msAsIfUtc() - townZone * kHour : getTotalMilliseconds(date);
}

int64_t Date::getTotalMilliseconds(const Date& date) {
  std::tm fields = date.dataTime;
  // With -1, mktime finds out itself whether daylight saving applies. It also rewrites its
  // argument, hence the copy.
  fields.tm_isdst = -1;
  return int64_t(mktime(&fields)) * 1000 + date.milliseconds_;
}

int Date::getLastDay(int year, int month) {
  if (month < 1 || month > 12) fail("there is no month " + std::to_string(month));
  return int(unsigned((std::chrono::year(year) / month / std::chrono::last).day()));
}

// The same fields read as UTC and as device time differ by the offset: 28800 for a device 8 hours
// ahead. The fields must be in the device's time zone for this.
int Date::getTimeZoneOffset() const { return int((msAsIfUtc() - getTotalMilliseconds(*this)) / 1000); }

int64_t Date::msAsIfUtc() const {
  std::tm fields = dataTime;
  return int64_t(timegm(&fields)) * 1000 + milliseconds_;
}

// ---- setting

void Date::carry(int std::tm::* field, int value) {
  dataTime.*field = value;
  // Called for its side effect: it brings the fields back into range, so hour 25 becomes 1 o'clock
  // on the next day.
  timegm(&dataTime);
}

// Goes by months to get the same care for the day: 29 February 2024 set to 2023 becomes the 28th.
void Date::setYear(int value) { setMonth(getMonth() + 12 * (value - getYear())); }

void Date::setMonth(int value) {
  // The day waits at 1 while the month changes. Otherwise 31 January set to month 2 would spill
  // over into March.
  const int day = std::exchange(dataTime.tm_mday, 1);
  carry(&std::tm::tm_mon, value - 1);
  setDate(std::min(day, getLastDay(getYear(), getMonth())));
}

void Date::setDate(int value) { carry(&std::tm::tm_mday, value); }
void Date::setHours(int value) { carry(&std::tm::tm_hour, value); }
void Date::setMinutes(int value) { carry(&std::tm::tm_min, value); }
void Date::setSeconds(int value) { carry(&std::tm::tm_sec, value); }

// ---- texts

std::string Date::written(const char* format) const {
  char text[64];
  // strftime returns the length written, or 0 if the text doesn't fit, which gives an empty
  // string.
  return {text, strftime(text, sizeof text, format, &dataTime)};
}

// The hyphen in %-m leaves out the leading zero; it is an extension of the C library, not standard
// C++.
std::string Date::toString() const { return written(" %Y年%-m月%-d日 %T"); }
std::string Date::toString2() const { return written("%Y/%-m/%-d %T"); }
std::string Date::toJustTimeData() const { return written(" %Y-%-m-%-d %T"); }
std::string Date::toYearDay() const { return written("%-m月%-d日%T"); }
std::string Date::toYearMonthDay() const { return written("%Y年%-m月%-d日%T"); }
std::string Date::toMonthDay() const { return written("%m月%d日"); }
std::string Date::toMonthDay2() const { return written("%m.%d"); }
std::string Date::toYMD() const { return written("%Y-%-m-%-d"); }
std::string Date::toLogString() const { return written("%T"); }
std::string Date::toJustYearToDay() const { return written(" %Y.%-m.%-d"); }
std::string Date::toLocaleString() const { return written("%Y年%-m月%-d日"); }
std::string Date::toLongTimeString() const { return written("%-H:%M:%S"); }
std::string Date::get00Format(int value) { return twoDigits(value); }

}  // namespace game
