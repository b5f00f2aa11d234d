// What a girl can wear, and how her room can be furnished. Ids are indices into the tables.
#pragma once
#include "defs/numbers/item_types.h"
#include "defs/reading/cells.h"

namespace game {

struct DressDefBean : Record {
  int Id = 0;
  int type = 0;  // kind of item, the same for a whole table
  std::string Name, Desc;
  int MonitorID = 0;  // the skin that shows it on a girl
  std::string Shape;  // its textures in the character show
  int StaffId = 0;    // the only girl who may wear it; -1 for all
  bool salesType = false, Visible = false;
  int CurrencyType = 0, Price = 0, Weight = 0, Favor = 0, Order = 0, UnlockLv = 0, Quality = 0, Gender = 0;
  int Cooking = 0, Service = 0, Charm = 0;  // attributes that the girl gains while she wears it
  bool ChangeHead = false;
  float Discount = 0;
  std::string StartTime, EndTime, ShowTime;

  bool isInActivityTime() const { return isBetween(StartTime, EndTime); }
  int getActualPrice(bool birthdayflag) const;  // on the girl's birthday, the cheaper of two offers
  bool isShow() const;
  bool isFor(int girl) const { return StaffId == -1 || StaffId == girl; }
};

struct C_DressDef {
  static constexpr int type = Statics::TYPE_DRESS;
  static inline Rows<DressDefBean> datas;
};
struct C_HeadwearDef {
  static constexpr int type = Statics::TYPE_HEADWEAR;
  static inline Rows<DressDefBean> datas;
};
struct C_FacewearDef {
  static constexpr int type = Statics::TYPE_FACEWEAR;
  static inline Rows<DressDefBean> datas;
};

struct RoomDefBean : Record {
  int Id = 0;
  std::string Name, Desc;
  int Type = 0;
  int Group = 0;  // the place in the room that it fills, from 1
  bool visible = false;
  int CurrencyType = 0, Price = 0, UnlockLv = 0, Order = 0, Quality = 0;
  std::string texfilename;
  int AnimID = 0;
  float Favor = 0;  // favour that it brings in a day
};
struct C_RoomDef {
  static inline Rows<RoomDefBean> datas;
};

}  // namespace game
