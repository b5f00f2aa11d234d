/*
 * Works out an activity's phase from server time and its limits, anew at each call, and reads the
 * state of its rewards from rewardList.
 */
#include "model/beans/tasks/activity.h"
#include "defs/server_time.h"

#include "model/beans/lists.h"
#include "model/beans/tasks/goals.h"

namespace game {

static bool isNowInside(int64_t from, int64_t to) {
  const int64_t now = ServerTime::now();
  return from < now && now < to;
}

// ---- its phases

bool PomActive::isInPreShowTime() const {
  // Without the check, -1 would count as a time long past and pre-show any activity yet to start.
  return activeAppearTime != -1 && isNowInside(activeAppearTime, activeStartTime);
}
bool PomActive::isInActiveTime() const { return isNowInside(activeStartTime, activeEndTime); }
bool PomActive::isInCouldGetRewardTime() const { return activeStartTime < ServerTime::now(); }

bool PomActive::isInShowTime() const {
  // With only one of the two times set, the active window applies.
  const bool hasOwnWindow = activeAppearTime != -1 && activeDisappearTime != -1;
  return hasOwnWindow ? isNowInside(activeAppearTime, activeDisappearTime)
                      : isNowInside(activeStartTime, activeEndTime);
}

// ---- its rewards

bool PomActive::isRewarded() const {
  return allWith(rewardList, [](auto& row) { return row.isReward(); });
}

Ref<PomTask> PomActive::getFirstMonitor() const {
  return rewardList.empty() ? nullptr : rewardList.first()->getMonitorDefalut();
}

int PomActive::getFirstMonitType() const {
  // Null if the list is empty or its first reward has no goal.
  const auto goal = getFirstMonitor();
  return goal ? goal->monitorType : -1;
}

}  // namespace game
