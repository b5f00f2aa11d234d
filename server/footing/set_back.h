#pragma once
#include "server/footing/store.h"

namespace game::server {

// Before any other work: if the clock was ahead when something was last saved, and has been set right since.
void followClockBack(Store& store);

void noteClock();  // with whatever is saved

}  // namespace game::server
