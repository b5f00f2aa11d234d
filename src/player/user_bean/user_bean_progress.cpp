// Each report updates all open goals. The server counts them, too; with this copy the screens can show progress at
// once.
#include <algorithm>

#include "api/activity.h"
#include "api/pop_ups.h"
#include "api/tasks.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/tasks.h"
#include "engine/core/log.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/activity_rules.h"
#include "model/rules/goal_rules.h"
#include "player/user_bean.h"
#include "text/names/goals.h"

namespace game {

// ---- entry points

void UserBean::reportAction(const Action& action) {
  const int doType = action.isTotal ? Statics::MTYPE_DOTYPE_MAXVALUE : Statics::MTYPE_DOTYPE_ADD;
  const int value = int(std::clamp<int64_t>(action.amount, INT32_MIN, INT32_MAX));
  addMonitorValue(action.monitorType, doType, action.itemType, action.id, value, {action.staffId, action.secondStaffId},
                  action.vehicle);
}

void UserBean::callMonitor(int monitorType, int doType, int id, int value) {
  addMonitorValue(monitorType, doType, -1, id, value, nullptr, -1);
}

void UserBean::callMonitor(int monitorType, int doType, int itemType, int itemId, int value) {
  addMonitorValue(monitorType, doType, itemType, itemId, value, nullptr, -1);
}

void UserBean::callMonitorEx(int monitorType, int doType, int id, int value, int vehicle) {
  addMonitorValue(monitorType, doType, -1, id, value, nullptr, vehicle);
}

void UserBean::callMonitorByStaff(int monitorType, int doType, int id, int value, int byStaffId, int vehicle) {
  addMonitorValue(monitorType, doType, -1, id, value, {byStaffId}, vehicle);
}

void UserBean::callMonitorByStaff(int monitorType, int doType, int id, int value, const List<int>& monitorByStaffIds,
                                  int vehicle) {
  addMonitorValue(monitorType, doType, -1, id, value, monitorByStaffIds, vehicle);
}

// Exceptions are caught here, so that a wrong goal doesn't stop the action that is being reported.
void UserBean::addMonitorValue(int monitorType, int doType, int itemType, int itemId, int addValue,
                               const List<int>& monitorByStaffIds, int vehicle) {
  guarded("出现异常", [&] {
    changedAchievement(monitorType, doType, itemType, itemId, addValue);
    changedMission(monitorType, doType, itemType, itemId, addValue, monitorByStaffIds);
    if (Activities::isOpen()) changeActive(monitorType, doType, itemType, itemId, addValue);
    countFinishedGoals();
    girls.refreshStaffStory(monitorType, itemId, addValue);
    changedContest(monitorType, doType, itemType, itemId, addValue, monitorByStaffIds, vehicle);
  });
}

// ---- goals

using GoalRules::CurrentGoal;

static void addNotice(int notifyType, const CurrentGoal& goal, int showNum) {
  using namespace PellixStatic;
  constexpr int kindsWithNotices[] = {TYPE_MAIN, TYPE_ROLE, TYPE_DAILY, TYPE_FEEDER, TYPE_CUSTOMER};
  if (std::ranges::count(kindsWithNotices, goal.kind))
    Tasks::addNotify(
        make<TaskNotify_Data>(notifyType, goal.kind, goal.staffId, goal.customerId, showNum, goal.task->monitorValue));
}

// Shows the player that a goal has changed. `progress` is the number to show.
static void announceProgress(const UserBean& player, const CurrentGoal& goal, int progress) {
  addNotice(TaskNotify_Data::TYPE_PROGRESS, goal, progress);
  const PomTask& task = *goal.task;
  if (task.isNotFinish()) return;
  if (goal.kind == GoalRules::kAchievement) return Banners::showAchieveNotify(goal.task.as<PomTaskAchievement>());
  if (goal.kind == PellixStatic::TYPE_DAILY)
    Banners::showNotifyNoIcon(textOf(TaskText::moreActivity) +
                              std::to_string(Task_DailyDef::datas[task.templateId]->Vitality));
  if (player.isTaskChildAllFinish(goal.kind, goal.staffId))
    addNotice(TaskNotify_Data::TYPE_FINISH, goal, task.nowValue);
}

void UserBean::updateTotals() {
  guarded("出现异常", [&] {
    for (const CurrentGoal& goal : GoalRules::allGoals(*gameData, {}))
      if (GoalRules::updateTotal(*goal.task, *gameData)) announceProgress(*this, goal, goal.task->nowValue);
    countFinishedGoals();
    girls.openEarnedStories();
  });
}

void UserBean::changMonitor(int taskType, const Ref<PomTask>& task, int monitorType, int monitorDoType, int itemType,
                            int itemId, int addValue, int staffId, int customerId) {
  const bool isTotal = monitorDoType == Statics::MTYPE_DOTYPE_MAXVALUE;
  const Action action{monitorType, addValue, itemId, staffId, isTotal, itemType};
  if (!isTotal && monitorDoType != Statics::MTYPE_DOTYPE_ADD) {
    if (GoalRules::watches(*task, action)) Log::write(Log::normal, "未知的统计方式   什么鬼？");
  } else if (GoalRules::count(*task, action)) {
    announceProgress(*this, {taskType, task, staffId, customerId}, isTotal ? addValue : task->nowValue);
  }
}

static void countFor(UserBean& player, const GoalRules::CurrentGoals& goals, int monitorType, int monitorDoType,
                     int itemType, int itemId, int addValue) {
  for (const auto& [kind, task, staffId, customerId] : goals)
    player.changMonitor(kind, task, monitorType, monitorDoType, itemType, itemId, addValue, staffId, customerId);
}

void UserBean::changedAchievement(int monitorType, int monitorDoType, int itemType, int itemId, int addValue) {
  countFor(*this, GoalRules::achievementGoals(*gameData), monitorType, monitorDoType, itemType, itemId, addValue);
}

void UserBean::changedMission(int monitorType, int monitorDoType, int itemType, int itemId, int addValue,
                              const List<int>& byStaffIds) {
  countFor(*this, GoalRules::taskGoals(*gameData, byStaffIds), monitorType, monitorDoType, itemType, itemId, addValue);
}

void UserBean::changeActive(int monitorType, int monitorDoType, int itemType, int itemId, int addValue) {
  countFor(*this, GoalRules::activityGoals(*gameData), monitorType, monitorDoType, itemType, itemId, addValue);
}

void UserBean::countFinishedGoals() {
  using namespace PellixStatic;
  GameDataTaskBlock& tasks = *getMissions();
  GoalRules::finishWishes(tasks);
  const GoalRules::CurrentGoals goals = GoalRules::taskGoals(*gameData, {});
  const auto countOf = [&](int kind, int status) {
    return int(
        std::ranges::count_if(goals, [=](auto& goal) { return goal.kind == kind && goal.task->status == status; }));
  };
  achieveFinishFlag = 0;
  for (const CurrentGoal& goal : GoalRules::achievementGoals(*gameData))
    achieveFinishFlag +=
        goal.task->isFinish() && GoalRules::isAchievementOpen(tasks, *AchievementDef::datas[goal.task->templateId]);
  mainTaskFinishCount = tasks.mainline && isThreadTaskUnlock() && countOf(TYPE_MAIN, PomTask::NOT_FINISH) == 0;
  staffTaskFinishCount = countWith(tasks.claimStaffTaskList, [](auto& commission) { return commission.isFinish(); });
  customerFinishCount = countWith(tasks.customerTaskList, [](auto& wishes) { return wishes.isChildsFinish(); });
  contractFinishCount = gameData->contractBlock->isWeekFull() ? 0 : countOf(TYPE_CONTRACT, PomTask::FINISHED);
  branchTaskFinishCount = countOf(TYPE_FEEDER, PomTask::FINISHED);
  deilyTaskFinishCount = Tasks::countDailyChests();
}

void UserBean::changedContest(int monitorType, int, int itemType, int itemId, int addValue, const List<int>& byStaffIds,
                              int vehicle) {
  const Action action{
      .monitorType = monitorType, .amount = addValue, .id = itemId, .itemType = itemType, .vehicle = vehicle};
  ActivityRules::countForContest(*gameData, action, byStaffIds);
}

}  // namespace game
