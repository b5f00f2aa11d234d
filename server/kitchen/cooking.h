// What cooking shares with research and the family's kitchen.
#pragma once
#include "server/core/account.h"

namespace game {
struct PomAdjustHelp;
struct StorageDish;
struct UserStaff;
}  // namespace game

namespace game::server {

bool isKitchenFree(const GameData& data, const UserStaff& cook, int64_t stoveUid);  // neither cook nor stove has a job

// From friends, for the batches that are on the stoves now.
List<Ref<PomAdjustHelp>> helpWithHeatFor(const Account& account);

// Puts dishes into the cabinets or into the store, as the player has chosen. What doesn't fit goes into the other.
// Returns how many are in the cabinets.
int stowDishes(Account& account, const StorageDish& dishes);

}  // namespace game::server
