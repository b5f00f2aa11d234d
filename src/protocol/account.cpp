// What binding a phone or a name to the account counts for.
#include "protocol/account.h"

#include "defs/numbers/monitors.h"
#include "model/player/player.h"

namespace game {

void X10106Request::countFor(Player& player, const Response&) const { player.reportTotal({Monitor::phoneBound}); }
void X10112Request::countFor(Player& player, const Response&) const { player.reportTotal({Monitor::phoneBound}); }

}  // namespace game
