// How the restaurant grows: levels, rating, size, blueprints.
#pragma once
#include "defs/reading/cells.h"

namespace game {

struct RestaurantBean : Record {  // its index is the level
  int id = 0, Exp = 0;
  std::string LvUpReward;
  int64_t Exp2 = 0;  // experience up to the end of this level, in all
  RewardList rewards;

  void onRead() { rewards = RewardBean::decodeList(LvUpReward); }
};
struct Restaurant {
  static inline Rows<RestaurantBean> datas;
};

struct RestaurantScoreBean : Record {
  int ID = 0;
  std::string Name;
  int MinLimit = 0, Maxlimit = 0;  // first and last number of points for this rating
  std::string scoreRewardText, normalRewardText;
  RewardList ScoreReward, NomalReward;  // for reaching the rating; for every day

  void onRead();
  RewardList getLevelupRewardListCopy() const;  // for scripts
  RewardList getNormalRewardListCopy() const;   // for scripts
};
struct RestaurantScoreDef {
  static inline Rows<RestaurantScoreBean> datas;
};

struct Expand_RestaurantBean : Record {
  int Id = 0;
  std::string Name;
  int UnlockLv = 0, UnlockGPLimit = 0, PriceType = 0, Price = 0;
  int AreaXTileSum = 0, AreaYTileSum = 0;  // size in cells after this step
  int WorkStaff = 0, Kitchen = 0, Container = 0;
  int StaffRoomAreaXTileSum = 0, StaffRoomAreaYTileSum = 0, RestStaff = 0;
  bool Open = false;
};
struct Expand_Restaurant {
  static inline Rows<Expand_RestaurantBean> datas;
};

struct BlueprintLimitDefBean : Record {
  int ID = 0;
  std::string Material1, Material2;  // the same cost in two currencies
  int Limit = 0;
  RewardList beans;

  void onRead();
  Ref<RewardBean> getReward(int type) const;
};
struct BlueprintLimitDef {
  static inline Rows<BlueprintLimitDefBean> datas;
  static int getLimitCount(int lv) { return lv < datas.size() ? datas[lv]->Limit : 2; }
  static Ref<BlueprintLimitDefBean> getLimitBean(int lv) { return lv < datas.size() ? datas[lv] : nullptr; }
};

}  // namespace game
