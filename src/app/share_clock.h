#pragma once
#include <string>

namespace game {

// In tests: the game goes by the clock of the server that it joins (engine/scene/common_clock.h).
void shareClock(const std::string& file);

}  // namespace game
