// What cooking shares with research and the guild's kitchen.
#pragma once
#include "server/footing/account.h"

namespace game {
struct StorageDish;
struct UserStaff;
}  // namespace game

namespace game::server {

bool isKitchenFree(const GameData& data, const UserStaff& cook, int64_t stoveUid);  // neither of them has a job

// Into the cabinets or the store, as he has chosen; what doesn't fit there goes to the other.
void stowDishes(Account& account, const StorageDish& dishes);

}  // namespace game::server
