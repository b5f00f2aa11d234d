#pragma once
#include <string>

namespace game {

// For tests: the game uses the clock of the server that it joins (engine/scene/common_clock.h).
void shareClock(const std::string& file);

}  // namespace game
