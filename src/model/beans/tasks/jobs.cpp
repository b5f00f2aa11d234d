/*
 * Computes when research and exploration end, from their start time and a duration looked up by
 * dish or area. No end time is stored here, so a changed start or table value moves the end.
 */
#include "model/beans/tasks/jobs.h"

#include "common/durations.h"
#include "common/tool.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/tasks.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/girls/user_staff.h"

namespace game {

// ---- research

DishUpgradeSequence::DishUpgradeSequence(int64_t uid, int dishId, int64_t staffUid, int64_t kitchenUid, int star,
                                         const List<Ref<StorageItem>>& auxiMaterials, int64_t startTime)
    : uid(uid), dishId(dishId), staffUid(staffUid), kitchenUid(kitchenUid), star(star), startTime(startTime) {
  // A null list is skipped, so the member keeps its own empty list.
  if (!auxiMaterials.isNull()) this->auxiMaterials = auxiMaterials;
}

// `star` is the star before the research, so it indexes the table directly: star 2 reads
// `ResearchTime[2]`, in minutes.
int64_t DishUpgradeSequence::getFinishTime() const {
  if (star >= Menu::MAX_STAR) return startTime;  // a dish with the highest star can't be researched further
  return startTime + MenuDef::datas[dishId]->ResearchTime[star] * kMinute;
}

// ---- exploration

int64_t ExploreSequence::getExploreTimeMM() const { return Explore::getExploreTimeMM(placeId); }
// Goes by the clock alone, not by `status`; the exact finish time already counts.
bool ExploreSequence::isFinish() const { return getFinishTime() <= ServerTime::now(); }

bool ExploreSequence::hasStaff(int64_t staffUid) const {
  const auto isWanted = [=](auto& girl) { return girl.getUid() == staffUid; };
  return anyWith(staffList, isWanted) || anyWith(borrowedStaffList, isWanted);
}

}  // namespace game
