#include "model/rules/player_formulas.h"
#include "defs/numbers/skills.h"
#include "model/rules/rest.h"

#include <gtest/gtest.h>

#include "api/restaurant.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "defs/rows/skills.h"
#include "defs/rows/stories.h"
#include "defs/rows/tasks.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/goals.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "player/own_formulas.h"
#include "player/user_bean.h"
#include "tests/unit/empty_tables.h"
#include "tests/unit/replaced_functions.h"

namespace game::FormulaHandle {

class PlayerFormulas : public WithShippedTables {
 protected:
  static constexpr int64_t start = 1'800'000'000'000, minute = 60'000;

  void SetUp() override {
    Clock::runWithFrames(start);
    ServerTime::set(start);
    BeanInstance::getInstance()->setUserBean(make<UserBean>(data));
  }
  void TearDown() override {
    BeanInstance::getInstance()->setUserBean(nullptr);
    ServerTime::set(Clock::now());
  }

  // Adds a girl of level 1 with one star. 栗子 (0) is a common girl, 樱桃 (3) a rare cook.
  Ref<StaffBean> hire(int id, int skill = -1) {
    auto staff = make<UserStaff>();
    staff->id = id;
    staff->uid = ++lastUid;
    staff->exp = 300;
    staff->passiveSkill->templateId = skill;
    staff->passiveSkill->skillLevel = 1;
    if (skill >= 0) Skill_workDef::datas[skill]->Position = -1;
    return UserBean::own()->girls.addStaff(staff, false);
  }
  Ref<StaffBean> hireWithCharm(int charm, int skill = -1) {
    const auto girl = hire(0, skill);
    girl->bean->charm += charm - girl->getCharm(true);
    return girl;
  }

  Ref<GameData> data = make<GameData>();
  int64_t lastUid = 0;
  ReplacedFunctions functions;
};

TEST_F(PlayerFormulas, AnAttributeSumsLevelStarQualityTrainingAndSkill) {
  const auto girl = hire(3, WorkSkill::allPerLevel);  // her skill adds 1 for each level
  const auto staff = girl->bean;
  staff->quality = 2;         // adds 2 x 3 x 5
  staff->cook = 7;            // points from training
  staff->freeCook = 9;        // points that the player has given her
  staff->favorability = 250;  // two hearts, which add 10 to her best attribute

  // A level adds 4 to her cooking and 2 to her speed, a star 6 and 3.
  EXPECT_EQ(getStaff_Property(staff, STAFF_PROPERTYPE::cook), 1 + 30 + 4 + 7 + 9 + 6 + 10);
  EXPECT_EQ(getStaff_Property(staff, STAFF_PROPERTYPE::speed), 1 + 30 + 2 + 3);
  EXPECT_EQ(getStaff_Property(staff, 10, STAFF_PROPERTYPE::speed), 10 + 30 + 20 + 3);

  const int promised = getStaff_PropertyStar(staff, 5, STAFF_PROPERTYPE::cook);  // with five stars a level adds more
  staff->star = 5;
  EXPECT_EQ(promised, 1 + 30 + 5 + 7 + 9 + 30 + 10);
  EXPECT_EQ(getStaff_Property(staff, STAFF_PROPERTYPE::cook), promised);
  staff->star = 1;

  UserBean::own()->girls.removeStaff(staff->uid);  // skills of other players' girls don't count here
  EXPECT_EQ(getStaff_Property(staff, 10, STAFF_PROPERTYPE::speed), 30 + 20 + 3);
}

TEST_F(PlayerFormulas, EnergyGrowsWithStarsQualityAwakeningAndSkill) {
  const auto girl = hire(3, WorkSkill::moreEnergy);
  EXPECT_EQ(getStaff_PowerLimit(girl->bean), 80 + 14 + 10);
  girl->bean->wakeup = true;
  EXPECT_EQ(getStaff_PowerLimit2(girl, 2, 3), 80 + 3 * 14 + 2 * 7 + 30 + 10);
}

TEST_F(PlayerFormulas, RecoveryUsesTheStaffRoomAsItWasBeforeRearranging) {
  bool rearranged = false;
  float covered = 0;
  functions.replace(RestaurantScene::isBeingRearranged, [&] { return rearranged; });
  functions.replace(Rest::coveredFraction, [&](const GameData&) { return covered; });
  functions.replace(Rest::bonusADay,
                    [](const GameData&, int effect) { return effect == Furniture_EventDef::POWER_ADD ? 240.f : 0; });

  for (auto [share, effect] : {std::pair{0.3f, 1.f}, {0.5f, 1}, {1, 0.5f}, {1.2f, 1}, {0.75f, 0.75f}}) {
    covered = share;
    EXPECT_FLOAT_EQ(get_ReviseSpeed(false), 20 * effect) << share;
    EXPECT_FLOAT_EQ(get_ReviseExp(false), 40 * effect) << share;
  }

  rearranged = true;
  covered = 0;
  EXPECT_FLOAT_EQ(get_ReviseSpeed(true), 20);
  EXPECT_FLOAT_EQ(get_ReviseSpeed(false), 15);
  EXPECT_FLOAT_EQ(get_ReviseExp(false), 30);
  rearranged = false;
  EXPECT_FLOAT_EQ(get_ReviseExp(false), 40);
}

TEST_F(PlayerFormulas, ABatchAddsTheServersRandomPortionsAndTheCooks) {
  auto cooking = make<CookingSequence>();
  cooking->randomSum = 11;
  cooking->addDish = 2;
  cooking->addDishMultiple = 1.5f;
  EXPECT_EQ(takeMenu_caleFinalMenuCount(cooking, 2, 1, 1, 100, 100), 34);  // 1.5 x (5 + 4 + 1 + 2 + 11)
}

TEST_F(PlayerFormulas, MarketTaxSparesHighVipLevelsAndTheTownsStall) {
  EXPECT_EQ(getMarketBuyPrice(11, 100, 3), 315);
  EXPECT_EQ(getMarketBuyPrice(Statics::DEVELOPER_USER_ID, 100, 3), 300);
  for (auto [level, price] : {std::pair{11, 315}, {12, 300}}) {
    data->userData->vip_exp = VIP::datas[level]->Exp;
    EXPECT_EQ(getMarketBuyPrice(11, 100, 3), price) << level;
  }
}

TEST_F(PlayerFormulas, TheCharmOfATeamRaisesExplorationRewards) {
  const Array<Ref<StaffBean>> team = {hireWithCharm(300), nullptr, hireWithCharm(300)};
  EXPECT_EQ(get_ExploreRewardCount(make<RewardBean>(1, 0, 5), 10, team), 12);

  const auto flour = make<RewardBean>(42, 0, 3);
  flour->baseProb = 0.5;
  EXPECT_FLOAT_EQ(get_ExploreStaffTotlePrecent(flour, 10, team), 1.2f);
  EXPECT_EQ(get_ExploreRewardCount(flour, 10, team), 3);  // never less than the count that the reward names

  EXPECT_FLOAT_EQ(get_ExploreStaffCharmAdd({hireWithCharm(300, WorkSkill::moreExploreRewards)}), 0.6f);
  EXPECT_EQ(get_ExploreAddExp({hireWithCharm(100)->bean, nullptr, hireWithCharm(100)->bean}), 54);
}

TEST_F(PlayerFormulas, CommissionsAreOfferedEveryFiveMinutesUpToADailyLimit) {
  const auto offeredAfter = [](int64_t time) {
    ServerTime::set(ServerTime::now() + time);
    return isCouldEntrust();
  };
  NetSender::entrustTime = 0;
  EXPECT_FALSE(offeredAfter(0));  // the player isn't logged in
  NetSender::entrustTime = start;
  EXPECT_FALSE(offeredAfter(5 * minute - 1));
  EXPECT_TRUE(offeredAfter(1));
  EXPECT_FALSE(offeredAfter(minute));

  GameDataTaskBlock& tasks = *data->taskBlock;
  tasks.claimStaffTaskNum->addTimes(4);
  tasks.staffTaskPool.add(make<PomTaskStaff>());
  tasks.staffTaskPool[0]->staffId = hire(3)->getId();
  EXPECT_TRUE(offeredAfter(5 * minute));
  tasks.staffTaskPool[0]->isShow = true;
  EXPECT_FALSE(offeredAfter(5 * minute));
  data->staffList.clear();
  EXPECT_TRUE(offeredAfter(5 * minute)) << "the commission of a girl who has left doesn't count";
  tasks.staffTaskPool.clear();
  tasks.showStaffTaskNum->addTimes(10);
  EXPECT_FALSE(offeredAfter(5 * minute));
}

TEST_F(PlayerFormulas, AnsweredQuestionsAreNotAskedAgain) {
  const auto ofGirl = Staff_QuestionDef::datas[0];
  const auto ofGuest = Customer_QuestionDef::datas[1];
  for (auto& other : Staff_QuestionDef::datas)
    if (other != ofGirl) data->baseBlock->overStaffQuestionIdList.add(other->Id);
  for (auto& other : Customer_QuestionDef::datas)
    if (other != ofGuest) data->baseBlock->overCustomerQuestionIdList.add(other->Id);
  EXPECT_TRUE(Staff_QuestionDef::getQ(ofGirl->StaffID) == ofGirl);
  EXPECT_TRUE(Customer_QuestionDef::getQ(ofGuest->CustomerID) == ofGuest);
  EXPECT_FALSE(Customer_QuestionDef::haveQ(ofGuest->CustomerID + 1));

  data->baseBlock->overStaffQuestionIdList.add(ofGirl->Id);
  EXPECT_FALSE(Staff_QuestionDef::haveQ(ofGirl->StaffID));
  EXPECT_FALSE(Staff_QuestionDef::getQ(ofGirl->StaffID));
}

TEST_F(PlayerFormulas, ACatBoxGainsLevelsByItsFish) {
  CatBoxDef::datas = {make<CatBoxDefBean>(), make<CatBoxDefBean>()};
  CatBoxDef::datas[1]->FishNumber = "10|30|60|100|150";
  auto box = make<PomCatBox>();
  box->resId = 19;  // the second kind of cat box in the table of articles
  for (auto [fish, level] : {std::pair{0, 0}, {10, 1}, {149, 4}, {150, 5}}) {
    box->putSum = fish;
    EXPECT_EQ(CatBoxDef::getlv(box), level) << fish;
    EXPECT_EQ(CatBoxDef::getman(box), level == 5) << fish;
  }
}

TEST_F(PlayerFormulas, TheContractsRowIsThatOfTheRunningSeason) {
  Contract_MainDef::datas = {make<Contract_MainBean>(), make<Contract_MainBean>()};
  Contract_MainDef::datas[1]->Phase = 2;
  auto contract = make<PomContract>();
  contract->phase = 2;
  contract->startTime = start + minute;
  contract->endTime = start + 9 * minute;
  data->contractBlock->contractList.add(contract);
  EXPECT_FALSE(Contract_MainDef::getnow());
  ServerTime::set(start + 2 * minute);
  EXPECT_TRUE(Contract_MainDef::getnow() == Contract_MainDef::datas[1]);
}

}  // namespace game::FormulaHandle
