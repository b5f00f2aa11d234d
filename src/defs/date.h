// A moment as the calendar on the wall shows it.
#pragma once
#include <cstdint>
#include <ctime>
#include <string>

namespace game {

class Date {
 public:
  Date(int64_t mm, bool useServerZone);  // epoch ms; in the player's zone, or else in the device's

  int getYear() const { return dataTime.tm_year + 1900; }
  std::string toMonthDay() const;  // "05月03日"

 private:
  std::tm dataTime = {};
};

}  // namespace game
