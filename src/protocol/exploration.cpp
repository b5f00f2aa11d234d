#include "protocol/exploration.h"

#include "common/logger.h"
#include "defs/numbers/monitors.h"
#include "model/girls/user_staff.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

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

// ---- how explorations count for the player's goals

void X10201Request::countFor(Player& player, const Response&) const {
  const int area = exploreSequence->placeId;
  const auto& girls = exploreSequence->staffList;
  const auto idAt = [&](int slot) { return slot < girls.size() ? player.record().getStaff(girls[slot]->uid)->id : -1; };
  player.reportAction({Monitor::explorationsBegun});
  if (area < 0 || area >= std::ssize(Monitor::explorationsOfArea)) return Logger::Log("未知区域， 没有统计上监控值");
  player.reportAction({.monitorType = Monitor::explorationsOfArea[size_t(area)],
                       .id = area,
                       .staffId = idAt(0),
                       .secondStaffId = idAt(1)});
}

void X10203Request::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::explorationsCollected});
}

}  // namespace game
