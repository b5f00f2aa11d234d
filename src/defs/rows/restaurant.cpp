/*
 * Decodes the rewards of ratings and the costs of blueprints when their rows are read, and hands
 * them out by copy or by currency.
 */
#include "defs/rows/restaurant.h"

namespace game {

// Copies each reward and not just the list, so that a script changing one leaves the shared table
// as it was.
static RewardList copied(const RewardList& rewards) {
  RewardList copies;
  for (auto& reward : rewards) copies.add(reward->copy());
  return copies;
}

void RestaurantScoreBean::onRead() {
  ScoreReward = countedRewards(scoreRewardText);
  NomalReward = countedRewards(normalRewardText);
}
RewardList RestaurantScoreBean::getLevelupRewardListCopy() const { return copied(ScoreReward); }
RewardList RestaurantScoreBean::getNormalRewardListCopy() const { return copied(NomalReward); }

void BlueprintLimitDefBean::onRead() {
  for (auto& text : {Material1, Material2})
    if (auto cost = RewardBean::decode(text)) beans.add(cost);
}
Ref<RewardBean> BlueprintLimitDefBean::getReward(int type) const {
  return firstRow(beans, [=](auto& cost) { return cost.type == type; });
}

}  // namespace game
