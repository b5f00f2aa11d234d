// With the setting "certification" only those play who have given their real name, and minors only in their hour.
#pragma once
#include "protocol/account.h"
#include "server/footing/steps.h"

namespace game::server {

inline const std::string kCameThroughService = "came through a service";  // a note: his last login did

bool certifyAtLogin(Account& account, X10102Response& reply);  // fills in what the game must know; true if he may play

}  // namespace game::server
