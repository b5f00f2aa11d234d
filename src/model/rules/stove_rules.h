// Which stove a cook gets, what she makes there, and what becomes of it when she leaves.
#pragma once
#include "engine/core/record.h"

namespace game {

struct CookingSequence;
struct GameData;
struct UserStaff;

// The one that is wished for if no other cook has it, else any; -1 if there is none. Cats keep no stove.
int64_t freeStoveFor(const GameData& data, int64_t cookUid, int64_t wished);

// ---- what a batch yields. Its cook's skills count wherever she is by now, but for one who has left the restaurant.
int portionsBySkill(const CookingSequence& batch, const Ref<UserStaff>& cook);  // for each time that the heat was set
int portionsOf(const Ref<CookingSequence>& batch, const Ref<UserStaff>& cook);  // all together
int portionsForPoint(int dishId, int star, const Ref<UserStaff>& cook);         // of experience for the dish

// ---- when she leaves
enum class OnTheFire { nothing, batch, research };

// What would be thrown away if she left her stove at that time.
OnTheFire losesWithout(const GameData& data, int64_t cookUid, int64_t now);

// What is done by then waits on the stove to be collected.
void takeOffTheFire(GameData& data, int64_t cookUid, int64_t now);

}  // namespace game
