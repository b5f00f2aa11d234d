// The request that all draw buttons send.
#pragma once
#include "api/callback.h"

namespace game {

using DrawEntries = List<Ref<Record>>;  // a `RewardBean` for each item, a `StaffBean` for each new girl

namespace NetSender {

// Draws girls or items. `type` is a `DrawKind`; with `subItem` the player pays with tickets. The server refuses a draw
// that costs more than `agreedPrice` by now; -1 accepts any price.
// `callInt` is called if the draw was refused. `callObj` gets what was drawn; the summoning show for it is already in
// the queue. The tutorial's draw sends no request and calls neither.
void sendRollStaff(int type, bool isFree, bool subItem, callbackInt callInt,
                   std::function<void(const List<Ref<Record>>&)> callObj, int agreedPrice = -1);

}  // namespace NetSender

}  // namespace game
