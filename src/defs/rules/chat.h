// The rules of the chat that game and server share.
#pragma once
#include <cstdint>
#include <string>

#include "common/durations.h"

namespace game::ChatRules {

inline constexpr int levelForPublicLines = 15;  // for the fixed channels; channels of players are open to all
inline constexpr int linesAChannel = 40;

// The host's setting that bans a player. The login reply has a value with this name for each banned player, so that
// games hide what these have written for everybody.
inline std::string banOf(int userId) { return "banned_" + std::to_string(userId); }

// ---- channels of players
inline constexpr int mostChannels = 10, longestChannelName = 6, passwordLength = 6;
inline constexpr int secondsBetweenFoundings = 120;
inline bool isAllDigits(const std::string& text) { return text.find_first_not_of("0123456789") == text.npos; }

// ---- voice messages: 8,000 samples of four bytes a second
inline constexpr int clipBytesASecond = 32'000, longestClipSeconds = 10;

// ---- red packets. The last two limit the average share, in crystals
inline constexpr int fewestShares = 5, mostShares = 100, smallestShare = 2, largestShare = 100;

// ---- asking the family for pieces of a girl. By the girl's rarity; 0 for common ones
inline constexpr int64_t lifeOfRequest = kDay;
int piecesAskedFor(int rare);
int piecesGivenADay(int rare);
int requestsADay();
int64_t timeBetweenRequests();  // ms

}  // namespace game::ChatRules
