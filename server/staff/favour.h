// How fond a girl is of him. All copies of one girl share it.
#pragma once
#include "model/girls/user_staff.h"
#include "server/footing/account.h"

namespace game::server {

void growFonder(Account& account, const UserStaff& girl, float points);  // and tells goals of her hearts

}  // namespace game::server
