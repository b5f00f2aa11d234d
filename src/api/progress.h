// Requests that the player's model sends by itself. The bodies are in requests/progress.cpp.
#pragma once
#include "api/callback.h"

namespace game::NetSender {

// Reports something that only counts when the server has agreed; then it is passed to `callMonitor`. There is no
// callback if the server refuses.
void syncMonitor(int monitorType, int doType, int itemId, int monitorValue, int itemType, int staffId,
                 callbackInt callInt);
// Reports the usual case: `amount` more of `action`. `staffId` names the girl who did it, or is -1.
void reportAction(int action, int amount = 1, int staffId = -1);
void sendRestaurantLevelUp(int64_t exp, int lastLevel, int thisLevel, callbackInt callInt);
// Called once after a login. Adds a job for each exploration and delivery that is under way.
void initTaskEvent();
int fill_OrderMenu(int type, int id);  // how many dishes, ingredients or articles of this kind the player has

}  // namespace game::NetSender
