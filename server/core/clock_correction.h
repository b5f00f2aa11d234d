#pragma once
#include "server/core/store.h"

namespace game::server {

// Moves saved times back if the clock was ahead at the last save and has been corrected since; returns whether it was.
// Then all players have to log in anew. Call it before any other work.
bool correctSavedTimes(Store& store);

void noteClock();  // remembers the time of a save; call it with each

}  // namespace game::server
