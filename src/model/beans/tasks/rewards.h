// The results of rewards and draws.
#pragma once
#include "defs/reward_bean.h"
#include "wire/pom_base_bean.h"

namespace game {

struct StorageCostume;
struct StorageFurniture;
struct StorageItem;
struct UserStaff;

// Everything that a reward has given to the player.
struct PomAddRewardResult : PomBaseBean {
  static constexpr int UNCERTAIN = 1015;
  static constexpr int SUCCESS = 1000;

  int code = 1015;                // code of the result, as in a `Response`; stored, no effect
  List<Ref<RewardBean>> rewards;  // rewards that have no record of their own, such as coins and items
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;

  int getCode() const { return code; }
  void setCode(int value) { code = value; }
  List<Ref<RewardBean>> getRewards() const { return rewards; }
  void setRewards(const List<Ref<RewardBean>>& value) { rewards = value; }
  List<Ref<StorageFurniture>> getFurnitures() const { return furnitures; }
  void setFurnitures(const List<Ref<StorageFurniture>>& value) { furnitures = value; }
  List<Ref<StorageCostume>> getCostumes() const { return costumes; }
  void setCostumes(const List<Ref<StorageCostume>>& value) { costumes = value; }
  List<Ref<UserStaff>> getStaffs() const { return staffs; }
  void setStaffs(const List<Ref<UserStaff>>& value) { staffs = value; }
  List<Ref<PomBaseBean>> getAddList() const { return addList; }
  void setAddList(const List<Ref<PomBaseBean>>& value) { addList = value; }
  List<Ref<RewardBean>> getNeedSendMail() const { return needSendMail; }
  void setNeedSendMail(const List<Ref<RewardBean>>& value) { needSendMail = value; }

 private:
  List<Ref<PomBaseBean>> addList;
  List<Ref<RewardBean>> needSendMail;
};

// Everything that the player has drawn, in this order.
struct PomRewardList : PomBaseBean {
  List<Ref<RewardBean>> rewardList;
  List<Ref<StorageFurniture>> furnitureList;
  List<Ref<UserStaff>> staffList;

  List<Ref<RewardBean>> getRewardList() const { return rewardList; }
  void setRewardList(const List<Ref<RewardBean>>& value) { rewardList = value; }
  List<Ref<StorageFurniture>> getFurnitureList() const { return furnitureList; }
  void setFurnitureList(const List<Ref<StorageFurniture>>& value) { furnitureList = value; }
  List<Ref<UserStaff>> getStaffList() const { return staffList; }
  void setStaffList(const List<Ref<UserStaff>>& value) { staffList = value; }
};

// What a draw has given, as girls and items. The game doesn't use this record.
struct PomRollItems : PomBaseBean {
  List<Ref<UserStaff>> staffs;
  List<Ref<StorageItem>> items;
};

// One drawn item. The game doesn't use this record.
struct PomRollItemObj : RewardBean {
  bool black = false;
  bool white = false;
  bool guarantee = false;
  bool resolve = false;
  bool newStaff = false;
};

}  // namespace game
