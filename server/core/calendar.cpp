#include "server/core/calendar.h"

#include "model/beans/counters.h"

namespace game::server {

int usesOf(PomDailyTimes& counter) { return counter.dailyTimes(); }

void useUp(PomDailyTimes& counter, int limit, const Reason& why, int uses, Here here) {
  need(uses >= 1, Response::ERROR_WRONG_PARAM, here);
  need(int64_t(usesOf(counter)) + uses <= limit, why, here);
  counter.times += uses;
  counter.totalTimes += uses;
}

}  // namespace game::server
