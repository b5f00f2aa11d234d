// The player's progress in tasks and achievements.
#include "defs/numbers/pellix_static.h"
#include "defs/rows/tasks.h"
#include "model/beans/tasks/goals.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/goal_rules.h"
#include "player/user_bean.h"

namespace game {

// ---- tasks

List<Ref<PomTaskChild>> UserBean::getMissionMainType() const {
  const auto mainline = getMissions()->getMainline();
  // Without a main line the list is empty, which isTaskChildAllFinish takes as all finished.
  return mainline ? mainline->getChilds() : List<Ref<PomTaskChild>>();
}

List<Ref<PomTaskStaff>> UserBean::getMissionStaffType() const { return getMissions()->getClaimStaffTaskList(); }
List<Ref<PomTask>> UserBean::getMissionDailyType() const { return getMissions()->dailies; }
List<Ref<PomTask>> UserBean::getMissionBranchType() const { return getMissions()->branchTaskList; }

bool UserBean::isTaskChildAllFinish(int taskType, int staffId) const {
  // True for an empty list too, as it looks for an open task and finds none.
  const auto noneOpen = [](const auto& tasks) {
    return !anyWith(tasks, [](auto& task) { return task.isNotFinish(); });
  };
  if (taskType == PellixStatic::TYPE_MAIN) return noneOpen(getMissionMainType());
  if (taskType == PellixStatic::TYPE_DAILY) return noneOpen(getMissionDailyType());
  // Main and daily tasks ignore staffId; types other than these and TYPE_ROLE are never reported
  // as finished.
  if (taskType != PellixStatic::TYPE_ROLE) return false;
  const auto errand = firstRow(getMissionStaffType(), [=](auto& taken) { return taken.staffId == staffId; });
  // A girl with no claimed task gives false, although an empty task list would give true.
  return errand && noneOpen(errand->tasks);
}

// Reads the record of ownPlayer(), so the level doesn't depend on whose bean this is called on.
int UserBean::getThreadTaskUnlockLv() const { return GoalRules::levelForMainLine(*ownPlayer().gameData); }

List<Ref<PomTaskAchievement>> UserBean::getAchievement() const { return getMissions()->achievementTasks; }

// ---- achievements and the contest

Ref<PomTaskAchievement> UserBean::getAchievement(int id) const {
  return firstRow(getAchievement(), [=](auto& goal) { return goal.templateId == id; });
}

int UserBean::getAchievementGroupCrown(int groupId) const { return GoalRules::achievedIn(*getMissions(), groupId); }

Ref<PomAchievementHistory> UserBean::getAchievementGroupMaxLevel(int groupId) {
  return GoalRules::highestCrownOf(*getMissions(), groupId);
}

// Added up from the tasks on each call, so there is no stored total to keep up to date; without
// tasks it is 0.
int UserBean::getContestScore() const {
  int score = 0;
  for (const auto& task : gameData->contestBlock->taskList) score += task->total_score;
  return score;
}

// ---- totals over all girls

void UserBean::updateStaffMonitor() { updateTotals(); }
// The girl passed in is ignored: a change to one girl updates the totals in the same way as
// updateStaffMonitor.
void UserBean::updateStaffProperty(const Ref<StaffBean>&) { updateTotals(); }

}  // namespace game
