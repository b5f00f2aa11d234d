// Which stove a cook gets, what she makes there, and what becomes of it when she leaves.
#pragma once
#include "engine/core/record.h"

namespace game {

struct CookingSequence;
struct GameData;
struct UserStaff;

// Returns the uid of the stove `wished` if no other cook has it, else of any free stove; -1 if there is none. Stoves of
// girls who are cats now count as free.
int64_t freeStoveFor(const GameData& data, int64_t cookUid, int64_t wished);

// ---- what a batch yields
// The cook's skills count even if she does other work by now. `cook` is null if the player no longer has her.
int portionsBySkill(const CookingSequence& batch, const Ref<UserStaff>& cook);  // portions added by setting the heat
int portionsOf(const Ref<CookingSequence>& batch, const Ref<UserStaff>& cook);  // all portions of the batch
// Portions that give the dish one point of experience.
int portionsForPoint(int dishId, int star, const Ref<UserStaff>& cook);

// ---- when a cook leaves
enum class StoveJob { nothing, batch, research };

// Returns what is lost if the cook leaves her stove at that time.
StoveJob runningJobOf(const GameData& data, int64_t cookUid, int64_t now);

// Removes the cook's unfinished job. A finished one stays on the stove until it is collected.
void removeUnfinishedJob(GameData& data, int64_t cookUid, int64_t now);

}  // namespace game
