// What tasks themselves count for, and actions that only the game can see.
#include "protocol/tasks.h"

#include "defs/numbers/monitors.h"
#include "defs/rules/service.h"
#include "model/player/game_data.h"
#include "model/player/player.h"
#include "model/rules/goal_rules.h"

namespace game {

bool X11201Request::isCombo() const {
  return type == Monitor::combos ||
         (type >= Monitor::firstCombo && type < Monitor::firstCombo + int(kComboChances.size()));
}

void X11201Request::countFor(Player& player, const Response&) const {
  if (!isCombo()) player.reportAction({type, value, itemId, staffId, statisticsType == Statics::MTYPE_DOTYPE_MAXVALUE});
}

// The reply has the thread after the claimed one. After the last thread it has this one again.
void X11203Request::countFor(Player& player, const Response& reply) const {
  const PomTaskMainline& next = *reply.as<X11203Response>().nextMainline;
  const int claimed = next.isRewarded() ? next.templateId : next.templateId - 1;
  player.reportTotal({Monitor::threadsClaimed, claimed, claimed});
}

void X11205Request::countFor(Player& player, const Response&) const {
  player.reportTotal({Monitor::weekPoints, GoalRules::pointsOfTheWeek(*player.record().taskBlock)});
}

void X11210Request::countFor(Player& player, const Response&) const {
  player.reportTotal({Monitor::achievementsClaimed, GoalRules::achievementsClaimed(*player.record().taskBlock)});
}

void X11215Request::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::commissionsClaimed, 1, staffId});
}

}  // namespace game
