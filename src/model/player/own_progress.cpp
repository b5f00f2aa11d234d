#include "model/player/own_progress.h"

#include "api/pop_ups.h"
#include "defs/restaurant.h"
#include "model/player/user_bean.h"

namespace game::OwnProgress {

static void reportTotal(int monitorType, int id, int value) {}

void reportGpLimit() {
  constexpr int gpLimit = 69;
  if (const auto player = UserBean::own()) reportTotal(gpLimit, -1, player->getGpLimit());
}

void reportStaffExp(const UserStaff& staff) {
  constexpr int staffExp = 88, staffLevel = 109;
  if (!UserBean::own()) return;
  reportTotal(staffExp, staff.id, staff.exp);
  reportTotal(staffLevel, staff.id, staff.getLevel());
}

void reportStaffProperties(int64_t staffUid) {}

callbackInt confirmedLevelUp(int packageLevel) {
  return [=](int code) {
    if (code != Callback::SUCCESS) return;
    reportGpLimit();
    UIHelp::showLevelUp(Restaurant::datas[packageLevel]->rewards, packageLevel + 1);
  };
}

}  // namespace game::OwnProgress
