// What activities, the contest and rankings share, and what shops need to know about activities.
#pragma once
#include "model/beans/tasks/activity.h"
#include "model/player/blocks/tasks.h"
#include "server/answers.h"

namespace game {
struct ActivityDefBean;
}

namespace game::server {

// ---- a player's activities. A uid begins with the id of the row in the calendar's table and the first day

inline List<Ref<PomActive>> activitiesOf(const Account& account) { return account.data->taskBlock->actives; }
const ActivityDefBean& calendarRowOf(const PomActive& activity);
std::string picturesOf(const PomActive& activity);  // the name of its pictures, without "_tab.png" or "_page.png"
inline bool isRunning(const PomActive& activity) {
  return activity.activeStartTime <= Clock::now() && Clock::now() <= activity.activeEndTime;
}
double themeDiscountFor(const Account& account, int themeId);

Ranking standingsOf(const PomActive& activity);  // the ranking, brought up to date
void payRankOf(Account& account, const PomActive& activity);
// Mails the rewards of goals that were reached but not claimed.
void payGoalsOf(Account& account, const PomActive& activity);

// ---- rankings of players. Banned players take up no place

std::vector<Ranking::Entry> placesIn(const Ranking& ranking, int64_t lowestScore = INT64_MIN);  // the best first
int placeOf(int userId, const Ranking& ranking);  // from 1; 0 if the player has no score or is banned

// ---- the town's characters take part, too

// Sets the neighbours' scores. Each rises evenly from `start` to `end`. One neighbour, who changes every week, ends at
// `best`.
void scoreForNeighbours(const Ranking& ranking, int64_t start, int64_t end, int best);

}  // namespace game::server
