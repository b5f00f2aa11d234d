// The tasks of a day, and the chests that their points open every day and every week.
#include "defs/numbers/monitors.h"
#include "model/player/blocks/tasks.h"
#include "protocol/gifts.h"
#include "protocol/tasks.h"
#include "server/tasks/goals.h"

namespace game::server {

static void closeChests(Account& account, const Rows<Task_Daily_VitalityBean>& chests, int points,
                        const std::string& ended) {
  GameDataTaskBlock& tasks = tasksOf(account);
  Items unfetched;
  for (const auto& chest : chests) {
    const bool isOpened = tasks.clearActiveTaskIds.remove(chest->ID);
    if (!isOpened && points >= chest->MonitorValue) addUp(unfetched, drawn(chest->rewardList));
  }
  sendUnfetched(account, ended, unfetched);
  tasks.lastClearActiveTaskTime = Clock::now();
}

static void closeDaysChests(Account& account) {
  closeChests(account, Task_Daily_VitalityDef::dailyDatas, GoalRules::pointsOfTheDay(tasksOf(account)),
              "那天的活跃任务");
}

static void dealDailies(Account& account) {
  GameDataTaskBlock& tasks = tasksOf(account);
  tasks.dailies = {};
  for (const auto& row : oneOfEachGroup(Task_DailyDef::datas, account.level()))
    tasks.dailies.add(goalFrom(*row, row->ID));
  tasks.lastSyncDailyTaskTime = Clock::now();
}

// Sunday's points still count for the old week.
static void turnWeekOfPoints(Account& account) {
  GameDataTaskBlock& tasks = tasksOf(account);
  closeChests(account, Task_Daily_VitalityDef::weekDatas, GoalRules::pointsOfTheWeek(tasks), "那周的活跃任务");
  closeDaysChests(account);
  tasks.activeNum = 0;
  tasks.dailies = {};
}

static void turnDayOfPoints(Account& account) {
  GameDataTaskBlock& tasks = tasksOf(account);
  closeDaysChests(account);
  tasks.activeNum = GoalRules::pointsOfTheWeek(tasks);
  dealDailies(account);
}

static void dealFirstDailies(Account& account) {
  if (tasksOf(account).dailies.empty()) dealDailies(account);
}

static void sendDailies(Account& account, X11205Request&, X11205Response& reply) {
  const GameDataTaskBlock& tasks = tasksOf(account);
  reply.lastSyncDailyTaskTime = tasks.lastSyncDailyTaskTime;
  reply.dailies = tasks.dailies;
  reply.clearActiveTaskIds = tasks.clearActiveTaskIds;
  reply.activeNum = tasks.activeNum;
}

static void openChest(Account& account, X11204Request& request, X11204Response& reply) {
  GameDataTaskBlock& tasks = tasksOf(account);
  const auto& chest = needRow(Task_Daily_VitalityDef::datas, request.taskId, X11204Response::ERROR_NO_TASK);
  need(!tasks.clearActiveTaskIds.contains(chest.ID), X11204Response::ERROR_IS_REWARDED);
  const bool isWeekly = chest.MonitorType == Monitor::weekPoints;
  const int points = isWeekly ? GoalRules::pointsOfTheWeek(tasks) : GoalRules::pointsOfTheDay(tasks);
  need(points >= chest.MonitorValue, X11204Response::ERROR_LOW_LIVENESS);
  tasks.clearActiveTaskIds.add(chest.ID);
  reply.rewards = grant(account, chest.rewardList).rewards;
}

static void claimDaily(Account& account, X11206Request& request, X11206Response& reply) {
  PomTask& task = need(goalIn(tasksOf(account).dailies, request.taskId), X11206Response::ERROR_NO_TASK);
  need(task.isFinish(), X11206Response::ERROR_TASK_NOT_FINISH);
  const auto& row = needRow(Task_DailyDef::datas, request.taskId, X11206Response::ERROR_NO_TASK_TEMPLATE);
  task.status = PomTask::REWARDED;
  reply.rewards = grant(account, row.rewardList).rewards;
}

static const Answers dailies = {
    serve(sendDailies),
    serve(openChest),
    serve(claimDaily),
    when(Moment::loaded, forPlayers(dealFirstDailies)),
    when(Moment::newWeek, forPlayers(turnWeekOfPoints)),
    when(Moment::newDay, forPlayers(turnDayOfPoints)),
    // Nothing is left for these two requests: levels are rewarded when they are reached, and points by the chests.
    serve([](Account&, GetLevelRewardRequest&, GetLevelRewardResponse&) { refuse(Response::ERROR_NOT_AVAILABLE); }),
    serve([](Account&, GetDailyActiveRewardRequest&, GetDailyActiveRewardResponse&) {
      refuse(Response::ERROR_NOT_AVAILABLE);
    }),
};

}  // namespace game::server
