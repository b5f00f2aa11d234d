#include "server/tasks/goals.h"

#include "model/booking/money.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/tasks.h"
#include "protocol/account.h"
#include "text/lan.h"

namespace game::server {

// ---- rewards

void sendUnfetched(Account& account, const std::string& what, const Items& due) {
  if (due.empty()) return;
  RewardList rewards;
  for (const Item& item : due) rewards.add(rewardOf(item));
  sendMail(account.id, "还没领的奖励", filled("{0}结束了，没来得及领的奖励都在这里。", what), rewards);
}

// ---- counting

static void countForGoals(Account& account, const Action& action) {
  for (const auto& goal : GoalRules::allGoals(*account.data, {action.staffId, action.secondStaffId}))
    GoalRules::count(*goal.task, action);
}

void updateTotals(Account& account) {
  for (const auto& [kind, task, staffId, customerId] : GoalRules::allGoals(*account.data, {})) {
    GoalRules::updateTotal(*task, *account.data);
    // Steps of the main line and its branches also count what was done before they were shown.
    if (task->statisticsType == Statics::MONITOR_STATISTICS_TYPE_ALL)
      GoalRules::count(*task, {task->monitorType, doneSoFar(account, *task), task->itemId, -1, true, task->itemType});
  }
  GoalRules::finishWishes(tasksOf(account));
}

static const Answers goals = {
    onAction(countForGoals),
    onBooked([](Account& account, const Item& booked) { countMoney(account, booked.type, booked.count); }),
    atLogin([](Account& account, X10102Response&) { updateTotals(account); }),
};

}  // namespace game::server
