// The player's progress in tasks and achievements.
#include <span>

#include "defs/numbers/pellix_static.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "model/beans/tasks/goals.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/goal_rules.h"
#include "player/user_bean.h"

namespace game {

// ---- tasks

List<Ref<PomTaskChild>> UserBean::getMissionMainType() const {
  const auto mainline = getMissions()->getMainline();
  return mainline ? mainline->getChilds() : List<Ref<PomTaskChild>>();
}

List<Ref<PomTaskStaff>> UserBean::getMissionStaffType() const { return getMissions()->getClaimStaffTaskList(); }
List<Ref<PomTask>> UserBean::getMissionDailyType() const { return getMissions()->dailies; }
List<Ref<PomTask>> UserBean::getMissionBranchType() const { return getMissions()->branchTaskList; }

bool UserBean::isTaskChildAllFinish(int taskType, int staffId) const {
  const auto noneOpen = [](const auto& tasks) {
    return !anyWith(tasks, [](auto& task) { return task.isNotFinish(); });
  };
  if (taskType == PellixStatic::TYPE_MAIN) return noneOpen(getMissionMainType());
  if (taskType == PellixStatic::TYPE_DAILY) return noneOpen(getMissionDailyType());
  if (taskType != PellixStatic::TYPE_ROLE) return false;
  const auto errand = firstRow(getMissionStaffType(), [=](auto& taken) { return taken.staffId == staffId; });
  return errand && noneOpen(errand->tasks);
}

int UserBean::getThreadTaskUnlockLv() const {
  const auto mainline = ownPlayer().getMissions()->getMainline();
  const auto chapter = mainline ? Task_ThreadDef::getBean(mainline->templateId) : nullptr;
  return chapter && ownPlayer().getRestaurantLevel() < chapter->UnlockLv ? chapter->UnlockLv : -1;
}

List<Ref<PomTaskAchievement>> UserBean::getAchievement() const { return getMissions()->achievementTasks; }

// ---- achievements and the contest

Ref<PomTaskAchievement> UserBean::getAchievement(int id) const {
  return firstRow(getAchievement(), [=](auto& goal) { return goal.templateId == id; });
}

int UserBean::getAchievementGroupCrown(int groupId) const { return GoalRules::achievedIn(*getMissions(), groupId); }

Ref<PomAchievementHistory> UserBean::getAchievementGroupMaxLevel(int groupId) {
  return GoalRules::highestCrownOf(*getMissions(), groupId);
}

int UserBean::getContestScore() const {
  int score = 0;
  for (const auto& task : gameData->contestBlock->taskList) score += task->total_score;
  return score;
}

// ---- totals over all girls

void UserBean::updateStaffMonitor() {
  // Reports how many girls have at least `lowest`, then how many have one more, and so on: one monitor for each step.
  const auto reportSteps = [&](std::span<const int> monitors, int lowest, auto measure) {
    for (const int monitor : monitors) {
      reportTotal({monitor, rowsWith(girls.staffList, [&](auto& girl) { return measure(girl) >= lowest; }).size()});
      ++lowest;
    }
  };
  const auto quality = [](const StaffBean& girl) { return girl.getQuality(); };

  reportTotal({Monitor::girls, gameData->staffList.size()});
  for (const auto& girl : girls.staffList) {
    reportTotal({Monitor::girlStar, girl->getStar(), girl->getId()});
    reportTotal({Monitor::girlQuality, girl->getQuality(), girl->getId()});
  }
  reportSteps(Monitor::girlsFromStar1, 1, [](const StaffBean& girl) { return girl.getStar(); });
  reportSteps({&Monitor::girlsOfTopQuality, 1}, PellixStatic::MAX_STAFF_QUALITY, quality);
  reportSteps(Monitor::girlsFromQuality2, 2, quality);
  reportSteps(Monitor::girlsFromRarity2, 2, [](const StaffBean& girl) { return girl.def->Rare; });
}

void UserBean::updateStaffProperty(const Ref<StaffBean>& staff) {
  const int charm = staff->getCharm(false), cook = staff->getCook(false), speed = staff->getSpeed(false);
  reportTotal({Monitor::girlLevel, staff->getLevel(), staff->getId()});
  reportTotal({Monitor::charm, charm});
  reportTotal({Monitor::cook, cook});
  reportTotal({Monitor::speed, speed});
  reportTotal({Monitor::energyLimit, FormulaHandle::getStaff_PowerLimit(staff->bean)});
  reportTotal({Monitor::bestCook, cook});
  reportTotal({Monitor::bestSpeed, speed});
  reportTotal({Monitor::bestCharm, charm});
}

}  // namespace game
