/*
 * Turns the reward and material texts of restaurant rows into beans once they are read, and hands
 * the score rewards out as fresh copies, so that a caller who changes a count leaves the table as
 * it was.
 */
#include "defs/restaurant.h"

#include "defs/pellix_static.h"
namespace game {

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
  // A text with fewer than two fields decodes to null and adds no cost.
  for (auto& text : {Material1, Material2})
    if (auto cost = RewardBean::decode(text)) beans.add(cost);
}
Ref<RewardBean> BlueprintLimitDefBean::getReward(int type) const {
  return firstRow(beans, [=](auto& cost) { return cost.type == type; });
}

void Expand_Restaurant::onLoaded() {
  int widest = 0;
  for (const auto& step : datas)
    if (step->Open) widest = std::max(widest, step->AreaXTileSum);
  // Stays at 0 if no step is open.
  PellixStatic::MAX_RESTAURANT_TILE_SUMX = widest;
}

}  // namespace game
