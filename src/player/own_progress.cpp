#include "player/own_progress.h"

#include "api/pop_ups.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/restaurant.h"
#include "player/user_bean.h"

namespace game::OwnProgress {

void reportGpLimit() {
  if (const auto player = UserBean::own()) player->reportTotal({Monitor::popularityLimit, player->getGpLimit()});
}

void reportStaffExp(const UserStaff& staff) {
  const auto player = UserBean::own();
  if (!player) return;
  player->reportTotal({Monitor::girlExp, staff.exp, staff.id});
  player->reportTotal({Monitor::girlLevel, staff.getLevel(), staff.id});
}

void reportStaffProperties(int64_t staffUid) {
  const auto player = UserBean::own();
  if (const auto girl = player ? player->girls.getStaff(staffUid) : nullptr) player->updateStaffProperty(girl);
}

void reportExpOfRestingGirls() {
  for (const auto& girl : UserBean::own()->girls.staffList)
    if (girl->bean->isRest()) reportStaffExp(*girl->bean);
}

callbackInt thenShowLevelUp(int packageLevel) {
  return [=](int code) {
    if (code != Callback::SUCCESS) return;
    reportGpLimit();
    UIHelp::showLevelUp(Restaurant::datas[packageLevel]->rewards, packageLevel + 1);
  };
}

}  // namespace game::OwnProgress
