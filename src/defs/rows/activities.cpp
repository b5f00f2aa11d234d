/*
 * Sorts contest ranks into tiers and looks up the reward for a place in the weekly rankings.
 */
#include "defs/rows/activities.h"

namespace game {

int Contest::tierOf(int rank, int score) {
  constexpr int leastScore = 500, lastGold = 11, lastSilver = 31;
  if (rank == 0 || score < leastScore) return -1;
  // Each limit passed adds one: rank 1 gives 0, 11 gives 1, 31 gives 2 and 32 gives 3.
  return (rank > 1) + (rank > lastGold) + (rank > lastSilver);
}

Rows<RankRewardBean> weeklyRankRewards(int group) {
  const std::array tables = {RankRose::datas, RankRate::datas, RankSocial::datas};
  // As size_t, a negative group is out of range too.
  return size_t(group) < tables.size() ? tables[size_t(group)] : Rows<RankRewardBean>();
}

RewardList weeklyRankReward(int group, int place) {
  const auto bracket =
      firstRow(weeklyRankRewards(group), [=](auto& row) { return row.LowerLimit <= place && place <= row.UpperLimit; });
  return bracket ? bracket->Reward : RewardList();
}

}  // namespace game
