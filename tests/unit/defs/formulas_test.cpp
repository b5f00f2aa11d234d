#include "defs/rules/formulas.h"

#include <gtest/gtest.h>

#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "tests/unit/empty_tables.h"

namespace game::FormulaHandle {

class Formulas : public LeavesTablesEmpty {};

TEST_F(Formulas, FinishingAtOnceCostsLessPerMinuteForLongerJobs) {
  const int64_t minute = 60000, hour = 60 * minute, day = 24 * hour;
  const std::vector<std::pair<int64_t, int>> prices = {{-5, 2},    {minute / 2, 2}, {minute, 2},     {minute + 1000, 4},
                                                       {hour, 48}, {day, 518},      {7 * day, 2246}, {40 * day, 6998}};
  for (auto [time, price] : prices) EXPECT_EQ(getNeedCrystal(time, 1), price) << time;
  EXPECT_EQ(getNeedCrystal(10 * minute, 0.4f), 6);

  for (auto [minutes, price] : {std::pair{4, 1}, {5, 10}, {10, 15}, {60, 71}, {1440, 771}, {10080, 3650}})
    EXPECT_EQ(getImmediatelyCompleteTakeoutCost(hour + minutes * minute, hour), price) << minutes;
}

TEST_F(Formulas, PricesAreRoundedAsTheServerRoundsThem) {
  MarketLvDef::datas = {make<MarketLvBean>()};
  MarketLvDef::datas[0]->Multiple = 1.3f;
  EXPECT_EQ(getMarketSell_LowPrice(77), 54);
  EXPECT_EQ(getMarketSell_TopPrice(77, 1), 101);
  EXPECT_EQ(getItemSellPrice(2, 1), 10);
  EXPECT_EQ(getItemSellPrice(1, 99), 1);
  EXPECT_EQ(getItemSellPrice(1, 250), 2);
  EXPECT_EQ(takeoutItemCrystalFill(10, 3), 5);
  EXPECT_EQ(takeoutItemCrystalFill(251, 10), 6);
}

TEST_F(Formulas, PortionsDependOnTheCookAndTheHeat) {
  auto dish = make<MenuDefBean>();
  dish->Number = {10};
  MenuDef::datas = {dish};
  auto heat = make<GlobalBean>();
  heat->Key = "MENU_TEMPERATURE_COE_VALUE";
  heat->Value = "0.1";
  GlobalDef::datas = {heat};
  GlobalDef::onLoaded();

  EXPECT_EQ(takeMenu_CookAddCount(10, 100, 100), 6);
  EXPECT_EQ(takeMenu_ServerAddCount(10, 100, 100), 4);
  EXPECT_EQ(takeMenu_TempAddCount(2, 0, 1), 2);
  EXPECT_EQ(takeMenu_BaseCountLowLimit(2, 0, 1, 100, 100), 19);
  EXPECT_EQ(takeMenu_BaseCountUpLimit(2, 0, 1, 100, 100), 25);
  EXPECT_EQ(takeMenu_BaseCountRange(0, 1), "7-13");
}

TEST_F(Formulas, LevelsFollowExperience) {
  StaffLv::datas.clear();
  for (int exp : {300, 800, 1500}) {
    StaffLv::datas.add(make<StaffLvBean>());
    StaffLv::datas.last()->Exp = exp;
  }
  const std::vector<std::pair<int, int>> levels = {{0, 0}, {299, 0}, {300, 1}, {1499, 2}, {1500, 3}, {9999, 3}};
  for (auto [exp, level] : levels) EXPECT_EQ(getLevel(exp), level) << exp;
  EXPECT_EQ(getArriveLvExp(7), 1500);
  EXPECT_EQ(levelUpAddPower(3, 5), 9);
}

}  // namespace game::FormulaHandle
