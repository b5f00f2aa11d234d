// The player's timed jobs, and the times at which the device should show notifications.
#include "common/durations.h"
#include "defs/numbers/statics.h"
#include "defs/rows/staff.h"
#include "defs/rules/service.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/beans/tasks/takeout.h"
#include "player/own_formulas.h"
#include "player/timed_jobs.h"
#include "player/user_bean.h"

namespace game {

// ---- the jobs

template <class Kind, class Wanted>
static Ref<Kind> firstJob(const List<Ref<DisposableEvent>>& events, Wanted wanted) {
  // Jobs of other kinds fail the cast and are skipped, so `wanted` sees only non-null jobs of the
  // right kind. If several match, the first in the list wins.
  for (const auto& event : events)
    if (const auto job = event.as<Kind>(); job && wanted(*job)) return job;
  return nullptr;
}

void PlayerJobs::addEvent(const Ref<Task>& event) { events.add(event); }

Ref<DishUpgradeTask> PlayerJobs::getResearchTaskByDishId(int dishId) const {
  return firstJob<DishUpgradeTask>(events, [=](auto& job) { return job.sequence->dishId == dishId; });
}

Ref<DishUpgradeTask> PlayerJobs::getResearchTaskByStaffUid(int64_t staffUid) const {
  return firstJob<DishUpgradeTask>(events, [=](auto& job) { return job.sequence->staffUid == staffUid; });
}

// Looks up one job, the first research on this dish; a second one for the same dish would stay in
// the list.
void PlayerJobs::removeResearchTaskByDishId(int dishId) { removeEvent(getResearchTaskByDishId(dishId)); }

Ref<DaGongTask> PlayerJobs::getDaGongTask(const Ref<PomWork>& work) const {
  // Compares the work itself, not a uid as `getExploreTask` does, so pass the `PomWork` that the
  // job was made with.
  return firstJob<DaGongTask>(events, [&](auto& job) { return job.sequence == work; });
}

Ref<BiSaiTask> PlayerJobs::getBiSaiTask() const {
  return firstJob<BiSaiTask>(events, [](auto&) { return true; });
}

Ref<ExploreTask> PlayerJobs::getExploreTask(const Ref<ExploreSequence>& run) const {
  // Goes by uid, so `run` may be another object than the one the job holds, but it must not be
  // null.
  return firstJob<ExploreTask>(events, [&](auto& job) { return job.sequence->uid == run->uid; });
}

Ref<ExploreTask> PlayerJobs::getExploreTaskByStaffUid(int64_t staffUid) const {
  return firstJob<ExploreTask>(events, [=](auto& job) { return job.sequence->hasStaff(staffUid); });
}

Ref<TakeoutOrderTask> PlayerJobs::getTakeoutTaskByStaffUid(int64_t staffUid) const {
  // An order may have no girl assigned, so `staff` is checked before its uid is read.
  return firstJob<TakeoutOrderTask>(events,
                                    [=](auto& job) { return job.bean->staff && job.bean->staff->uid == staffUid; });
}

// ---- times of notifications

// Returns after how many ms to notify the player. `findWaits` passes the time left of each job to its argument. The
// notification comes after the last of them, but never within an hour.
template <class Find>
static int64_t noticeDelay(bool isWanted, Find findWaits) {
  if (!isWanted) return PlayerJobs::NO_NOTICE;
  // Starting from 0 drops the negative waits of jobs that are already over.
  int64_t longest = 0;
  guarded("time of a notice", [&] { findWaits([&](int64_t wait) { longest = std::max(longest, wait); }); });
  // 0 means that no job has time left, and must not be raised to the minimum, or an idle player
  // would be notified. Waits of 20 minutes and 3 hours give 3 hours; 20 minutes alone gives
  // `MIN_ALARM_INTEVAL`.
  return longest == 0 ? PlayerJobs::NO_NOTICE : std::max<int64_t>(longest, Statics::MIN_ALARM_INTEVAL);
}

int64_t PlayerJobs::getExploreFinishTime() const {
  return noticeDelay(user.gameData->pushExploreOn, [&](auto takes) {
    // The finish time is a moment on the server's clock, so the server's time, not the device's,
    // is subtracted to get a duration.
    for (const auto& run : user.gameData->exploreSequenceList) takes(run->getFinishTime() - ServerTime::now());
  });
}

// With empty cabinets the product is 0, which `noticeDelay` turns into `NO_NOTICE`.
int64_t PlayerJobs::getDishSoldoutTime() const {
  const bool sellsAlone = user.gameData->autoOfflineSellOn && user.gameData->allowOfflineBusiness;
  return noticeDelay(user.gameData->pushSellOutOn && sellsAlone,
                     [&](auto takes) { takes(user.kitchen.getStorageDishOnContainerSum() * kSaleWhileAway); });
}

int64_t PlayerJobs::getEnergyFullTime() const {
  return noticeDelay(user.gameData->pushAPOn, [&](auto takes) {
    for (const auto& girl : user.girls.staffList) {
      if (!girl->bean->isRest() || girl->bean->form == UserStaff::FORM_CAT) continue;  // cats regain nothing
      const float perHour = FormulaHandle::get_ReviseSpeed(false);
      // Guards the division below. A girl who lacks 50 energy at 100 an hour needs 0.5 hours,
      // which is 1,800,000 ms; one with full energy gives 0 and so doesn't count.
      if (perHour > 0)
        takes(toInt<int64_t>(float(girl->getEnergyLimit() - girl->getEnergy()) / perHour * 60 * 60 * 1000));
    }
  });
}

int64_t PlayerJobs::getCookdoneTime() const {
  return noticeDelay(user.gameData->pushCookOn, [&](auto takes) {
    for (const auto& batch : user.gameData->cookSequenceList)
      if (!batch->isStateFinish()) takes(batch->getFinishTime() - ServerTime::now());
  });
}

}  // namespace game
