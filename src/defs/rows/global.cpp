/*
 * Looks up tuned values by key and derives the girls' limits, energy and star gains from them.
 * `onLoaded` parses each row once into a map, then fills the tables by rarity and by hearts from
 * that map. The getters read these copies, so a changed row has no effect until `onLoaded` runs
 * again. For numbers, a missing key gives 0 silently, while a text that isn't a number gives 0 and
 * an error in the log.
 */
#include "defs/rows/global.h"

#include <array>
#include <optional>
#include <unordered_map>

#include "defs/numbers/item_types.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// Values are needed many times in a frame, so they are read only once and found by their key.
struct TunedValue {
  std::string text;
  std::optional<int> whole;
  std::optional<float> decimal;
};
// Entries are valid only while the rows live and their `Key` stays unchanged, which is why
// `onRead` trims the key before it is used here.
static std::unordered_map<std::string_view, TunedValue> tunedValues;  // the keys are texts in the rows

// What is needed whenever a girl's attributes are computed, by rarity from N on.
struct RarityValues {
  int levelsAStar = 0;
  int bestAStar = 0, othersAStar = 0;
  int energy = 0, energyAStar = 0, energyAQuality = 0;
};
static std::array<RarityValues, 5> byRarity;
static std::array<int, 5> byHearts;

static RarityValues readRarity(const std::string& rarity) {
  RarityValues values{.levelsAStar = GlobalDef::getValue("STAFF_PESTARLV_" + rarity + "_VALUE"),
                      .bestAStar = GlobalDef::getValue("STAFF_STARSTAT_" + rarity + "MAIN_VALUE"),
                      .othersAStar = GlobalDef::getValue("STAFF_STARSTAT_" + rarity + "SECOND_VALUE")};
  const std::string key = "STAFF_AP_" + rarity + "_VALUE";
  guarded(key, [&] {
    // The default has three parts, so the reads below also work when the key is missing.
    const List<int> parts = wholeNumbers(GlobalDef::getValueString(key, "0|0|0"));
    values.energy = parts[0];
    values.energyAStar = parts[1];
    values.energyAQuality = parts[2];
  });
  return values;
}

static const RarityValues& valuesOfRarity(int rare) {
  // Rarities count from 1 (N) to 5 (UR), and the list in `onLoaded` must keep that order.
  if (rare < 1 || rare > int(byRarity.size())) badIndex(rare - 1, long(byRarity.size()));
  return byRarity[size_t(rare - 1)];
}

void GlobalBean::onRead() { Key = trimmed(Key); }

void GlobalDef::onLoaded() {
  tunedValues.clear();
  for (auto& row : datas) {
    TunedValue value{row->Value};
    try {
      // The decimal comes first, so it is kept even if `parseInt` then rejects the text.
      value.decimal = float(parseFloat(row->Value));
      value.whole = parseInt(row->Value);
    } catch (const std::exception&) {  // not a number: stays a text
    }
    // If a key occurs twice, `emplace` keeps the first row.
    tunedValues.emplace(row->Key, value);
  }

  // This must follow the loop, because `readRarity` and `getValue` look in the map that it fills.
  byRarity = {readRarity("N"), readRarity("R"), readRarity("SR"), readRarity("SSR"), readRarity("UR")};
  for (size_t i = 0; i < byHearts.size(); ++i)
    byHearts[i] = getValue("STAFF_MAINSTAT_HEART" + std::to_string(i + 1) + "_VALUE");
}

// ---- by key

static std::string wrongValue(std::string_view key) {
  return "error key " + GlobalDef::getValueString(key) + "    " + std::string(key);
}

template <class T>
static T tuned(std::string_view key, std::optional<T> TunedValue::* as) {
  // `as` selects the whole or the decimal field, so both getters share this lookup.
  const auto found = tunedValues.find(key);
  if (found == tunedValues.end()) return 0;
  const TunedValue& value = found->second;
  if (!(value.*as)) Log::write(Log::error, wrongValue(key));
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
  if (has(key)) guarded([&] { return wrongValue(key); }, [&] { time = Date::parseDate(getValueString(key), true); });
  return time;
}

// ---- the girls

int GlobalDef::getStaff_LvLimitValue(int rare) {
  // Rarities below N have no entry in the table and get a fixed 5.
  return rare < StaffRareDef::STAFF_RARE_N ? 5 : valuesOfRarity(rare).levelsAStar;
}

int GlobalDef::getStaff_FavorAdd(int hearts) {
  return hearts >= 1 && hearts <= int(byHearts.size()) ? byHearts[size_t(hearts - 1)] : 0;
}

int GlobalDef::getAPMAX(int index, int star, int quality) {
  // `index` counts from 0, unlike `rare` in the other methods. With the cell "100|10|5", star 2
  // and quality 3 give 100 + 20 + 15 = 135.
  const RarityValues& values = valuesOfRarity(index + 1);
  return values.energy + star * values.energyAStar + quality * values.energyAQuality;
}

int GlobalDef::getStarGain(int rare, bool isBestAttribute) {
  return isBestAttribute ? valuesOfRarity(rare).bestAStar : valuesOfRarity(rare).othersAStar;
}

List<int> GlobalDef::getMarket_PullNum(int selectType, int quality) {
  std::string key;
  if (selectType == Statics::TYPE_STORAGE_DISH) key = MENU_SELLNUMBER_ALL_VALUE;
  if (selectType == Statics::TYPE_DISH_MATERIAL) key = "INGRE_SELLNUMBER_QUALITY" + std::to_string(quality) + "_NUMBER";
  // Building materials have just two lists, split at quality 4, while dish materials have a key
  // for each quality.
  if (selectType == Statics::TYPE_BUILDMATERIAL)
    key = quality < 4 ? MATERIAL_SELLNUMBER_BASIC_VALUE : MATERIAL_SELLNUMBER_SPECIAL_VALUE;
  return wholeNumbers(getValueString(key, "0"));
}

bool GlobalDef::isFightOpenAt(int restaurantLevel) {
  const int64_t now = ServerTime::now();
  // Both time limits are exclusive. Without an end time `getValueTime` gives 0, so fights stay
  // closed.
  return restaurantLevel >= getValue("FIGHT_UNLOCK_LV_VALUE") && now > getValueTime("FIGHT_START_TIME_VALUE") &&
         now < getValueTime("FIGHT_END_TIME_VALUE");
}

}  // namespace game
