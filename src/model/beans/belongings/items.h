// What the player owns: stacks of items, clothes, dishes, ingredients.
#pragma once
#include <map>

#include "wire/pom_base_bean.h"

namespace game {

// A month card. With it the player has a diamond tree, which gives crystals until the card ends.
struct PomMonthCard : PomBaseBean {
  int id = 0;            // row in the table of month cards
  int64_t overtime = 0;  // when the card ends

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int64_t getOvertime() const { return overtime; }
  void setOvertime(int64_t value) { overtime = value; }
};

// A stack of items of one kind.
struct PomItem : PomBaseBean {
  int64_t bean_id = 0;  // the record's id on the server
  int player_id = 0;    // owner
  int id = -1;          // row in the table for this `type`
  int sum = 0;          // how many the player has
  float adjust = 0;     // fractional count not yet added to `sum`
  int type = 0;         // the item type

  PomItem() = default;
  PomItem(int type, int id, int sum) : id(id), sum(sum), type(type) {}
  int getSum() const { return sum; }
  void addSum(int count) { sum += count; }
  void subSum(int count) { sum -= count; }
  void Adjust();  // moves the whole part of `adjust` into `sum`

  int getId() const { return id; }
  void setId(int value) { id = value; }
  void setSum(int value) { sum = value; }
  float getAdjust() const { return adjust; }
  void setAdjust(float value) { adjust = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
};

template <class Item>
int sumOf(const List<Ref<Item>>& stacks) {
  int sum = 0;
  for (const Ref<Item>& stack : stacks) sum += stack->getSum();
  return sum;
}

// An item in the warehouse.
struct StorageItem : PomItem {
  StorageItem() = default;
  StorageItem(int type, int id, int count) : PomItem(type, id, count) {}
  int getSum() const { return std::max(sum, 0); }
  void subSum(int count) { sum = std::max(sum - count, 0); }
  bool isNewed() const { return isNew; }
  void setNew(bool value) { isNew = value; }

 private:
  bool isNew = false;  // whether the player hasn't looked at the item yet
};

// An ingredient.
struct StorageMaterial : PomItem {
  StorageMaterial() = default;
  StorageMaterial(int type, int id, int count) : PomItem(type, id, count) {}
  std::string getName() const;
};

// A stack of one cooked dish.
struct StorageDish : PomItem {
  int64_t uid = 0;
  int64_t furnitureUid = -1;  // the cabinet in which the dishes are; -1 for none
  float baseRate = 0;
  float cook = 0;
  int shinningDishSum = 0;  // how many dishes of the stack are shining ones
  float comboRate = 0;
  bool doubleDish = false;
  int star = 1;

  StorageDish() = default;
  // For dishes that nobody has cooked, e.g. from a reward. They get average values.
  StorageDish(int dishId, int count, int64_t ownUid);
  StorageDish(int id, int64_t uid, int64_t furnitureUid, int count, float baseRate, float cook, int shinningDishSum,
              float comboRate, bool doubleDish);

  int64_t getUid() const { return uid; }
  void setUid(int64_t value) { uid = value; }
};

// A piece of clothing: a dress, or something for the head or the face.
struct StorageCostume : PomItem {
  int64_t staffUid = -1;      // the girl who wears the piece; -1 for none
  int64_t ownerStaffId = -1;  // table id of the girl who can wear the piece; -1 for any girl

  StorageCostume() = default;
  StorageCostume(int id, int type, int64_t staffUid) : PomItem(type, id, 0), staffUid(staffUid) {}
  std::string toString() const;

  int64_t getStaffUid() const { return staffUid; }
  void setStaffUid(int64_t value) { staffUid = value; }
  int64_t getOwnerStaffId() const { return ownerStaffId; }
  void setOwnerStaffId(int64_t value) { ownerStaffId = value; }
};

// A furnishing for a girl's room.
struct StorageStaffRoomItem : PomItem {
  int64_t staffUid = -1;  // the girl whose room has the furnishing; -1 for none
  int ownerStaffId = -1;

  StorageStaffRoomItem() = default;
  StorageStaffRoomItem(int id, int type, int64_t staffUid) : PomItem(type, id, 0), staffUid(staffUid) {}
  std::string toString() const;

  int64_t getStaffUid() const { return staffUid; }
  void setStaffUid(int64_t value) { staffUid = value; }
  int getOwnerStaffId() const { return ownerStaffId; }
  void setOwnerStaffId(int value) { ownerStaffId = value; }
};

// The cooked dishes of one kind of food.
struct PomStorageCategoryDishBean : PomBaseBean {
  List<Ref<StorageDish>> items;
  int foodType = 0;
  int max = 0;  // the most portions that the store can hold; stored, no effect

  int getSum() const;
  List<Ref<StorageDish>> getItems();  // never null

  void setItems(const List<Ref<StorageDish>>& value) { items = value; }
  int getFoodType() const { return foodType; }
  void setFoodType(int value) { foodType = value; }
  int getMax() const { return max; }
  void setMax(int value) { max = value; }
};

// The items of one type in the warehouse. `max` is the most that it can hold. The game doesn't use this record.
struct PomStorageCategoryItemBean : PomBaseBean {
  List<Ref<StorageItem>> items = nullptr;
  int type = 0;
  int max = 0;

  List<Ref<StorageItem>> getItems() const { return items; }
  void setItems(const List<Ref<StorageItem>>& value) { items = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getMax() const { return max; }
  void setMax(int value) { max = value; }
};

// All ingredients that the player has.
struct PomStorageCategoryMaterialBean : PomBaseBean {
  List<Ref<StorageMaterial>> materials;

  int getSum() const;
  List<Ref<StorageMaterial>> getMaterials();  // never null

  void setMaterials(const List<Ref<StorageMaterial>>& value) { materials = value; }
};

// Stacks of class `Item`. `max` is the most that their store can hold. The game doesn't use this record.
template <class Item>
struct PomStorageCategoryBean : PomBaseBean {
  List<Ref<Item>> items;
  int max = 0;

  List<Ref<Item>> getItems() const { return items; }
  void setItems(const List<Ref<Item>>& value) { items = value; }
  int getMax() const { return max; }
  void setMax(int value) { max = value; }
};

// A price: what something costs, or what the player has paid for it.
struct PomPrice : PomBaseBean {
  int currencyType = 0;  // item type: 1 = coins, 2 = crystals
  int price = 0;

  int getCurrencyType() const { return currencyType; }
  void setCurrencyType(int value) { currencyType = value; }
  int getPrice() const { return price; }
  void setPrice(int value) { price = value; }
};

// Returns the totals, which are by currency, as prices.
List<Ref<PomPrice>> pricesOf(const std::map<int, int64_t>& totals);

}  // namespace game
