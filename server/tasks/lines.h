// What prepared players need from this folder.
#pragma once
#include "server/tasks/goals.h"

namespace game::server {

void beginThread(Account& account, const Task_ThreadBean& thread);
void addGuestWishes(Account& account, int customerId);  // adds the guest's next wishes to the player's tasks
void renewCommissions(Account& account);

}  // namespace game::server
