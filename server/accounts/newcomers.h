#pragma once
#include "server/core/account.h"

namespace game::server {

// Call it for each new account. If nobody ever enters its restaurant, the account is deleted after three days.
void deleteIfNeverEntered(const Account& newcomer);

}  // namespace game::server
