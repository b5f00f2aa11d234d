// How the girls' work counts for the player's goals.
#include "protocol/staff.h"

#include "defs/numbers/monitors.h"
#include "model/beans/lists.h"
#include "model/girls/girl_care.h"
#include "model/player/player.h"

namespace game {

// Only counts work that the player has chosen. Girls also change their work by themselves (`isAuto`).
void X10301Request::countFor(Player& player, const Response& reply) const {
  for (const auto& girl : reply.as<X10301Response>().changedStaffs) {
    const auto isHers = [&](const PomChangeWorkParam& change) { return change.staffUid == girl->uid; };
    if (const auto change = firstRow(paramList, isHers); !change || change->isAuto) continue;
    player.reportAction({Monitor::jobsChanged, 1, girl->id});
    if (size_t(girl->workType) < std::size(Monitor::jobsChangedTo))
      player.reportAction({Monitor::jobsChangedTo[girl->workType], 1, girl->id});
  }
}

void UsePotionRequest::countFor(Player& player, const Response&) const {
  const int girl = idOfGirl(player, staffUid);
  player.reportAction({Monitor::potionsDrunk, 1, girl, girl});
}

void X10309Request::countFor(Player& player, const Response&) const { player.reportAction({Monitor::skillsUsed}); }

}  // namespace game
