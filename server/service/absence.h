// A restaurant without its owner: he has logged out, is elsewhere in the game, or his device sleeps.
#pragma once
#include "server/footing/account.h"

namespace game::server {

// Since when his girls have been alone, for a player who logs in anew.
int64_t takeTimeOfLeaving(Account& account);

// To be called before it is noted that he was heard of again.
void noteSilence(Account& account);

// His game has told that it is there, so it has heard what was sold before it came.
void salesAreHeard(Account& account);

}  // namespace game::server
