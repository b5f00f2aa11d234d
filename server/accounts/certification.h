// With the setting "certification" players must give their real name, and minors can play only at certain hours.
#pragma once
#include "protocol/account.h"
#include "server/core/steps.h"

namespace game::server {

// Name of a note: whether the latest login used an account service.
inline const std::string kCameThroughService = "came through a service";

bool certifyAtLogin(Account& account, X10102Response& reply);  // fills in the reply; true if the player may play now

}  // namespace game::server
