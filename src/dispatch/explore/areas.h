// What all files of exploration need. The game's texts call it "publicity": girls go out to make the restaurant known.
#pragma once
#include "api/dispatch.h"
#include "defs/rows/tasks.h"
#include "model/beans/tasks/jobs.h"
#include "model/rules/dispatch_rules.h"
#include "player/user_bean.h"

namespace game {

inline int shownLevelOf(int area) { return UserBean::own()->getExploreMapLevel(area) + 1; }

namespace NetSender {
// The other requests are in api/dispatch.h.
void sendExplore(const Ref<ExploreSequence>& sequence, callbackInt callInt);
}  // namespace NetSender

}  // namespace game
