// The players' market, the ingredient shop, the mystic shop.
#pragma once
#include "model/beans/belongings/items.h"
#include "wire/pom_base_bean.h"

namespace game {

// A player's stall, as the list of the market shows it.
struct PomMarket : PomBaseBean {
  int player_id = 0;       // the owner of the stall
  int64_t updateTime = 0;  // only for the town's own stall: when its goods change next
  std::string nickname;
  int icon_id = 0;                   // id of the item that the stall shows as its sign
  int icon_type = 0;                 // type of the item on the sign
  int64_t market_price = 0;          // price of the item on the sign
  int64_t item_sum = 0;              // how many of the item on the sign the stall has
  int64_t lastExhibitGoodsTime = 0;  // when the owner last put goods there; stored, no effect

  std::string getNickname() const { return nickname; }
  void setNickname(const std::string& value) { nickname = value; }
  int getIcon_id() const { return icon_id; }
  void setIcon_id(int value) { icon_id = value; }
  int getIcon_type() const { return icon_type; }
  void setIcon_type(int value) { icon_type = value; }
  int64_t getLastExhibitGoodsTime() const { return lastExhibitGoodsTime; }
  void setLastExhibitGoodsTime(int64_t value) { lastExhibitGoodsTime = value; }
};

// Goods on one place of a stall.
struct PomMarketItem : PomItem {
  int marketPrice = 0;            // unit price set by the seller
  bool isSold = false;            // somebody has bought the goods, and the seller hasn't collected the coins yet
  std::string passwd;             // the password that the buyer has to type; empty for none
  bool isAd = false;              // whether the goods are advertised, and so highlighted in lists
  bool friendLock = false;        // whether only friends of the seller can buy the goods
  std::string purchaserNickname;  // the buyer's name
  int purchaserUserId = 0;        // the buyer's user id
  int marketIndex = 0;            // index of the place on the stall

  int getMarketPrice() const { return marketPrice; }
  void setMarketPrice(int value) { marketPrice = value; }
  bool isSolded() const { return isSold; }
  void setSold(bool value) { isSold = value; }
  std::string getPasswd() const { return passwd; }
  void setPasswd(const std::string& value) { passwd = value; }
  bool isAded() const { return isAd; }
  void setAd(bool value) { isAd = value; }
  bool isFriendLock() const { return friendLock; }
  void setFriendLock(bool value) { friendLock = value; }
  std::string getPurchaserNickname() const { return purchaserNickname; }
  void setPurchaserNickname(const std::string& value) { purchaserNickname = value; }
  int getPurchaserUserId() const { return purchaserUserId; }
  void setPurchaserUserId(int value) { purchaserUserId = value; }
  int getMarketIndex() const { return marketIndex; }
  void setMarketIndex(int value) { marketIndex = value; }
};

// A buy order: goods that a player looks for at the market.
struct PomMarketBuy : PomBaseBean {
  static constexpr byte PURCHASING_STATUS_WAIT = 0;
  static constexpr byte PURCHASING_STATUS_MATCHMAKING = 1;
  static constexpr byte PURCHASING_STATUS_OVER = 2;

  int buyIndex = 0;             // index among the player's buy orders
  int id = -1;                  // the order's id
  int userId = -1;              // the buyer's user id
  std::string nickname;         // the buyer's name
  int itemType = 0;             // type of the wanted goods
  int itemId = 0;               // id of the wanted goods
  int itemSum = 0;              // how many the player wants
  int purchasingPrice = 0;      // price offered for each piece
  bool isAnonymity = false;     // whether others see the order without the buyer's name
  int purchasingSum = 0;        // how many have been bought so far
  int purchasingBalance = 0;    // coins that were paid for the order and aren't spent yet
  byte purchasingStatus = 0;    // one of the `PURCHASING_STATUS_` constants
  int lastPurchasingPrice = 0;  // the price of the last purchase; stored, no effect
  int64_t createTime = -1;      // when the order was placed

  int getBuyIndex() const { return buyIndex; }
  Ref<PomMarketBuy> setBuyIndex(int value) { return with(buyIndex, value); }
  int getId() const { return id; }
  Ref<PomMarketBuy> setId(int value) { return with(id, value); }
  int getUserId() const { return userId; }
  Ref<PomMarketBuy> setUserId(int value) { return with(userId, value); }
  std::string getNickname() const { return nickname; }
  Ref<PomMarketBuy> setNickname(const std::string& value) { return with(nickname, value); }
  int getItemType() const { return itemType; }
  Ref<PomMarketBuy> setItemType(int value) { return with(itemType, value); }
  int getItemId() const { return itemId; }
  Ref<PomMarketBuy> setItemId(int value) { return with(itemId, value); }
  int getItemSum() const { return itemSum; }
  Ref<PomMarketBuy> setItemSum(int value) { return with(itemSum, value); }
  int getPurchasingPrice() const { return purchasingPrice; }
  Ref<PomMarketBuy> setPurchasingPrice(int value) { return with(purchasingPrice, value); }
  bool IsAnonymity() const { return isAnonymity; }
  Ref<PomMarketBuy> setAnonymity(bool value) { return with(isAnonymity, value); }
  int getPurchasingSum() const { return purchasingSum; }
  Ref<PomMarketBuy> setPurchasingSum(int value) { return with(purchasingSum, value); }
  int getPurchasingBalance() const { return purchasingBalance; }
  Ref<PomMarketBuy> setPurchasingBalance(int value) { return with(purchasingBalance, value); }
  byte getPurchasingStatus() const { return purchasingStatus; }
  Ref<PomMarketBuy> setPurchasingStatus(byte value) { return with(purchasingStatus, value); }
  int64_t getCreateTime() const { return createTime; }
  Ref<PomMarketBuy> setCreateTime(int64_t value) { return with(createTime, value); }

 private:
  // Sets a field and returns the order, so that calls of setters can be chained.
  template <class Value>
  Ref<PomMarketBuy> with(Value& field, const Value& value) {
    field = value;
    return Ref<PomMarketBuy>(this);
  }
};

// An ingredient in the ingredient shop.
struct PomMatshopItemBean : PomBaseBean {
  int itemId = 0;
  int num = 0;               // how many the player gets in one purchase
  int currencyType = 0;      // the currency of the price
  int price = 0;             // price of one purchase
  bool isLock = true;        // whether the ingredient isn't unlocked yet
  int64_t cooldownTime = 0;  // when the shop has the ingredient in stock again

  int getItemId() const { return itemId; }
  void setItemId(int value) { itemId = value; }
  int getNum() const { return num; }
  void setNum(int value) { num = value; }
  int getCurrencyType() const { return currencyType; }
  void setCurrencyType(int value) { currencyType = value; }
  int getPrice() const { return price; }
  void setPrice(int value) { price = value; }
  bool isLocked() const { return isLock; }
  void setLock(bool value) { isLock = value; }
  int64_t getCooldownTime() const { return cooldownTime; }
  void setCooldownTime(int64_t value) { cooldownTime = value; }
};

// An offer of the mystic shop.
struct PomMysticShopItem : PomBaseBean {
  int itemId = 0;
  bool isSold = false;

  int getItemId() const { return itemId; }
  void setItemId(int value) { itemId = value; }
  bool isSolded() const { return isSold; }
  void setSold(bool value) { isSold = value; }
};

// A player's diamond tree, which friends can harvest, too.
struct PomMonthCardFriend : PomBaseBean {
  int id = 0;
  int userId = -1;  // the tree's owner; stored, no effect
  int friendPeriodYieldTimes = 0;
  int64_t friendPeriodCD = 0;
  int64_t overtime = 0;            // when the owner's month card ends; stored, no effect
  std::string todayReapFriendIds;  // ids of the friends who have harvested today, joined by "|"
  std::string yesterdayReapFriendIds;
  bool isShow = false;
  int64_t lastReapTime = -1;
  int exp = 0;            // experience of the tree
  int heapReapTimes = 0;  // points that friends' harvests have brought towards the owner's extra crystals

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getFriendPeriodYieldTimes() const { return friendPeriodYieldTimes; }
  void setFriendPeriodYieldTimes(int value) { friendPeriodYieldTimes = value; }
  int64_t getFriendPeriodCD() const { return friendPeriodCD; }
  void setFriendPeriodCD(int64_t value) { friendPeriodCD = value; }
  int64_t getOvertime() const { return overtime; }
  void setOvertime(int64_t value) { overtime = value; }
  std::string getTodayReapFriendIds() const { return todayReapFriendIds; }
  void setTodayReapFriendIds(const std::string& value) { todayReapFriendIds = value; }
  std::string getYesterdayReapFriendIds() const { return yesterdayReapFriendIds; }
  void setYesterdayReapFriendIds(const std::string& value) { yesterdayReapFriendIds = value; }
  int64_t getLastReapTime() const { return lastReapTime; }
  void setLastReapTime(int64_t value) { lastReapTime = value; }
  int getExp() const { return exp; }
  void setExp(int value) { exp = value; }
  int getHeapReapTimes() const { return heapReapTimes; }
  void setHeapReapTimes(int value) { heapReapTimes = value; }
};

}  // namespace game
