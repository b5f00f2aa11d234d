#include "model/rules/stove_rules.h"

#include "defs/numbers/skills.h"
#include "defs/rows/kitchen.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/staff_formulas.h"
#include "model/girls/user_staff.h"
#include "model/player/game_data.h"
#include "model/rules/player_formulas.h"

namespace game {

int64_t freeStoveFor(const GameData& data, int64_t cookUid, int64_t wished) {
  List<int64_t> withoutClaim = {cookUid};
  for (const Ref<UserStaff>& girl : data.staffList)
    if (girl->form == UserStaff::FORM_CAT) withoutClaim.add(girl->uid);
  const List<Ref<StorageFurniture>> free = data.getFreeKitchen(withoutClaim);
  if (free.empty()) return -1;
  return anyWith(free, [=](auto& stove) { return stove.uid == wished; }) ? wished : free.first()->uid;
}

// ---- what a batch yields

int portionsBySkill(const CookingSequence& batch, const Ref<UserStaff>& cook) {
  return batch.adjustTimes * toInt(skillValue(cook, WorkSkill::addsPortionsByHeat, 0));
}

// Uses the star that the dish had when the batch began. It can be higher by now.
int portionsOf(const Ref<CookingSequence>& batch, const Ref<UserStaff>& cook) {
  const int portions = FormulaHandle::takeMenu_caleFinalMenuCount(batch, batch->adjustTimes, batch->dishId, batch->star,
                                                                  batch->cook, batch->speed);
  return portions + portionsBySkill(*batch, cook);
}

int portionsForPoint(int dishId, int star, const Ref<UserStaff>& cook) {
  return MenuDef::datas[dishId]->StarNumber[star - 1] - toInt(skillValue(cook, WorkSkill::fasterDishExp, 0));
}

// ---- when a cook leaves

// Returns the cook's running job, or null. Finished ones can still be on other stoves.
template <class Job>
static Ref<Job> jobOf(int64_t cookUid, const List<Ref<Job>>& jobs, int64_t now) {
  return firstRow(
      jobs, [=](const Job& job) { return job.staffUid == cookUid && !job.isStateFinish() && !job.isFinished(now); });
}

StoveJob runningJobOf(const GameData& data, int64_t cookUid, int64_t now) {
  if (jobOf(cookUid, data.cookSequenceList, now)) return StoveJob::batch;
  return jobOf(cookUid, data.dishUpgradeSequenceList, now) ? StoveJob::research : StoveJob::nothing;
}

void removeUnfinishedJob(GameData& data, int64_t cookUid, int64_t now) {
  data.cookSequenceList.remove(jobOf(cookUid, data.cookSequenceList, now));
  data.dishUpgradeSequenceList.remove(jobOf(cookUid, data.dishUpgradeSequenceList, now));
}

}  // namespace game
