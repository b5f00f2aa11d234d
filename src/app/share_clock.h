#pragma once
#include <string>

namespace game {

// Lets the game use the clock of the server that it joins, which only tests need (engine/scene/common_clock.h).
void shareClock(const std::string& file);

}  // namespace game
