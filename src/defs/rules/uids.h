// Game and server both number what a player gets, each in a range of its own.
#pragma once
#include <cstdint>

namespace game::Uids {

// Range of one player; the game counts from 0, the server from `fromServer`.
inline constexpr int64_t ofOnePlayer = 10'000'000'000, fromServer = ofOnePlayer / 2;
// Players with lower ids are on the official servers, the others on those of the app stores. An invite code works only
// among players of the same kind.
inline constexpr int firstPlayerOfTheStores = 10'000'000;

}  // namespace game::Uids
