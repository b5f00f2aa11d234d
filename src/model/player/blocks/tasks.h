// A player's record: tasks, achievements, activities.
#pragma once
#include "model/beans/counters.h"
#include "model/beans/deeds/goals.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomActive;

struct GameDataTaskBlock : GameDataBaseBlock {
  int64_t lastClearActiveTaskTime = 0;
  List<int> clearActiveTaskIds;  // ids of the vitality reward rows already claimed since that reset
  int activeNum = 0;             // vitality points collected
  int64_t lastSyncDailyTaskTime = 0;
  Ref<PomTaskMainline> mainline;                          // the current main-line task with its child steps and status
  List<Ref<PomTask>> dailies;                             // today's daily tasks
  List<Ref<PomTaskAchievement>> achievementTasks;         // achievement tasks in progress
  List<Ref<PomAchievementHistory>> achievementHistories;  // highest level reached per achievement group
  List<Ref<PomActive>> actives;                           // the activities open for the player
  List<Ref<PomTaskStaff>> staffTaskPool;                  // staff commissions on offer
  List<Ref<PomTaskStaff>> claimStaffTaskList;             // staff commissions taken
  Ref<PomDailyTimes> claimStaffTaskNum = make<PomDailyTimes>();   // commissions taken today
  Ref<PomDailyTimes> showStaffTaskNum = make<PomDailyTimes>();    // commission offers revealed today
  Ref<PomDailyTimes> removeStaffTaskNum = make<PomDailyTimes>();  // commission offers refused today
  List<Ref<PomTask>> branchTaskList;                              // open branch tasks
  List<int> overBranchTaskIdList;                                 // template ids of finished branch tasks
  List<Ref<PomTaskCustomer>> customerTaskList;                    // tasks of special customers
  Ref<PomSecretOrder> secretOrder = make<PomSecretOrder>();       // the secret order: `resId`, `show`, `refreshTime`

  bool isOverBranch(int taskId) const { return overBranchTaskIdList.contains(taskId); }
  void addBranchTask(const Ref<PomTask>& task);  // does nothing if the task is open already
  void finishBranchTask(const Ref<PomTask>& task);
  Ref<PomTaskStaff> getClaimStaffTaskbyId(int staffId) const;
  Ref<PomTaskCustomer> getCustomerTask(int customerId) const;

  int64_t getLastClearActiveTaskTime() const { return lastClearActiveTaskTime; }
  void setLastClearActiveTaskTime(int64_t value) { lastClearActiveTaskTime = value; }
  List<int> getClearActiveTaskIds() const { return clearActiveTaskIds; }
  void setClearActiveTaskIds(const List<int>& value) { clearActiveTaskIds = value; }
  int getActiveNum() const { return activeNum; }
  void setActiveNum(int value) { activeNum = value; }
  int64_t getLastSyncDailyTaskTime() const { return lastSyncDailyTaskTime; }
  void setLastSyncDailyTaskTime(int64_t value) { lastSyncDailyTaskTime = value; }
  Ref<PomTaskMainline> getMainline() const { return mainline; }
  void setMainline(const Ref<PomTaskMainline>& value) { mainline = value; }
  List<Ref<PomTask>> getDailies() const { return dailies; }
  void setDailies(const List<Ref<PomTask>>& value) { dailies = value; }
  List<Ref<PomTaskAchievement>> getAchievementTasks() const { return achievementTasks; }
  void setAchievementTasks(const List<Ref<PomTaskAchievement>>& value) { achievementTasks = value; }
  List<Ref<PomAchievementHistory>> getAchievementHistories() const { return achievementHistories; }
  void setAchievementHistories(const List<Ref<PomAchievementHistory>>& value) { achievementHistories = value; }
  List<Ref<PomActive>> getActives() const { return actives; }
  void setActives(const List<Ref<PomActive>>& value) { actives = value; }
  List<Ref<PomTaskStaff>> getStaffTaskPool() const { return staffTaskPool; }
  void setStaffTaskPool(const List<Ref<PomTaskStaff>>& value) { staffTaskPool = value; }
  List<Ref<PomTaskStaff>> getClaimStaffTaskList() const { return claimStaffTaskList; }
  void setClaimStaffTaskList(const List<Ref<PomTaskStaff>>& value) { claimStaffTaskList = value; }
  Ref<PomDailyTimes> getClaimStaffTaskNum() const { return claimStaffTaskNum; }
  void setClaimStaffTaskNum(const Ref<PomDailyTimes>& value) { claimStaffTaskNum = value; }
  Ref<PomDailyTimes> getShowStaffTaskNum() const { return showStaffTaskNum; }
  void setShowStaffTaskNum(const Ref<PomDailyTimes>& value) { showStaffTaskNum = value; }
};

}  // namespace game
