/*
 * Collects the goals that are open at present, moves them forward, and tells what can be claimed
 * from achievements and the contract. The collected entries refer to the player's own goals, so
 * counting through them changes the record. Progress comes either from an action through `count`
 * or from the record through `updateTotal`, and both end in `setValue`, which finishes a goal at
 * its target. Collected goals may be finished already, so these two check the status themselves.
 */
#include "model/rules/goal_rules.h"

#include <algorithm>

#include "defs/booking_time.h"
#include "defs/numbers/pellix_static.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/activity.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/family.h"
#include "model/player/player.h"

namespace game::GoalRules {

// ---- which goals count what the player does now

// Adds the goals that are in the tables. A server can send others if its tables are newer.
template <class Goal, class Row>
static void add(CurrentGoals& all, const List<Ref<Goal>>& goals, const Rows<Row>& table, CurrentGoal whose) {
  for (const auto& goal : goals) {
    // `templateId` is the index of the row in the table, so an id outside it has no row to look
    // up.
    if (goal->templateId < 0 || goal->templateId >= table.size()) continue;
    // `whose` is the function's own copy and serves as a template: kind and owner stay, and the
    // task changes for each entry.
    whose.task = goal;
    all.push_back(whose);
  }
}

CurrentGoals achievementGoals(const GameData& data) {
  CurrentGoals all;
  add(all, data.taskBlock->achievementTasks, AchievementDef::datas, {kAchievement});
  return all;
}

static bool hasLapsed(const PomTaskStaff& commission) {
  // A commission lapses at the very moment of `overtime`, but a finished one does not lapse.
  return commission.overtime <= ServerTime::bookingTimeOrNow() && !commission.isFinish();
}

void dropLapsedCommissions(GameDataTaskBlock& tasks) { removeAllWith(tasks.claimStaffTaskList, hasLapsed); }

CurrentGoals taskGoals(const GameData& data, const List<int>& staffIds) {
  using namespace PellixStatic;
  const GameDataTaskBlock& block = *data.taskBlock;
  CurrentGoals all;
  // The check for null is needed, because `isMainLineOpen` is also true when there is no main
  // line.
  if (block.mainline && isMainLineOpen(data))
    add(all, block.mainline->childs, Task_Thread_ChildsDef::datas, {TYPE_MAIN});
  // Lapsed commissions are skipped here but stay in the list until `dropLapsedCommissions` removes
  // them.
  for (const auto& commission : block.claimStaffTaskList)
    if (staffIds.contains(commission->staffId) && !hasLapsed(*commission))
      add(all, commission->tasks, Task_StaffsDef::datas, {.kind = TYPE_ROLE, .staffId = commission->staffId});
  for (const auto& wishes : block.customerTaskList)
    add(all, wishes->tasks, Task_Customer_ChildsDef::datas, {.kind = TYPE_CUSTOMER, .customerId = wishes->customerId});
  if (data.contractBlock->getnowindex() != -1)
    add(all, data.contractBlock->taskList, Contract_TaskDef::datas, {TYPE_CONTRACT});
  add(all, block.dailies, Task_DailyDef::datas, {TYPE_DAILY});
  if (data.getRestaurantLevel() >= kBranchLevel) add(all, block.branchTaskList, Task_BranchDef::datas, {TYPE_FEEDER});
  const auto mission = data.familyBlock->familyMission;
  // A `templateId` of -1 means that there is no mission. This goal is added directly, without the
  // comparison with a table that `add` makes.
  if (mission->templateId != -1 && !mission->isOverAt(ServerTime::bookingTimeOrNow()))
    all.push_back({TYPE_FAMILY, mission});
  return all;
}

CurrentGoals activityGoals(const GameData& data) {
  CurrentGoals all;
  const int64_t now = ServerTime::bookingTimeOrNow();
  for (const auto& activity : data.taskBlock->actives) {
    // An activity still counts at its exact start and end, unlike a sale in
    // `ActivityRules::themeDiscount`.
    if (now < activity->activeStartTime || now > activity->activeEndTime) continue;
    for (const auto& reward : activity->rewardList) {
      if (!reward->isInActiveTime()) break;  // the rewards after it wait for this one
      if (reward->reward_type != PomActiveReward::REWARD_TYPE_MONITOR) continue;
      for (const auto& goal : reward->monitors) all.push_back({kActivityGoal, goal});
    }
  }
  return all;
}

CurrentGoals allGoals(const GameData& data, const List<int>& staffIds) {
  CurrentGoals all = achievementGoals(data);
  for (const CurrentGoals& more : {taskGoals(data, staffIds), activityGoals(data)})
    all.insert(all.end(), more.begin(), more.end());
  return all;
}

int levelForMainLine(const GameData& data) {
  const auto& line = data.taskBlock->mainline;
  const auto chapter = line ? Task_ThreadDef::getBean(line->templateId) : nullptr;
  // If the chapter opens at level 12, a player of level 10 gets 12 and one of level 12 gets -1. No
  // main line or no row for it also gives -1.
  return chapter && data.getRestaurantLevel() < chapter->UnlockLv ? chapter->UnlockLv : -1;
}

// ---- counting

bool watches(const PomTask& goal, const Action& action) {
  // In a goal, -1 for the type or the id accepts any item.
  return goal.monitorType == action.monitorType && (goal.itemType == -1 || goal.itemType == action.itemType) &&
         (goal.itemId == -1 || goal.itemId == action.id);
}

void finishGoal(PomTask& goal) {
  goal.nowValue = goal.monitorValue;
  goal.status = PomTask::FINISHED;
}

void finishWishes(GameDataTaskBlock& tasks) {
  for (const auto& wishes : tasks.customerTaskList)
    if (wishes->isChildsFinish()) wishes->status = PomTask::FINISHED;
}

static void setValue(PomTask& goal, int64_t value) {
  // Anything beyond the target is dropped here, so a large 64-bit value is not squeezed into
  // `nowValue`. The limit below does the same for very negative ones.
  if (value >= goal.monitorValue) return finishGoal(goal);
  goal.nowValue = int(std::max<int64_t>(value, INT32_MIN));
}

static bool raise(PomTask& goal, int64_t total) {
  // Totals never lower a goal: if it stands at 7 and the record now says 5, it stays at 7.
  if (total <= goal.nowValue) return false;
  setValue(goal, total);
  return true;
}

bool count(PomTask& goal, const Action& action) {
  if (!goal.isNotFinish() || !watches(goal, action)) return false;
  // With a target of 10 and 7 done, a total of 9 sets the goal to 9, while 9 single actions make
  // 16 and finish it at 10.
  if (action.isTotal) return raise(goal, action.amount);
  setValue(goal, goal.nowValue + action.amount);
  return true;
}

bool updateTotal(PomTask& goal, const GameData& data) {
  if (!goal.isNotFinish()) return false;
  const auto total = totalInRecord(data, goal.monitorType, goal.itemId);
  // There is no total for monitors that count actions; such a goal is left alone.
  return total && raise(goal, *total);
}

int pointsOfTheDay(const GameDataTaskBlock& tasks) {
  int points = 0;
  // Tasks without a row in the table bring no points, since `Vitality` is read from there.
  for (const auto& task : tasks.dailies)
    if (task->isFinish() && task->templateId >= 0 && task->templateId < Task_DailyDef::datas.size())
      points += Task_DailyDef::datas[task->templateId]->Vitality;
  return points;
}

// ---- achievements

bool isAchievementOpen(const GameDataTaskBlock& tasks, const AchievementDefBean& row) {
  // An `UnlockID` of -1 means that no other achievement comes first. Otherwise, finishing that one
  // is not enough; its reward must have been claimed.
  return row.UnlockID == -1 ||
         anyWith(tasks.achievementTasks, [&](auto& one) { return one.templateId == row.UnlockID && one.isRewarded(); });
}

int achievementsClaimed(const GameDataTaskBlock& tasks) {
  return countWith(tasks.achievementTasks, [](auto& one) { return one.isRewarded(); });
}

int achievedIn(const GameDataTaskBlock& tasks, int groupId) {
  return countWith(tasks.achievementTasks, [=](auto& one) { return one.group == groupId && !one.isNotFinish(); });
}

Ref<PomAchievementHistory> highestCrownOf(GameDataTaskBlock& tasks, int groupId) {
  Ref<PomAchievementHistory> highest;
  // On equal levels the earlier entry wins, as only a higher one replaces it.
  for (const auto& crown : tasks.achievementHistories)
    if (crown->templateId == groupId && (!highest || crown->level > highest->level)) highest = crown;
  if (highest) return highest;
  highest = make<PomAchievementHistory>();
  highest->templateId = groupId;
  // Lies below crown 0, and equals what `crownReached` returns for no crown.
  highest->level = -1;
  // The new entry joins the record, so the next call finds it instead of adding another.
  tasks.achievementHistories.add(highest);
  return highest;
}

// Searches down from the highest crown, so the numbers must rise. With 5, 10 and 20 needed, 12
// achievements give crown 1, counted from 0. An empty list gives -1.
int crownReached(const AchievementGroupBean& group, int achieved) {
  int crown = group.CrownNumber.size() - 1;
  while (crown >= 0 && group.CrownNumber[crown] > achieved) --crown;
  return crown;
}

int piecesOfOutfit(int monitorType) {
  // Counts the rows of the outfit: monitor 299 has two, so the result is 2.
  return int(std::ranges::count(kOutfitPieces, monitorType, &OutfitPiece::monitorType));
}

// ---- the check-in

int makeUpPrice(const UserData& user) {
  constexpr int step = 20;
  // The price rises with each use: 20 at a `recheck_time` of 0, 40 at 1, 60 at 2.
  return (user.recheck_time + 1) * step;
}

// ---- the contract

Rows<Contract_RewardBean> levelsOf(const PomContract& contract) {
  return rowsWith(Contract_RewardDef::datas, [&](auto& level) { return level.Phase == contract.phase; });
}

Ref<RewardBean> rewardOnTrack(const Contract_RewardBean& level, int track) {
  constexpr int typeIdAndCount = 3;
  // The array holds pointers, so that no text is copied. Its order must match the one in
  // `claimedOnTrack`, and `at` throws for a track outside 0 to 2.
  const std::string& text = *std::array{&level.NormalReward, &level.ContractReward1, &level.ContractReward2}.at(track);
  return text == "null" ? nullptr : make<RewardBean>(text, typeIdAndCount);
}

List<int> claimedOnTrack(const PomContract& contract, int track) {
  return std::array{contract.normalRewardedList, contract.contractRewarded1List, contract.contractRewarded2List}.at(
      track);
}

bool isClaimable(const PomContract& contract, const Contract_RewardBean& level, int track) {
  // The level must be reached and unclaimed, and this track must have a reward, which
  // `rewardOnTrack` shows by not returning null.
  return contract.getLevel() >= level.Lv && !claimedOnTrack(contract, track).contains(level.Id) &&
         rewardOnTrack(level, track);
}

int claimableCount(const PomContract& contract, const Contract_RewardBean& level) {
  int count = 0;
  for (int track = 0; track < kTracks; ++track) count += isClaimable(contract, level, track);
  return count;
}

}  // namespace game::GoalRules
