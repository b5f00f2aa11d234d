// Stages and teams of the fights.
#pragma once
#include "model/beans/counters.h"
#include "wire/pom_base_bean.h"

namespace game {

// A fought stage.
struct PomFightPoint : PomBaseBean {
  int templateId = -1;                                    // `ID` of the stage's row in the fight stage table
  int point = -1;                                         // chapter number (the row's `Point`)
  int pointChild = -1;                                    // stage number within the chapter (the row's `PointChild`)
  bool star1 = false;                                     // first star condition met
  bool star2 = false;                                     // second star condition met
  bool star3 = false;                                     // third star condition met
  Ref<PomDailyTimes> dailyTimes = make<PomDailyTimes>();  // the stage's daily counter
};

// A team, by slots.
struct PomFightTeam : PomBaseBean {
  List<int64_t> staffUidList;
};

}  // namespace game
