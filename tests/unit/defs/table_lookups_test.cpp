/*
 * Checks what design table rows yield once they are read: prices during a sale, skill texts,
 * material lists and limits taken from whole tables. The shipped tables are loaded once, before
 * the first test. A test then replaces lists or fields with its own, and such changes stay for
 * later tests until loadAllTables runs again. A test starts at the beginning of a sale and moves
 * the server time to the moment it needs.
 */
#include <gtest/gtest.h>

#include "api/activity.h"
#include "defs/numbers/pellix_static.h"
#include "defs/reading/limits.h"
#include "defs/rows/costumes.h"
#include "defs/rows/family.h"
#include "defs/rows/fight.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/skills.h"
#include "defs/rows/tasks.h"
#include "engine/scene/clock.h"
#include "tests/unit/empty_tables.h"
#include "tests/unit/replaced_functions.h"

namespace game {

class TableLookups : public WithShippedTables {
 protected:
  static constexpr const char *saleBegins = "203001010000", *saleEnds = "203001080000";

  void SetUp() override {
    Clock::runWithFrames(Date::parseDate(saleBegins, true));
    // Reads the member at the time of the call, so a test can change `activity` and the next price
    // follows it.
    functions.replace(ActivityUIUnits::themeActivityDiscount, [this](int) { return activity; });
  }
  // Takes back the server time that afterTheSale has set, so that the next test doesn't start with
  // it.
  void TearDown() override { ServerTime::set(Clock::now()); }

  template <class Row>
  static Ref<Row> onSale(Ref<Row> row, float discount) {
    row->StartTime = saleBegins;
    row->EndTime = saleEnds;
    row->Discount = discount;
    return row;
  }
  // The end itself still belongs to the sale: 0 is its last millisecond, 1 the first without it.
  static void afterTheSale(int64_t milliseconds) { ServerTime::set(Date::parseDate(saleEnds, true) + milliseconds); }

  static std::string codesOf(const RewardList& rewards) {
    std::string codes;
    for (auto& one : rewards)
      codes += std::to_string(one->type) + "_" + std::to_string(one->id) + "_" + std::to_string(one->finalSum) + " ";
    return codes;
  }

  double activity = ActivityUIUnits::noDiscount;
  ReplacedFunctions functions;
};

// For an outer wall the better of two discounts counts, for drawing from a theme that of the activity, for other
// furniture only its own.
TEST_F(TableLookups, SalesAndActivitiesLowerPrices) {
  const auto wall = onSale(make<FurnitureDefBean>(Statics::TYPE_F_OUTWALL), 0.8f);
  const auto bed = onSale(make<FurnitureDefBean>(Statics::TYPE_F_SECONDFLOOR), 0.8f);
  ThemePoolTypeDef::datas = {onSale(make<ThemePoolTypeBean>(), 0.8f)};
  wall->Price = bed->Price = ThemePoolTypeDef::datas[0]->tenPrice = 25;
  // The sale turns 25 into 25 x 0.8 = 20, and an activity of 0.5 gives 12.5, cut to 12. At 0.92
  // the wall keeps its better 20, while the draw costs 23 although its own sale would be cheaper.
  // An activity of -100 or 0 counts as none.
  const struct {
    int64_t late;
    double activity;
    int wall, bed, draw;
  } cases[] = {{0, -100, 20, 20, 20}, {1, -100, 25, 25, 25}, {0, 0.5, 12, 20, 12},
               {1, 0.5, 12, 25, 12},  {0, 0.92, 20, 20, 23}, {0, 0, 20, 20, 20}};
  for (const auto& one : cases) {
    SCOPED_TRACE(testing::Message() << one.late << " ms late, " << one.activity);
    afterTheSale(one.late);
    activity = one.activity;
    EXPECT_EQ(wall->getActualPrice(), one.wall);
    EXPECT_EQ(bed->getActualPrice(), one.bed);
    EXPECT_EQ(ThemePoolTypeDef::getActualPrice(0, true), one.draw);
  }
}

TEST_F(TableLookups, ADressIsListedDuringItsSaleAndCheaperOnTheGirlsBirthday) {
  const auto dress = onSale(make<DressDefBean>(), 0.5f);
  dress->Price = 300;
  // The listing begins in the very millisecond in which the sale ends, so at just one moment the
  // dress is both shown and on sale. The birthday turns 300 into 240, but doesn't lower the sale
  // price of 150 any further.
  dress->ShowTime = saleEnds;
  afterTheSale(-1);
  EXPECT_FALSE(dress->isShow());
  afterTheSale(0);
  EXPECT_TRUE(dress->isShow());
  EXPECT_EQ(dress->getActualPrice(true), 150);
  afterTheSale(1);
  EXPECT_FALSE(dress->isShow());
  EXPECT_EQ(dress->getActualPrice(true), 240);
  EXPECT_EQ(dress->getActualPrice(false), 300);
}

TEST_F(TableLookups, SkillsDescribeTheirLevel) {
  auto effect = make<Skill_EffectBean>();
  effect->level = 2;
  effect->Effect1 = 1.5f;
  effect->Effect2 = 0.15f;
  effect->Effect3 = 90;
  effect->ACD = 120;
  effect->PCD = 59.9f;
  auto work = make<Skill_workBean>();
  work->datas = {effect};
  // [#2%] turns 0.15 into 15%. Times are in minutes: 90 becomes 1 hour 30 minutes, and 59.9 is cut
  // to 59.
  work->Desc = "[#1] [#2%] [##3] [#ACD] [#PCD] [#16]";
  EXPECT_EQ(work->getSkillValueDesc(2, 3), "1.5 15% 1小时30分钟 2小时 59分钟 5");

  auto old = make<Staff_SkillBean>();
  old->Post = "1";
  old->Desc = "[#1%] [#2]";
  old->Skill_Lv = {"0.15|0.1_0.2"};
  old->Article_Type = 63;
  old->LvUp_Article = "28|29|30";
  // The second article, 29, has the amount 0 and is left out of the materials.
  old->Lv_Number = {"5|0|3"};
  old->onRead();
  EXPECT_EQ(old->getSkillValueDesc(1), "15% 0.1~0.2");
  EXPECT_EQ(codesOf(old->getLvUpgradeMaterial(0)), "63_28_5 63_30_3 ");

  auto blow = make<FightSkillBean>();
  blow->SkillDesc = "[1] [2%] [10]";
  // Growth per level, added to the values of the steps. At level 4 the second placeholder is 0.5 +
  // 4 x 0.05 = 70% and the tenth 4 x 2 = 8; the seventh entry raises the 3 of the second step to 3
  // + 4 x 0.5 = 5.
  blow->LvupValue = "1|0.05|0|0|0|0|0.5|0|0|2";
  blow->stepbeanarray[0]->EffectValue1 = 0.5f;
  blow->stepbeanarray[1]->EffectValue1 = 3;
  blow->onRead();
  EXPECT_EQ(blow->getDesc2(nullptr, 4), "4 70% 8");
  EXPECT_EQ(blow->getDesc(nullptr, 0), "[ff0000]0[666666] [ff0000]50%[666666] [ff0000]0[666666]");
  EXPECT_EQ(blow->stepbeanarray[1]->getEffectValue1(4), 5);
}

TEST_F(TableLookups, UpgradesOfFightersListTheMaterialsOfTheirLevel) {
  EXPECT_EQ(codesOf(StaffFightDef::getLvUpgradeMaterial(0, 1, 2)), "63_96_4 63_97_1 ");

  const auto weapon = make<FightWeaponDefBean>();
  weapon->StrArticle0 = "63_104";
  weapon->RefreshArticle = "63_120";
  FightWeaponDef::datas = {make<FightWeaponDefBean>(), weapon};
  const auto step = make<FightWeaponLvDefBean>();
  // Completes StrArticle0, which has no amount of its own: 63_104 becomes 63_104_3.
  step->StrArticleNumber = 3;
  step->StrArticle1 = "null";
  step->StrArticle2 = "63_108_2";
  FightWeaponLvDef::datas = {make<FightWeaponLvDefBean>(), step};
  EXPECT_EQ(codesOf(FightWeaponDef::getLvUpgradeMaterial(1, 2)), "63_104_3 63_108_2 ");
  EXPECT_EQ(codesOf(FightWeaponDef::getRefreshMaterial(1, "0100100001")), "63_120_10 ");
}

TEST_F(TableLookups, UpgradesAndWishesOfAFamilyAreFoundByLevel) {
  const auto store = make<Fm_StoreBean>();
  store->LV = 1;
  // Neither "null" nor 1_2, which lacks an amount, becomes a reward.
  store->updateData->Materials = {"74_57_9", "null", "1_2", "74_58_4"};
  store->onRead();
  Fm_Store::datas = {store};
  EXPECT_EQ(codesOf(Fm_Store::getFm_UpdateDataByLv(1)->rewards), "74_57_9 74_58_4 ");
  EXPECT_FALSE(Fm_Store::getFm_UpdateDataByLv(2));

  Fm_WishReward::datas.clear();
  for (auto [stage, price] : {std::pair{1, 50}, {3, 80}, {4, 60}, {2, 100}}) {
    const auto wish = make<Fm_WishRewardBean>();
    wish->Type = Statics::TYPE_COINS;
    wish->Stage = stage;
    wish->Price = wish->Number = price;
    Fm_WishReward::datas.add(wish);
  }
  EXPECT_EQ(codesOf(Fm_WishReward::gethelplist(3, 0, 100)), "1_0_80 1_0_50 ");
  EXPECT_EQ(codesOf(Fm_WishReward::gethelplist(4)), "1_0_60 ");
}

TEST_F(TableLookups, EmptyAndShortCellsAreReadWithoutAFailure) {
  // Cook is the first value and charm the third; a value that a short cell lacks counts as 0.
  for (auto [cell, cook, charm] : {std::tuple{" NULL ", 0, 0}, {"10|5", 10, 0}, {"10|5|20", 10, 20}}) {
    const auto can = make<P_ArticleBean>();
    can->Type = Statics::TYPE_POTION;
    can->effect2 = cell;
    can->onRead();
    EXPECT_EQ(can->getProperty(STAFF_PROPERTYPE::cook), cook) << cell;
    EXPECT_EQ(can->getProperty(STAFF_PROPERTYPE::charm), charm) << cell;
  }

  EXPECT_EQ(Explore::parseRewardBean("1_0_12.5")->finalSum, 12);
  EXPECT_EQ(Explore::parseRewardBean("5_0_12.5")->finalSum, -1);
  EXPECT_FALSE(Explore::parseRewardBean("1_0"));
}

TEST_F(TableLookups, TheLargestRestaurantFollowsTheTableAndMaximumLevelsNeverShrink) {
  using namespace PellixStatic;
  // Taken before the last row is removed, since the maximum must keep this value although the
  // table gets shorter.
  const int marketLevels = MarketLvDef::datas.last()->Id + 1;
  const auto second = Expand_Restaurant::datas[1];
  for (const auto& step : Expand_Restaurant::datas) step->Open = step == second;
  MarketLvDef::datas.removeAt(MarketLvDef::datas.size() - 1);
  UIPellixDrive::initGameValue();
  EXPECT_EQ(std::pair(MIN_RESTAURANT_TILE_SUMX, MAX_RESTAURANT_TILE_SUMY),
            std::pair(second->AreaXTileSum, second->AreaYTileSum));
  EXPECT_EQ(MAXLevel_Market, marketLevels);
  loadAllTables(Files::packaged);
  EXPECT_GT(MAX_RESTAURANT_TILE_SUMX, second->AreaXTileSum);
}

TEST_F(TableLookups, ListsOfOneKindStayValidAfterReloadingTheTables) {
  // Copies of a List share its elements, so these two follow the reload only if it empties and
  // refills the same lists. With new lists they would keep the old rows; without emptying, the
  // count would double.
  const auto books = P_Article::datas_expbook;
  const auto gifts = GiftDef::getGiftDefs(2);
  const int giftCount = gifts.size();
  loadAllTables(Files::packaged);
  EXPECT_TRUE(books[0] == P_Article::datas[0]);
  EXPECT_EQ(gifts.size(), giftCount);
  EXPECT_TRUE(gifts[0] == GiftDef::datas[gifts[0]->ID]);
}

}  // namespace game
