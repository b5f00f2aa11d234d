// The kinds of jobs that end at a set time. Each has a field for the dish, girl or order that it is about, which
// whoever creates the job sets.
#pragma once
#include "model/beans/tasks/jobs.h"
#include "model/beans/tasks/task.h"

namespace game {

class JiaJu;
struct DishBean;
struct PomTakeoutOrderBean;

// ---- jobs on a stove, which keeps them and checks them itself. So they have no callback.
struct CookingTask : Task {
  Ref<CookingSequence> sequence;
  Ptr<JiaJu> kitchen;
};

struct DishUpgradeTask : Task {  // research
  Ref<DishBean> dishBean;
  Ref<DishUpgradeSequence> sequence;
  Ptr<JiaJu> kitchen;

  void finishTask() { startTime = finishTime = sequence->startTime = 0; }  // for scripts
};

// ---- jobs in `PlayerJobs::events`
struct DaGongTask : Task {  // "dagong": a girl's part-time work at a friend's
  Ref<PomWork> sequence;
};

struct ExploreTask : Task {
  Ref<ExploreSequence> sequence;
};

struct TakeoutOrderTask : Task {
  Ref<PomTakeoutOrderBean> bean;
};

struct BiSaiTask : Task {};  // "bisai": the contest; the job ends with it, or when the next one begins
struct FacilityTask : Task {};

}  // namespace game
