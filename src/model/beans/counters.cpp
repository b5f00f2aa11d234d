#include "model/beans/counters.h"

#include <ctime>

#include "common/tool.h"
#include "model/player/user_bean.h"

namespace game {

int PomDailyTimes::getTimes() {
  recoverTimes = 0;
  return times = dailyTimes();
}

int PomDailyTimes::dailyTimes() {
  if (UserBean::getCurrTimeMM() > recoverTimestamp) startPeriod();
  return times;
}

// The next period is counted from now, whenever the last one ended.
void PomDailyTimes::startPeriod() {
  times = recoverTimes;
  if (recoverType < 0) {
    recoverTimestamp = INT64_MAX;
    return;
  }
  if (recoverType > RECOVER_TYPE_MONTH) return;

  const int64_t now = UserBean::getCurrTimeMM();
  const time_t seconds = now / 1000;
  tm date = {};
  localtime_r(&seconds, &date);
  if (recoverType == RECOVER_TYPE_DAY) date.tm_mday += 1;
  if (recoverType == RECOVER_TYPE_WEEK) date.tm_mday += 7;
  if (recoverType == RECOVER_TYPE_MONTH) {
    const int day = date.tm_mday;
    date.tm_mon += 2;
    date.tm_mday = 0;  // the last day of next month
    date.tm_isdst = -1;
    mktime(&date);
    date.tm_mday = std::min(date.tm_mday, day);
  }
  date.tm_hour = recoverHour;
  date.tm_min = date.tm_sec = 0;
  date.tm_isdst = -1;
  recoverTimestamp = int64_t(mktime(&date)) * 1000 + now % 1000;
}

void PomDailyTimes::addTimes(int count) {
  times = syncTimes() + count;
  totalTimes += count;
}

void PomDailyTimes::resetTimes(int count) {
  if (count != recoverTimes) times = recoverTimes = count;
}

int PomChargeValue::getTime() const {
  if (chargeCycleTime <= 0) return std::min(value, maxValue);
  const int64_t gained = std::max<int64_t>((UserBean::getCurrTimeMM() - lastTime) / chargeCycleTime, 0);
  return int(std::min<int64_t>(value + gained, maxValue));
}

int PomChargeValue::syncValue() {
  const int now = getTime();
  if (now != value) {
    value = now;
    lastTime = UserBean::getCurrTimeMM();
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
  return Tool::mmToTimeMMSSCHN(chargeCycleTime - (UserBean::getCurrTimeMM() - lastTime) % chargeCycleTime);
}

}  // namespace game
