// Furniture that the player owns.
#pragma once
#include "model/beans/belongings/items.h"

namespace game {

struct StaffBean;

// One piece of furniture. It has a compact encoding of its own, because a restaurant holds hundreds of pieces.
struct StorageFurniture : PomBaseBean {
  static constexpr byte NOT_IN_USE = 0;  // in the warehouse
  static constexpr byte USE_IN_CAFE = 1;
  static constexpr byte USE_IN_STAFFROOM = 2;

  int id = 0;  // row in the table for this `type`
  int64_t uid = 0;
  byte type = 0;
  byte useType = NOT_IN_USE;
  byte tileX = 0;
  byte tileY = 0;
  byte direct = 0;  // the direction that the piece faces
  byte status = 0;
  Ref<StorageDish> dish = make<StorageDish>();  // the dishes on the piece
  Ref<PomMonthCard> monthCard = make<PomMonthCard>();

  StorageFurniture() = default;
  StorageFurniture(int id, int64_t uid, byte type, byte useType, byte tileX, byte tileY, byte direct);

  bool write(JavaReader& out) override;
  void read(JavaReader& in) override;
  using PomBaseBean::read;

  void setUseType(byte use);  // with `NOT_IN_USE`, the piece also loses the dishes on it
  void removeDish() { dish = make<StorageDish>(); }
  Ref<StorageFurniture> copy() const;                     // a copy without dishes, month card and status
  bool sameAs(const Ref<StorageFurniture>& other) const;  // whether both are the same piece at the same place
  void copyPositionFrom(const StorageFurniture& other);   // takes over floor, cell and direction of the other piece
  std::string getDescription() const;                     // for the log
  bool isNewed() const { return isNew; }
  void setNew(bool value) { isNew = value; }
  bool isPutUp() const { return useType != NOT_IN_USE; }       // whether it stands in a room, not in the warehouse
  bool isSpare() const { return !isPutUp() && !isBeingSold; }  // whether it is in the warehouse and can be used
  void setBeingSold(bool value) { isBeingSold = value; }

  int64_t getUid() const { return uid; }
  void setUid(int64_t value) { uid = value; }
  void setStatus(byte value) { status = value; }
  Ref<StorageDish> getDish() const { return dish; }
  void setDish(const Ref<StorageDish>& value) { dish = value; }
  Ref<PomMonthCard> getMonthCard() const { return monthCard; }
  void setMonthCard(const Ref<PomMonthCard>& value) { monthCard = value; }

 private:
  // A piece has two encodings. This is the first number of the one that is written, which omits values that a piece
  // doesn't have. The other begins with the piece's id.
  static constexpr int CHECK_NEW_SERIALIZABLE_ID = int(0xE3CAAF45);

  void readPlace(JavaReader& in);
  void readOldForm(JavaReader& in);

  bool isNew = false;        // whether the player hasn't looked at the piece yet
  bool isBeingSold = false;  // whether a request to sell the piece is pending
};

// All pieces of one design that the player owns.
struct StorageFurnitureSet : PomBaseBean {
  List<Ref<StorageFurniture>> furnitures;
  int id = 0;
  int sequenceId = 0;  // position among the sets on the screen
  int type = 0;

  StorageFurnitureSet() = default;
  explicit StorageFurnitureSet(const Ref<StorageFurniture>& first);
  // Adds a piece to the set of its design. If there is none, a new one is added to `sets`.
  static void addTo(List<Ref<StorageFurnitureSet>> sets, const Ref<StorageFurniture>& piece);
  void addItem(const Ref<StorageFurniture>& piece);
  void removeItem(const Ref<StorageFurniture>& piece);  // finds the piece by its uid
  int getSum() const { return furnitures.size(); }
  int getAvailableSum() const;  // how many are spare
  Ref<StorageFurniture> getAvailableStorageFurnitureBean() const;
  bool isNewed() const { return isNew; }
  void setNew(bool value) { isNew = value; }

 private:
  bool isNew = false;
};

// All copies that the player owns of one design of clothes, or of things for the girls' rooms.
struct StorageWearSet : Record {
  int getId() const { return id; }
  int getOrder() const { return order; }  // position among the sets on the screen
  int getType() const { return type; }

 protected:
  StorageWearSet(const PomItem& first, int order) : id(first.id), order(order), type(first.type) {}

 private:
  int id = 0;
  int order = 0;
  int type = 0;
};

struct StorageCostumeSet : StorageWearSet {
  List<Ref<StorageCostume>> dresses;

  explicit StorageCostumeSet(const Ref<StorageCostume>& first);
  int getSum() const { return dresses.size(); }
  int getSumByStaffid(int staffId) const;                  // how many are made for this girl
  int getAvailableSum() const;                             // how many nobody wears
  int getAvailableSum(const Ref<StaffBean>& staff) const;  // how many are made for this girl and not worn by her
  // for scripts; how many are made for this girl and worn by nobody
  int getAvailableSum2(const Ref<StaffBean>& staff) const;
  Ref<StorageCostume> getAvailableStorageCostumeBean() const;  // for scripts
  std::string tostring() const;                                // the design's name
};

struct StorageStaffRoomItemSet : StorageWearSet {
  List<Ref<StorageStaffRoomItem>> dresses;

  explicit StorageStaffRoomItemSet(const Ref<StorageStaffRoomItem>& first)
      : StorageWearSet(*first, 0), dresses{first} {}
  int getSum() const { return dresses.size(); }
  int getSum(int ownerid) const;           // how many are made for this girl
  int getAvailableSum(int ownerid) const;  // how many are made for this girl and in nobody's room
  Ref<StorageStaffRoomItem> getAvailableStorageCostumeBean() const;  // for scripts
};

}  // namespace game
