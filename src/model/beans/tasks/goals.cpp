/*
 * Works out completion, rewards, favor and level from stored progress and the tables. Nothing is
 * cached, so each call reflects the current lists. A commission's rewards and favor need a
 * `Task_StaffsDef` row for each task's `templateId`.
 */
#include "model/beans/tasks/goals.h"

#include "defs/numbers/item_types.h"
#include "defs/rows/global.h"
#include "defs/rows/stories.h"
#include "defs/rows/tasks.h"
#include "model/beans/lists.h"

namespace game {

bool PomTaskMainline::isChildsFinish() const {
  return allWith(childs, [](auto& task) { return task.isFinish(); });
}

bool PomTaskCustomer::isChildsFinish() const {
  return allWith(tasks, [](auto& task) { return task.isFinish(); });
}

bool PomTaskStaff::isFinish() const {  // tasks with a claimed reward count as finished, too
  return !anyWith(tasks, [](auto& task) { return task.isNotFinish(); });
}

// Adds up rewards with equal type and id: 2 and then 3 of one item become a single entry of 5.
// `getAllRewards` relies on `all` sharing its entries with the caller's list, although it is
// passed by value.
static void mergeReward(RewardList all, RewardBean& reward) {
  const auto same = firstRow(all, [&](auto& held) { return held.type == reward.type && held.id == reward.id; });
  if (same) return same->addSum(reward.getSum());
  // A new object, because adding to the table's own reward would change the table.
  all.add(make<RewardBean>(reward.type, reward.id, reward.getSum()));
}

RewardList PomTaskStaff::getAllRewards() const {
  RewardList all;
  for (const auto& task : tasks)
    for (const auto& reward : Task_StaffsDef::datas[task->templateId]->rewardList) mergeReward(all, *reward);
  all.add(make<RewardBean>(Statics::TYPE_CONSUMABLE, Staff_ShoppingDef::DATE_GUIDE, 1));
  return all;
}

int PomTaskStaff::getFavor() const {
  int favor = 0;
  for (const auto& task : tasks) favor += Task_StaffsDef::datas[task->templateId]->Favor;
  return favor;
}

// Whole levels only, up to the limit: 250 experience at 100 per level gives 2. The test for 0
// prevents a division by zero.
int PomContract::getLevel() const {
  const int expPerLevel = GlobalDef::getValue("CONTRACT_EXP_PELV_VALUE");
  return expPerLevel == 0 ? 0 : std::min(exp / expPerLevel, GlobalDef::getValue("CONTRACT_LV_LIMIT_VALUE"));
}

}  // namespace game
