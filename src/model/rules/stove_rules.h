// What becomes of the work at a stove when its cook leaves.
#pragma once
#include <cstdint>

namespace game {

struct GameData;

// What is done by then waits on the stove to be collected.
void takeOffTheFire(GameData& data, int64_t cookUid, int64_t now);

}  // namespace game
