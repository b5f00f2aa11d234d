// What cooking and research share.
#pragma once
#include "server/footing/account.h"

namespace game {
struct UserStaff;
}

namespace game::server {

bool isKitchenFree(const GameData& data, const UserStaff& cook, int64_t stoveUid);  // neither of them has a job

}  // namespace game::server
