// The heartbeat calls these when a month, a day or an hour begins in the town. They only write to the log; limits are
// renewed by `resetAllowances`.
#pragma once

namespace game::UIUntils {

void monthEvent();
void dayEvent();
void hourEvent(int hour);

}  // namespace game::UIUntils
