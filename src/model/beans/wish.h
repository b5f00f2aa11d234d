// The wish tree, the wish list, the cats' fish box.
#pragma once
#include "defs/reward_bean.h"
#include "wire/pom_base_bean.h"

namespace game {

// One wish on the tree.
struct PomWishTreeItem : PomBaseBean {
  int userId = -1;
  int resId = -1;        // row of the wish design table
  int nowWish = 0;       // wish points collected
  int needWish = 99999;  // points needed
  int itemIndex = -1;    // slot of the tree that the wish occupies (0-based)
};

// A player's tree.
struct PomWishTree : PomBaseBean {
  int userId = -1;  // owner
  int exp = 0;      // tree experience
  int level = 1;
  List<Ref<PomWishTreeItem>> treeItems;  // the open wishes
  int dailyWishCount = 0;
  int dailyWishSum = 0;  // wish points received today
  int64_t lastWishTime = -1;
};

// Who blessed it.
struct PomWishTreeLog : PomBaseBean {
  static constexpr int TYPE_WISH = 1;         // every wish gained `sum` points
  static constexpr int TYPE_USE_CRYSTAL = 2;  // a friend gave the wished item

  int64_t createTime = 0;
  int id = -1;
  int userId = -1;
  int activeUserId = -1;  // who did it
  int type = -1;
  int resId = -1;
  int sum = 0;
};

// A wish on the player's list.
struct WishBean : PomBaseBean {
  bool send = false;  // friends know of it
  Ref<RewardBean> item = make<RewardBean>();
};

// A player's fish box; friends fill it.
struct PomCatBox : PomBaseBean {
  int id = -1;
  int userId = -1;          // owner
  int resId = -1;           // row of the item table for the box item
  int64_t createTime = -1;  // when the box was placed
  int putSum = 0;           // total amount fed
  int dailyCount = 0;
  int dailySum = 0;  // amount fed today
  int64_t lastTime = -1;
};

// Who fed it.
struct PomCatBoxLog : PomBaseBean {
  static constexpr int LOG_TYPE_NORMAL = 0;
  static constexpr int LOG_TYPE_AUTO_REFISH = 1;  // fed back by itself

  int64_t createTime = 0;
  int id = -1;
  int userId = -1;
  int friendId = -1;
  int resId = -1;
  int type = LOG_TYPE_NORMAL;
  int putSum = 0;
  bool beReturn = false;
};

}  // namespace game
