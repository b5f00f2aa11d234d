#pragma once
#include "model/beans/people/friends.h"
#include "server/core/shared.h"

namespace game::server {

// Friends who have set the heat of a player's stove. By {the player's id, the batch}; the list {"at", the player's id}
// is sorted by time.
inline const Shared<PomAdjustHelp> heatHelps("heat help", [](const PomAdjustHelp& help) -> Listings {
  return {{{"at", help.user_id}, help.createTime}};
});

}  // namespace game::server
