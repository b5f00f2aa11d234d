// What cooking shares with research and the guild's kitchen.
#pragma once
#include "server/footing/account.h"

namespace game {
struct PomAdjustHelp;
struct StorageDish;
struct UserStaff;
}  // namespace game

namespace game::server {

bool isKitchenFree(const GameData& data, const UserStaff& cook, int64_t stoveUid);  // neither of them has a job

List<Ref<PomAdjustHelp>> helpWithHeatFor(const Account& account);  // of friends, for what is on his stoves now

// Into the cabinets or the store, as he has chosen; what doesn't fit there goes to the other.
int stowDishes(Account& account, const StorageDish& dishes);

}  // namespace game::server
