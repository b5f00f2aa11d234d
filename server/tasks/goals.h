// The player's goals. How they count is in model/rules/goal_rules.h, for game and server.
#pragma once
#include "defs/numbers/monitors.h"
#include "model/rules/goal_rules.h"
#include "server/answers.h"

namespace game::server {

using GoalRules::finishGoal;

int64_t doneSoFar(const Account& account, const PomTask& goal);  // since the player's first day

// Makes a goal from a row of any table of goals.
template <class Goal = PomTask, class Row>
Ref<Goal> goalFrom(const Row& row, int templateId) {
  const auto goal = make<Goal>();
  goal->createTime = Clock::now();
  goal->templateId = templateId;
  goal->monitorType = row.MonitorType;
  goal->monitorValue = row.MonitorValue;
  goal->itemId = row.MonitorItemID;
  if constexpr (requires { row.StatisticsType; }) {
    goal->statisticsType = row.StatisticsType;
    goal->itemType = row.MonitorItemType;
  }
  return goal;
}

template <class Goal>
Ref<Goal> goalIn(const List<Ref<Goal>>& goals, int templateId) {
  return firstRow(goals, [=](auto& goal) { return goal.templateId == templateId; });
}

// Chooses one row of each group, from those for the player's level.
template <class Row>
Rows<Row> oneOfEachGroup(const Rows<Row>& rows, int level) {
  std::map<int, Rows<Row>> groups;
  for (const auto& row : rows)
    if (row->MonitorType != 0 && row->LowerLevel <= level && level <= row->UpperLevel) groups[row->Group].add(row);
  Rows<Row> chosen;
  for (const auto& [group, candidates] : groups) chosen.add(randomRow(candidates));
  return chosen;
}

// ---- rewards

// Mails rewards that the player had reached but not claimed at the end of `what`.
void sendUnfetched(Account& account, const std::string& what, const Items& due);

// ---- for all lists in this folder

inline GameDataTaskBlock& tasksOf(Account& account) { return *account.data->taskBlock; }

// Skips the town's own characters, who have no goals.
inline Steps<Account&>::Step forPlayers(void (*step)(Account&)) {
  return [step](Account& account) {
    if (!account.isOfTheTown()) step(account);
  };
}

}  // namespace game::server
