// What is drawn over what on the map: where the depths of each group begin.
#pragma once

namespace game::MapDepth {

inline constexpr int upperWalls = 10, behindHouse = 2000, walls = 2010;
inline constexpr int groundFloor = 10'000, doorFrame = 249'000, upperFloor = 290'000, frontOfHouse = 310'001;
inline constexpr int street = 350'000;

// Under all that stands near them.
inline constexpr int shadowsBehindHouse = 105, shadowsOnGround = 6105, shadowsUpstairs = upperFloor + 105;

}  // namespace game::MapDepth
