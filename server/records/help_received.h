#pragma once
#include "model/beans/people/friends.h"
#include "server/core/shared.h"

namespace game::server {

// What friends have done at a player's stoves and for the player's girls, until the player taps the bubble that shows
// it. By the player's id.
inline const Shared<HandleActionSet> helpReceived("help received");

}  // namespace game::server
