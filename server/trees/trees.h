// What others need of the trees.
#pragma once
#include "protocol/visits.h"
#include "server/footing/account.h"

namespace game::server {

Ref<StorageFurniture> standingPiece(const Account& account, int type);  // the first that is in one of his rooms

// For the reply to a visit: whether and when this visitor may harvest the host's diamond tree.
void tellOfDiamondTree(const Account& visitor, const Account& host, VisitResponse& reply);

}  // namespace game::server
