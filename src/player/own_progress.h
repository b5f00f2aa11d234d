// Functions with which the model updates the goals of this device's player. Before the first login they do nothing.
#pragma once
#include <functional>

#include "engine/core/core.h"

namespace game {

struct UserStaff;

namespace OwnProgress {

void reportGpLimit();
void reportStaffExp(const UserStaff& staff);
void reportStaffProperties(int64_t staffUid);  // does nothing if the player doesn't have her
void reportExpOfRestingGirls();                // resting girls gain experience without any action that would report it

// Returns the callback for the request that reports the step from this level to the next. It shows what the new level
// brought.
std::function<void(int code)> thenShowLevelUp(int packageLevel);

}  // namespace OwnProgress

}  // namespace game
