// One reward of an activity: when it can be claimed, and its price in words.
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/reading/cells.h"
#include "defs/reward_bean.h"
#include "defs/server_time.h"
#include "model/beans/belongings/items.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/goals.h"
#include "text/names/goals.h"

namespace game {

namespace {

// The trailing space keeps the entries apart when `getRewardUseInfo` joins several of them into
// one text.
std::string itemWithCount(const PomItem& item, int count) {
  return RewardBean::getItemName(item.type, item.id) + std::to_string(count) + "个 ";
}

}  // namespace

// ---- claiming

bool PomActiveReward::isInActiveTime() const {
  if (reward_start <= 0 && reward_end <= 0) return true;
  const int64_t now = ServerTime::now();
  return reward_start <= now && now <= reward_end;
}

// A limit below 0 means that there is none on that side. If either limit is 0, the window is always open.
bool PomActiveReward::isClaimWindowOpen() const {
  // This test comes first, so a 0 on one side opens the window even if the other limit has passed.
  // With -1 and 500, it is open up to and including 500.
  if (reward_start == 0 || reward_end == 0) return true;
  const int64_t now = ServerTime::now();
  return (reward_start < 0 || reward_start <= now) && (reward_end < 0 || now <= reward_end);
}

// A reward with a goal keeps a flag, which `doGetActiveReward` sets. Any other type counts as
// claimed only if it is an exchange with no times left.
bool PomActiveReward::isReward() const {
  if (reward_type == REWARD_TYPE_MONITOR) return rewarded;
  return isExchange() && !isHavaRemainTime();
}

// Books a claim without testing whether it is allowed, so such tests belong before the call.
// Neither the remaining times nor the score is lowered past 0: a score of 30 with a price of 50
// becomes 0.
void PomActiveReward::doGetActiveReward(const Ref<PomActive>& activity) {
  if (reward_type == REWARD_TYPE_MONITOR) setRewarded(true);
  if (isExchange() && residue_cost_times > 0) --residue_cost_times;
  if (reward_type == REWARD_TYPE_COST_SCORE) activity->score = std::max(activity->score - reward_type_cost_score, 0);
}

// ---- its goals

Ref<PomTask> PomActiveReward::getMonitorDefalut() const { return monitors.empty() ? nullptr : monitors.first(); }

Ref<PomTask> PomActiveReward::getPayMonitor() const {
  return firstRow(monitors, [](auto& goal) { return goal.monitorType == Monitor::crystalPayments; });
}

Ref<PomTask> PomActiveReward::getMonitorDayType() const {
  return firstRow(monitors, [](auto& goal) { return goal.monitorType == Monitor::daysCome; });
}

// Returns -1 for a reward without goals, which keeps that case apart from a goal of 0.
int PomActiveReward::getMonitorDefalutValue() const { return monitors.empty() ? -1 : monitors.first()->monitorValue; }

// ---- its price

List<Ref<PomItem>> PomActiveReward::wantedItems() const {
  // Stays empty for types other than the two below, so callers have to expect an empty list.
  List<Ref<PomItem>> items;
  if (reward_type == REWARD_TYPE_COST_ITEM)
    for (const auto& cost : reward_type_cost_items) items.add(make<PomItem>(cost->type, cost->id, cost->sum));
  if (reward_type == REWARD_TYPE_MONITOR)
    for (const auto& goal : monitors) items.add(make<PomItem>(goal->itemType, goal->itemId, goal->monitorValue));
  return items;
}

// Gives only the first item if the price has several. Without items it returns a default `PomItem`
// rather than null, because `getRewardUseInfosNum` reads `sum` from the result unchecked.
Ref<PomItem> PomActiveReward::getRewardUseItem(const Ref<PomActive>& activity) const {
  if (reward_type == REWARD_TYPE_COST_SCORE) return make<PomItem>(Statics::TYPE_SCORE, 0, reward_type_cost_score);
  const auto items = wantedItems();
  return items.empty() ? make<PomItem>() : items.first();
}

int PomActiveReward::getRewardUseInfosNum(const Ref<PomActive>& activity) const {
  return getRewardUseItem(activity)->sum;
}

Array<std::string> PomActiveReward::getRewardUseInfos(const Ref<PomActive>& activity) const {
  if (reward_type == REWARD_TYPE_COST_SCORE) return {"消耗积分" + std::to_string(reward_type_cost_score) + "个"};
  const auto items = wantedItems();
  Array<std::string> lines(items.size());
  for (int i = 0; i < items.size(); ++i) lines[i] = itemWithCount(*items[i], items[i]->sum);
  return lines;
}

std::string PomActiveReward::getRewardUseInfo(const Ref<PomActive>& activity) const {
  if (reward_type == REWARD_TYPE_COST_SCORE) return "每次消耗" + std::to_string(reward_type_cost_score) + "个";
  // Without this exit, other types would get the opening words with nothing after them, as
  // `wantedItems` is empty for them.
  if (reward_type != REWARD_TYPE_COST_ITEM && reward_type != REWARD_TYPE_MONITOR) return "";
  std::string text = textOf(ActivityText::itemsUsed);
  for (const auto& item : wantedItems()) text += itemWithCount(*item, item->sum);
  return text;
}

}  // namespace game
