// Steps that the replies to all trainings share.
#pragma once
#include "requests/net_sender.h"
#include "staff/training/train_animation.h"

namespace game::NetSender {

void takeMaterials(const RewardList& materials);
// Opens the show of a training. Returns null if the player has left the screen meanwhile.
StaffTrainAnimation* showResultOf(const Ref<StaffBean>& girl, const Abilities& before);

}  // namespace game::NetSender
