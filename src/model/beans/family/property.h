// A family's warehouse, its shops, and the log of its donations and draws.
#pragma once
#include "model/beans/counters.h"

namespace game {

struct PomItem;

// A stack in the family's warehouse.
struct PomFamilyStorageItem : PomBaseBean {
  int id = 0;
  int familyId = -1;
  int itemType = -1;
  int itemId = -1;
  int itemSum = -1;  // how many the family has

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getItemType() const { return itemType; }
  void setItemType(int value) { itemType = value; }
  int getItemId() const { return itemId; }
  void setItemId(int value) { itemId = value; }
  int getItemSum() const { return itemSum; }
  void setItemSum(int value) { itemSum = value; }
};

// The same record under another name. It is never sent.
struct PomFamilyStorage : PomFamilyStorageItem {};

// An entry of the warehouse's log. The game doesn't use this record.
struct PomFamilyStorageHistory : PomFamilyStorageItem {
  int handlerUserId = -1;

  PomFamilyStorageHistory() { itemSum = 0; }
  int getHandlerUserId() const { return handlerUserId; }
  void setHandlerUserId(int value) { handlerUserId = value; }
};

// Tells whether the warehouse has all items of a list, and which are missing. The game doesn't use this record.
struct PomFamilyStorageEnough : Record {
  bool isEnough() const { return enough; }
  void setEnough(bool value) { enough = value; }
  List<Ref<PomItem>> getHaveList() const { return haveList; }
  void setHaveList(const List<Ref<PomItem>>& value) { haveList = value; }
  List<Ref<PomItem>> getNotHaveList() const { return notHaveList; }
  void setNotHaveList(const List<Ref<PomItem>>& value) { notHaveList = value; }

 private:
  bool enough = false;
  List<Ref<PomItem>> haveList;
  List<Ref<PomItem>> notHaveList;
};

// A piece of goods in the family's shop.
struct PomFamilyShop : PomBaseBean {
  static constexpr int SHOP_ITEM_LIMIT = 8;

  int id = 0;
  int familyId = -1;
  int shopItemId = -1;  // row in the table `Fm_ShopDef`

  std::string toString() const;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getShopItemId() const { return shopItemId; }
  void setShopItemId(int value) { shopItemId = value; }
};

// How often the player has bought an entry of the family's exchange shop.
struct PomFamilyPShopTimes : PomDailyTimes {
  int resId = 0;          // row in the table `Fm_PShopDef`
  int64_t startTime = 0;  // from when the purchases count; stored, no effect
  int64_t endTime = 0;    // until when the purchases count; stored, no effect
};

// An entry of the family's log: a donation to the bank, or a draw at the wish pool.
struct PomFamilyLog : PomBaseBean {
  static constexpr int FAMILY_LOG_TYPE_DONATE = 0;
  static constexpr int FAMILY_LOG_TYPE_WISH = 1;

  int64_t createTime = 0;
  int id = 0;
  int familyId = -1;
  int type = 0;           // one of the `FAMILY_LOG_TYPE_` constants
  int userId = -1;        // the member
  std::string nickname;   // the member's name
  std::string costItems;  // what the member has given, as the text of a reward
  std::string rewards;    // what the member has got, as the text of a reward

  std::string toString() const;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  std::string getNickname() const { return nickname; }
  void setNickname(const std::string& value) { nickname = value; }
  std::string getCostItems() const { return costItems; }
  void setCostItems(const std::string& value) { costItems = value; }
  std::string getRewards() const { return rewards; }
  void setRewards(const std::string& value) { rewards = value; }
};

}  // namespace game
