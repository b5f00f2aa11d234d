// The request that all draw buttons send.
#pragma once
#include "api/callback.h"

namespace game {

using DrawEntries = List<Ref<Record>>;  // a `RewardBean` for each item, a `StaffBean` for each new girl

namespace NetSender {

// `type` is a `DrawKind`; `subItem` pays with tickets. `callInt` hears of a refusal, `callObj` gets what was drawn,
// which waits for its show by then. The tutorial's draw asks no server and calls neither. A draw that costs more than
// `agreedPrice` by now is refused; -1: at any price.
void sendRollStaff(int type, bool isFree, bool subItem, callbackInt callInt,
                   std::function<void(const List<Ref<Record>>&)> callObj, int agreedPrice = -1);

}  // namespace NetSender

}  // namespace game
