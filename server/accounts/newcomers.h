#pragma once
#include "server/footing/account.h"

namespace game::server {

// Every new account is told here. In return some old ones are forgotten whose players came for a look and never played.
void welcome(const Account& newcomer);

}  // namespace game::server
