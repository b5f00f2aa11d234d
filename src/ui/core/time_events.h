// The heartbeat calls these when it sees that the town's clock has turned. They change nothing: `renewAllowances` does.
#pragma once

namespace game::UIUntils {

void monthEvent();
void dayEvent();
void hourEvent(int hour);

}  // namespace game::UIUntils
