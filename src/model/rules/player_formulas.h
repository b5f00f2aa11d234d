// Prices and yields that depend on more than the tables: on the player, running jobs, or the girls who are sent out.
#pragma once
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/statics.h"
#include "defs/rules/formulas.h"
#include "engine/core/record.h"

namespace game {

struct CookingSequence;
struct RewardBean;
struct StaffBean;
struct StorageDish;
struct UserStaff;

namespace FormulaHandle {

// ---- dishes
int takeMenu_caleFinalMenuCount(const Ref<CookingSequence>& seq, int tempCount, int dishId, int dishStar, float cook,
                                float server);
int getImmediatelySellStorageDishesCost(const Ref<StorageDish>& dish);  // crystals

// ---- exploration. Slots of a team may be null.
int get_ExploreAddExp(const List<Ref<UserStaff>>& staffs);
float get_ExploreStaffCharmAdd(const Array<Ref<StaffBean>>& staffs);
int get_ExploreRewardCount(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs);
float get_ExploreStaffTotlePrecent(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs);

}  // namespace FormulaHandle

}  // namespace game
