// Which activities a player has today. They are part of the player's record, and each lasts from midnight to midnight.
#include "defs/numbers/monitors.h"
#include "defs/rows/activities.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/belongings/items.h"
#include "model/beans/counters.h"
#include "model/beans/lists.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "model/rules/activity_rules.h"
#include "protocol/account.h"
#include "server/activities/activities.h"
#include "server/tasks/goals.h"
#include "text/lan.h"

namespace game::server {

static const std::string kCameBack = "came back on", kLastVisit = "last visit";
static constexpr int kDaysOfAWeek = 7, kLongAbsence = 14;

// ---- when an activity runs

namespace {

struct Days {
  int first, end;  // `end` is the day after the last
  bool has(int day) const { return first <= day && day < end; }
};

}  // namespace

static Days weekFrom(int first) { return {first, first + kDaysOfAWeek}; }

static Days halfMonthOf(int day) {
  constexpr int firstHalf = 15;
  const int first = dayOf(startOfMonth(monthOf(day)));
  const int middle = first + firstHalf;
  return day < middle ? Days{first, middle} : Days{middle, dayOf(startOfMonth(monthOf(day) + 1))};
}

// Returns the days of the activity's current run, or none if it doesn't run on this day. For the roles `settled` and
// `rich` every activity runs every day.
static std::optional<Days> runOf(const ActivityDefBean& row, const Account& account, int day) {
  const bool seesAll = account.role() == Role::settled || account.role() == Role::rich;
  const Days week = weekFrom(dayOf(startOfWeek(weekOf(day))));
  const Days half = halfMonthOf(day);
  const Days opening = weekFrom(dayOf(account.note("registered")));
  const Days back = weekFrom(int(account.note(kCameBack)));
  const std::map<std::string_view, std::pair<Days, bool>> runs = {
      {"weekly", {week, true}},
      {"own weeks", {weekFrom(day - (day - opening.first) % kDaysOfAWeek), true}},
      {"even weeks", {week, weekOf(day) % 2 == 0}},
      {"odd weeks", {week, weekOf(day) % 2 != 0}},
      {"first half", {half, dateOf(half.first).day == 1}},
      {"second half", {half, dateOf(half.first).day != 1}},
      {"opening", {seesAll ? week : opening, opening.has(day)}},
      {"return", {seesAll ? week : back, back.has(day)}},
      {"showcase", {week, false}},
  };
  const auto& [days, runsToday] = runs.at(row.When);
  return runsToday || seesAll ? std::optional(days) : std::nullopt;
}

static std::string uidOf(const ActivityDefBean& row, Days days) { return filled("{0}-{1}-", row.ID, days.first); }

const ActivityDefBean& calendarRowOf(const PomActive& activity) {
  return needRow(ActivityDef::datas, parseInt(split(activity.uid, "-").front()));
}

// Which of its pictures the activity shows. It changes every two weeks, like the girl in the recruitment.
static int turnOf(const ActivityDefBean& row, int64_t start) {
  return weekOf(dayOf(start)) / 2 % int(split(row.Pictures, "|").size());
}

std::string picturesOf(const PomActive& activity) {
  const ActivityDefBean& row = calendarRowOf(activity);
  return split(row.Pictures, "|").at(size_t(turnOf(row, activity.activeStartTime)));
}

double themeDiscountFor(const Account& account, int themeId) {
  return ActivityRules::themeDiscount(activitiesOf(account), themeId, Clock::now());
}

// ---- from the tables to the player's record

static Ref<PomActiveReward> activityRewardFrom(const ActivityRewardBean& row) {
  const auto reward = make<PomActiveReward>();
  reward->uid = std::to_string(row.ID + 1);  // the game sends "0" for none
  reward->reward_type = row.Type;
  reward->reward_desc = row.Desc;
  reward->reward_items = countedRewards(row.Rewards);
  for (const auto& cost : rewardPieces(row.Costs))
    reward->reward_type_cost_items.add(make<PomItem>(cost->type, cost->id, cost->getSum()));
  reward->reward_type_cost_score = row.Score;
  reward->reward_type_cost_times = reward->residue_cost_times = row.Times;
  reward->reward_type_min_rank_count = row.FromRank;
  reward->reward_type_max_rank_count = row.ToRank;
  if (row.MonitorType != 0) reward->monitors.add(goalFrom(row, row.ID));
  return reward;
}

static List<Ref<PomActiveMonitor>> sourcesOfPoints(const ActivityDefBean& row) {
  List<Ref<PomActiveMonitor>> sources;
  if (row.Points.empty()) return sources;
  for (const std::string& text : split(row.Points, "|")) {
    const List<int> numbers = wholeNumbers(text, "_");
    sources.add(make<PomActiveMonitor>());
    sources.last()->monitorType = numbers[0];
    sources.last()->monitorItemId = -1;
    sources.last()->multiple = numbers[1];
    sources.last()->dailyScoreMax = numbers[2];
  }
  return sources;
}

static void addRewardsAndPoints(PomActive& activity, const ActivityDefBean& row) {
  for (const auto& reward : rowsWith(ActivityRewardDef::datas, [&](auto& one) { return one.Activity == row.ID; })) {
    activity.rewardList.add(activityRewardFrom(*reward));
    if (!reward->Weights.empty()) activity.rewardWeightList = wholeNumbers(reward->Weights);
  }
  const bool isRanking = row.Kind == PomActive::ACTIVE_TYPE_3;
  (isRanking ? activity.rankMonitorList : activity.scoreMonitorList) = sourcesOfPoints(row);
  if (!activity.scoreMonitorList.empty()) activity.scoreId = row.ID + 1;
  if (row.Kind == PomActive::ACTIVE_TYPE_4)
    activity.exchangeItemList.add(make<PomItem>(Statics::TYPE_SCORE, activity.scoreId, 0));
}

static void setDays(PomActive& activity, const ActivityDefBean& row, Days days) {
  activity.activeStartTime = startOfDay(days.first);
  activity.activeImgUpdateTime = activity.activeAppearTime = startOfDay(days.first - row.Announced);
  activity.activeDisappearTime = activity.activeEndTime = startOfDay(days.end) - 1;
}

static Ref<PomActive> activityFrom(const ActivityDefBean& row, Days days) {
  const auto activity = make<PomActive>();
  activity->uid = uidOf(row, days);
  activity->activeOrder = row.ID;
  activity->activeType = row.Kind;
  activity->activeTitle = row.Title;
  activity->activeExplain = row.Explain;
  activity->activeExplainPro = row.Details;
  activity->activeLevel = row.Level;
  setDays(*activity, row, days);
  activity->jumpMonitor = row.Jump;
  activity->toUrl = row.Link;
  activity->hasExPool = row.Pool != -1;
  activity->exPoolId = row.Pool;
  activity->discountThemeNum = row.Discount;
  if (row.Discount < 1) activity->discountThemeId = turnOf(row, activity->activeStartTime);
  addRewardsAndPoints(*activity, row);
  return activity;
}

static void renewActivities(Account& account) {
  if (account.isOfTheTown()) return;
  const List<Ref<PomActive>> before = activitiesOf(account);
  List<Ref<PomActive>> current;
  for (const auto& row : ActivityDef::datas) {
    auto days = runOf(*row, account, today());
    if (!days) days = runOf(*row, account, today() + row->Announced);
    if (!days) continue;
    const auto known = firstRow(before, [uid = uidOf(*row, *days)](auto& one) { return one.uid == uid; });
    current.add(known ? known : activityFrom(*row, *days));
    if (known) setDays(*known, *row, *days);  // if the clock was corrected, the saved times were moved
    if (row->Kind == PomActive::ACTIVE_TYPE_11)
      account.data->baseBlock->returnActiveOverTime = current.last()->activeEndTime;
  }
  for (const auto& activity : before) {
    if (current.contains(activity)) continue;
    payRankOf(account, *activity);
    payGoalsOf(account, *activity);
  }
  account.data->taskBlock->actives = current;
}

// ---- days on which the player comes

static void countVisit(Account& account) {
  const int64_t last = account.note(kLastVisit);
  account.notes[kLastVisit] = today();
  if (last < today()) account.reportAction({Monitor::daysCome});
}

static void beginDayOfActivities(Account& account) {
  renewActivities(account);
  if (isOnline(account.id)) countVisit(account);
}

static void welcomeToActivities(Account& account, X10102Response&) {
  if (const int64_t last = account.note(kLastVisit); last > 0 && today() - last >= kLongAbsence)
    account.notes[kCameBack] = today();
  renewActivities(account);
  countVisit(account);
}

// For prepared players: something to claim, and points to spend.
static void prepareActivities(Account& account) {
  renewActivities(account);
  for (const auto& activity : activitiesOf(account)) {
    if (activity->scoreId != 0) activity->score = 120;
    const bool hasList =
        activity->activeType == PomActive::ACTIVE_TYPE_1 || activity->activeType == PomActive::ACTIVE_TYPE_6;
    if (hasList && activity->getFirstMonitor()) finishGoal(*activity->getFirstMonitor());
    if (!activity->rankMonitorList.empty()) standingsOf(*activity).set(account.id, calendarRowOf(*activity).Pace / 4);
  }
}

static const Answers activityCalendar = {
    when(Moment::newDay, beginDayOfActivities),
    atLogin(welcomeToActivities),
    prepare("activities", prepareActivities),
};

}  // namespace game::server
