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

// ---- all goals

bool isMainLineOpen(Account& account) {
  const auto& line = tasksOf(account).mainline;
  const auto thread = line ? Task_ThreadDef::getBean(line->templateId) : nullptr;
  return thread && account.level() >= thread->UnlockLv;
}

// Calls `visit` for each of the player's goals. A commission counts only what its own girl does.
template <class Visit>
static void forEachGoal(Account& account, std::initializer_list<int> staffIds, Visit visit) {
  const auto visitAll = [&](const auto& goals) {
    for (const auto& goal : goals) visit(*goal);
  };
  GameDataTaskBlock& tasks = tasksOf(account);
  visitAll(tasks.dailies);
  visitAll(tasks.branchTaskList);
  visitAll(tasks.achievementTasks);
  visitAll(account.data->contractBlock->taskList);
  if (isMainLineOpen(account)) visitAll(tasks.mainline->childs);
  for (const int staffId : staffIds)
    if (const auto commission = tasks.getClaimStaffTaskbyId(staffId)) visitAll(commission->tasks);
  for (const auto& wishes : tasks.customerTaskList) {
    visitAll(wishes->tasks);
    if (wishes->isChildsFinish()) wishes->status = PomTask::FINISHED;
  }
}

void updateGoals(Account& account) {
  account.reportAction({Monitor::nothing});
  forEachGoal(account, {}, [&](PomTask& goal) {
    if (goal.statisticsType != Statics::MONITOR_STATISTICS_TYPE_ALL) return;
    GoalRules::count(goal, {goal.monitorType, doneSoFar(account, goal), goal.itemId, -1, true}, *account.data);
  });
}

static void countForAllGoals(Account& account, const Action& action) {
  forEachGoal(account, {action.staffId, action.secondStaffId},
              [&](PomTask& goal) { GoalRules::count(goal, action, *account.data); });
}

static const Answers goals = {
    onAction(countForAllGoals),
    onBooked([](Account& account, const Item& booked) { countMoney(account, booked.type, booked.count); }),
    atLogin([](Account& account, X10102Response&) { updateGoals(account); }),
};

}  // namespace game::server
