#include "protocol/exploration.h"

#include "model/girls/user_staff.h"

namespace game {

static void leaveOnlyNames(List<Ref<UserStaff>>& team) {
  for (Ref<UserStaff>& girl : team) {
    const int64_t uid = girl->uid;
    girl = make<UserStaff>();
    girl->uid = uid;
  }
}

void X10201Request::blankVolatileFields() {
  exploreSequence->startTime = 0;
  leaveOnlyNames(exploreSequence->staffList);
  leaveOnlyNames(exploreSequence->borrowedStaffList);
}

}  // namespace game
