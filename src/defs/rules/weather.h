// Game and server both see to it that weather can be drawn, for visitors see it, too.
#pragma once

namespace game {

inline constexpr int kHeaviestWeather = 7;  // of rain and snow; 0 is none

}  // namespace game
