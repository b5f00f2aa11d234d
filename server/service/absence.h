// A restaurant without its owner: he has logged out, or is elsewhere in the game.
#pragma once
#include "server/footing/account.h"

namespace game::server {

// Since when he has been elsewhere in the game, and forgets it. 0 if he is at home.
int64_t takeTimeOfGoingOut(Account& account);

}  // namespace game::server
