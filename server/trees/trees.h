// What other features need of the trees.
#pragma once
#include "protocol/visits.h"
#include "server/core/account.h"

namespace game::server {

// The first one in the player's rooms; null for none.
Ref<StorageFurniture> pieceInUse(const Account& account, int type);

// Fills in the reply to a visit: whether and when this visitor may harvest the host's diamond tree.
void fillInDiamondTree(const Account& visitor, const Account& host, VisitResponse& reply);

}  // namespace game::server
