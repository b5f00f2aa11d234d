// Requests for smelting and combining. Callbacks are called only on success. `callObj` gets the rewards, which the
// player's record has by then.
#pragma once
#include "api/callback.h"
#include "defs/reading/cells.h"

namespace game {

struct PomItem;

using callbackRewards = std::function<void(const RewardList&)>;

namespace NetSender {

void sendMgic_Melting(int recipeId, int selectCount, callbackInt callInt);
void sendMgic_MeltingGet(callbackInt callInt, callbackRewards callObj);
void sendMgic_MeltingImGet(callbackInt callInt, callbackRewards callObj);  // finishes at once, for crystals
void sendMgic_Combine(const List<Ref<PomItem>>& costItems, callbackInt callInt, callbackRewards callObj);

}  // namespace NetSender

}  // namespace game
