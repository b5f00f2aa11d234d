// Numbers of the restaurant's service that the game and the server must both know.
#pragma once
#include <algorithm>
#include <array>

#include "common/durations.h"
#include "engine/values/numbers.h"

namespace game {

inline constexpr std::array kComboCoins = {0, 10, 50, 100, 500, 1000};  // by the number of the combo
inline constexpr std::array kComboChances = {30, 20, 15, 10, 5};        // of another, in percent, by combos so far

inline constexpr int kFullFever = 500;        // the party's gauge: then one can start
inline constexpr int kMostPointsAtOnce = 50;  // of popularity, or for the party: no report may hold more

inline constexpr int kStoveHelpCoins = 10;  // that a friend's help at a stove brings its owner

// Between two guests who pass by, in ms.
inline int pauseBetweenGuests(int popularity) {
  constexpr int shortest = 2000;
  const auto gp = float(popularity);
  return std::max(toInt(6000 - (gp / 10 + gp / (gp + 2000) * 4000)), shortest);
}

inline constexpr int64_t kSaleWhileAway = kMinute;  // what one portion takes while the player isn't there

inline constexpr int kRenameCard = 24;  // the article that pays for a new name, his own or that over the door
inline constexpr int kWidestName = 14;  // of both; a Chinese letter counts as two

}  // namespace game
