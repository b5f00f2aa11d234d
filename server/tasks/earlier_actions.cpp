// The main line and its branches also count what the player did before a step was shown. So everything that they ask
// for is noted from the player's first day on.
#include "defs/rows/tasks.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"
#include "model/player/blocks/tasks.h"
#include "server/tasks/goals.h"
#include "server/town/new_player.h"

namespace game::server {

static std::string noteOf(int monitorType, int itemId) {
  return "did " + std::to_string(monitorType) + " " + std::to_string(itemId);
}

int64_t doneSoFar(const Account& account, const PomTask& goal) {
  return account.note(noteOf(goal.monitorType, goal.itemId));
}

static bool isAskedFor(int monitorType, int itemId) {
  const auto asks = [=](auto& row) { return row.MonitorType == monitorType && row.MonitorItemID == itemId; };
  return anyWith(Task_Thread_ChildsDef::datas, asks) || anyWith(Task_BranchDef::datas, asks);
}

static void noteAction(Account& account, const Action& action) {
  if (account.isOfTheTown() || action.isTotal) return;
  for (const int id : std::set{-1, action.id})  // a step with -1 asks for any item
    if (isAskedFor(action.monitorType, id)) account.notes[noteOf(action.monitorType, id)] += action.amount;
}

// The game never sends what the player does in the tutorial.
static void noteTutorial(Account& account) {
  if (!isTaught()) return;
  constexpr int strawberryCake = 0;
  for (const int monitor : {Monitor::batchesBegun, Monitor::guests}) noteAction(account, {monitor, 1, strawberryCake});
  noteAction(account, {Monitor::heatings});
}

// New tables may ask for actions that no step asked for before, and that weren't noted. Takes their number from the
// achievements, as far as these count the same.
static void noteAchieved(Account& account) {
  for (const auto& goal : tasksOf(account).achievementTasks) {
    const bool isCounted = goal->statisticsType != Statics::MONITOR_STATISTICS_TYPE_MONDIFY;
    if (!isCounted || goal->nowValue <= doneSoFar(account, *goal)) continue;
    if (isAskedFor(goal->monitorType, goal->itemId))
      account.notes[noteOf(goal->monitorType, goal->itemId)] = goal->nowValue;
  }
}

static const Answers earlierActions = {
    onAction(noteAction),
    when(Moment::created, forPlayers(noteTutorial)),
    when(Moment::loaded, forPlayers(noteAchieved)),
};

}  // namespace game::server
