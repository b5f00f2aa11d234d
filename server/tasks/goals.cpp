#include "server/tasks/goals.h"

#include "defs/numbers/monitors.h"
#include "defs/rows/kitchen.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/material_shop.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "model/rules/furniture_actions.h"
#include "protocol/account.h"
#include "text/lan.h"

namespace game::server {

// ---- values that can be read from the record

using Standing = std::function<int64_t(GameData& data, int id)>;  // `id` -1: the best of all

static Standing bestGirlIn(int (UserStaff::*measure)() const) {
  return [measure](GameData& data, int id) {
    int best = 0;
    for (const auto& girl : data.staffList)
      if (id == -1 || girl->id == id) best = std::max(best, (*girl.*measure)());
    return best;
  };
}

static int64_t bestGuestsHearts(GameData& data, int id) {
  int best = 0;
  for (const auto& guest : data.baseBlock->customerList)
    if (id == -1 || guest->resId == id)
      best = std::max(best, UserStaff::getFavorabilityHeartSum(float(guest->favorability)));
  return best;
}

static Standing hasDishOf(int star) {
  return [star](GameData& data, int) { return anyWith(data.menuList, [=](auto& dish) { return dish.star >= star; }); };
}

static int64_t dishesKnown(GameData& data, int) {
  return countWith(MenuDef::datas, [&](auto& row) {
    const auto dish = data.getMenu(row.Id);
    return dish && dish->isUnlocked(data.getRestaurantLevel());
  });
}

static std::map<int, Standing> listStandings() {
  std::map<int, Standing> all = {
      {Monitor::restaurantLevel, [](GameData& data, int) { return data.getRestaurantLevel(); }},
      {Monitor::popularityHeld, [](GameData& data, int) { return data.userData->gp; }},
      {Monitor::coinsHeld, [](GameData& data, int) { return data.userData->coinsPro; }},
      {Monitor::friendshipHeld, [](GameData& data, int) { return data.userData->friendship; }},
      {Monitor::dishesKnown, dishesKnown},
      {Monitor::follows, [](GameData& data, int) { return data.followCount; }},
      {Monitor::fans, [](GameData& data, int) { return data.userData->fans_count; }},
      {Monitor::girls, [](GameData& data, int) { return data.staffList.size(); }},
      {Monitor::girlLevel, bestGirlIn(&UserStaff::getLevel)},
      {Monitor::girlStar, bestGirlIn(&UserStaff::getStar)},
      {Monitor::girlHearts, bestGirlIn(&UserStaff::getFavorabilityHeartSum)},
      {Monitor::guestHearts, bestGuestsHearts},
      {Monitor::expansions, [](GameData& data, int) { return data.getExpandTimes(); }},
      {Monitor::dayPoints, [](GameData& data, int) { return GoalRules::pointsOfTheDay(*data.taskBlock); }},
      {Monitor::weekPoints, [](GameData& data, int) { return GoalRules::pointsOfTheWeek(*data.taskBlock); }},
      {Monitor::achievementsClaimed,
       [](GameData& data, int) { return GoalRules::achievementsClaimed(*data.taskBlock); }},
      {Monitor::dishStoreSteps, [](GameData& data, int) { return data.storageBlock->addStorageLengthTimes; }},
      {Monitor::ingredientShopLevel, [](GameData& data, int) { return data.matshopBlock->shopLevel; }},
  };
  for (int star = 2; const int monitor : Monitor::starsOfAnyDish) all[monitor] = hasDishOf(star++);
  for (const auto& placed : FurnitureActions::totals)
    all[placed.monitor] = [placed](GameData& data, int) { return placed.of(data); };
  return all;
}

static const std::map<int, Standing>& standings() {
  static const auto all = listStandings();
  return all;
}

bool isTotal(int monitorType) {
  constexpr int told[] = {Monitor::threadsClaimed, Monitor::blockedPlayers};
  return standings().contains(monitorType) || std::ranges::count(told, monitorType) > 0;
}

// ---- one goal

void finishGoal(PomTask& goal) {
  goal.nowValue = goal.monitorValue;
  goal.status = PomTask::FINISHED;
}

static void moveGoalTo(PomTask& goal, int64_t value) {
  if (value >= goal.monitorValue) return finishGoal(goal);
  goal.nowValue = int(std::max<int64_t>(value, INT32_MIN));
}

void countAction(PomTask& goal, const Action& action) {
  if (goal.monitorType != action.monitorType || !goal.isNotFinish()) return;
  if (goal.itemId != -1 && goal.itemId != action.id) return;
  const bool addsUp = goal.statisticsType != Statics::MONITOR_STATISTICS_TYPE_MONDIFY;
  moveGoalTo(goal, addsUp ? goal.nowValue + action.amount : std::max<int64_t>(goal.nowValue, action.amount));
}

void updateFromRecord(PomTask& goal, Account& account) {
  if (!goal.isNotFinish()) return;
  const auto rise = [&](int64_t value) { moveGoalTo(goal, std::max<int64_t>(goal.nowValue, value)); };
  const auto standing = standings().find(goal.monitorType);
  if (standing != standings().end()) return rise(standing->second(*account.data, goal.itemId));
  if (goal.statisticsType == Statics::MONITOR_STATISTICS_TYPE_ALL) rise(doneSoFar(account, goal));
}

// ---- rewards

void sendUnfetched(Account& account, const std::string& what, const Items& due) {
  if (due.empty()) return;
  RewardList rewards;
  for (const Item& item : due) rewards.add(rewardOf(item));
  sendMail(account.id, "还没领的奖励", filled("{0}结束了，没来得及领的奖励都在这里。", what), rewards);
}

// ---- all goals

bool isMainLineOpen(Account& account) {
  const auto& line = tasksOf(account).mainline;
  const auto thread = line ? Task_ThreadDef::getBean(line->templateId) : nullptr;
  return thread && account.level() >= thread->UnlockLv;
}

// Calls `visit` for each of the player's goals. A commission counts only what its own girl does.
template <class Visit>
static void forEachGoal(Account& account, std::initializer_list<int> staffIds, Visit visit) {
  const auto visitAll = [&](const auto& goals) {
    for (const auto& goal : goals) visit(*goal);
  };
  GameDataTaskBlock& tasks = tasksOf(account);
  visitAll(tasks.dailies);
  visitAll(tasks.branchTaskList);
  visitAll(tasks.achievementTasks);
  visitAll(account.data->contractBlock->taskList);
  if (isMainLineOpen(account)) visitAll(tasks.mainline->childs);
  for (const int staffId : staffIds)
    if (const auto commission = tasks.getClaimStaffTaskbyId(staffId)) visitAll(commission->tasks);
  for (const auto& wishes : tasks.customerTaskList) {
    visitAll(wishes->tasks);
    if (wishes->isChildsFinish()) wishes->status = PomTask::FINISHED;
  }
}

void updateGoals(Account& account) {
  forEachGoal(account, {}, [&](PomTask& goal) { updateFromRecord(goal, account); });
}

static void countForAllGoals(Account& account, const Action& action) {
  forEachGoal(account, {action.staffId, action.secondStaffId}, [&](PomTask& goal) { countAction(goal, action); });
}

// Reports the same as the game does when the player's money changes.
static void reportMoneyChange(Account& account, const Item& booked) {
  if (booked.type == Statics::TYPE_COINS) account.reportAction({Monitor::coinsGained, booked.count});
  if (booked.type == Statics::TYPE_COINS && booked.count < 0)
    account.reportAction({Monitor::coinsSpent, -booked.count});
  if (booked.type == Statics::TYPE_CRYSTALS && booked.count < 0) account.reportAction({Monitor::crystalPayments});
  if (booked.type == Statics::TYPE_FRIENDSHIP && booked.count > 0)
    account.reportAction({Monitor::friendshipGained, booked.count});
}

// Reports the new number at once: the girl may be used up in training before the player claims the reward.
static void reportNewGirl(Account& account, const Item& booked) {
  if (booked.type == Statics::TYPE_STAFF && booked.count > 0)
    account.reportTotal({Monitor::girls, account.data->staffList.size()});
}

static const Answers goals = {
    onAction(countForAllGoals),
    onBooked(reportMoneyChange),
    onBooked(reportNewGirl),
    atLogin([](Account& account, X10102Response&) { updateGoals(account); }),
};

}  // namespace game::server
