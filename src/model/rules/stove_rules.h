// Which stove a cook gets, and what becomes of the work there when she leaves.
#pragma once
#include <cstdint>

namespace game {

struct GameData;

// The one that is wished for if no other cook has it, else any; -1 if there is none. Cats keep no stove.
int64_t freeStoveFor(const GameData& data, int64_t cookUid, int64_t wished);

enum class OnTheFire { nothing, batch, research };

// What would be thrown away if she left her stove at that time.
OnTheFire losesWithout(const GameData& data, int64_t cookUid, int64_t now);

// What is done by then waits on the stove to be collected.
void takeOffTheFire(GameData& data, int64_t cookUid, int64_t now);

}  // namespace game
