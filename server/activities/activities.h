// What the activities, the contest and the rankings share, and what shops ask of them.
#pragma once
#include "model/beans/deeds/activity.h"
#include "model/player/blocks/tasks.h"
#include "server/answers.h"

namespace game {
struct ActivityDefBean;
}

namespace game::server {

// ---- a player's activities. Their uids begin with the row of the calendar, and go on with the first day

inline List<Ref<PomActive>> activitiesOf(const Account& account) { return account.data->taskBlock->actives; }
const ActivityDefBean& calendarRowOf(const PomActive& activity);
std::string picturesOf(const PomActive& activity);  // their name, without "_tab.png" or "_page.png"
inline bool isRunning(const PomActive& activity) {
  return activity.activeStartTime <= Clock::now() && Clock::now() <= activity.activeEndTime;
}
double themeDiscountFor(const Account& account, int themeId);

Ranking standingsOf(const PomActive& activity);  // as they are by now
void payRankOf(Account& account, const PomActive& activity);
void payGoalsOf(Account& account, const PomActive& activity);  // that he has reached and not claimed
void tellActivities(Account& account, const Deed& deed);

// ---- the town takes part

// Each neighbour's score rises evenly between the two times. One of them, another each time, ends at `best`.
void letNeighboursScore(const Ranking& ranking, int64_t start, int64_t end, int best);

int drawByWeight(const List<int>& weights);  // a place in the list

}  // namespace game::server
