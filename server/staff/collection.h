// Paintings, which players find while they help in other players' restaurants.
#pragma once
#include "server/core/account.h"

namespace game::server {

// Draws whether the helper finds one. Returns its id for the reply's `collectId`, or -1. The game then asks for this
// painting, and can get no other.
int offerPainting(Account& helper);

}  // namespace game::server
