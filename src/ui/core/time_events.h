// The heartbeat calls these when it sees that the player's clock has turned.
#pragma once

namespace game::UIUntils {

void monthEvent();  // no day of the new month is checked in
void dayEvent();
void hourEvent(int hour);

}  // namespace game::UIUntils
