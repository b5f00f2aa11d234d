// Help given in friends' restaurants, and how long it is kept.
#include "common/durations.h"
#include "common/tool.h"
#include "defs/booking_time.h"
#include "model/beans/lists.h"
#include "model/beans/people/friends.h"

namespace game {

HandleAction::HandleAction(int type, int helperId, int hostId, int64_t uid)
    : type(type), time(ServerTime::bookingTimeOrNow()), uid(uid), beHandledUserId(hostId), actionUserId(helperId) {}

// Returns the index of the first entry of the player who has helped most often. `sorted` must be sorted by helper.
static int indexOfBusiestHelper(const List<Ref<HandleAction>>& sorted) {
  // Sorting has put each helper's entries side by side, so the longest run belongs to the busiest
  // helper. Helpers 4, 4, 7, 7, 7, 9 give index 2. On a tie the first run wins.
  int best = 0, bestLength = 0;
  for (int begin = 0, end = 0; begin < sorted.size(); begin = end) {
    while (end < sorted.size() && sorted[end]->actionUserId == sorted[begin]->actionUserId) ++end;
    if (end - begin <= bestLength) continue;
    best = begin;
    bestLength = end - begin;
  }
  return best;
}

static void addWithinLimit(List<Ref<HandleAction>> helps, const Ref<HandleAction>& action, int limit) {
  // An empty list takes the action whatever the limit, since it has no entry to replace.
  if (helps.empty() || helps.size() + 1 < limit) return helps.add(action);
  // This reorders the stored list itself, so its entries are no longer in the order in which they
  // were added.
  exchangeSort(helps, [](auto& a, auto& b) { return a->actionUserId < b->actionUserId; });
  helps[indexOfBusiestHelper(helps)] = action;
}

void HandleActionSet::addRec(const Ref<HandleAction>& action) {
  switch (action->type) {
    case HandleAction::HANDLE_KITCHEN:
    case HandleAction::HANDLE_KITCHEN_RESEARCH: return kitchenActions.add(action);
    case HandleAction::HANDLE_STAFF: return staffActions.add(action);
    case HandleAction::HANDLE_BORROW: return borrowActions.add(action);
    case HandleAction::HANDLE_REQUEST: return requestActions.add(action);
  }
}

// Loans and requests have no limit here and are ignored.
void HandleActionSet::addBeHandledAction(const Ref<HandleAction>& action, int kitchenLimit, int staffLimit) {
  switch (action->type) {
    case HandleAction::HANDLE_KITCHEN:
    case HandleAction::HANDLE_KITCHEN_RESEARCH: return addWithinLimit(kitchenActions, action, kitchenLimit);
    case HandleAction::HANDLE_STAFF: return addWithinLimit(staffActions, action, staffLimit);
  }
}

void HandleActionSet::cutRec(int64_t now, int timeZone) {
  // Both `now` and the time of the help are shifted, so days change at local midnight. In zone 8,
  // help from 15:00 UTC is removed at 16:30 UTC, when the next local day has begun.
  const int64_t offset = timeZone * kHour;
  cut(now, offset, Tool::mmToDay(now + offset));
}

void HandleActionSet::cutRecFromServer(int64_t now) { cut(now, 0, Tool::mmToDay(now) - 1); }

void HandleActionSet::cut(int64_t now, int64_t zoneOffset, int firstDayKept) {
  // The loop works on copies of the two lists, and relies on copies sharing their elements with
  // the members.
  for (auto helps : {kitchenActions, staffActions})
    removeAllWith(helps, [=](auto& help) { return Tool::mmToDay(help.time + zoneOffset) < firstDayKept; });
  // Loans and requests expire by age, whatever the day or zone; a loan exactly 22 hours old still
  // stays.
  removeAllWith(borrowActions, [=](auto& loan) { return loan.time + time22hr < now; });
  removeAllWith(requestActions, [=](auto& request) { return request.time + time24hr < now; });
}

}  // namespace game
