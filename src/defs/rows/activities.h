// The calendar of activities and the weekly contest. Only the server uses these tables; the game gets the results.
#pragma once
#include "defs/rows/shops.h"

namespace game {

// ---- activities; their tables explain the columns

struct ActivityDefBean : Record {
  int ID = 0, Kind = 0, Level = 0, Announced = 0, Pool = -1, Jump = -1, Pace = 0;
  float Discount = 1;
  std::string Title, When, Pictures, Explain, Details, Points, Link;
};
struct ActivityDef {
  static inline Rows<ActivityDefBean> datas;
};

struct ActivityRewardBean : Record {
  int ID = 0, Activity = 0, Type = 0, MonitorType = 0, MonitorItemID = -1, MonitorValue = 0, Score = 0, Times = 0,
      FromRank = 0, ToRank = 0;
  std::string Desc, Costs, Rewards, Weights;
};
struct ActivityRewardDef {
  static inline Rows<ActivityRewardBean> datas;
};

// ---- the contest

namespace Contest {

inline constexpr int tasks = 6;
inline constexpr int tiers = 4;   // the winner, gold, silver, bronze
int tierOf(int rank, int score);  // index of the tier; -1 without a rank (0), or with too few points for any tier

}  // namespace Contest

struct ContestTaskBean : Record {
  int ID = 0, MonitorType = 0, MonitorItemID = -1, MonitorValue = 0, Score = 0;
  float Bonus = 0;
  std::string Desc, BonusDesc;
};
struct ContestTaskDef {
  static inline Rows<ContestTaskBean> datas;
};

struct ContestTierBean : Record {
  int ID = 0;
  std::string Rewards;
};
struct ContestTierDef {
  static inline Rows<ContestTierBean> datas;
};

// ---- the rankings

Rows<RankRewardBean> weeklyRankRewards(int group);  // for flowers, likes and social points; empty for others
RewardList weeklyRankReward(int group, int place);  // `place` counts from 1; empty if there is no reward

}  // namespace game
