#pragma once
#include "model/beans/people/friends.h"
#include "server/footing/shared.h"

namespace game::server {

// Friends who have set the heat of a player's stove. Under {his id, the batch}; listed by time under {"at", his id}.
inline const Shared<PomAdjustHelp> heatHelps("heat help", [](const PomAdjustHelp& help) -> Listings {
  return {{{"at", help.user_id}, help.createTime}};
});

}  // namespace game::server
