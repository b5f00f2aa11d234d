/*
 * Works out levels, costs, gains and rewards for a family from table rows and the tuned values of
 * GlobalDef. The materials of a level are decoded once, when its row is read, and
 * fundsForWhatIsMissing() later prices them against the stock. Contributions and wishes are turned
 * into new reward lists at each call.
 */
#include "defs/family.h"

#include "defs/date.h"
#include "defs/formulas.h"
#include "defs/global.h"
#include "defs/item_types.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// ---- buildings

int FamilyRules::highestLevel() {
  const int limit = GlobalDef::getValue("FM_LV_LIMIT_VALUE");
  // getValue() gives 0 for a key that is missing or no whole number, and then 12 applies.
  return limit >= 1 ? limit : 12;
}

Ref<Fm_UpdateData> FamilyRules::upgradeOfBuilding(int type, int level) {
  // A type's place in buildingTypes picks the table, so both lists must keep the same order. A
  // place beyond the tables gives null.
  static constexpr std::array tables = {Fm_ChamberDef::getFm_UpdateDataByLv, Fm_Contribution::getFm_UpdateDataByLv,
                                        Fm_ShopLvDef::getFm_UpdateDataByLv,  Fm_Store::getFm_UpdateDataByLv,
                                        Fm_KitchenDef::getFm_UpdateDataByLv, Fm_WishDef::getFm_UpdateDataByLv,
                                        Fm_MemberDef::getFm_UpdateDataByLv};
  const size_t place = std::ranges::find(buildingTypes, type) - buildingTypes;
  return place < tables.size() ? tables[place](level) : nullptr;
}

// No value means that nothing is missing, while 0 means that something is missing but has no price
// in crystals or coins. If 10 are needed, 7 are in stock and one costs 5 crystals, this gives 15.
// Costs in coins are converted to crystals per material.
std::optional<int> Fm_UpdateData::fundsForWhatIsMissing(const std::function<int(int, int)>& stock) const {
  std::optional<int> funds;
  for (const auto& material : rewards) {
    const int missing = material->getItemSum() - stock(material->type, material->id);
    if (missing <= 0) continue;
    const int cost = material->getSinglePrice() * missing;
    funds = funds.value_or(0);
    if (material->getPriceCurrency() == Statics::TYPE_CRYSTALS) *funds += cost;
    if (material->getPriceCurrency() == Statics::TYPE_COINS) *funds += FormulaHandle::coinsToCrystal(cost);
  }
  return funds;
}

// ---- funds and medals

FamilyRules::Gain FamilyRules::gainFromMoney(int currencyType, int amount) {
  const auto atRate = [=](const std::string& of) {
    // Coins read "FAMILY_MONEY_GOLD_VALUE", and any other currency the diamond key. A missing key
    // counts as rate 0. Fractions are cut off: a rate of 0.5 on 5 gives 2.
    const std::string key = of + (currencyType == Statics::TYPE_COINS ? "_GOLD_VALUE" : "_DIAMOND_VALUE");
    return int(std::stod(GlobalDef::getValueString(key, "0")) * amount);
  };
  return {atRate("FAMILY_MONEY"), atRate("FAMILY_CONTRIBUTIONMEDAL")};
}

int FamilyRules::fundsFromSale(int type, int id, int count) {
  const float worth = float(count) * float(make<RewardBean>(type, id, 1)->getSinglePrice());
  return toInt(GlobalDef::getValueF("FM_MATERIAL_SELLPRICECOE_VALUE") * worth);
}

RewardList Fm_ContributionBean::gifts(int kind) const {
  // The kinds up to crystals are currencies, and their types follow TYPE_COINS in the same order
  // as the kinds. The other kinds hold bundles of id and count: "3_20|4_10" is 20 of material 3
  // and 10 of material 4.
  if (kind <= crystals)
    return {make<RewardBean>(Statics::TYPE_COINS + kind, 0, wholeNumbers(ContributeNumber[kind], "_").first())};
  RewardList bundles;
  for (const std::string& bundle : split(ContributeNumber[kind], "|")) {
    const List<int> idAndCount = wholeNumbers(bundle, "_");
    bundles.add(make<RewardBean>(Statics::TYPE_BUILDMATERIAL, idAndCount[0], idAndCount[1]));
  }
  return bundles;
}

// The limit stands last in the text: "100_5" is a gift of 100 and a limit of 5.
int Fm_ContributionBean::most(int kind) const { return wholeNumbers(ContributeNumber[kind], "_").last(); }

int Fm_WishDefBean::priceAfter(int wishesToday) const {
  // The surcharge stops growing at the tuned number of wishes: with price 100, AddPrice 20 and a
  // limit of 5, the eighth wish of a day and the sixth both cost 200.
  return price + std::min(GlobalDef::getValue("WISH_COST_TIMES_VALUE"), wishesToday) * AddPrice;
}

bool Fm_PShopDefBean::isOnSale(int64_t now) const {
  // A start of "-1" means no time limit, and FinishTime isn't read then. Otherwise both are town
  // times, and the two moments themselves are outside.
  return StartTime == "-1" || (Date::parseDate(StartTime, true) < now && now < Date::parseDate(FinishTime, true));
}

// ---- the tables

void Fm_LevelBean::onRead() {
  constexpr size_t shortestReward = 5;  // "1_0_5"; "null" is shorter
  for (auto& text : updateData->Materials) {
    const auto material = text.size() >= shortestReward ? RewardBean::decode(text) : nullptr;
    // Texts that give no material are left out, so places in rewards needn't match those in
    // Materials.
    if (material) updateData->rewards.add(material);
  }
}

void Fm_WishReward::starOrderDesc(const Rows<Fm_WishRewardBean>& list) {
  exchangeSort(list, [](auto& a, auto& b) { return a->Price > b->Price; });
}

static RewardList dearestFirst(const Rows<Fm_WishRewardBean>& rows) {
  // Sorts the list it is given. The callers pass the rows picked by rowsWith(), not datas itself.
  Fm_WishReward::starOrderDesc(rows);
  RewardList rewards;
  for (auto& row : rows) {
    auto reward = make<RewardBean>(row->Type, row->ItemID, 0);
    reward->setSum(row->Number);
    rewards.add(reward);
  }
  return rewards;
}

RewardList Fm_WishReward::gethelplist(int lv) {
  return dearestFirst(rowsWith(datas, [=](auto& row) { return row.Stage == lv; }));
}
// Unlike the version without prices, this takes all stages up to lv. The upper price is excluded,
// so adjoining ranges share no row.
RewardList Fm_WishReward::gethelplist(int lv, int pricelow, int pricehigh) {
  return dearestFirst(
      rowsWith(datas, [=](auto& row) { return row.Stage <= lv && row.Price >= pricelow && row.Price < pricehigh; }));
}

}  // namespace game
