// The cake of the tutorial. The game only pretends to bake it: on the server a new player has the results from the
// start.
#pragma once

namespace game::FirstCake {

inline constexpr int flourBought = 10, flourUsed = 2, flourLeft = flourBought - flourUsed;
inline constexpr int portions = 10;
inline constexpr int hourglasses = 3;  // a present to the player, to shorten the baking

}  // namespace game::FirstCake
