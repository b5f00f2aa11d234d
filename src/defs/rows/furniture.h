// All that can be placed in the restaurant and the staff room. The id of a piece is its index in its table.
#pragma once
#include "defs/numbers/item_types.h"
#include "defs/reading/cells.h"

namespace game {

struct FurnitureDefBean : Record {
  explicit FurnitureDefBean(int type = 0) : type(type) {}

  int type = 0;  // kind of item, the same for a whole table
  int Id = 0;
  std::string Name, Desc;
  int UnlockLv = 0, UnlockPrice = 0;
  bool salesType = false, New = false;
  int CurrencyType = 0, Price = 0, ItemPrice = 0;
  int GP = 0;  // popularity it adds while it stands in the restaurant
  int EXP = 0;
  int Sequence = 0;                      // position in lists, smallest first
  int XTile = 1, YTile = 1, Height = 0;  // the cells it covers, and how high it stands
  int GroupId = 0;                       // pieces of one group share a cell in the shop; -1 = none
  std::string GroupName;
  int zhutiid = -1;  // theme
  int eventId = 0;   // what it does for the girls who use it
  int upfloorgroupId = 0;
  int CD = 0, EffectType = 0, EffectSum = 0;  // seconds between two uses, and what one use gives
  int ContainerCapacity = 0;
  int MonthCardType = 0;
  int Weight = 0, repeaatMax = 0;
  bool transParent = false, kaoqiang = false;  // kaoqiang: stands at the wall
  bool isSell = true, isNewUnlocked = false;
  bool Display = true;  // listed all the time, not only during its sale
  float Discount = 0;
  std::string StartTime, EndTime;

  static constexpr int EFF_AP = 1, EFF_FAV = 2;

  bool isInActivityTime() const { return isBetween(StartTime, EndTime); }
  int getActualPrice() const;
  // Returns the price after all discounts, like `getActualPrice`. For the server, which passes the discount of the
  // player's activity.
  int priceInSale(double themeDiscount) const;
  bool isBoughtBack() const;
  int sellingPrice() const;  // coins that the player gets for it
  bool isShow() const { return isShow(StartTime, EndTime, Display); }
  static bool isShow(const std::string& start, const std::string& end, bool display) {
    return display || isBetween(start, end);
  }
  void setIsNewUnlocked(bool value) { isNewUnlocked = value; }
  bool isNewUnlockeded() const { return isNewUnlocked; }
};

using FurnitureRows = Rows<FurnitureDefBean>;

struct F_TableDef {
  static constexpr int type = Statics::TYPE_TABLE;
  static inline FurnitureRows datas;
};
struct F_ChairDef {
  static constexpr int type = Statics::TYPE_CHAIR;
  static inline FurnitureRows datas;
};
struct F_KitchenDef {  // stoves
  static constexpr int type = Statics::TYPE_KITCHEN;
  static inline FurnitureRows datas;
};
struct F_ContainerDef {  // cabinets that guests take their dishes from
  static constexpr int type = Statics::TYPE_CONTAINER;
  static inline FurnitureRows datas;
};
struct F_VendingDef {
  static constexpr int type = Statics::TYPE_VENDING;
  static inline FurnitureRows datas;
};
struct F_FloorDef {
  static constexpr int type = Statics::TYPE_FLOOR;
  static inline FurnitureRows datas;
};
struct F_WallDef {
  static constexpr int type = Statics::TYPE_WALL;
  static inline FurnitureRows datas;
};
struct F_DecoDef {
  static constexpr int type = Statics::TYPE_DECO;
  static inline FurnitureRows datas;
};
struct F_WallDecoDef {
  static constexpr int type = Statics::TYPE_WALLDECO;
  static inline FurnitureRows datas;
};
struct F_SecondFloor {
  static constexpr int type = Statics::TYPE_F_SECONDFLOOR;
  static inline FurnitureRows datas;
};
struct F_ShelfDef {
  static constexpr int type = Statics::TYPE_SHELF;
  static inline FurnitureRows datas;
};
struct F_MonthCardDef {
  static constexpr int type = Statics::TYPE_MONTHCARD;
  static inline FurnitureRows datas;
};
struct F_OutDeco {
  static constexpr int type = Statics::TYPE_F_OUTWALL;
  static inline FurnitureRows datas;
};
struct F_GashaponDef {
  static constexpr int type = Statics::TYPE_THEME_ROBOT;
  static inline FurnitureRows datas;
};
struct F_RailDef {
  static constexpr int type = Statics::TYPE_F_RAIL;
  static inline FurnitureRows datas;
};
struct F_CarpetDef {
  static constexpr int type = Statics::TYPE_F_CARPET;
  static inline FurnitureRows datas;
};
struct F_FunctionDef {
  static constexpr int type = Statics::TYPE_FUNCTION;
  static inline FurnitureRows datas;
};

namespace DefFaction {
// A new list in the order of the shop.
FurnitureRows orderFurniture(const FurnitureRows& list);
}  // namespace DefFaction

// What a piece of the upper floor does for the girls who use it.
struct Furniture_EventBean : Record {
  int Id = 0;
  std::string type, Desc;
  int Time = 0, Value = 0, CD = 0;
  List<int> effType;

  void onRead() { effType = wholeNumbers(type); }
  int getExpAdd() const;
  int getPowerAdd() const;
};
struct Furniture_EventDef {
  static constexpr int EXP_ADD = 1, POWER_ADD = 5;
  static inline Rows<Furniture_EventBean> datas;
};

}  // namespace game
