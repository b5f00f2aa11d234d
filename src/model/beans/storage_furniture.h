// Furniture that the player owns.
#pragma once
#include "model/beans/items.h"

namespace game {

// One piece. It has an encoding of its own: a restaurant holds hundreds.
struct StorageFurniture : PomBaseBean {
  static constexpr byte NOT_IN_USE = 0;  // in the warehouse
  static constexpr byte USE_IN_CAFE = 1;
  static constexpr byte USE_IN_STAFFROOM = 2;

  int id = 0;  // row in its type's table
  int64_t uid = 0;
  byte type = 0;
  byte useType = NOT_IN_USE;
  byte tileX = 0;
  byte tileY = 0;
  byte direct = 0;  // which way it faces
  byte status = 0;
  Ref<StorageDish> dish = make<StorageDish>();  // what stands on it
  Ref<PomMonthCard> monthCard = make<PomMonthCard>();

  StorageFurniture() = default;
  StorageFurniture(int id, int64_t uid, byte type, byte useType, byte tileX, byte tileY, byte direct);

  bool write(JavaReader& out) override;
  void read(JavaReader& in) override;
  using PomBaseBean::read;

  void setUseType(byte use);  // nothing stays on a piece that goes to the warehouse
  void removeDish() { dish = make<StorageDish>(); }
  Ref<StorageFurniture> copy() const;                     // without dish, card and status
  bool sameAs(const Ref<StorageFurniture>& other) const;  // the same piece at the same place
  std::string getDescription() const;                     // for the log
  bool isNewed() const { return isNew; }
  void setNew(bool value) { isNew = value; }

 private:
  void readPlace(JavaReader& in);
  void readOldForm(JavaReader& in);

  bool isNew = false;  // not yet looked at
};

// All pieces of one kind.
struct StorageFurnitureSet : PomBaseBean {
  List<Ref<StorageFurniture>> furnitures;
  int id = 0;
  int sequenceId = 0;  // order on the screen
  int type = 0;

  StorageFurnitureSet() = default;
  StorageFurnitureSet(const Ref<StorageFurniture>& first, int sequence);
  void addItem(const Ref<StorageFurniture>& piece);
  void removeItem(const Ref<StorageFurniture>& piece);  // by its uid
  int getSum() const { return furnitures.size(); }
  int getAvailableSum() const;  // in the warehouse
  Ref<StorageFurniture> getAvailableStorageFurnitureBean() const;
  bool isNewed() const { return isNew; }
  void setNew(bool value) { isNew = value; }

 private:
  bool isNew = false;
};

// All copies of one piece of clothing, or of one thing for the girls' rooms.
template <class Item>
struct StorageWearSet : Record {
  List<Ref<Item>> dresses;

  StorageWearSet(const Ref<Item>& first, int order = 0) : id(first->id), order(order), type(first->type) {
    dresses.add(first);
  }
  int getId() const { return id; }
  int getOrder() const { return order; }  // on the screen
  int getType() const { return type; }
  int getSum() const { return dresses.size(); }
  Ref<Item> getAvailableStorageCostumeBean() const {  // one that nobody uses
    for (const Ref<Item>& dress : dresses)
      if (dress->staffUid == -1) return dress;
    return nullptr;
  }

 protected:
  template <class Condition>
  int count(Condition condition) const {
    int n = 0;
    for (const Ref<Item>& dress : dresses) n += condition(*dress) ? 1 : 0;
    return n;
  }

 private:
  int id;
  int order;
  int type;
};

struct StorageCostumeSet : StorageWearSet<StorageCostume> {
  using StorageWearSet::StorageWearSet;
  int getAvailableSum() const;
  int getAvailableSum(int staffId, int64_t staffUid) const;  // made for her, and she doesn't wear it
  int getAvailableSum2(int staffId) const;                   // made for her, and nobody wears it
  int getSumByStaffid(int staffId) const;
};

struct StorageStaffRoomItemSet : StorageWearSet<StorageStaffRoomItem> {
  using StorageWearSet::getSum;
  using StorageWearSet::StorageWearSet;
  int getSum(int ownerId) const;
  int getAvailableSum(int ownerId) const;
};

}  // namespace game
