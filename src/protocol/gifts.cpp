// What free rewards count for.
#include "protocol/gifts.h"

#include "defs/numbers/monitors.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

void CheckRedeemCodeRequest::countFor(Player& player, const Response&) const {
  player.reportTotal({Monitor::vipExperience, player.record().getVipExp()});
}

}  // namespace game
