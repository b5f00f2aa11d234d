// What mails to friends count for.
#include "protocol/mail.h"

#include "defs/numbers/monitors.h"
#include "model/player/player.h"

namespace game {

// The only mail that a game sends is a request to borrow a girl.
void SendMailRequest::countFor(Player& player, const Response&) const { player.reportAction({Monitor::loansAskedFor}); }

void SendGiftToFriendRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::giftsSent, 1, friendUserId});
}

}  // namespace game
