// Achievements, and the crowns of their groups.
#include "model/beans/lists.h"
#include "model/player/blocks/tasks.h"
#include "protocol/tasks.h"
#include "server/tasks/goals.h"

namespace game::server {

// Adds the achievements that the record doesn't have yet.
static void addAchievements(Account& account) {
  auto& achievements = tasksOf(account).achievementTasks;
  for (const auto& row : AchievementDef::datas) {
    // Achievements that the player has are left alone, so their progress survives and this can run
    // at every loading. Rows with MonitorType 0 never get into the record.
    if (row->MonitorType == 0 || goalIn(achievements, row->ID)) continue;
    achievements.add(goalFrom<PomTaskAchievement>(*row, row->ID));
    // Copied when the achievement is added. A later change in the table doesn't reach records that
    // are already there, as the loop skips them.
    achievements.last()->name = row->Name;
    achievements.last()->desc = row->Desc;
    achievements.last()->group = row->Group;
    achievements.last()->icon = row->Icon;
  }
}

static void claimAchievement(Account& account, X11210Request& request, X11210Response& reply) {
  const AchievementDefBean& row = needRow(AchievementDef::datas, request.achiTaskId, X11210Response::ERROR_NO_TASK);
  // The row can exist without a goal in the player's record, for instance when its MonitorType is
  // 0; the answer is then the same as for an unknown id.
  PomTask& goal = need(goalIn(tasksOf(account).achievementTasks, row.ID), X11210Response::ERROR_NO_TASK);
  need(!goal.isRewarded(), X11210Response::ERROR_IS_REWARDED);
  need(goal.isFinish(), X11210Response::ERROR_TASK_NOT_FINISH);
  // Being finished isn't enough: an achievement can be complete while it is still locked, and then
  // it can't be claimed yet.
  need(GoalRules::isAchievementOpen(tasksOf(account), row), X11210Response::ERROR_IS_LOCK);
  // This status is what the isRewarded check above goes by, so a second claim is refused.
  goal.status = PomTask::REWARDED;
  reply.rewards = grant(account, row.finishReward).rewards;
}

// Gives the highest crown that the player has reached, and all lower ones not claimed yet.
static void claimCrown(Account& account, X11211Request& request, X11211Response& reply) {
  GameDataTaskBlock& tasks = tasksOf(account);
  const auto& group = needRow(AchievementGroupDef::datas, request.achiGroupId, X11211Response::ERROR_NO_TASK);
  const int reached = reply.achiGroupLevel = GoalRules::crownReached(group, GoalRules::achievedIn(tasks, group.ID));
  // A reference into the player's record, not a copy: the loop below raises the stored level
  // through it. With a copy, the same crowns could be claimed again.
  int& claimed = GoalRules::highestCrownOf(tasks, group.ID)->level;
  // A negative level means that no crown has been reached yet.
  need(reached >= 0, X11211Response::ERROR_TASK_NOT_FINISH);
  need(reached > claimed, X11211Response::ERROR_IS_REWARDED);
  // With `claimed` at 0 and `reached` at 2, the loop adds the rewards of crowns 1 and 2 and leaves
  // the record at 2. They are then granted together.
  RewardList due;
  while (claimed < reached) due.add(group.rewardBean[++claimed]);
  const Granted granted = grant(account, due);
  reply.rewards = granted.rewards;
  reply.modifyFurnitures = granted.furnitures;
}

// Loading an account also runs addAchievements, so claims find goals for achievements that are new
// in the table.
static const Answers achievements = {
    serve(claimAchievement),
    serve(claimCrown),
    when(Moment::loaded, forPlayers(addAchievements)),
};

}  // namespace game::server
