#pragma once
#include "model/beans/people/friends.h"
#include "server/footing/shared.h"

namespace game::server {

// What friends have done at a player's stoves and for his girls, until he pops its bubble. Under his id.
inline const Shared<HandleActionSet> helpReceived("help received");

}  // namespace game::server
