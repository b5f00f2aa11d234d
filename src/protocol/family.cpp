// How the requests of a family count for the player's goals.
#include "protocol/family.h"

#include "defs/numbers/monitors.h"
#include "model/player/player.h"

namespace game {

void X12101Request::countFor(Player& player, const Response&) const { player.reportAction({Monitor::familiesFounded}); }

}  // namespace game
