// A player's record: tasks, achievements, activities.
#pragma once
#include "model/beans/counters.h"
#include "model/beans/tasks/goals.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomActive;

struct GameDataTaskBlock : GameDataBaseBlock {
  int64_t lastClearActiveTaskTime = 0;
  List<int> clearActiveTaskIds;  // chests for activity points that were opened
  int activeNum = 0;             // activity points of this week, without today's
  int64_t lastSyncDailyTaskTime = 0;
  Ref<PomTaskMainline> mainline;  // the present chapter of the main line
  List<Ref<PomTask>> dailies;
  List<Ref<PomTaskAchievement>> achievementTasks;  // achievements that the player hasn't reached yet
  // The highest crown that was claimed, for each group of achievements.
  List<Ref<PomAchievementHistory>> achievementHistories;
  List<Ref<PomActive>> actives;
  List<Ref<PomTaskStaff>> staffTaskPool;                          // commissions that girls offer
  List<Ref<PomTaskStaff>> claimStaffTaskList;                     // commissions that the player has accepted
  Ref<PomDailyTimes> claimStaffTaskNum = make<PomDailyTimes>();   // commissions that were accepted today
  Ref<PomDailyTimes> showStaffTaskNum = make<PomDailyTimes>();    // commissions that girls have offered today
  Ref<PomDailyTimes> removeStaffTaskNum = make<PomDailyTimes>();  // commissions that were refused today
  List<Ref<PomTask>> branchTaskList;                              // side tasks that the player can do now
  List<int> overBranchTaskIdList;                                 // side tasks whose reward was claimed
  List<Ref<PomTaskCustomer>> customerTaskList;                    // tasks of special guests
  Ref<PomSecretOrder> secretOrder = make<PomSecretOrder>();       // what the mystery visitor wants

  bool isOverBranch(int taskId) const { return overBranchTaskIdList.contains(taskId); }
  void addBranchTask(const Ref<PomTask>& task);  // does nothing if the task is open already
  void finishBranchTask(const Ref<PomTask>& task);
  void takeCommission(Ref<PomTaskStaff> offer, int64_t now);  // also replaces an expired one of the same girl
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
