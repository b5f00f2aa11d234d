// After a full login: what the game fetches by itself, and the pop-ups that appear.
#pragma once
#include "requests/net_sender.h"

namespace game::NetSender {

// ---- fetching what the reply to the login doesn't have
void initDialogData();
void initialRequest();  // the part of it that may be repeated

// ---- the pop-ups, in their order. Each leads to the next one when it closes or has nothing to show.
// Only this one appears at once. Those after it wait until the player only watches the restaurant.
void showCheckinDialog();                    // once for each login
void showRollWheelDialog(bool isForceShow);  // forced: also when no turn is left today
void showActiveNew();
void tryShowGetReward();
bool showNextPopUp();  // shows the next pop-up; false if none is waiting

inline bool isByLogin = true;               // whether the pop-ups of this login are still to come
inline bool isJustTaught = false;           // the tutorial has ended since the login
inline List<Ref<RewardBean>> loginRewards;  // only to be shown: the player's record has them already

}  // namespace game::NetSender
