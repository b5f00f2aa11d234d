// What the records tell the own player's tasks. Before the first login nobody listens.
#pragma once
#include <functional>

#include "engine/core/core.h"

namespace game {

struct UserStaff;

namespace OwnProgress {

void reportGpLimit();
void reportStaffExp(const UserStaff& staff);
void reportStaffProperties(int64_t staffUid);  // if she is his
void reportWhoLearnsAtRest();                  // all the while, and no deed tells it

// Waits for the server's word on the step from this level to the next, and then shows what it brought.
std::function<void(int code)> confirmedLevelUp(int packageLevel);

}  // namespace OwnProgress

}  // namespace game
