// The rules for profiles, follow groups and invitations that game and server share.
#pragma once
#include <cstdint>
#include <string>

#include "common/durations.h"

namespace game {

// ---- typed texts, in UTF-16 units
inline constexpr int kLongestGroupName = 5, kLongestTypedLine = 100;  // a sign, an answer on the board, a report
// How many times longer a text can become when it is masked: "***" can replace a single letter.
inline constexpr int kMaskedGrowth = 3;

// ---- a profile's `visible` has a "1" or "0" for each of these. Details after its end are public
enum class ProfileDetail { gender, age, phone, qq, email, count };
inline bool isPublished(const std::string& visible, ProfileDetail detail) {
  return size_t(detail) >= visible.size() || visible[size_t(detail)] == '1';
}

// ---- profile pictures. They are small, because every list loads dozens of them
inline constexpr int kWidestPicture = 256;                                   // pixels along a side
inline constexpr size_t kHeaviestMovingPicture = 250'000, kMostFrames = 60;  // bytes

inline constexpr int kIntimacyOfAFavour = 2;  // friendship points for asking for a girl, or offering one

// ---- invitations. Each slot has the rewards 0 and 1
inline constexpr int64_t kInvitationKeepsItsSlot = kWeek;
inline bool opensMarketPlace(int slot, int reward) { return slot == 0 && reward == 0; }

}  // namespace game
