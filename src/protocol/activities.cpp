// What the contest counts for.
#include "protocol/activities.h"

#include "defs/numbers/monitors.h"
#include "model/player/player.h"

namespace game {

void X11803Request::countFor(Player& player, const Response& reply) const {
  player.reportTotal({Monitor::contestsWon, reply.as<X11803Response>().countFirst});
}

}  // namespace game
