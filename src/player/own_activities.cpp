// Which rewards of an activity the own player can claim, and the activity's pictures.
#include "api/activity.h"
#include "defs/numbers/monitors.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/goals.h"
#include "player/user_bean.h"
#include "text/names/general.h"
#include "text/names/goals.h"

namespace game {

static int heldOf(const PomItem& item) { return UserBean::own()->getItemSum(item.type, item.id); }

bool PomActive::isCouldJoin() const { return UserBean::own()->getRestaurantLevel() >= activeLevel; }

bool PomActiveReward::isCouldGetReward(const Ref<PomActive>& activity) const {
  if (isReward() || !activity->isInCouldGetRewardTime() || !isClaimWindowOpen()) return false;
  switch (reward_type) {
    case REWARD_TYPE_MONITOR: return allWith(monitors, [](auto& goal) { return goal.nowValue >= goal.monitorValue; });
    case REWARD_TYPE_COST_ITEM:
      return allWith(reward_type_cost_items, [](auto& item) { return heldOf(item) >= item.sum; });
    case REWARD_TYPE_COST_SCORE: return activity->score >= reward_type_cost_score;
    default: return false;
  }
}

std::string PomActiveReward::getRewardHadeInfo(const Ref<PomActive>& activity) const {
  std::string text;
  if (reward_type == REWARD_TYPE_COST_SCORE)
    text = textOf(LabelText::scoreHeld) + std::to_string(activity->score) + "个";
  if (reward_type == REWARD_TYPE_COST_ITEM) text = textOf(LabelText::itemsHeld);
  if (reward_type == REWARD_TYPE_MONITOR) text = textOf(ActivityText::itemsUsed);
  for (const auto& item : wantedItems())
    text += RewardBean::getItemName(item->type, item->id) + std::to_string(heldOf(*item)) + "个 ";
  return text;
}

std::string PomActiveReward::getRewardUseValue(const Ref<PomActive>& activity) const {
  const auto outOf = [](int had, int wanted) { return std::to_string(had) + "/" + std::to_string(wanted); };
  std::string text;
  if (reward_type == REWARD_TYPE_COST_SCORE) text = std::to_string(reward_type_cost_score) + "/";
  if (reward_type == REWARD_TYPE_COST_ITEM)
    for (const auto& item : reward_type_cost_items) text += outOf(heldOf(*item), item->sum) + " ";
  if (reward_type == REWARD_TYPE_MONITOR)
    for (const auto& goal : monitors) text += "(" + outOf(goal->nowValue, goal->monitorValue) + ") ";
  return text;
}

bool PomActive::isCouldGetReward() {
  return allWith(rewardList, [&](auto& row) { return row.isCouldGetReward(Ref<PomActive>(this)); });
}

bool PomActive::isHaveReward() {
  return anyWith(rewardList, [&](auto& row) { return row.isCouldGetReward(Ref<PomActive>(this)); });
}

Ref<ActiveImage> PomActive::getActiveImage() {
  if (!activeImage) initImage();
  return activeImage;
}

void PomActive::initImage() {
  activeImage = ActiveImages::create(*this);
  ActiveImages::tryGetImage(activeImage);
}

// Drops the object with the pictures, which is of no use without its textures. `getActiveImage` then creates a new one.
void PomActive::destoryActiveImage() {
  if (!activeImage) return;
  ActiveImages::OnDestroy(activeImage);
  activeImage = nullptr;
}

}  // namespace game
