// Paintings turn up when a player helps in somebody else's restaurant.
#pragma once
#include "server/footing/account.h"

namespace game::server {

// Rolls for one. Gives what the reply calls `collectId`, -1 for none; his game then asks for it, and gets no other.
int offerPainting(Account& helper);

}  // namespace game::server
