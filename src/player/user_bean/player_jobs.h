// The player's timed jobs, such as research and exploration, and when the device should notify the player. The main
// screen updates the jobs.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

struct BiSaiTask;
struct DaGongTask;
struct DishUpgradeTask;
struct DisposableEvent;
struct ExploreSequence;
struct ExploreTask;
struct PomWork;
struct TakeoutOrderTask;
struct Task;
struct UserBean;

struct PlayerJobs : Part {
  explicit PlayerJobs(const UserBean& user) : user(user) {}

  void addEvent(const Ref<Task>& event);
  void removeEvent(const Ref<DisposableEvent>& event) { events.remove(event); }
  List<Ref<DisposableEvent>> getEvent() const { return events; }
  Ref<DishUpgradeTask> getResearchTaskByDishId(int dishId) const;
  Ref<DishUpgradeTask> getResearchTaskByStaffUid(int64_t staffUid) const;  // for scripts
  void removeResearchTaskByDishId(int dishId);
  Ref<DaGongTask> getDaGongTask(const Ref<PomWork>& work) const;
  Ref<BiSaiTask> getBiSaiTask() const;
  Ref<ExploreTask> getExploreTask(const Ref<ExploreSequence>& run) const;
  Ref<ExploreTask> getExploreTaskByStaffUid(int64_t staffUid) const;
  Ref<TakeoutOrderTask> getTakeoutTaskByStaffUid(int64_t staffUid) const;  // for scripts
  List<Ref<DisposableEvent>> events;

  // ---- the time until the device should notify the player, in ms
  static constexpr int64_t NO_NOTICE = 2'592'000'000;
  int64_t getExploreFinishTime() const;
  int64_t getDishSoldoutTime() const;
  int64_t getEnergyFullTime() const;
  int64_t getCookdoneTime() const;

 private:
  const UserBean& user;
};

}  // namespace game
