// What the recruitment pools contain. The server draws from these rows, and the help dialog shows them.
#pragma once
#include "defs/reading/cells.h"

namespace game {

struct PoolPrizeBean : Record {
  int ID = 0, grounp = 0;  // the pool's group, as in `PoolTypeDef`
  std::string Name, Prizes;
  int Weight = 0;       // relative to the other rows of its pool
  bool InTurn = false;  // its prizes take turns, two weeks each; else all are equally likely
  RewardList prizes;

  void onRead() { prizes = countedRewards(Prizes); }
  RewardList prizesAt(int64_t time) const;
  bool holdsGirlsFrom(int rare) const;  // whether it has only girls of at least this rarity
};

struct PoolPrizeDef {
  static inline Rows<PoolPrizeBean> datas;

  static Rows<PoolPrizeBean> ofPool(int group);
  static int weightOf(const Rows<PoolPrizeBean>& rows);
  static std::string describeOdds(int group, int64_t time);  // a line for each row
};

}  // namespace game
