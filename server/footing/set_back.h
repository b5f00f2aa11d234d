#pragma once
#include "server/footing/store.h"

namespace game::server {

// Before any other work: if the clock was ahead when something was last saved, and has been set right since.
void followClockBack(Store& store);

void noteClock();  // with whatever is saved

// A game that reconnects names its last login by the time that it was told then. So this time isn't set back: after the
// clock was ahead, it may lie in the future.
int64_t latestLogin(const Account& account);
void keepLatestLogin(Account& account, int64_t time);

}  // namespace game::server
