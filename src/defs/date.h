// A date and time with its calendar fields, in the town's time zone (which all rules use) or in the device's.
#pragma once
#include <cstdint>
#include <ctime>
#include <string>

namespace game {

class Date {
 public:
  Date();  // now, on the device's clock
  // Epoch ms; the fields are in the town's time zone, or else in the device's.
  Date(int64_t milliseconds, bool useServerZone);

  // Reads "yyyyMMddHHmm", in the town's time zone or else in the device's; returns epoch ms. Hour and minute may be
  // missing, which is logged. Throws if it is no valid time.
  static int64_t parseDate(const std::string& timeYMDHM, bool useServerZoneTime);
  static int64_t getTotalMilliseconds(const Date& date);  // epoch ms of its fields, taken as the device's time
  static int getLastDay(int year, int month);

  int getYear() const { return dataTime.tm_year + 1900; }
  int getMonth() const { return dataTime.tm_mon + 1; }
  int getDate() const { return dataTime.tm_mday; }
  int getDay() const { return getDate(); }  // day of the month, like getDate()
  int getHours() const { return dataTime.tm_hour; }
  int getMinutes() const { return dataTime.tm_min; }
  int getSecond() const { return dataTime.tm_sec; }  // for scripts
  int getTimeZoneOffset() const;                     // seconds that the device's time zone is ahead of UTC at that time

  // A value that is too large carries into the larger units. In a shorter month the day becomes the last one.
  void setYear(int value);  // for scripts
  void setMonth(int value);
  void setDate(int value);
  void setHours(int value);    // for scripts
  void setMinutes(int value);  // for scripts
  void setSeconds(int value);  // for scripts

  bool before(const Date& other) const { return msAsIfUtc() < other.msAsIfUtc(); }
  bool after(const Date& other) const { return other.before(*this); }

  std::string toString() const;               // " 2019年5月3日 08:05:09"
  std::string toString2() const;              // "2019/5/3 08:05:09"
  std::string toJustTimeData() const;         // " 2019-5-3 08:05:09"
  std::string toYearDay() const;              // "5月3日08:05:09"
  std::string toYearMonthDay() const;         // "2019年5月3日08:05:09"
  std::string toMonthDay() const;             // "05月03日"
  std::string toMonthDay2() const;            // "05.03"
  std::string toYMD() const;                  // "2019-5-3"
  std::string toLogString() const;            // "08:05:09"
  std::string toJustYearToDay() const;        // " 2019.5.3"
  std::string toLocaleString() const;         // for scripts; "2019年5月3日"
  std::string toLongTimeString() const;       // for scripts; "8:05:09"
  static std::string get00Format(int value);  // for scripts

 private:
  int64_t msAsIfUtc() const;  // epoch ms if the fields were UTC
  void carry(int std::tm::* field, int value);
  std::string written(const char* format) const;

  std::tm dataTime = {};
  int milliseconds_ = 0;
};

}  // namespace game
