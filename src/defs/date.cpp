#include "defs/date.h"

#include "defs/cells.h"

namespace game {

Date::Date(int64_t mm, bool useServerZone) {
  const time_t seconds = mm / 1000 + (useServerZone ? playerZone * 3600 : 0);
  (useServerZone ? gmtime_r : localtime_r)(&seconds, &dataTime);
}

std::string Date::toMonthDay() const {
  char text[32];
  return {text, strftime(text, sizeof text, "%m月%d日", &dataTime)};
}

}  // namespace game
