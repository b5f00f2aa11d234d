// What the screens and requests of take-out and exploration share.
#pragma once
#include "defs/server_time.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_feedback.h"

namespace game::Errands {

inline int64_t timeUntil(int64_t end) { return end - ServerTime::now(); }

void showEnergyPrice(PellixButtonCurrency& button, int energy, bool isTooMuch);

// Removes a borrowed girl, because a friend's girl helps only once.
void dismissBorrowedGirl(const Ref<UserStaff>& girl);

}  // namespace game::Errands
