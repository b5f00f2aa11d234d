// Limits the weather of a restaurant, so that it can be drawn. Both game and server check it, because visitors see it,
// too.
#pragma once

namespace game {

inline constexpr int kHeaviestWeather = 7;  // of rain and snow; 0 is none

}  // namespace game
