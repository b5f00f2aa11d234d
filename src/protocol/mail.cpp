// How mails and gifts to friends count for the player's goals and friendships.
#include "protocol/mail.h"

#include "defs/numbers/monitors.h"
#include "defs/rules/friends.h"
#include "model/player/player.h"
#include "model/rules/visit_rules.h"

namespace game {

// The only mail that a game sends is a request to borrow a girl.
void SendMailRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::loansAskedFor});
  player.addIntimacy(mail->to_user_id, kIntimacyOfAFavour);
}

void SendGiftToFriendRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::giftsSent, 1, friendUserId});
  player.addIntimacy(friendUserId, VisitRules::priceOfPack(beans));
}

}  // namespace game
