#include "model/rules/goal_rules.h"

#include <algorithm>

#include "defs/numbers/monitors.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/player/player.h"

namespace game::GoalRules {

// ---- counting

bool watches(const PomTask& goal, const Action& action) {
  return goal.monitorType == action.monitorType && (goal.itemType == -1 || goal.itemType == action.itemType) &&
         (goal.itemId == -1 || goal.itemId == action.id);
}

void finishGoal(PomTask& goal) {
  goal.nowValue = goal.monitorValue;
  goal.status = PomTask::FINISHED;
}

static void setValue(PomTask& goal, int64_t value) {
  if (value >= goal.monitorValue) return finishGoal(goal);
  goal.nowValue = int(std::max<int64_t>(value, INT32_MIN));
}

bool count(PomTask& goal, const Action& action, const GameData& data) {
  const bool isRecount = action.monitorType == Monitor::nothing;
  if (!goal.isNotFinish() || (!isRecount && !watches(goal, action))) return false;
  if (!isRecount && !action.isTotal) {
    setValue(goal, goal.nowValue + action.amount);
    return true;
  }
  const auto total = isRecount ? totalInRecord(data, goal.monitorType, goal.itemId) : std::optional(action.amount);
  if (!total || *total <= goal.nowValue) return false;
  setValue(goal, *total);
  return true;
}

int pointsOfTheDay(const GameDataTaskBlock& tasks) {
  int points = 0;
  for (const auto& task : tasks.dailies)
    if (task->isFinish() && task->templateId >= 0 && task->templateId < Task_DailyDef::datas.size())
      points += Task_DailyDef::datas[task->templateId]->Vitality;
  return points;
}

// ---- achievements

bool isAchievementOpen(const GameDataTaskBlock& tasks, const AchievementDefBean& row) {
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
  for (const auto& crown : tasks.achievementHistories)
    if (crown->templateId == groupId && (!highest || crown->level > highest->level)) highest = crown;
  if (highest) return highest;
  highest = make<PomAchievementHistory>();
  highest->templateId = groupId;
  highest->level = -1;
  tasks.achievementHistories.add(highest);
  return highest;
}

int crownReached(const AchievementGroupBean& group, int achieved) {
  int crown = group.CrownNumber.size() - 1;
  while (crown >= 0 && group.CrownNumber[crown] > achieved) --crown;
  return crown;
}

int piecesOfOutfit(int monitorType) {
  return int(std::ranges::count(kOutfitPieces, monitorType, &OutfitPiece::monitorType));
}

// ---- the check-in

int makeUpPrice(const UserData& user) {
  constexpr int step = 20;
  return (user.recheck_time + 1) * step;
}

// ---- the contract

Rows<Contract_RewardBean> levelsOf(const PomContract& contract) {
  return rowsWith(Contract_RewardDef::datas, [&](auto& level) { return level.Phase == contract.phase; });
}

Ref<RewardBean> rewardOnTrack(const Contract_RewardBean& level, int track) {
  constexpr int typeIdAndCount = 3;
  const std::string& text = *std::array{&level.NormalReward, &level.ContractReward1, &level.ContractReward2}.at(track);
  return text == "null" ? nullptr : make<RewardBean>(text, typeIdAndCount);
}

List<int> claimedOnTrack(const PomContract& contract, int track) {
  return std::array{contract.normalRewardedList, contract.contractRewarded1List, contract.contractRewarded2List}.at(
      track);
}

bool isClaimable(const PomContract& contract, const Contract_RewardBean& level, int track) {
  return contract.getLevel() >= level.Lv && !claimedOnTrack(contract, track).contains(level.Id) &&
         rewardOnTrack(level, track);
}

int claimableCount(const PomContract& contract, const Contract_RewardBean& level) {
  int count = 0;
  for (int track = 0; track < kTracks; ++track) count += isClaimable(contract, level, track);
  return count;
}

}  // namespace game::GoalRules
