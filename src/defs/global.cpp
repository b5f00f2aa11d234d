/*
 * Loads the game's tuned values and answers questions about them by key. onLoaded() parses each
 * text once and keeps the results in a map, from which it then fills the energy table; before
 * that, lookups find nothing. The functions further down build their keys from a rarity, a number
 * of hearts or a quality, so a renamed key in the table quietly turns into 0 or the fallback.
 */
#include "defs/global.h"

#include <optional>
#include <unordered_map>

#include "defs/item_types.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/player/user_staff.h"

namespace game {

// Values are asked for many times a frame, so they are found by key and read only once.
struct TunedValue {
  std::string text;
  std::optional<int> whole;
  std::optional<float> decimal;
};
static std::unordered_map<std::string_view, TunedValue> tunedValues;  // keys lie in the rows
static int energy[5][3];                                              // by rarity: base, per star, per quality

static const char* const rarities[] = {"N", "R", "SR", "SSR", "UR"};

// Lookups compare keys exactly, so a stray blank would make the value impossible to find.
void GlobalBean::onRead() { Key = trimmed(Key); }

void GlobalDef::onLoaded() {
  // The keys are views of the rows' own strings, so old entries have to go on reloading, and a
  // row's Key must not change while the map is in use.
  tunedValues.clear();
  for (auto& row : datas) {
    TunedValue value{row->Value};
    // What was parsed before an exception stays: a text that reads as a decimal but not as a whole
    // number keeps its decimal.
    try {
      value.decimal = float(parseFloat(row->Value));
      value.whole = parseInt(row->Value);
    } catch (const std::exception&) {  // texts stay texts
    }
    // If a key occurs twice, the first row counts, as emplace doesn't replace an entry.
    tunedValues.emplace(row->Key, value);
  }

  for (int rare = 0; rare < 5; ++rare) {
    // Needs the map filled above. The text must hold three numbers, as in the fallback.
    const List<int> parts = wholeNumbers(getValueString(std::string("STAFF_AP_") + rarities[rare] + "_VALUE", "0|0|0"));
    for (int i = 0; i < 3; ++i) energy[rare][i] = parts[i];
  }
}

// ---- by key

template <class T>
static T tuned(std::string_view key, std::optional<T> TunedValue::*as) {
  const auto found = tunedValues.find(key);
  if (found == tunedValues.end()) return 0;
  const TunedValue& value = found->second;
  // A missing key gives 0 without a word, but a text where a number is wanted is logged at each
  // request and then gives 0.
  if (!(value.*as)) Log::write(Log::error, "error key " + value.text + "    " + std::string(key));
  return (value.*as).value_or(0);
}

int GlobalDef::getValue(std::string_view key) { return tuned(key, &TunedValue::whole); }
float GlobalDef::getValueF(std::string_view key) { return tuned(key, &TunedValue::decimal); }
bool GlobalDef::has(std::string_view key) { return tunedValues.contains(key); }

std::string GlobalDef::getValueString(std::string_view key, const std::string& otherwise) {
  const auto found = tunedValues.find(key);
  return found == tunedValues.end() ? otherwise : found->second.text;
}

int64_t GlobalDef::getValueTime(std::string_view key) {
  int64_t time = 0;
  // A missing key gives 0, without trying to read a time.
  if (has(key)) guarded(key, [&] { time = tableTime(getValueString(key)); });
  return time;
}

// ---- the girls

int GlobalDef::getStaff_LvLimitValue(int rare) {
  if (rare < StaffRareDef::STAFF_RARE_N) return 5;
  // Rarities count from 1 here, so rare 2 reads "STAFF_PESTARLV_R_VALUE".
  return getValue(std::string("STAFF_PESTARLV_") + std::begin(rarities)[rare - 1] + "_VALUE");
}

int GlobalDef::getStaff_FavorAdd(int hearts) {
  return hearts >= 1 && hearts <= 5 ? getValue("STAFF_MAINSTAT_HEART" + std::to_string(hearts) + "_VALUE") : 0;
}

int GlobalDef::getAPMAX(int index, int star, int quality) {
  // Unlike rare elsewhere, the index counts from 0. With "100|10|5" in the table, 3 stars and
  // quality 2 give 100 + 30 + 10 = 140.
  if (index < 0 || index >= 5) badIndex(index, 5);
  return energy[index][0] + star * energy[index][1] + quality * energy[index][2];
}

// Here only a value above both others counts as her best.
int GlobalDef::getStaffRareAddStarBuf(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type) {
  // The id is the row's index; a negative one is taken as 0.
  const StaffDefBean& girl = *StaffDef::datas[std::max(staff->getId(), 0)];
  if (girl.Rare <= StaffRareDef::STAFF_RARE_N || girl.Rare > StaffRareDef::STAFF_RARE_UR) return 0;
  // At most one of the tests can hold. A tie at the top, such as Knife 80, Charm 80 and Speed 50,
  // leaves unknow and thus no bonus for any property.
  STAFF_PROPERTYPE best = STAFF_PROPERTYPE::unknow;
  if (girl.Knife > std::max(girl.Speed, girl.Charm)) best = STAFF_PROPERTYPE::cook;
  if (girl.Charm > std::max(girl.Speed, girl.Knife)) best = STAFF_PROPERTYPE::charm;
  if (girl.Speed > std::max(girl.Knife, girl.Charm)) best = STAFF_PROPERTYPE::speed;
  if (best == STAFF_PROPERTYPE::unknow) return 0;
  // For a girl of rarity 3 the key is "STAFF_STARSTAT_SRMAIN_VALUE" for her best property, and
  // with SECOND for the others.
  const std::string share = type == best ? "MAIN" : "SECOND";
  return getValue(std::string("STAFF_STARSTAT_") + rarities[girl.Rare - 1] + share + "_VALUE");
}

List<int> GlobalDef::getMarket_PullNum(int selectType, int quality) {
  std::string key;
  if (selectType == Statics::TYPE_STORAGE_DISH) key = "MENU_SELLNUMBER_ALL_VALUE";
  // Only here is the quality part of the key, and the key ends in _NUMBER. Building materials just
  // distinguish below 4 from 4 and up.
  if (selectType == Statics::TYPE_DISH_MATERIAL) key = "INGRE_SELLNUMBER_QUALITY" + std::to_string(quality) + "_NUMBER";
  if (selectType == Statics::TYPE_BUILDMATERIAL)
    key = quality < 4 ? "MATERIAL_SELLNUMBER_BASIC_VALUE" : "MATERIAL_SELLNUMBER_SPECIAL_VALUE";
  return wholeNumbers(getValueString(key, "0"));
}

bool GlobalDef::getfightisopen(int restaurantLevel) {
  // Taken once, so that both limits are compared with the same moment. Without an end time in the
  // table the limit is 0, and fights are closed.
  const int64_t now = ServerTime::now();
  return restaurantLevel >= getValue("FIGHT_UNLOCK_LV_VALUE") && now > getValueTime("FIGHT_START_TIME_VALUE") &&
         now < getValueTime("FIGHT_END_TIME_VALUE");
}

}  // namespace game
