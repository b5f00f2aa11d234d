// Counters that refill with time.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

// Counts uses in a day, a week or a month. Read it with `getTimes`, which starts the next period when it's time.
struct PomDailyTimes : PomBaseBean {
  static constexpr int RECOVER_TYPE_NONE = -1;  // refills once, then never again
  static constexpr int RECOVER_TYPE_DAY = 0;
  static constexpr int RECOVER_TYPE_WEEK = 1;  // seven days after the first read of a period
  static constexpr int RECOVER_TYPE_MONTH = 2;

  int times = 0;
  int recoverHour = 0;           // local hour at which a period starts
  int64_t recoverTimestamp = 0;  // when the next one starts
  int recoverTimes = 0;
  int recoverType = RECOVER_TYPE_DAY;
  int totalTimes = 0;

  PomDailyTimes() = default;
  PomDailyTimes(int type, int hour) : recoverHour(hour), recoverType(type) {}
  int getTimes();
  int syncTimes() { return getTimes(); }
  void addOneTime() { addTimes(1); }
  void addTimes(int count);
  void resetTimes(int count);

 private:
  void refill();
};

// Uses of one item.
struct PomDailyTimesForItem : PomDailyTimes {
  int type = -1;  // item type code
  int id = -1;
};

// Purchases of one discount package.
struct PomBuyPackageTimes : PomDailyTimes {
  int packageId = 0;
};

// How often something was done; never refills.
struct PomTimes : PomBaseBean {
  int id = 0;     // what is counted
  int times = 0;  // how often
};

// Units that come back one by one.
struct PomChargeValue : PomBaseBean {
  int value = 0;                  // units available at `lastTime`
  int maxValue = 0;               // most units the charge can hold
  int chargeCycleTime = 9999999;  // milliseconds needed to regain one unit
  int64_t lastTime = 0;           // from which the regain is counted

  PomChargeValue() = default;
  PomChargeValue(int max, int cycle) : maxValue(max), chargeCycleTime(cycle) {}
  int syncValue();  // brings `value` up to date
  bool subOne();
  int getTime() const;              // what `syncValue` would give
  std::string getNextTime() const;  // until the next unit, as "03分20秒"
};

}  // namespace game
