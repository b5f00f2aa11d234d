#include "model/beans/counters.h"
#include "defs/server_time.h"

#include "common/durations.h"
#include "common/tool.h"
#include "defs/booking_time.h"
#include "defs/calendar.h"

namespace game {

int PomDailyTimes::getTimes() {
  recoverTimes = 0;
  times = dailyTimes();
  return times;
}

static int64_t endOfPeriod(const PomDailyTimes& counter, int64_t now) {
  const int64_t late = counter.recoverHour * kHour;
  const int day = dayOf(now - late);
  switch (counter.recoverType) {
    case PomDailyTimes::RECOVER_TYPE_DAY: return startOfDay(day + 1) + late;
    case PomDailyTimes::RECOVER_TYPE_WEEK: return startOfWeek(weekOf(day) + 1) + late;
    case PomDailyTimes::RECOVER_TYPE_MONTH: return startOfMonth(monthOf(day) + 1) + late;
    default: return INT64_MAX;
  }
}

int PomDailyTimes::dailyTimes() {
  const int64_t now = ServerTime::now();
  if (now >= recoverTimestamp) {
    times = recoverTimes;
    recoverTimestamp = endOfPeriod(*this, now);
  }
  return times;
}

// Returns whether the reply that is being processed belongs to the current period. The next one may have begun since
// the server counted.
static bool isOfThisPeriod(const PomDailyTimes& counter) {
  return endOfPeriod(counter, ServerTime::bookingTimeOrNow()) >= counter.recoverTimestamp;
}

void PomDailyTimes::addTimes(int count) {
  syncTimes();
  if (isOfThisPeriod(*this)) times += count;
  totalTimes += count;
}

void PomDailyTimes::takeTimes(int counted) {
  syncTimes();
  if (isOfThisPeriod(*this)) times = counted;
}

void PomDailyTimes::resetTimes(int count) {
  if (count != recoverTimes) times = recoverTimes = count;
}

int PomChargeValue::getTime() const {
  if (chargeCycleTime <= 0) return std::min(value, maxValue);
  const int64_t gained = std::max<int64_t>((ServerTime::now() - lastTime) / chargeCycleTime, 0);
  return int(std::min<int64_t>(value + gained, maxValue));
}

int PomChargeValue::syncValue() {
  const int now = getTime();
  if (now != value) {
    value = now;
    lastTime = ServerTime::now();
  }
  return value;
}

bool PomChargeValue::subOne() {
  if (syncValue() < 1) return false;
  --value;
  return true;
}

std::string PomChargeValue::getNextTime() const {
  if (chargeCycleTime <= 0) return "00:00";
  return Tool::mmToTimeMMSSCHN(chargeCycleTime - (ServerTime::now() - lastTime) % chargeCycleTime);
}

}  // namespace game
