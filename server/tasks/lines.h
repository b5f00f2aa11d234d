// What the prepared players need of this folder's lists.
#pragma once
#include "server/tasks/goals.h"

namespace game::server {

void beginThread(Account& account, const Task_ThreadBean& thread);
void befriendGuest(Account& account, int customerId);  // her next wishes join his tasks
void offerCommissionsAnew(Account& account);
void takeCommission(Account& account, const Ref<PomTaskStaff>& offer);

}  // namespace game::server
