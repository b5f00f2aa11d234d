/*
 * Keeps pairs of lists in step: the player or activity at an index and the time at the same index
 * describe one event, so whatever adds or removes one does the same to the other. Ratings and
 * activities are appended with the server's time and thinned by day. Visits go to the front with
 * the caller's time and are thinned by time or by number.
 */
#include "model/beans/people/friends.h"

#include "defs/server_time.h"
#include "defs/server_tool.h"

namespace game {

// Removes old entries from two lists of the same length: `times[i]` is the time of `entries[i]`. Returns whether it has
// removed any.
template <class IsOld>
static bool dropOldEntries(List<int> entries, List<int64_t> times, IsOld isOld) {
  const int before = times.size();
  // Goes backwards, so that a removal shifts only entries that were already checked.
  for (int i = before - 1; i >= 0; --i) {
    if (!isOld(times[i])) continue;
    entries.removeAt(i);
    times.removeAt(i);
  }
  return times.size() < before;
}

static bool keepLastDays(const List<int>& entries, const List<int64_t>& times, int daySum) {
  const int today = ServerTool::mmToDay(ServerTime::now());
  // With `daySum` 2 on day 100, an entry of day 98 stays and one of day 97 goes.
  return dropOldEntries(entries, times, [=](int64_t time) { return ServerTool::mmToDay(time) + daySum < today; });
}

// ---- visits and ratings

void RateRecord::add(int user) {
  users.add(user);
  time.add(ServerTime::now());
}

bool RateRecord::cutByDay(int daySum) { return keepLastDays(users, time, daySum); }

void VisitorListBean::add(int userId, int64_t time) {
  // Keeps at most one entry for each player.
  RemoveAt(userId);
  userDatas.insert(0, userId);
  visitTime.insert(0, time);
}

bool VisitorListBean::RemoveAt(int userId) {
  const int place = userDatas.indexOf(userId);
  if (place < 0) return false;
  userDatas.removeAt(place);
  visitTime.removeAt(place);
  return true;
}

bool VisitorListBean::isVisitedToday(int userId, int64_t fromTime, int64_t toTime) const {
  for (int i = 0; i < userDatas.size(); ++i)
    if (userDatas[i] == userId && fromTime <= visitTime[i] && visitTime[i] < toTime) return true;
  return false;
}

void VisitorListBean::cut(int64_t startTime) {
  dropOldEntries(userDatas, visitTime, [=](int64_t time) { return time < startTime; });
}

void VisitorListBean::cut(int remain) {
  while (userDatas.size() > remain) {
    // The oldest visits are at the end: with 5 visits and `remain` 3, index 3 is removed twice.
    userDatas.removeAt(remain);
    visitTime.removeAt(remain);
  }
}

// ---- the log of activities with friends

bool SocialActivityRecord::add(int activityType) {
  if (activityType < 0 || activityType >= maxTime.size()) return false;
  // Counts the whole log, not just today, so a kind at its limit is refused until `cutByDay`
  // removes old entries.
  if (std::ranges::count(activity.raw(), activityType) >= maxTime[activityType]) return false;
  activity.add(activityType);
  time.add(ServerTime::now());
  return true;
}

bool SocialActivityRecord::cutByDay(int daySum) { return keepLastDays(activity, time, daySum); }

}  // namespace game
