/*
 * Answers questions about orders and vehicles. The time checks compare stored end times with the
 * current time, so nothing has to be updated when a time passes.
 */
#include "model/beans/takeout.h"

#include "api/progress.h"
#include "model/beans/lists.h"
#include "model/player/user_bean.h"

namespace game {

bool PomTakeoutOrderBean::isCding() const {
  // An end of 0 means that there is no cool-down.
  return next_cd_over_time > 0 && UserBean::getCurrTimeMM() < next_cd_over_time;
}
bool PomTakeoutOrderBean::isSending() const { return wasSent() && UserBean::getCurrTimeMM() < send_over; }
bool PomTakeoutOrderBean::isFinish() const { return wasSent() && UserBean::getCurrTimeMM() > send_over; }

bool PomTakeoutOrderBean::isDisPatch() const {
  // Each good must be supplied already or be in stock in the full amount.
  return allWith(
      items, [](auto& good) { return good.clear || NetSender::fill_OrderMenu(good.type, good.id) >= good.getSum(); });
}

void PomTakeoutOrderBean::setItemClear(int64_t beanId, bool flag) {
  if (const auto item = firstRow(items, [=](auto& good) { return good.bean_id == beanId; })) item->clear = true;
}

// A `rentTime` of 0 never runs out.
bool PomTakeoutOrderRide::isTimeOut() const { return rentTime > 0 && UserBean::getCurrTimeMM() > rentTime; }

float PomTakeoutOrderRide::getEffect(int type) const {
  const auto found = firstRow(effects, [=](auto& effect) { return effect.type == type; });
  // Without such an effect the vehicle adds 0.
  return found ? found->effect : 0;
}

}  // namespace game
