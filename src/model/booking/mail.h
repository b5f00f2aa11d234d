// What changes in the player's record when a mail is answered or its contents are claimed.
#pragma once
#include "model/player/player.h"

namespace game {

struct Mail;

// Books the player's answer, which is the mail's status, to a friend who wants to borrow a girl or to let one work at
// the counter.
void bookAnswer(Player& player, const Mail& request);
void bookClaim(Player& player, Mail& mail);  // without the contents themselves

}  // namespace game
