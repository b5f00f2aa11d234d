#include "model/rules/player_formulas.h"
#include "model/girls/staff_bean.h"

#include "defs/numbers/skills.h"
#include "defs/rows/kitchen.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/storage.h"
#include "model/rules/dispatch_rules.h"

namespace game::FormulaHandle {

// ---- dishes

int takeMenu_caleFinalMenuCount(const Ref<CookingSequence>& seq, int tempCount, int dishId, int dishStar, float cook,
                                float server) {
  const int portions =
      takeMenu_caleFinalMenuCount(seq->randomSum + seq->addDish, tempCount, dishId, dishStar, cook, server);
  return toInt(seq->addDishMultiple * float(portions));
}

int getImmediatelySellStorageDishesCost(const Ref<StorageDish>& dish) {
  return std::max(1, MenuDef::datas[dish->getId()]->Price[0] * dish->getSum() / 1500);
}

// ---- exploration

int get_ExploreAddExp(const List<Ref<UserStaff>>& staffs) {
  float exp = 0;
  for (const auto& staff : staffs) {
    if (!staff) continue;
    exp += ExploreRules::expOfCharm(staff->getCharm(true));
    if (const auto girl = ownGirlWithSkill(staff, WorkSkill::moreExploreExp))
      exp += float(girl->getnewskillcanusenum(WorkSkill::moreExploreExp, 0));
  }
  return int(roundEven(exp));
}

float get_ExploreStaffCharmAdd(const Array<Ref<StaffBean>>& staffs) {
  float bonus = 0;
  for (const auto& girl : staffs) {
    if (!girl) continue;
    bonus += ExploreRules::bonusOfCharm(girl->getCharm(true));
    if (girl->havenewskillcanuse(WorkSkill::moreExploreRewards))
      bonus += girl->getnewskillcanusenumF(WorkSkill::moreExploreRewards, 0);
  }
  return bonus;
}

int get_ExploreRewardCount(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs) {
  return ExploreRules::countOf(*bean, zoneLv, get_ExploreStaffCharmAdd(staffs));
}

float get_ExploreStaffTotlePrecent(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs) {
  return ExploreRules::chanceOf(*bean, zoneLv, get_ExploreStaffCharmAdd(staffs));
}

}  // namespace game::FormulaHandle
