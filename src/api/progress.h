// What the player's model asks of the server by itself. The bodies are in requests/progress.cpp.
#pragma once
#include "api/callback.h"

namespace game::NetSender {

// For deeds that only count once the server has agreed: then they go to `callMonitor`. No callback on a refusal.
void syncMonitor(int monitorType, int doType, int itemId, int monitorValue, int itemType, int staffId,
                 callbackInt callInt);
void reportDeed(int deed, int amount = 1, int staffId = -1);  // the usual one: so many more; perhaps one girl did it
void sendRestaurantLevelUp(int64_t exp, int lastLevel, int thisLevel, callbackInt callInt);
void initTaskEvent();                  // once after a login: a job for each exploration and delivery under way
int fill_OrderMenu(int type, int id);  // how many he holds of a dish, an ingredient or an article

}  // namespace game::NetSender
