// Numbers and texts that can be tuned without a new program.
#pragma once
#include <string_view>

#include "defs/staff.h"

namespace game {

struct GlobalBean : Record {
  int ID = 0;
  std::string Desc, Key, Value;

  void onRead();
};

struct GlobalDef {
  static inline Rows<GlobalBean> datas;
  static void onLoaded();

  // Of the first row with this key. 0 if there is none, or if it can't be read: then the log says so.
  static int getValue(std::string_view key);
  static float getValueF(std::string_view key);
  static int64_t getValueTime(std::string_view key);
  static std::string getValueString(std::string_view key, const std::string& otherwise = "");
  static bool has(std::string_view key);

  // ---- the girls
  static int getStaff_LvLimitValue(int rare);  // levels a star
  static int getStaff_FavorAdd(int hearts);
  static int getAPMAX(int index, int star, int quality);  // index: rarity - 1
  static int getStaffRareAddStarBuf(int staffId, StaffProperty type);

  static List<int> getMarket_PullNum(int selectType, int quality);  // how many pieces the market offers at once
  static bool getfightisopen(int restaurantLevel);
};

}  // namespace game
