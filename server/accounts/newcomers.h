#pragma once
#include "server/footing/account.h"

namespace game::server {

// Every new account is told here. One that nobody has ever entered is forgotten after some days.
void welcome(const Account& newcomer);

}  // namespace game::server
