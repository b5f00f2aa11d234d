// The players' market, the material shop, the mystic shop.
#pragma once
#include "model/beans/items.h"
#include "wire/pom_base_bean.h"

namespace game {

// A player's stall in the list of markets.
struct PomMarket : PomBaseBean {
  int player_id = 0;                 // the stall owner's user id
  int64_t updateTime = 0;            // for the game's own stall
  std::string nickname;              // the owner's nickname
  int icon_id = 0;                   // id of the item shown as the stall's icon
  int icon_type = 0;                 // item type code of that item
  int64_t market_price = 0;          // the shown item's base price
  int64_t item_sum = 0;              // the shown item's amount
  int64_t lastExhibitGoodsTime = 0;  // when the owner last put goods up
};

// Goods on a stall.
struct PomMarketItem : PomItem {
  int marketPrice = 0;            // unit price set by the seller
  bool isSold = false;            // the listing has been bought and its income waits to be collected
  std::string passwd;             // the listing's buying password
  bool isAd = false;              // the listing is advertised (shown in the highlighted style)
  bool friendLock = false;        // the kind of lock the seller chose for a password-locked listing
  std::string purchaserNickname;  // the buyer's nickname, once sold
  int purchaserUserId = 0;        // the buyer's user id, once sold
  int marketIndex = 0;            // the stall slot the listing occupies
};

// Goods a player looks for.
struct PomMarketBuy : PomBaseBean {
  static constexpr byte PURCHASING_STATUS_WAIT = 0;
  static constexpr byte PURCHASING_STATUS_MATCHMAKING = 1;
  static constexpr byte PURCHASING_STATUS_OVER = 2;

  int buyIndex = 0;             // the buy-order slot the order occupies
  int id = -1;                  // the order's id
  int userId = -1;              // the ordering player's user id
  std::string nickname;         // the ordering player's nickname
  int itemType = 0;             // item type code of the wanted goods
  int itemId = 0;               // id of the wanted goods
  int itemSum = 0;              // amount wanted
  int purchasingPrice = 0;      // unit price offered
  bool isAnonymity = false;     // the order hides the buyer's name
  int purchasingSum = 0;        // amount bought so far
  int purchasingBalance = 0;    // currency still held by the order
  byte purchasingStatus = 0;    // `PURCHASING_STATUS_`
  int lastPurchasingPrice = 0;  // the price of the last purchase
  int64_t createTime = -1;      // when the order was placed
};

// A slot of the material shop.
struct PomMatshopItemBean : PomBaseBean {
  int itemId = 0;            // the ingredient sold in the slot
  int num = 0;               // amount received per purchase
  int currencyType = 0;      // currency item type code of the price
  int price = 0;             // price of one purchase
  bool isLock = true;        // the slot is not yet unlocked
  int64_t cooldownTime = 0;  // until when the slot is sold out
};

// An offer of the mystic shop.
struct PomMysticShopItem : PomBaseBean {
  int itemId = 0;
  bool isSold = false;
};

// A player's crystal tree, which friends may reap.
struct PomMonthCardFriend : PomBaseBean {
  int id = 0;
  int userId = -1;  // the owning player
  int friendPeriodYieldTimes = 0;
  int64_t friendPeriodCD = 0;
  int64_t overtime = 0;            // when the player's month card expires
  std::string todayReapFriendIds;  // decimal user ids of the friends who reaped from this player today, joined by "|"
  std::string yesterdayReapFriendIds;
  bool isShow = false;
  int64_t lastReapTime = -1;
  int exp = 0;            // the diamond tree's experience
  int heapReapTimes = 0;  // reaps accumulated towards the tree's collectable reward
};

}  // namespace game
