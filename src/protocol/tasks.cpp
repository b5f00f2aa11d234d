// How commissions, and actions that only the game can see, count for the player's goals.
#include "protocol/tasks.h"

#include "defs/numbers/monitors.h"
#include "defs/rules/service.h"
#include "model/player/player.h"

namespace game {

bool X11201Request::isCombo() const {
  return type == Monitor::combos ||
         (type >= Monitor::firstCombo && type < Monitor::firstCombo + int(kComboChances.size()));
}

void X11201Request::countFor(Player& player, const Response&) const {
  if (!isCombo()) player.reportAction({type, value, itemId, staffId, statisticsType == Statics::MTYPE_DOTYPE_MAXVALUE});
}

void X11215Request::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::commissionsClaimed, 1, staffId});
}

}  // namespace game
