#include "model/player/own_progress.h"

#include "api/pop_ups.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/restaurant.h"
#include "model/player/user_bean.h"

namespace game::OwnProgress {

static void reportTotal(int monitorType, int id, int value) {
  UserBean::own()->callMonitor(monitorType, Statics::MTYPE_DOTYPE_MAXVALUE, id, value);
}

void reportGpLimit() {
  if (const auto player = UserBean::own()) reportTotal(Monitor::popularityLimit, -1, player->getGpLimit());
}

void reportStaffExp(const UserStaff& staff) {
  if (!UserBean::own()) return;
  reportTotal(Monitor::girlExp, staff.id, staff.exp);
  reportTotal(Monitor::girlLevel, staff.id, staff.getLevel());
}

void reportStaffProperties(int64_t staffUid) {
  const auto player = UserBean::own();
  if (const auto girl = player ? player->getStaff(staffUid) : nullptr) player->updateStaffProperty(girl);
}

callbackInt confirmedLevelUp(int packageLevel) {
  return [=](int code) {
    if (code != Callback::SUCCESS) return;
    reportGpLimit();
    UIHelp::showLevelUp(Restaurant::datas[packageLevel]->rewards, packageLevel + 1);
  };
}

}  // namespace game::OwnProgress
