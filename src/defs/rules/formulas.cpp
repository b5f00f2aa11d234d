#include "defs/rules/formulas.h"

#include <cmath>

#include "common/durations.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/fight.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "engine/values/numbers.h"

namespace game::FormulaHandle {

static int roundedUp(float value) { return toInt(std::ceil(value)); }

void init() {}

// ---- girls

template <class Row>
static int levelOf(const Rows<Row>& levels, int exp) {
  for (int i = 0; i < levels.size(); ++i)
    if (levels[i]->Exp > exp) return i;
  return levels.size();
}
template <class Row>
static int expOf(const Rows<Row>& levels, int level) {
  return levels[std::min(level, levels.size()) - 1]->Exp;
}

int getStaff_LevelLimit(int staffId, int staffStar) {
  return staffStar * GlobalDef::getStaff_LvLimitValue(StaffDef::getRare(staffId));
}
int getLevel(int exp) { return levelOf(StaffLv::datas, exp); }
int getFightLevel(int exp) { return levelOf(FightStaffLv::datas, exp); }
int getArriveLvExp(int level) { return expOf(StaffLv::datas, level); }
int getArriveFightLvExp(int level) { return expOf(FightStaffLv::datas, level); }

int levelUpAddPower(int fromLv, int toLv) {
  int power = 0;
  for (int lv = fromLv + 1; lv <= toLv; ++lv) power += lv;
  return power;
}

int getStaff_QualityPropertyUp(int staffId, int quality) { return quality * StaffDef::getRareValue(staffId) * 5; }

// ---- portions of one cooking

int takeMenu_CookAddCount(int base, float cook, float server) {
  return roundedUp(float(base) * cook / 2000 + std::pow(cook, 1 / 3.0f));
}
int takeMenu_ServerAddCount(int base, float cook, float server) {
  return roundedUp(float(base) * server / 4000 + std::pow(server * 0.5f, 1 / 3.0f));
}
int takeMenu_TempAddCount(int tempCount, int dishId, int dishStar) {
  const int base = MenuDef::getBaseCount(dishId, dishStar);
  return roundedUp(float(tempCount * base) * GlobalDef::getValueF("MENU_TEMPERATURE_COE_VALUE"));
}

static int added(int tempCount, int dishId, int dishStar, float cook, float server) {
  const int base = MenuDef::getBaseCount(dishId, dishStar);
  return takeMenu_CookAddCount(base, cook, server) + takeMenu_ServerAddCount(base, cook, server) +
         takeMenu_TempAddCount(tempCount, dishId, dishStar);
}
static constexpr float poorBatch = 0.7f, richBatch = 1.3f;  // the server draws a factor between these two
static float share(int dishId, int dishStar, float factor) {
  return float(MenuDef::getBaseCount(dishId, dishStar)) * factor;
}

int takeMenu_caleFinalMenuCount(int base, int tempCount, int dishId, int dishStar, float cook, float server) {
  return base + added(tempCount, dishId, dishStar, cook, server);
}
int takeMenu_BaseCountLowLimit(int tempCount, int dishId, int dishStar, float cook, float server) {
  return roundedUp(share(dishId, dishStar, poorBatch) + float(added(tempCount, dishId, dishStar, cook, server)));
}
int takeMenu_BaseCountUpLimit(int tempCount, int dishId, int dishStar, float cook, float server) {
  return roundedUp(share(dishId, dishStar, richBatch) + float(added(tempCount, dishId, dishStar, cook, server)));
}
std::string takeMenu_BaseCountRange(int dishId, int dishStar) {
  return std::to_string(roundedUp(share(dishId, dishStar, poorBatch))) + "-" +
         std::to_string(roundedUp(share(dishId, dishStar, richBatch)));
}
int takeMenu_BaseCountRangeInt(int dishId, int dishStar) {
  return roundedUp(share(dishId, dishStar, poorBatch)) + roundedUp(share(dishId, dishStar, richBatch));
}

// ---- crystals that finish something now

int getNeedCrystal(int64_t remaining, float coefficient) {
  if (remaining < kMinute) return roundedUp(2 * coefficient);
  struct Step {
    // The step applies from `from` minutes on; it costs `price` crystals, and `each` for each further minute.
    float from, price, each;
  };
  static constexpr Step steps[] = {{10080, 2246, 0.1f}, {1440, 518, 0.2f}, {120, 78, 1 / 3.0f},
                                   {30, 33, 0.5f},      {5, 8, 1},         {1, 2, 1.5f}};
  const float minutes = std::ceil(float(remaining) / float(kMinute));
  for (const Step& step : steps)
    if (minutes >= step.from) return roundedUp((step.price + (minutes - step.from) * step.each) * coefficient);
  return 0;
}

static float coefficient(const char* key, float otherwise) {
  if (!GlobalDef::has(key)) return 0;
  float value = otherwise;
  guarded(key, [&] { value = float(parseFloat(GlobalDef::getValueString(key))); });
  return value;
}

int get_NeedCrystal_ImPublity(int64_t time) { return getNeedCrystal(time, Coeft_Im_Publity); }
int get_NeedCrystal_ImTakeOut(int64_t time) {
  return getNeedCrystal(time, coefficient(GlobalDef::TIME_COEFFICIENT_ORDER_VALUE, Coeft_Im_TakeOut));
}
int get_NeedCrystal_FamilyAddBuild(int64_t time) {
  return getNeedCrystal(time, coefficient(GlobalDef::TIME_COEFFICIENT_FMBUILD_VALUE, 100));
}
int get_NeedCrystal_MagicShop(int64_t time) {
  return getNeedCrystal(time, coefficient(GlobalDef::TIME_COEFFICIENT_RECIPE_VALUE, 0));
}
int get_NeedCrystal_Secret(int64_t time) {
  return getNeedCrystal(time, GlobalDef::getValueF(GlobalDef::MYSTICTHREAD_REFRESH_TIMECOE_VALUE));
}
int get_NeedCrystal_ImMaterialBuy(int64_t time) { return getNeedCrystal(time, Coeft_Im_BuyMaterial); }
int get_NeedCrystal_ImTakeMenu(int64_t time) { return getNeedCrystal(time, Coeft_TakeMenu); }
int get_NeedCrystal_ImStudyMenu(int64_t time) { return getNeedCrystal(time, Coeft_StudyMenu); }

int takeoutItemCrystalFill(int price, int sum) { return std::max(5, roundedUp(float(price * sum) / 500)); }

int getImmediatelyCompleteTakeoutCost(int64_t finishTime, int64_t currTime) {
  struct Step {
    int from;   // minutes from which this step applies
    int price;  // at `at` minutes, in tens of crystals
    int at;     // minutes
    int every;  // minutes for which ten crystals are added
  };
  static constexpr Step steps[] = {
      {10080, 365, 10080, 35}, {1440, 77, 1439, 30}, {120, 11, 119, 20}, {60, 7, 59, 15}, {5, 1, 5, 10}};
  const int minutes = int((finishTime - currTime) / kMinute);
  for (const Step& step : steps)
    if (minutes >= step.from) return roundedUp((float(step.price) + float(minutes - step.at) / float(step.every)) * 10);
  return 1;
}

// ---- prices

static constexpr int coinsACrystal = 1000;

int getMarketSell_LowPrice(int basePrice) { return roundedUp(float(basePrice) * 0.7f); }
float getMarketSell_TopPrice(int lv) { return MarketLvDef::datas[lv - 1]->Multiple; }
int getMarketSell_TopPrice(int basePrice, int lv) {
  return roundedUp(getMarketSell_TopPrice(lv) * 1000 * float(basePrice) / 1000);
}
int getLimitShop_ReflushPrice(int times) { return std::min(times * 10, 100); }
int getExpend_NeedCrystal(int expendTimes) { return std::min(expendTimes * 10 + 10, 200); }
int getItemSellPrice(int currencyType, int price) {
  const int coins = currencyType == Statics::TYPE_CRYSTALS ? crystalToCoins(price) : price;
  return coins < 100 ? 1 : coins / 100;
}
int getItemSinglePrice(int type, int id) {
  const auto article = P_Article::isArticle(type, id);
  if (!article) return 1;
  if (article->Number == 0) return 0;
  return article->Number == -1 ? -article->Price : article->Price / article->Number;
}
int getItemValue(int type, int value) { return type == Statics::TYPE_COINS ? coinsToCrystal(value) : value; }
int crystalToCoins(int crystal) { return crystal * coinsACrystal; }
int coinsToCrystal(int coins) { return coins / coinsACrystal; }
int expBook2Coins(int exp) { return toInt(float(exp) * 0.5f); }
int fightexpBook2Coins(int exp) { return toInt(GlobalDef::getValueF("FIGHTEXP_COSTGOLD_COE_VALUE") * float(exp)); }

}  // namespace game::FormulaHandle
