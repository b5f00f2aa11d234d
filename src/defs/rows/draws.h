// What the pools of the recruitment hold. The server draws from these rows, and the help dialog prints them.
#pragma once
#include "defs/reading/cells.h"

namespace game {

struct PoolPrizeBean : Record {
  int ID = 0, grounp = 0;  // that of the pool's rows in `PoolTypeDef`
  std::string Name, Prizes;
  int Weight = 0;       // against the other rows of its pool
  bool InTurn = false;  // its prizes follow each other, a fortnight each; else they are equally likely
  RewardList prizes;

  void onRead() { prizes = countedRewards(Prizes); }
  RewardList prizesAt(int64_t time) const;
  bool holdsGirlsFrom(int rare) const;  // and nothing else
};

struct PoolPrizeDef {
  static inline Rows<PoolPrizeBean> datas;

  static Rows<PoolPrizeBean> ofPool(int group);
  static int weightOf(const Rows<PoolPrizeBean>& rows);
  static std::string describeOdds(int group, int64_t time);  // a line for each row
};

}  // namespace game
