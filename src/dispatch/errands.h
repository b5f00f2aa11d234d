// What the screens and requests of take-out and exploration share.
#pragma once
#include "defs/server_time.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_feedback.h"

namespace game::Errands {

inline int64_t timeUntil(int64_t end) { return end - ServerTime::now(); }

// Counts the calls in `delay`; true at every (maxLoop + 2)th one.
inline bool isDue(int& delay, int maxLoop) {
  delay = delay > maxLoop ? 0 : delay + 1;
  return delay == 0;
}

void showEnergyPrice(PellixButtonCurrency& button, int energy, bool isTooMuch);

// Removes a borrowed girl, because a friend's girl helps only once.
void dismissBorrowedGirl(const Ref<UserStaff>& girl);

}  // namespace game::Errands
