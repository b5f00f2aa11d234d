// What rewards and draws bring.
#pragma once
#include "defs/reward_bean.h"
#include "wire/pom_base_bean.h"

namespace game {

struct StorageCostume;
struct StorageFurniture;
struct StorageItem;
struct UserStaff;

// Everything a reward gave.
struct PomAddRewardResult : PomBaseBean {
  static constexpr int UNCERTAIN = 1015;
  static constexpr int SUCCESS = 1000;

  int code = 1015;                         // result of the grant
  List<Ref<RewardBean>> rewards;           // plain rewards
  List<Ref<StorageFurniture>> furnitures;  // furniture pieces granted, each a full record with its uid
  List<Ref<StorageCostume>> costumes;      // costumes granted
  List<Ref<UserStaff>> staffs;             // staff girls granted
};

// Everything a draw gave, in its order.
struct PomRewardList : PomBaseBean {
  List<Ref<RewardBean>> rewardList;
  List<Ref<StorageFurniture>> furnitureList;
  List<Ref<UserStaff>> staffList;
};

// The same as girls and items.
struct PomRollItems : PomBaseBean {
  List<Ref<UserStaff>> staffs;
  List<Ref<StorageItem>> items;
};

// One drawn item.
struct PomRollItemObj : RewardBean {
  bool black = false;
  bool white = false;
  bool guarantee = false;
  bool resolve = false;
  bool newStaff = false;
};

}  // namespace game
