// What one player is to another.
#pragma once
#include "server/footing/account.h"

namespace game::server {

bool follows(const Account& follower, int userId);
void follow(const Account& follower, int userId);
inline bool areFriends(const Account& one, const Account& other) {
  return follows(one, other.id) && follows(other, one.id);
}

// The one whom a visitor wants to lend a hand: somebody else, whom he follows or who is of his guild.
Account& needHost(const Account& visitor, int hostId, int code);

// The two of the town who look in on this player today. None for the town's own.
std::vector<int> neighboursOfTheDay(const Account& account);

}  // namespace game::server
