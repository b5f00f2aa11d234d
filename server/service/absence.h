// A restaurant without its owner: the player has logged out, is elsewhere in the game, or the device sleeps.
#pragma once
#include "server/core/account.h"

namespace game::server {

// Returns since when the girls have been alone, for a player who has started the game again.
int64_t takeStartOfAbsence(Account& account);

// Counts a long silence of the player's game as absence. Call it before `lastSeen` is updated.
void countSilenceAsAbsence(Account& account);

// Call it when the game has sent a heartbeat: then it has received the login's reply, which says what was sold before.
void confirmSales(Account& account);

}  // namespace game::server
