// What players change when they grant a friend's request: to borrow a girl, or to let one work at the counter.
#pragma once
#include "model/player/player.h"

namespace game {

struct Mail;

void bookAnswer(Player& player, const Mail& request);  // the answer is the mail's status

}  // namespace game
