// The wish tree, the wish list, the feeding box.
#pragma once
#include "defs/reward_bean.h"
#include "wire/pom_base_bean.h"

namespace game {

// One wish on the tree.
struct PomWishTreeItem : PomBaseBean {
  int userId = -1;
  int resId = -1;        // row in the table of wishes
  int nowWish = 0;       // wish points that the wish has got
  int needWish = 99999;  // wish points that fulfil the wish
  int itemIndex = -1;    // the wish's slot on the tree, from 0

  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getNowWish() const { return nowWish; }
  void setNowWish(int value) { nowWish = value; }
  int getNeedWish() const { return needWish; }
  void setNeedWish(int value) { needWish = value; }
};

// A player's wish tree.
struct PomWishTree : PomBaseBean {
  int userId = -1;  // the tree's owner; stored, no effect
  int exp = 0;      // experience of the tree
  int level = 1;
  List<Ref<PomWishTreeItem>> treeItems;  // the wishes that hang on the tree
  int dailyWishCount = 0;
  int dailyWishSum = 0;  // wish points that the tree has got from friends today
  int64_t lastWishTime = -1;

  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getExp() const { return exp; }
  void setExp(int value) { exp = value; }
  List<Ref<PomWishTreeItem>> getTreeItems() const { return treeItems; }
  void setTreeItems(const List<Ref<PomWishTreeItem>>& value) { treeItems = value; }
};

// An entry of the tree's log: a friend blessed the tree or granted a wish.
struct PomWishTreeLog : PomBaseBean {
  static constexpr int TYPE_WISH = 1;         // a friend has blessed the tree: every wish has got `sum` points
  static constexpr int TYPE_USE_CRYSTAL = 2;  // a friend has fulfilled a wish

  int64_t createTime = 0;
  int id = -1;
  int userId = -1;
  int activeUserId = -1;  // the friend
  int type = -1;
  int resId = -1;
  int sum = 0;

  static int getTypeWish() { return TYPE_WISH; }
  static int getTypeUseCrystal() { return TYPE_USE_CRYSTAL; }

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getActiveUserId() const { return activeUserId; }
  void setActiveUserId(int value) { activeUserId = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getResId() const { return resId; }
  void setResId(int value) { resId = value; }
  int getSum() const { return sum; }
  void setSum(int value) { sum = value; }
};

// A wish on the player's list.
struct WishBean : PomBaseBean {
  bool send = false;  // whether friends can see the wish
  Ref<RewardBean> item = make<RewardBean>();

  std::string getCode() const { return item->getCode() + (send ? "_1" : "_0"); }
};

// A player's feeding box, which friends fill with fish.
struct PomCatBox : PomBaseBean {
  int id = -1;
  int userId = -1;          // the box's owner; stored, no effect
  int resId = -1;           // the box's row in the table of items
  int64_t createTime = -1;  // when the box was placed; stored, no effect
  int putSum = 0;           // fish that were put in so far
  int dailyCount = 0;
  int dailySum = 0;  // fish that were put in today
  int64_t lastTime = -1;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getResId() const { return resId; }
  void setResId(int value) { resId = value; }
  int64_t getCreateTime() const { return createTime; }
  void setCreateTime(int64_t value) { createTime = value; }
  int getPutSum() const { return putSum; }
  void setPutSum(int value) { putSum = value; }
  int getDailyCount() const { return dailyCount; }
  void setDailyCount(int value) { dailyCount = value; }
  int getDailySum() const { return dailySum; }
  void setDailySum(int value) { dailySum = value; }
  int64_t getLastTime() const { return lastTime; }
  void setLastTime(int64_t value) { lastTime = value; }
};

// An entry of the box's log: a friend has put fish in.
struct PomCatBoxLog : PomBaseBean {
  static constexpr int LOG_TYPE_NORMAL = 0;
  // The friend's fish were put in automatically, because the player had fed the friend's box.
  static constexpr int LOG_TYPE_AUTO_REFISH = 1;

  int64_t createTime = 0;
  int id = -1;
  int userId = -1;
  int friendId = -1;
  int resId = -1;
  int type = LOG_TYPE_NORMAL;
  int putSum = 0;
  bool beReturn = false;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getFriendId() const { return friendId; }
  void setFriendId(int value) { friendId = value; }
  int getResId() const { return resId; }
  void setResId(int value) { resId = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getPutSum() const { return putSum; }
  void setPutSum(int value) { putSum = value; }
  bool isBeReturn() const { return beReturn; }
  void setBeReturn(bool value) { beReturn = value; }
};

}  // namespace game
