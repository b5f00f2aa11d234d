// Each report updates all open goals. The server counts them, too; with this copy the screens can show progress at
// once.
#include <cmath>

#include "api/activity.h"
#include "api/pop_ups.h"
#include "api/tasks.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/tasks.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/beans/tasks/activity.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/family.h"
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
    if (monitorType == Monitor::nothing)
      girls.openEarnedStories();
    else
      girls.refreshStaffStory(monitorType, itemId, addValue);
    changedContest(monitorType, doType, itemType, itemId, addValue, monitorByStaffIds, vehicle);
  });
}

// ---- one goal

static constexpr int kActivityGoal = -1, kAchievement = 100;  // values for `taskType` beside the types of tasks

static bool hasNotices(int taskType) {
  using namespace PellixStatic;
  return taskType == TYPE_MAIN || taskType == TYPE_ROLE || taskType == TYPE_DAILY || taskType == TYPE_FEEDER ||
         taskType == TYPE_CUSTOMER;
}

void UserBean::changMonitor(int taskType, const Ref<PomTask>& task, int monitorType, int monitorDoType, int itemType,
                            int itemId, int addValue, int staffId, int customerId) {
  const bool isTotal = monitorDoType == Statics::MTYPE_DOTYPE_MAXVALUE;
  const Action action{monitorType, addValue, itemId, staffId, isTotal, itemType};
  if (!isTotal && monitorDoType != Statics::MTYPE_DOTYPE_ADD) {
    if (GoalRules::watches(*task, action)) Log::write(Log::normal, "未知的统计方式   什么鬼？");
    return;
  }
  if (!GoalRules::count(*task, action, *gameData)) return;
  const auto notify = [&](int notifyType, int showNum) {
    if (hasNotices(taskType))
      Tasks::addNotify(make<TaskNotify_Data>(notifyType, taskType, staffId, customerId, showNum, task->monitorValue));
  };
  notify(TaskNotify_Data::TYPE_PROGRESS, isTotal ? addValue : task->nowValue);
  if (task->isNotFinish()) return;
  if (taskType == kAchievement) return Banners::showAchieveNotify(task.as<PomTaskAchievement>());
  if (taskType == PellixStatic::TYPE_DAILY)
    Banners::showNotifyNoIcon(textOf(TaskText::moreActivity) +
                              std::to_string(Task_DailyDef::datas[task->templateId]->Vitality));
  if (isTaskChildAllFinish(taskType, staffId)) notify(TaskNotify_Data::TYPE_FINISH, task->nowValue);
}

// ---- goals of each kind

// Whether the tables have the goal. A newer server can send goals that they don't have; these are ignored.
template <class Row>
static bool isKnownGoal(const PomTask& task, const Rows<Row>& table) {
  return task.templateId >= 0 && task.templateId < table.size();
}

void UserBean::changedAchievement(int monitorType, int monitorDoType, int itemType, int itemId, int addValue) {
  achieveFinishFlag = 0;
  for (const auto& goal : getAchievement()) {
    if (!isKnownGoal(*goal, AchievementDef::datas)) continue;
    changMonitor(kAchievement, goal, monitorType, monitorDoType, itemType, itemId, addValue, -1, -1);
    if (!goal->isFinish()) continue;
    const int before = AchievementDef::datas[goal->templateId]->UnlockID;
    const auto earlier = getAchievement(before);
    if (before == -1 || (earlier && earlier->isRewarded())) ++achieveFinishFlag;
  }
}

void UserBean::changedMission(int monitorType, int monitorDoType, int itemType, int itemId, int addValue,
                              const List<int>& byStaffIds) {
  using namespace PellixStatic;
  constexpr int branchesFromLevel = 15;
  struct Tally {
    int open = 0, finished = 0;
  };
  const auto advance = [&](int taskType, const auto& tasks, const auto& table, int staffId = -1, int customerId = -1) {
    Tally tally;
    for (const auto& task : tasks) {
      if (!isKnownGoal(*task, table)) continue;
      changMonitor(taskType, task, monitorType, monitorDoType, itemType, itemId, addValue, staffId, customerId);
      tally.open += task->isNotFinish();
      tally.finished += task->isFinish();
    }
    return tally;
  };
  mainTaskFinishCount = deilyTaskFinishCount = staffTaskFinishCount = 0;
  branchTaskFinishCount = customerFinishCount = contractFinishCount = 0;

  if (getMissions()->getMainline() && isThreadTaskUnlock())
    mainTaskFinishCount = advance(TYPE_MAIN, getMissionMainType(), Task_Thread_ChildsDef::datas).open == 0;
  for (const auto& errand : getMissionStaffType()) {
    if (byStaffIds.contains(errand->staffId)) advance(TYPE_ROLE, errand->tasks, Task_StaffsDef::datas, errand->staffId);
    if (errand->isFinish()) ++staffTaskFinishCount;
  }
  for (const auto& wishes : getMissions()->customerTaskList) {
    advance(TYPE_CUSTOMER, wishes->tasks, Task_Customer_ChildsDef::datas, -1, wishes->customerId);
    if (wishes->isChildsFinish()) ++customerFinishCount;
  }
  if (const GameDataContractBlock& contracts = *gameData->contractBlock; contracts.getnowindex() != -1) {
    const int finished = advance(TYPE_CONTRACT, contracts.taskList, Contract_TaskDef::datas).finished;
    if (!contracts.isWeekFull()) contractFinishCount = finished;
  }
  advance(TYPE_DAILY, getMissionDailyType(), Task_DailyDef::datas);
  if (ownPlayer().getRestaurantLevel() >= branchesFromLevel)
    branchTaskFinishCount = advance(TYPE_FEEDER, getMissionBranchType(), Task_BranchDef::datas).finished;
  deilyTaskFinishCount += Tasks::countDailyChests();

  const auto mission = gameData->familyBlock->familyMission;
  if (mission->templateId != -1 && ServerTime::now() < mission->overTime)
    changMonitor(TYPE_FAMILY, mission, monitorType, monitorDoType, itemType, itemId, addValue, -1, -1);
}

void UserBean::changeActive(int monitorType, int monitorDoType, int itemType, int itemId, int addValue) {
  for (const auto& activity : getMissions()->actives) {
    if (!activity->isInActiveTime()) continue;
    for (const auto& reward : activity->rewardList) {
      if (!reward->isInActiveTime()) break;  // the rewards after it wait for this one
      if (reward->reward_type != PomActiveReward::REWARD_TYPE_MONITOR) continue;
      for (const auto& goal : reward->monitors)
        changMonitor(kActivityGoal, goal, monitorType, monitorDoType, itemType, itemId, addValue, -1, -1);
    }
  }
}

// ---- the contest

// Contest tasks treat every value as an amount, never as a total.
void UserBean::changedContest(int monitorType, int, int itemType, int itemId, int addValue, const List<int>& byStaffIds,
                              int vehicle) {
  const GameDataContestBlock& contest = *gameData->contestBlock;
  const int64_t now = ServerTime::now();
  if (now > contest.createTime && now > contest.end_time && now < contest.next_time) return;
  for (const auto& task : contest.taskList)
    if (GoalRules::watches(*task, {monitorType, addValue, itemId, -1, false, itemType}))
      ActivityRules::advanceContestTask(*task, addValue, *gameData, byStaffIds, vehicle);
}

}  // namespace game
