// How a goal counts. Features tell their deeds with `did`; what can be read off a player's record (his level, his
// tables) needs no telling. Whoever keeps goals of his own, as activities do, counts them with these.
#pragma once
#include "defs/numbers/monitors.h"
#include "model/rules/goal_rules.h"
#include "server/answers.h"

namespace game::server {

bool isTotal(int monitorType);  // its deeds tell how it stands, and don't add up

void countDeed(PomTask& goal, const Deed& deed);
void readStanding(PomTask& goal, Account& account);              // before it is shown or judged
int64_t doneSoFar(const Account& account, const PomTask& goal);  // since his first day
void finishGoal(PomTask& goal);

// From a row of any table of goals.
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
  } else {
    goal->statisticsType =
        isTotal(row.MonitorType) ? Statics::MONITOR_STATISTICS_TYPE_MONDIFY : Statics::MONITOR_STATISTICS_TYPE_ADD;
  }
  return goal;
}

template <class Goal>
Ref<Goal> goalIn(const List<Ref<Goal>>& goals, int templateId) {
  return firstRow(goals, [=](auto& goal) { return goal.templateId == templateId; });
}

// One of each group, of the rows that suit his level.
template <class Row>
Rows<Row> oneOfEachGroup(const Rows<Row>& rows, int level) {
  std::map<int, Rows<Row>> groups;
  for (const auto& row : rows)
    if (row->MonitorType != 0 && row->LowerLevel <= level && level <= row->UpperLevel) groups[row->Group].add(row);
  Rows<Row> chosen;
  for (const auto& [group, candidates] : groups) chosen.add(anyRow(candidates));
  return chosen;
}

// ---- rewards

// What he has reached and not fetched by the end of `what` comes by mail. He may have been called away.
void sendUnfetched(Account& account, const std::string& what, const Items& due);

// ---- all the lists of this folder

inline GameDataTaskBlock& tasksOf(Account& account) { return *account.data->taskBlock; }
bool isMainLineOpen(Account& account);  // its thread waits for no level
void readStandings(Account& account);

// The town's own people have no goals.
inline Steps<Account&>::Step forPlayers(void (*step)(Account&)) {
  return [step](Account& account) {
    if (!account.isOfTheTown()) step(account);
  };
}

}  // namespace game::server
