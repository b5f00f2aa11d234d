// Game and server both number what a player gets, each in a range of its own.
#pragma once
#include <cstdint>

namespace game::Uids {

// Range of one player; the game counts from 0, the server from `fromServer`.
inline constexpr int64_t ofOnePlayer = 10'000'000'000, fromServer = ofOnePlayer / 2;

}  // namespace game::Uids
