// Numbers and texts that can be changed without a new version of the program.
#pragma once
#include <string_view>

#include "defs/numbers/staff_property.h"
#include "defs/reading/cells.h"

namespace game {

// A forward declaration is enough here, because the header only names the type inside a `Ref`. A
// source file that reads fields of the girl has to include the full type itself.
struct UserStaff;

// One row of a table of keys and values. `Value` stays text, so whole numbers, fractions, times
// and plain texts can share the table; the getter that a caller picks decides how the text is
// read.
struct GlobalBean : Record {
  int ID = 0;
  std::string Desc, Key, Value;

  void onRead();
};

// Everything here is static, so the whole program shares one table and no object is ever made.
// Getters find a row by the text of its key, so keys joined at run time work as well as the
// constants: `MysticShopDefBean::priceFor` builds one from a VIP level.
struct GlobalDef {
  static inline Rows<GlobalBean> datas;
  static void onLoaded();

  // The value in the first row with this key. 0 if there is none, or if it can't be read, which is logged.
  static int getValue(std::string_view key);
  // For factors such as 0.85, which an `int` can't hold. `MysticShopDefBean::priceFor` multiplies
  // a price by such a value.
  static float getValueF(std::string_view key);
  // The result has 64 bits; storing it in an `int` can cut it off.
  static int64_t getValueTime(std::string_view key);
  static TextOrNone getValueString(std::string_view key, const std::string& otherwise = "");
  // `getValue` gives 0 for a missing key and also for a stored 0, so its result alone can't tell
  // the two apart. This asks about the key itself.
  static bool has(std::string_view key);

  // ---- the girls
  static int getStaff_LvLimitValue(int rare);  // levels for each star
  static int getStaff_FavorAdd(int hearts);
  // The caller subtracts 1 from the rarity first: rarity 3 is passed as 2.
  static int getAPMAX(int index, int star, int quality);   // index: rarity - 1
  static int getStarGain(int rare, bool isBestAttribute);  // what one star adds to an attribute
  // `type` is the same enum that `P_ArticleBean::getProperty` takes for potions.
  static int getStaffRareAddStarBuf(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type);

  // In how many pieces something can be offered on the market.
  static List<int> getMarket_PullNum(int selectType, int quality);

  // ---- fights
  static bool getfightisopen();  // for the player of this game
  // Takes the level as an argument, so it can be asked about any restaurant, while
  // `getfightisopen` takes none.
  static bool isFightOpenAt(int restaurantLevel);

  // ---- keys that scripts know by name
  // the girls
  static constexpr const char* STAFF_ROOM_BASE_VALUE = "STAFF_ROOM_BASE_VALUE";
  // The text of each constant equals its name and must match the `Key` cell of its row. If only
  // one side is renamed, the code still compiles, but `getValue` finds no row and returns 0. These
  // six keys pair R, SR and SSR with MAIN and SECOND; N and UR have no constant here.
  static constexpr const char* STAFF_STARSTAT_RMAIN_VALUE = "STAFF_STARSTAT_RMAIN_VALUE";
  static constexpr const char* STAFF_STARSTAT_RSECOND_VALUE = "STAFF_STARSTAT_RSECOND_VALUE";
  static constexpr const char* STAFF_STARSTAT_SRMAIN_VALUE = "STAFF_STARSTAT_SRMAIN_VALUE";
  static constexpr const char* STAFF_STARSTAT_SRSECOND_VALUE = "STAFF_STARSTAT_SRSECOND_VALUE";
  static constexpr const char* STAFF_STARSTAT_SSRMAIN_VALUE = "STAFF_STARSTAT_SSRMAIN_VALUE";
  static constexpr const char* STAFF_STARSTAT_SSRSECOND_VALUE = "STAFF_STARSTAT_SSRSECOND_VALUE";
  // The hearts count from 1 to 5. Code that joins the number into the key has to stay in this
  // range, as there is no constant for 0.
  static constexpr const char* STAFF_MAINSTAT_HEART1_VALUE = "STAFF_MAINSTAT_HEART1_VALUE";
  static constexpr const char* STAFF_MAINSTAT_HEART2_VALUE = "STAFF_MAINSTAT_HEART2_VALUE";
  static constexpr const char* STAFF_MAINSTAT_HEART3_VALUE = "STAFF_MAINSTAT_HEART3_VALUE";
  static constexpr const char* STAFF_MAINSTAT_HEART4_VALUE = "STAFF_MAINSTAT_HEART4_VALUE";
  static constexpr const char* STAFF_MAINSTAT_HEART5_VALUE = "STAFF_MAINSTAT_HEART5_VALUE";
  // This family covers all five letters from N to UR, unlike the `STAFF_STARSTAT_` keys.
  static constexpr const char* STAFF_PESTARLV_N_VALUE = "STAFF_PESTARLV_N_VALUE";
  static constexpr const char* STAFF_PESTARLV_R_VALUE = "STAFF_PESTARLV_R_VALUE";
  static constexpr const char* STAFF_PESTARLV_SR_VALUE = "STAFF_PESTARLV_SR_VALUE";
  static constexpr const char* STAFF_PESTARLV_SSR_VALUE = "STAFF_PESTARLV_SSR_VALUE";
  static constexpr const char* STAFF_PESTARLV_UR_VALUE = "STAFF_PESTARLV_UR_VALUE";
  static constexpr const char* STAFF_GOLDPOOL_HELP_VALUE = "STAFF_GOLDPOOL_HELP_VALUE";
  static constexpr const char* STAFF_MONEYPOOL_HELP_VALUE = "STAFF_MONEYPOOL_HELP_VALUE";
  static constexpr const char* STAFF_LOKIPOOL_HELP_VALUE = "STAFF_LOKIPOOL_HELP_VALUE";
  // The 2 stands after `VALUE`, not before it as in the heart keys, so one pattern can't build
  // both.
  static constexpr const char* STAFF_LOKIPOOL_HELP_VALUE2 = "STAFF_LOKIPOOL_HELP_VALUE2";
  // their pieces
  static constexpr const char* MASTER_COMPOSE_PIECEDESC_VALUE = "MASTER_COMPOSE_PIECEDESC_VALUE";
  static constexpr const char* SMELT_R_GOLD_VALUE = "SMELT_R_GOLD_VALUE";
  static constexpr const char* SMELT_SR_GOLD_VALUE = "SMELT_SR_GOLD_VALUE";
  static constexpr const char* SMELT_SSR_GOLD_VALUE = "SMELT_SSR_GOLD_VALUE";
  static constexpr const char* SMELT_UR_GOLD_VALUE = "SMELT_UR_GOLD_VALUE";
  static constexpr const char* CHIP_SEEKHELP_TIMESDAILY_VALUE = "CHIP_SEEKHELP_TIMESDAILY_VALUE";
  static constexpr const char* CHIP_SEEKHELP_INTERVAL_VALUE = "CHIP_SEEKHELP_INTERVAL_VALUE";
  static constexpr const char* CHIP_SEEKHELP_RCHIP_VALUE = "CHIP_SEEKHELP_RCHIP_VALUE";
  static constexpr const char* CHIP_SEEKHELP_SRCHIP_VALUE = "CHIP_SEEKHELP_SRCHIP_VALUE";
  static constexpr const char* CHIP_SEEKHELP_SSRCHIP_VALUE = "CHIP_SEEKHELP_SSRCHIP_VALUE";
  static constexpr const char* CHIP_SEEKHELP_URCHIP_VALUE = "CHIP_SEEKHELP_URCHIP_VALUE";
  // These differ from the `CHIP_SEEKHELP_` keys above only by `SEEK`. Both are plain texts, so the
  // compiler doesn't notice if one is used for the other.
  static constexpr const char* CHIP_HELP_RCHIP_VALUE = "CHIP_HELP_RCHIP_VALUE";
  static constexpr const char* CHIP_HELP_SRCHIP_VALUE = "CHIP_HELP_SRCHIP_VALUE";
  static constexpr const char* CHIP_HELP_SSRCHIP_VALUE = "CHIP_HELP_SSRCHIP_VALUE";
  static constexpr const char* CHIP_HELP_URCHIP_VALUE = "CHIP_HELP_URCHIP_VALUE";
  // market and shops
  static constexpr const char* INGRE_SELLNUMBER_QUALITY1_NUMBER = "INGRE_SELLNUMBER_QUALITY1_NUMBER";
  // The ingredient keys end in `_NUMBER`, while the material and menu keys below end in `_VALUE`.
  // A key joined for quality 3 must read `INGRE_SELLNUMBER_QUALITY3_NUMBER`.
  static constexpr const char* INGRE_SELLNUMBER_QUALITY2_NUMBER = "INGRE_SELLNUMBER_QUALITY2_NUMBER";
  static constexpr const char* INGRE_SELLNUMBER_QUALITY3_NUMBER = "INGRE_SELLNUMBER_QUALITY3_NUMBER";
  static constexpr const char* INGRE_SELLNUMBER_QUALITY4_NUMBER = "INGRE_SELLNUMBER_QUALITY4_NUMBER";
  static constexpr const char* INGRE_SELLNUMBER_QUALITY5_NUMBER = "INGRE_SELLNUMBER_QUALITY5_NUMBER";
  static constexpr const char* MATERIAL_SELLNUMBER_BASIC_VALUE = "MATERIAL_SELLNUMBER_BASIC_VALUE";
  static constexpr const char* MATERIAL_SELLNUMBER_SPECIAL_VALUE = "MATERIAL_SELLNUMBER_SPECIAL_VALUE";
  static constexpr const char* MENU_SELLNUMBER_ALL_VALUE = "MENU_SELLNUMBER_ALL_VALUE";
  static constexpr const char* FM_MATERIAL_SELLPRICECOE_VALUE = "FM_MATERIAL_SELLPRICECOE_VALUE";
  // `MysticShopDef::renewalPrice` uses this as the highest price of a renewal, not as the highest
  // number of renewals. The row must exist: without it `getValue` gives 0, and the smaller of the
  // two prices is then at most 0.
  static constexpr const char* MYSTICSHOP_REFRESH_MAX_VALUE = "MYSTICSHOP_REFRESH_MAX_VALUE";
  static constexpr const char* MYSTICTHREAD_REFRESH_TIMECOE_VALUE = "MYSTICTHREAD_REFRESH_TIMECOE_VALUE";
  static constexpr const char* MYSTICTHREAD_TEXT_CDTIME_VALUE = "MYSTICTHREAD_TEXT_CDTIME_VALUE";
  // times and dishes
  static constexpr const char* TIME_COEFFICIENT_ORDER_VALUE = "TIME_COEFFICIENT_ORDER_VALUE";
  static constexpr const char* TIME_COEFFICIENT_RECIPE_VALUE = "TIME_COEFFICIENT_RECIPE_VALUE";
  static constexpr const char* TIME_COEFFICIENT_FMBUILD_VALUE = "TIME_COEFFICIENT_FMBUILD_VALUE";
  static constexpr const char* DESSERT_ADD_COOK_VALUE = "DESSERT_ADD_COOK_VALUE";
  static constexpr const char* DESSERT_ADD_SPEED_VALUE = "DESSERT_ADD_SPEED_VALUE";
};

}  // namespace game
