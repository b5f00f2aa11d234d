// Questions about a stove, for the kitchen's screens and requests. The stove may be null.
#pragma once
#include "defs/rows/kitchen.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "player/timed_jobs.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// Null while the player's own restaurant isn't shown.
inline JiaJu* ownStove(int64_t uid) {
  const MapLayer* map = MapLayer::own();
  return map ? map->getJiaJu(uid) : nullptr;
}

// ---- its job
inline Ref<CookingTask> cookingOf(const Ptr<JiaJu>& stove) { return stove ? stove->task.as<CookingTask>() : nullptr; }
inline Ref<DishUpgradeTask> researchOf(const Ptr<JiaJu>& stove) {
  return stove ? stove->task.as<DishUpgradeTask>() : nullptr;
}
template <class Job>
bool isDone(const Ref<Job>& job) {
  return job->isFinished() || job->sequence->isStateFinish();
}
// Returns the crystals for finishing a research at once. The server calculates them from its copy of this record.
inline int crystalsToHurry(const DishUpgradeSequence& research) {
  return FormulaHandle::get_NeedCrystal_ImStudyMenu(research.getFinishTime() - ServerTime::now());
}
inline bool isHeatDue(const CookingSequence& batch) {
  return batch.nextAdjustTime <= ServerTime::now() &&
         batch.adjustTimes < MenuDef::getTempMaxCount(batch.dishId, batch.star);
}

// ---- the event that is going on at it
inline bool askStoveEvent(const Ptr<JiaJu>& stove, bool (CTEvent::*question)() const) {
  return stove && stove->nowevent && (*stove->nowevent.*question)();
}
inline void callStoveEvent(const Ptr<JiaJu>& stove, void (CTEvent::*news)()) {
  if (stove && stove->nowevent) (*stove->nowevent.*news)();
}
inline Ref<Task> jobUnderWay(const Ptr<JiaJu>& stove) {
  return stove && stove->nowevent && stove->nowevent->jjfrom ? stove->nowevent->jjfrom->task : nullptr;
}

// ---- its cook
inline Ref<StaffBean> cookOf(const Ptr<JiaJu>& stove) {
  return stove && stove->chufangdechushi ? stove->chufangdechushi->ppbean : nullptr;
}

}  // namespace game
