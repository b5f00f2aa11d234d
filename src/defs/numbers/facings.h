// The directions in which furniture faces, as records and tables number them.
#pragma once
#include <cstdint>

namespace game {

// Directions on the screen. A chair faces its table, a table its guest, and a stove its cook. A wall, and what hangs on
// it, faces the side of the room on which it is.
enum Facing : uint8_t { lowerLeft, upperLeft, upperRight, lowerRight };

// Whether a wall with this facing is behind the room. The others are between the room and the player.
constexpr bool isAtTheBack(int facing) { return facing == upperLeft || facing == upperRight; }

// Whether the width and the length of a piece have changed places.
constexpr bool isTurned(int facing) { return facing % 2 != 0; }

}  // namespace game
