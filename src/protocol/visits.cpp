// What visits, and being visited, count for.
#include "protocol/visits.h"

#include "defs/numbers/monitors.h"
#include "model/girls/girl_care.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

void CafeContestRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::ratings});
  player.reportAction({Monitor::ratingScore, player.record().getCafeRateLevel()});
}

void X11601Request::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::sentToWork, 1, -1, idOfGirl(player, staffUid)});
}

}  // namespace game
