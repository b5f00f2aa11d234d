/*
 * Computes limits, prices, rewards and contest results for families from their tables and the
 * global settings. Thresholds and contributions stay in the rows as text and are split on each
 * call, whereas the materials of a building level are decoded once, in onRead. Missing materials
 * are priced through the reward beans, and coins are converted to crystals, so that the result is
 * one sum.
 */
#include "defs/rows/family.h"

#include "common/durations.h"
#include "defs/date.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/global.h"
#include "defs/rules/formulas.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// ---- buildings

int FamilyRules::highestLevel() {
  const int limit = GlobalDef::getValue("FM_LV_LIMIT_VALUE");
  // A setting below 1 counts as not set.
  return limit >= 1 ? limit : 12;
}

int FamilyRules::mostMembers(int residentLevel) {
  // A level without a row gets the number of the first row.
  const auto houses = familyLevel(Fm_MemberDef::datas, residentLevel);
  return (houses ? houses : Fm_MemberDef::datas.first())->Member;
}

Ref<Fm_UpdateData> FamilyRules::upgradeOfBuilding(int type, int level) {
  // The place of a type in buildingTypes picks the function here, so both lists must keep the same
  // order. A place past the end gives null.
  static constexpr std::array tables = {Fm_ChamberDef::getFm_UpdateDataByLv, Fm_Contribution::getFm_UpdateDataByLv,
                                        Fm_ShopLvDef::getFm_UpdateDataByLv,  Fm_Store::getFm_UpdateDataByLv,
                                        Fm_KitchenDef::getFm_UpdateDataByLv, Fm_WishDef::getFm_UpdateDataByLv,
                                        Fm_MemberDef::getFm_UpdateDataByLv};
  const size_t place = std::ranges::find(buildingTypes, type) - buildingTypes;
  return place < tables.size() ? tables[place](level) : nullptr;
}

// ---- the kitchen

int64_t FamilyRules::cookingTime() { return GlobalDef::getValue("COOKTIME_FMKITCHEN_MINUTE_VALUE") * kMinute; }

int FamilyRules::portionsOfBatch(int benchLevel, int basePortions, int cook, int speed) {
  constexpr int highestBench = 6;
  const auto share = [](int value, const char* key) {
    // Whole division: a value of 50 with a setting of 20 adds 2. A setting of 0 adds nothing,
    // which also avoids dividing by zero.
    return GlobalDef::getValue(key) ? value / GlobalDef::getValue(key) : 0;
  };
  // Benches outside levels 1 to 6 neither raise nor lower the portions.
  const float factor = benchLevel >= 1 && benchLevel <= highestBench
                           ? GlobalDef::getValueF("FMKITCHEN_KICHEN_LVL" + std::to_string(benchLevel) + "COE_VALUE")
                           : 1;
  // The fraction is cut off only after adding: 5 portions at a factor of 1.5, with 2 extra, make
  // 9.
  return int(double(factor * float(basePortions)) + share(cook, "DESSERT_ADD_FMCOOK_VALUE") +
             share(speed, "DESSERT_ADD_FMSPEED_VALUE"));
}

Ref<Fm_UpdateData> FamilyRules::rebuildingOfBench() {
  const auto price = make<Fm_UpdateData>();
  price->rewards = countedRewards(GlobalDef::getValueString("FMKITCHEN_CHANGE_MATERIAL_VALUE"));
  price->Time = GlobalDef::getValue("FMKITCHEN_CHANGE_TIME_VALUE") * 60;
  return price;
}

int FamilyRules::priceOfRebuildingNow(int64_t timeLeft) {
  return FormulaHandle::getNeedCrystal(timeLeft, GlobalDef::getValueF("FMKITCHEN_CHANGE_TIMECOE_VALUE"));
}

// ---- the contest

int FamilyRules::priceOfUncovering(int64_t timeLeft) {
  return FormulaHandle::getNeedCrystal(timeLeft, GlobalDef::getValueF("TIME_COEFFICIENT_FMRANGEMISSION_VALUE"));
}

// In a full group two families rise and two fall; in a smaller one only the first rises.
int FamilyRules::leagueStep(int place, int families, int danLevel) {
  constexpr int fullGroup = 6;
  const bool isFull = families >= fullGroup;
  // Places count from 0: of six families, 0 and 1 rise while 4 and 5 fall. The comparison yields 1
  // or 0, so a family in the highest league stays there.
  if (place < (isFull ? 2 : 1)) return danLevel < Fm_Range::datas.size() - 1;
  return isFull && place >= families - 2 ? -1 : 0;
}

int Fm_RangeBean::boxesReached(int score) const {
  const List<int> thresholds = wholeNumbers(Score);
  // The index of the first threshold above the score is the number of boxes reached: with 10, 20
  // and 30, a score of 20 gives 2. RewardNumber caps it.
  for (int i = 0; i < thresholds.size(); ++i)
    if (score < thresholds[i]) return std::min(i, RewardNumber);
  return RewardNumber;
}

float Fm_RangeBean::progress(int score) const {
  const int reached = boxesReached(score);
  // Has to come before the thresholds are read, as there may be none after the last box.
  if (reached == boxes) return 1;
  const List<int> thresholds = wholeNumbers(Score);
  const int from = reached > 0 ? thresholds[reached - 1] : 0;
  // Each box takes an equal part of the bar, however far apart the thresholds are: with 10, 20 and
  // 30, a score of 25 is two and a half boxes.
  return (float(reached) + float(score - from) / float(thresholds[reached] - from)) / boxes;
}

// ---- rows

std::optional<int> Fm_UpdateData::fundsForWhatIsMissing(const std::function<int(int, int)>& stock) const {
  // Stays empty if nothing is missing, which differs from a sum of 0.
  std::optional<int> funds;
  for (const auto& material : rewards) {
    const int missing = material->getItemSum() - stock(material->type, material->id);
    if (missing <= 0) continue;
    const int cost = material->getSinglePrice() * missing;
    // Set before the currency is known, so missing material that is sold for neither crystals nor
    // coins still gives 0 and not an empty result.
    funds = funds.value_or(0);
    if (material->getPriceCurrency() == Statics::TYPE_CRYSTALS) *funds += cost;
    if (material->getPriceCurrency() == Statics::TYPE_COINS) *funds += FormulaHandle::coinsToCrystal(cost);
  }
  return funds;
}

// ---- funds and medals

FamilyRules::Gain FamilyRules::gainFromMoney(int currencyType, int amount) {
  const auto atRate = [=](const std::string& of) {
    const std::string key = of + (currencyType == Statics::TYPE_COINS ? "_GOLD_VALUE" : "_DIAMOND_VALUE");
    // Cut off, not rounded: 5 at a rate of 0.5 gives 2.
    return int(std::stod(GlobalDef::getValueString(key, "0")) * amount);
  };
  return {atRate("FAMILY_MONEY"), atRate("FAMILY_CONTRIBUTIONMEDAL")};
}

int FamilyRules::fundsFromSale(int type, int id, int count) {
  const float worth = float(count) * float(make<RewardBean>(type, id, 1)->getSinglePrice());
  return toInt(GlobalDef::getValueF("FM_MATERIAL_SELLPRICECOE_VALUE") * worth);
}

RewardList Fm_ContributionBean::gifts(int kind) const {
  // The kind is added to TYPE_COINS, so the money kinds must be in the same order as the item
  // types.
  if (kind <= crystals)
    return {make<RewardBean>(Statics::TYPE_COINS + kind, 0, wholeNumbers(ContributeNumber[kind], "_").first())};
  RewardList bundles;
  // "3_20|5_10" becomes 20 of material 3 and 10 of material 5.
  for (const std::string& bundle : split(ContributeNumber[kind], "|")) {
    const List<int> idAndCount = wholeNumbers(bundle, "_");
    bundles.add(make<RewardBean>(Statics::TYPE_BUILDMATERIAL, idAndCount[0], idAndCount[1]));
  }
  return bundles;
}

// For money such as "100_5", gifts takes the 100 and this returns the 5.
int Fm_ContributionBean::most(int kind) const { return wholeNumbers(ContributeNumber[kind], "_").last(); }

int Fm_WishDefBean::priceAfter(int wishesToday) const {
  // The rise stops at the setting: with a price of 10, steps of 5 and a setting of 3, seven wishes
  // lead to 25.
  return price + std::min(GlobalDef::getValue("WISH_COST_TIMES_VALUE"), wishesToday) * AddPrice;
}

bool Fm_PShopDefBean::isOnSale(int64_t now) const {
  // A StartTime of "-1" means no time limit, and FinishTime isn't looked at.
  return StartTime == "-1" || (Date::parseDate(StartTime, true) < now && now < Date::parseDate(FinishTime, true));
}

// ---- the tables

void Fm_LevelBean::onRead() {
  constexpr size_t shortestReward = 5;  // "1_0_5"; "null" is shorter
  for (auto& text : updateData->Materials) {
    const auto material = text.size() >= shortestReward ? RewardBean::decode(text) : nullptr;
    if (material) updateData->rewards.add(material);
  }
}

void Fm_WishReward::starOrderDesc(Rows<Fm_WishRewardBean>& list) {
  // The order is by Price, the dearest first, and changes the given list itself.
  exchangeSort(list, [](auto& a, auto& b) { return a->Price > b->Price; });
}

static RewardList dearestFirst(Rows<Fm_WishRewardBean> rows) {
  Fm_WishReward::starOrderDesc(rows);
  RewardList rewards;
  for (auto& row : rows) {
    // Starts at 0 so that setSum finds no star to keep: a dish with Number 5 ends up as a plain 5.
    auto reward = make<RewardBean>(row->Type, row->ItemID, 0);
    reward->setSum(row->Number);
    rewards.add(reward);
  }
  return rewards;
}

RewardList Fm_WishReward::gethelplist(int lv) {
  // Only the rows of this very stage; the overload with prices also takes the lower ones.
  return dearestFirst(rowsWith(datas, [=](auto& row) { return row.Stage == lv; }));
}
RewardList Fm_WishReward::gethelplist(int lv, int pricelow, int pricehigh) {
  // The lower price is included and the upper one isn't, so adjoining ranges share no row.
  return dearestFirst(
      rowsWith(datas, [=](auto& row) { return row.Stage <= lv && row.Price >= pricelow && row.Price < pricehigh; }));
}

}  // namespace game
