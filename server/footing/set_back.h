#pragma once
#include "server/footing/store.h"

namespace game::server {

// Moves saved times back if the clock was ahead at the last save and has been corrected since. Call it before any other
// work.
void followClockBack(Store& store);

void noteClock();  // remembers the time of a save; call it with each

// A game that reconnects names its last login by the time that it was told then. So this time isn't set back: after the
// clock was ahead, it may lie in the future.
int64_t latestLogin(const Account& account);
void keepLatestLogin(Account& account, int64_t time);

}  // namespace game::server
