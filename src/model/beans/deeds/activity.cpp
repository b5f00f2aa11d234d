#include "model/beans/deeds/activity.h"

#include "api/activity.h"
#include "model/beans/deeds/goals.h"
#include "model/beans/lists.h"
#include "model/player/user_bean.h"

namespace game {

static bool isNowInside(int64_t from, int64_t to) {
  const int64_t now = UserBean::getCurrTimeMM();
  return from < now && now < to;
}

// ---- its phases

bool PomActive::isInPreShowTime() const {
  return activeAppearTime != -1 && isNowInside(activeAppearTime, activeStartTime);
}
bool PomActive::isInActiveTime() const { return isNowInside(activeStartTime, activeEndTime); }
bool PomActive::isInCouldGetRewardTime() const { return activeStartTime < UserBean::getCurrTimeMM(); }

bool PomActive::isInShowTime() const {
  const bool hasOwnWindow = activeAppearTime != -1 && activeDisappearTime != -1;
  return hasOwnWindow ? isNowInside(activeAppearTime, activeDisappearTime)
                      : isNowInside(activeStartTime, activeEndTime);
}

bool PomActive::isCouldJoin() const { return UserBean::own()->getRestaurantLevel() >= activeLevel; }

// ---- its rewards

bool PomActive::isRewarded() const {
  return allWith(rewardList, [](auto& row) { return row.isReward(); });
}

bool PomActive::isCouldGetReward() {
  return allWith(rewardList, [&](auto& row) { return row.isCouldGetReward(Ref<PomActive>(this)); });
}

bool PomActive::isHaveReward() {
  return anyWith(rewardList, [&](auto& row) { return row.isCouldGetReward(Ref<PomActive>(this)); });
}

Ref<PomTask> PomActive::getFirstMonitor() const {
  return rewardList.empty() ? nullptr : rewardList.first()->getMonitorDefalut();
}

int PomActive::getFirstMonitType() const {
  const auto goal = getFirstMonitor();
  return goal ? goal->monitorType : -1;
}

// ---- its pictures

Ref<ActiveImage> PomActive::getActiveImage() {
  if (!activeImage) initImage();
  return activeImage;
}

void PomActive::initImage() {
  activeImage = ActiveImages::create(*this);
  ActiveImages::tryGetImage(activeImage);
}

// A holder without textures is of no use: the next to ask gets a new one.
void PomActive::destoryActiveImage() {
  if (activeImage) ActiveImages::OnDestroy(std::exchange(activeImage, nullptr));
}

}  // namespace game
