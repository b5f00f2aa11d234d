// Counters that refill with time.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

// Counts how often something was done in the current day, week or month of the town's calendar. `getTimes` returns the
// count, and resets it when the next period has begun.
struct PomDailyTimes : PomBaseBean {
  static constexpr int RECOVER_TYPE_NONE = -1;  // the count is reset once, and never again
  static constexpr int RECOVER_TYPE_DAY = 0;
  static constexpr int RECOVER_TYPE_WEEK = 1;
  static constexpr int RECOVER_TYPE_MONTH = 2;

  int times = 0;
  int recoverHour = 0;           // hour in the town's time zone at which a period starts
  int64_t recoverTimestamp = 0;  // when the next period starts
  int recoverTimes = 0;
  int recoverType = RECOVER_TYPE_DAY;
  int totalTimes = 0;

  PomDailyTimes() = default;
  PomDailyTimes(int type, int hour) : recoverHour(hour), recoverType(type) {}
  int getTimes();
  int syncTimes() { return getTimes(); }
  int dailyTimes();  // like `getTimes`, but keeps `recoverTimes`
  void addOneTime() { addTimes(1); }
  void addTimes(int count);
  void takeTimes(int counted);  // takes over the count from a reply of the server
  void resetTimes(int count);   // for scripts

  void setTimes(int value) { times = value; }
  int getRecoverHour() const { return recoverHour; }
  void setRecoverHour(int value) { recoverHour = value; }
  int64_t getRecoverTimestamp() const { return recoverTimestamp; }
  void setRecoverTimestamp(int64_t value) { recoverTimestamp = value; }
  int getRecoverTimes() const { return recoverTimes; }
  void setRecoverTimes(int value) { recoverTimes = value; }
  int getRecoverType() const { return recoverType; }
  void setRecoverType(int value) { recoverType = value; }
  int getTotalTimes() const { return totalTimes; }
  void setTotalTimes(int value) { totalTimes = value; }
};

// Counts how often one item was used.
struct PomDailyTimesForItem : PomDailyTimes {
  int type = -1;  // the item's type
  int id = -1;

  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getId() const { return id; }
  void setId(int value) { id = value; }
};

// Counts how often one discount package was bought.
struct PomBuyPackageTimes : PomDailyTimes {
  int packageId = 0;

  int getPackageId() const { return packageId; }
  void setPackageId(int value) { packageId = value; }
};

// Counts how often something was done, without ever resetting the count.
struct PomTimes : PomBaseBean {
  int id = 0;     // id of what is counted
  int times = 0;  // how often

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getTimes() const { return times; }
  void setTimes(int value) { times = value; }
};

// A supply whose units come back one by one, e.g. advertisements that the player can watch.
struct PomChargeValue : PomBaseBean {
  int value = 0;                  // how many units there were at `lastTime`
  int maxValue = 0;               // the most units that there can be
  int chargeCycleTime = 9999999;  // ms until one more unit is back
  int64_t lastTime = 0;           // the time from which the next unit is counted

  PomChargeValue() = default;
  PomChargeValue(int max, int cycle) : maxValue(max), chargeCycleTime(cycle) {}
  int syncValue();  // brings `value` up to date
  bool subOne();
  int getTime() const;              // the value that `syncValue` would set
  std::string getNextTime() const;  // time until the next unit, as "03分20秒"

  int getValue() const { return value; }
  void setValue(int newValue) { value = newValue; }
  int getMaxValue() const { return maxValue; }
  void setMaxValue(int newValue) { maxValue = newValue; }
  int getChargeCycleTime() const { return chargeCycleTime; }
  void setChargeCycleTime(int newValue) { chargeCycleTime = newValue; }
  int64_t getLastTime() const { return lastTime; }
  void setLastTime(int64_t newValue) { lastTime = newValue; }
};

}  // namespace game
