// A girl's favour: how fond she is of the player. All copies of a girl share it.
#pragma once
#include "model/girls/user_staff.h"
#include "server/core/account.h"

namespace game::server {

void addFavour(Account& account, const UserStaff& girl, float points);  // also reports her hearts to goals

}  // namespace game::server
