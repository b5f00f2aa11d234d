// What becomes of the work at a stove when its cook leaves.
#pragma once
#include <cstdint>

namespace game {

struct GameData;

enum class OnTheFire { nothing, batch, research };

// What would be thrown away if she left her stove at that time.
OnTheFire losesWithout(const GameData& data, int64_t cookUid, int64_t now);

// What is done by then waits on the stove to be collected.
void takeOffTheFire(GameData& data, int64_t cookUid, int64_t now);

}  // namespace game
