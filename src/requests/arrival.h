// After a full login: what the game fetches by itself, and the pop-ups that greet the player.
#pragma once
#include "requests/net_sender.h"

namespace game::NetSender {

// ---- what the login itself doesn't bring
void initDialogData();
void initialRequest();  // the part of it that may be done again

// ---- the pop-ups, in their order. Each leads to the next when it closes or has nothing to show. The check-in is the
// last one at the door: those after it let him play, and come one by one when he only watches his restaurant
void showCheckinDialog();                    // once for each login
void showRollWheelDialog(bool isForceShow);  // forced: also when no turn is left today
void showActiveNew();
void tryShowGetReward();
bool greetWhoWatches();  // with the next one; false if none waits

inline bool isByLogin = true;               // they are still to come
inline bool isJustTaught = false;           // the tutorial has ended since the login
inline List<Ref<RewardBean>> loginRewards;  // only to be shown: they are in his record already

}  // namespace game::NetSender
