/*
 * Finds the price factor of a running theme sale, scores actions for the contest, and picks the
 * field that holds a ranking's score. For the contest, `GoalRules::watches` selects the tasks that
 * an action concerns, their progress wraps around at the target, and completed rounds become score
 * with a bonus on top. Progress and totals live in the contest block, which changes even though
 * `data` is const.
 */
#include "model/rules/activity_rules.h"

#include "defs/booking_time.h"
#include "defs/numbers/item_types.h"
#include "engine/values/numbers.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/contest.h"
#include "model/player/game_data.h"
#include "model/player/player.h"
#include "model/rules/goal_rules.h"

namespace game {

double ActivityRules::themeDiscount(const List<Ref<PomActive>>& activities, int themeId, int64_t now) {
  const auto sale = firstRow(activities, [=](auto& one) {
    // Both ends are exclusive, and a negative theme matches nothing, not even an activity that has
    // -1 for its theme.
    return themeId >= 0 && one.discountThemeId == themeId && one.activeStartTime < now && now < one.activeEndTime;
  });
  return sale ? sale->discountThemeNum : noDiscount;
}

// ---- the contest

static bool earnsContestBonus(const PomTaskContest& task, const GameData& data, int staffId) {
  if (task.type == Statics::TYPE_STAFF) return staffId == task.typeId;
  const auto girl = data.getStaffById(staffId);
  if (!girl) return false;
  switch (task.type) {
    case Statics::TYPE_DRESS: return girl->clothId == task.typeId;
    case Statics::TYPE_HEADWEAR: return girl->headwearId == task.typeId;
    case Statics::TYPE_FACEWEAR: return girl->facewearId == task.typeId;
    default: return false;
  }
}

// Returns the bonus to the score, as a fraction, for the right vehicle, girls or clothes.
static float contestBonus(const PomTaskContest& task, const GameData& data, const List<int>& byStaffIds, int vehicle) {
  // A vehicle gives its effect once, while fitting girls add up: three of them with an effect of
  // 0.1 give 0.3.
  if (task.type == Statics::TYPE_VEHICLE) return vehicle == task.typeId ? task.effect : 0;
  float share = 0;
  for (const int staffId : byStaffIds)
    if (earnsContestBonus(task, data, staffId)) share += task.effect;
  return share;
}

int ActivityRules::countForContest(const GameData& data, const Action& action, const List<int>& byStaffIds) {
  const GameDataContestBlock& contest = *data.contestBlock;
  const int64_t now = ServerTime::bookingTimeOrNow();
  // Actions in the break after `end_time` count for nothing; from `next_time` on they count again.
  if (now > contest.createTime && now > contest.end_time && now < contest.next_time) return 0;
  int gained = 0;
  for (const auto& task : contest.taskList) {
    if (!GoalRules::watches(*task, action)) continue;
    task->nowValue += int(action.amount);
    // A target of 0 must not be divided by. With a target of 5, 3 done and 9 more give 12, so 2
    // rounds, and 2 stay as progress.
    const int times = task->monitorValue == 0 ? 0 : task->nowValue / task->monitorValue;
    task->nowValue -= times * task->monitorValue;
    if (times <= 0) continue;
    const int score = task->score * times;
    const float bonus = contestBonus(*task, data, byStaffIds, action.vehicle);
    // Rounds the bonus up: 15 points with a bonus of 0.1 bring 17.
    const int withBonus = score + toInt(std::ceil(bonus * float(score)));
    task->total_score += withBonus;
    gained += withBonus;
  }
  return gained;
}

// ---- the rankings

int UserInfo::* scoreInLine(RankKind kind) {
  return std::array{&UserInfo::flower_score, &UserInfo::like_sum, &UserInfo::social_score, &UserInfo::cafe_score}.at(
      size_t(kind.group()));
}

int UserData::* scoreInRecord(RankKind kind) {
  constexpr std::array totals = {&UserData::flower, &UserData::like_sum, &UserData::socialPt, &UserData::cafeScore};
  constexpr std::array ofTheWeek = {&UserData::flower_week, &UserData::like_week, &UserData::social_week};
  // The rating has no weekly field, and `countsTheWeek` is false for it, so the shorter array is
  // not asked for it. Number 5 is group 1 and scope 2, which gives `like_week`.
  return kind.countsTheWeek() ? ofTheWeek.at(size_t(kind.group())) : totals.at(size_t(kind.group()));
}

}  // namespace game
