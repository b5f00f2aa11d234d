// Numbers for serving guests that game and server share.
#pragma once
#include <algorithm>
#include <array>

#include "common/durations.h"
#include "engine/values/numbers.h"

namespace game {

inline constexpr std::array kComboCoins = {0, 10, 50, 100, 500, 1000};  // index: number of the combo
// Chance of another combo in percent; index: combos so far.
inline constexpr std::array kComboChances = {30, 20, 15, 10, 5};

inline constexpr int kFullFever = 500;  // of the party's gauge; when it is full, a party can start
// The most points of popularity, or for the party, in one report to the server.
inline constexpr int kMostPointsAtOnce = 50;

inline constexpr int kStoveHelpCoins = 10;  // coins that the owner of a stove gets when a friend helps there

// The time between two guests who pass by, in ms.
inline int pauseBetweenGuests(int popularity) {
  constexpr int shortest = 2000;
  const auto gp = float(popularity);
  return std::max(toInt(6000 - (gp / 10 + gp / (gp + 2000) * 4000)), shortest);
}

inline constexpr int64_t kSaleWhileAway = kMinute;  // time in which one portion is sold while the player is away

inline constexpr int kRenameCard = 24;  // the article that pays for renaming the player or the restaurant
inline constexpr int kWidestName = 14;  // of both names; a Chinese letter counts as two

}  // namespace game
