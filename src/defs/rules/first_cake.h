// The tutorial's cake. The game only plays its baking: the server's new player has what comes of it from the start.
#pragma once

namespace game::FirstCake {

inline constexpr int flourBought = 10, flourUsed = 2, flourLeft = flourBought - flourUsed;
inline constexpr int portions = 10;
inline constexpr int hourglasses = 3;  // that hurry it; they are a present

}  // namespace game::FirstCake
