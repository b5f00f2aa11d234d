// Two girls belong to other games. They can't be drawn, don't fight, and have neither voice, room nor
// other looks.
#pragma once

namespace game {

inline bool isFromAnotherGame(int girlId) { return girlId == 49 || girlId == 50; }

}  // namespace game
