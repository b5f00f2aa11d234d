// Game and server both number what a player gets, each in a range of its own.
#pragma once
#include <cstdint>

namespace game::Uids {

inline constexpr int64_t ofOnePlayer = 10'000'000'000, fromServer = ofOnePlayer / 2;  // the game counts from 0

}  // namespace game::Uids
