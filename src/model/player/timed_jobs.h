// The kinds of jobs that end at a time. Each only adds what it is about; whoever makes one fills it in.
#pragma once
#include "model/beans/deeds/jobs.h"
#include "model/beans/deeds/task.h"

namespace game {

class JiaJu;
struct DishBean;
struct PomTakeoutOrderBean;

// ---- on a stove, which holds its job. These have no callback: the stove looks after them.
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

// ---- among the player's `events`
struct DaGongTask : Task {  // "dagong": a girl's part-time work at a friend's
  Ref<PomWork> sequence;
};

struct ExploreTask : Task {
  Ref<ExploreSequence> sequence;
};

struct TakeoutOrderTask : Task {
  Ref<PomTakeoutOrderBean> bean;
};

struct BiSaiTask : Task {};  // "bisai": the contest; until it ends, or until the next one
struct FacilityTask : Task {};

}  // namespace game
