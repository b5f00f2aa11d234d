// How chat messages count for the player's goals.
#include "protocol/chat.h"

#include "defs/numbers/monitors.h"
#include "model/player/player.h"

namespace game {

void AddChatRecRequest::countFor(Player& player, const Response&) const {
  if (bean->channel == ChatRecordBean::CHANNEL_PUBLIC) player.reportAction({Monitor::publicLines});
}

}  // namespace game
