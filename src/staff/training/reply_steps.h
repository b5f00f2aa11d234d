// What the replies to trainings have in common.
#pragma once
#include "requests/net_sender.h"
#include "staff/training/train_animation.h"
#include "ui/core/request_origin.h"

namespace game::NetSender {

inline constexpr Busy kWhileTraining{1000, 5000};

void takeMaterials(const RewardList& materials);
// None if he is somewhere else by now.
StaffTrainAnimation* showResultOf(const Ref<StaffBean>& girl, const Abilities& before);

void reportReached(int monitor, int total);  // for those of `Growth`

}  // namespace game::NetSender
