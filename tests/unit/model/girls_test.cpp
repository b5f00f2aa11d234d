/*
 * Checks girls at three levels: the bare record with its experience, quality and job, the girl of
 * a logged-in player with her rows of the tables, and the sorting, filtering and picking of whole
 * lists. Tests that need only the record use girl(), while own() puts the record into the player's
 * data and logs in to get the StaffBean around it. Several tests change rows of the tables first,
 * because the expected results depend on them.
 */
#include "api/restaurant.h"
#include "defs/numbers/skills.h"
#include "defs/rows/fight.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "player/staff_order.h"
#include "tests/unit/own_player.h"
#include "tests/unit/replaced_functions.h"

namespace game {
namespace {

using namespace Sample;
using namespace StaffListOrder;

class Girls : public WithOwnPlayer {
 protected:
  // The record must be in the data before logIn(), which builds the player's girls from it. The
  // result shares the record through its bean field.
  Ref<StaffBean> own(const Ref<UserStaff>& record) {
    data->staffList.add(record);
    return logIn()->girls.getStaff(record->uid);
  }
};

// ---- a girl's record

TEST_F(Girls, ShowTheirProgressWithinALevel) {
  const auto someGirl = girl(chestnut, 1);
  // The two bars count differently. At 380 the first shows 50, halfway between 300 and 460, where
  // the next level starts. The fight bar fits a share of the whole next threshold: 300 of 400 is
  // 75 and 380 of 400 is 95.
  const struct {
    int exp, percent, fightPercent;
  } cases[] = {{50, 0, 50}, {300, 0, 75}, {380, 50, 95}, {650, 90, 50}, {1'000'000, 100, 100}};
  for (const auto& c : cases) {
    EXPECT_EQ(someGirl->getLevelPercent(c.exp), c.percent) << c.exp;
    EXPECT_EQ(someGirl->getFightLevelPercent(c.exp), c.fightPercent) << c.exp;
  }
  // More experience than one star allows.
  EXPECT_EQ(someGirl->getLevelPercent(StaffLv::datas[someGirl->getLevelLimit()]->Exp), 100);

  // The result tells whether a new level was reached, which takes 100 points from zero.
  EXPECT_FALSE(someGirl->addFightExp(99, false));
  // A plain sum with the points from before would overflow. The experience stops at the row of
  // level 20, which has index 19.
  EXPECT_TRUE(someGirl->addFightExp(INT32_MAX, false));
  EXPECT_EQ(someGirl->getFightLevel(), 20);
  EXPECT_EQ(someGirl->getFightExp(), FightStaffLv::datas[19]->Exp);
}

TEST_F(Girls, GainExperienceByWorkAndShowANewLevel) {
  Numbers shown;
  ReplacedFunctions functions;
  functions.replace(StaffFigures::showLevelUp, [&](int64_t uid) { shown.push_back(int(uid)); });
  const auto someGirl = own(girl(taro, 5));
  // Level 2 begins at 460, so 9 points of energy end just short of it, and the next single point
  // crosses it. The figure is therefore told once.
  someGirl->bean->exp = 450;
  someGirl->subEnergy(9);
  EXPECT_EQ(std::pair(someGirl->getExp(), someGirl->getLevel()), std::pair(459, 1));
  someGirl->subEnergy(0);  // still gives one point of experience
  EXPECT_EQ(std::pair(someGirl->getExp(), someGirl->getLevel()), std::pair(460, 2));
  EXPECT_EQ(shown, Numbers{5});
}

TEST_F(Girls, ReachQualitiesAndHeartsByPoints) {
  const struct {
    // A grade rises only when its points are exceeded: 100 still leaves quality 0 with a full bar,
    // and 201 passes two steps of 100 with 1 left.
    int progress, quality, left;
  } grades[] = {{100, 0, 100}, {150, 1, 50}, {200, 1, 100}, {201, 2, 1}, {930, 4, 30}};
  for (const auto& c : grades) {
    const auto someGirl = girl(taro, 1);
    someGirl->addQualityProgress(c.progress);
    EXPECT_EQ(std::pair(someGirl->getQuality(), someGirl->qualityProgress), std::pair(c.quality, c.left)) << c.progress;
  }
  const struct {
    float points;
    int hearts;
    float bar;
  } favours[] = {{0, 0, 0}, {25, 0, 0.1f}, {50, 1, 0.2f}, {2300, 4, 0.9f}, {3000, 5, 1}};
  // Each heart is a fifth of the bar, and the way to the next one fills its fifth evenly: 25 of
  // the first 50 points give 0.1.
  for (const auto& c : favours) {
    EXPECT_EQ(UserStaff::getFavorabilityHeartSum(c.points), c.hearts) << c.points;
    EXPECT_FLOAT_EQ(UserStaff::getFavorablityProgress(c.points), c.bar) << c.points;
  }
}

TEST_F(Girls, CountTheGiftsOfADay) {
  const auto someGirl = girl(taro, 1);
  Numbers counts;
  // The count starts again at a multiple of day. The second gift comes one tick before that and
  // still belongs to the first day.
  for (int64_t time : {9 * day, 10 * day - 1, 10 * day}) {
    someGirl->sendGift(time);
    counts.push_back(someGirl->getSendGiftTimeToday());
  }
  EXPECT_EQ(counts, (Numbers{1, 2, 1}));
}

TEST_F(Girls, RememberTheirLastRealJobWhileApplyingElsewhere) {
  const auto someGirl = girl(taro, 1, UserStaff::TYPE_COOK);
  ServerTime::set(start + hour);
  // Setting the same work again doesn't touch the time of the change.
  someGirl->setWorkType(UserStaff::TYPE_COOK);
  EXPECT_EQ(someGirl->getChangeWorkTime(), start);
  someGirl->setWorkType(UserStaff::TYPE_REQUESTING_WORK);
  // The request in between isn't remembered as a job, so the last work is still the cook's and not
  // the request.
  someGirl->setWorkType(UserStaff::TYPE_OUTSOURCING);
  EXPECT_EQ(someGirl->getLastWork(), UserStaff::TYPE_COOK);
  EXPECT_EQ(someGirl->getChangeWorkTime(), start + hour);
}

TEST_F(Girls, KeepTheValidPartOfTheirExtraInformation) {
  const auto someGirl = girl(taro, 1);
  // Reading stops at the first invalid part: a piece without a value, a repeated key or a second
  // equals sign. What came before is kept, and the later c is never read.
  for (const char* text : {"a=1;", "a=1;b;c=3;", "a=1;a=2;c=3;", "a=1=9"}) {
    someGirl->setExtraInfo(text);
    EXPECT_EQ(someGirl->getExtraInfo("a") + someGirl->getExtraInfo("c"), "1") << text;
  }
  someGirl->appendExtraInfo("userid", "7");
  EXPECT_THROW(someGirl->appendExtraInfo("userid", "8"), Failure);
  someGirl->removeExtraInfo("a");
  EXPECT_EQ(someGirl->getExtraInfo(), "userid=7;");
}

// ---- a girl's rows in the tables

TEST_F(Girls, HaveTheirBirthdayInThePlayersTimeZone) {
  const auto someGirl = own(girl(taro, 1));
  // A birthday on 29 February falls on the 28th in 2027, which has no 29th. In 2028, a leap year,
  // the 28th is only within the month. The text -1 stands for no birthday at all.
  const struct {
    const char *birthday, *now;
    bool inMonth, onDay;
  } cases[] = {
      {"0620", "202705212358", false, false}, {"0620", "202705220000", true, false},
      {"0620", "202706200001", true, true},   {"0620", "202706202359", false, false},
      {"0229", "202702281200", true, true},   {"0229", "202802281200", true, false},
      {"-1", "202706201200", false, false},
  };
  for (const auto& c : cases) {
    someGirl->def->StaffBirthday = c.birthday;
    ServerTime::set(Date::parseDate(c.now, true));
    EXPECT_EQ(std::pair(someGirl->isbirthmonth(), someGirl->isbirthday()), std::pair(c.inMonth, c.onDay))
        << c.birthday << c.now;
  }
  someGirl->def->StaffBirthday = "0623";
  // The clock still stands at the last case, 20 June, three days before the 23rd. The period
  // begins on the day after the 23rd of the month before.
  EXPECT_EQ(someGirl->getbirthlastday(), 3);
  EXPECT_EQ(someGirl->getbirthmonth(), "05月24日-06月23日");
}

TEST_F(Girls, DescribeTheHolesOfTheirWeapon) {
  const auto someGirl = own(girl(taro, 1));
  const auto weapon = make<FightWeaponDefBean>();
  weapon->HoleUnlockLv = "1|5|10|15|20|25|30|35|40|45";
  // The weapon's id is set within the index, so the girl's row and the new row are sure to agree.
  FightWeaponDef::datas.insert(someGirl->fightdef->WeaponID = 0, weapon);
  const auto hole = make<FightWeaponHoleDefBean>();
  hole->Name = "物攻+[#1%]";
  // The last number is the highest value of the hole. It decides the colour and whether MAX or the
  // limit in brackets follows.
  hole->EffectSpace = "0.05|0.1|0.2";
  for (int id : {0, 1}) FightWeaponHoleDef::datas.insert(id, hole);

  EXPECT_EQ(someGirl->getweaponattrstr(), "[000000]武器强化等级1解锁");
  PomWeapon& holes = *someGirl->bean->weapon;
  holes.holeId[0] = holes.holeId[1] = 1;
  holes.holeValue[0] = 0.15f;
  holes.holeValue[1] = 0.2f;
  EXPECT_EQ(someGirl->getweaponattrstr(), "[c97988]物攻+15%\n[d3772e]物攻+20%\n[000000]武器强化等级10解锁");
  EXPECT_EQ(someGirl->getweaponattrstr(0), "[c97988]物攻+15%(20%)");
  EXPECT_EQ(someGirl->getweaponattrstr(1), "[d3772e]物攻+20%(MAX)");
  // Holes with the same id add up: 0.15 + 0.2.
  EXPECT_FLOAT_EQ(someGirl->getweaponattr(1), 0.35f);
  // The tenth hole is the last, so no line about the next unlocking follows it, although holes in
  // between are empty. Its value is still 0.
  holes.holeId[9] = 1;
  EXPECT_TRUE(someGirl->getweaponattrstr().ends_with("0%\n"));
  EXPECT_EQ(someGirl->getweaponattrbopennum(), 3);
}

TEST_F(Girls, HaveFightSkillsLimitedByTheirFightLevel) {
  const auto someGirl = own(girl(taro, 1));
  someGirl->fightdef->SkillNeedLvs[1] = "5|10|20";
  // Each level reached in the list raises the limit by one, from 1 up to 3. Reaching the last one
  // lifts it to 10 instead of 4.
  for (const auto& [level, limit] : {std::pair(4, 1), {5, 2}, {19, 3}, {20, 10}}) {
    someGirl->bean->fightExp = FightStaffLv::datas[level - 1]->Exp;
    EXPECT_EQ(someGirl->getfightskilllvlimit(1), limit) << level;
  }
}

TEST_F(Girls, ChangeTheCostsOfTheTables) {
  constexpr int skill = WorkSkill::fasterDishExp;
  const auto someGirl = own(girl(taro, 1, UserStaff::TYPE_COOK));
  const StaffQualityBean& grade = *StaffQualityDef::datas[1];
  EXPECT_EQ(grade.getNeedCurrency(someGirl), grade.needCurrency[0]);
  EXPECT_TRUE(grade.getNeedMaterials(UserBean::own()->girls.addStaff(girl(chestnut, 2), false)).isNull());

  someGirl->bean->passiveSkill->templateId = skill;
  Skill_workDef::datas[skill]->getLvEffectBean(1)->Effect1 = 3;
  const int portions = MenuDef::datas[0]->StarNumber[1];
  // Only girl 1 has the skill, whose effect of 3 saves three portions. No cook (-1), a girl
  // without the skill and an unknown uid all leave the number of the table.
  for (const auto& [cook, fewer] : {std::pair<int64_t, int>(-1, 0), {1, 3}, {2, 0}, {99, 0}})
    EXPECT_EQ(MenuDef::getCouldAddExpMenuCount(0, 2, cook), portions - fewer) << cook;
}

// ---- in lists

TEST_F(Girls, AreSortedByOneValueAndThenByRarity) {
  constexpr int mint = 2;  // another girl, as rare as taro
  data->staffList = {girl(chestnut, 1), girl(taro, 2), girl(mint, 3), girl(chestnut, 4)};
  const StaffList girls = logIn()->girls.getStaffList();
  // Each change gives one girl the lead in some order. Girls who tie follow by rarity, so taro and
  // mint usually stand before the two chestnuts.
  girls[0]->bean->setStar(2);
  girls[0]->bean->setTrainSpeed(900);
  girls[1]->bean->setQuality(1);
  girls[2]->bean->setTrainCharm(900);
  girls[2]->bean->energy = 30;
  girls[3]->bean->exp = 1000;
  girls[3]->bean->fightExp = 1000;
  girls[3]->bean->setTrainCook(900);
  // Half a point is far from a whole heart, so this order must compare the points and not the
  // hearts.
  girls[3]->bean->setFavorabilityPoint(0.5f);
  const struct {
    int order;
    Numbers first;
  } cases[] = {
      {STAFF_ORDER_STAR_DESC, {1, 2, 3, 4}},
      {STAFF_ORDER_LEVEL_DESC, {4, 2, 3, 1}},
      {STAFF_ORDER_QUALITY_DESC, {2, 3, 1, 4}},
      {STAFF_ORDER_Rare_DESC, {3, 2, 1, 4}},
      {STAFF_ORDER_Power_DESC, {3, 2, 1, 4}},
      {STAFF_ORDER_Heart_DESC, {4, 2, 3, 1}},
      {STAFF_ORDER_FightLv_DESC, {4, 2, 3, 1}},
      {STAFF_ORDER_Rare_ID, {1, 2, 3, 4}},
      {STAFF_ORDER_CHARM_DESC, {3}},
      {STAFF_ORDER_Speed_DESC, {1}},
      {STAFF_ORDER_Cook_DESC, {4}},
  };
  for (const auto& c : cases) {
    Numbers uids = uidsOf(orderStaffList(girls, c.order, false));
    // Some cases name only the leader, and the rest of the order is cut off before comparing.
    uids.resize(c.first.size());
    EXPECT_EQ(uids, c.first) << c.order;
  }

  // The order is computed from the current values at each call, and 40 now beats 30. The list
  // passed in keeps its own order, so index 0 is still girl 1.
  girls[0]->bean->energy = 40;
  EXPECT_EQ(orderStaffList(girls, STAFF_ORDER_Power_DESC, false).first(), girls[0]);
  // A girl without a row goes to the end, even though she has the most stars.
  girls[0]->def = nullptr;
  EXPECT_EQ(uidsOf(orderStaffList(girls, STAFF_ORDER_STAR_DESC, false)), (Numbers{2, 3, 4, 1}));
}

TEST_F(Girls, AreFilteredByWorkAndListedFirstWhenIdle) {
  for (int work : {UserStaff::TYPE_STAFFROOM, UserStaff::TYPE_REST, UserStaff::TYPE_COOK, UserStaff::TYPE_STAFFROOM,
                   UserStaff::TYPE_REST, UserStaff::TYPE_TAKEOUT})
    data->staffList.add(girl(data->getStaffSum(), data->getStaffSum() + 1, work));
  const auto player = logIn();
  // A girl borrowed a full day ago has expired. Just one tick less keeps girl 7 in the lists,
  // while 8 is missing from them.
  for (int64_t lentFor : {day - 1, day}) {
    const auto borrowed = make<StaffBean>();
    borrowed->setUserStaff(girl(7, 7 + player->girls.borrowedStaffList.size(), UserStaff::TYPE_BORROWED));
    borrowed->bean->setBorrowTime(start - lentFor);
    player->girls.borrowedStaffList.add(borrowed);
  }
  const auto listed = [](int filter) { return uidsOf(getListFilter(STAFF_ORDER_Rare_ID, filter, true)); };
  EXPECT_EQ(listed(UserStaff::TYPE_ALL), (Numbers{1, 2, 3, 4, 5, 6, 7}));
  EXPECT_EQ(listed(UserStaff::TYPE_INCAFE_WORK), Numbers{3});
  EXPECT_EQ(listed(UserStaff::TYPE_OUTCAFE_WORK), (Numbers{6, 7}));
  EXPECT_EQ(listed(UserStaff::TYPE_STAFFROOM), (Numbers{1, 4}));
  EXPECT_EQ(uidsOf(getListFilter2(STAFF_ORDER_Rare_ID, UserStaff::TYPE_FIGHT_ZHONG, false)), (Numbers{2, 5}));
  // Resting girls come first, then those in the staff room, and those who work come last.
  EXPECT_EQ(uidsOf(idleToForgOrder(player->girls.getStaffList())), (Numbers{2, 5, 4, 1, 3, 6}));
  EXPECT_EQ(uidsOf(getExploreOrderStaffList(STAFF_ORDER_LEVEL_DESC, 999, {player->girls.staffList[1]}, {0, 1})),
            (Numbers{3, 5}));
}

TEST_F(Girls, ArePickedByWorkAndEnergy) {
  data->staffList = {girl(2, 1), girl(2, 2), girl(1, 3), girl(1, 4), girl(0, 5, UserStaff::TYPE_COOK)};
  data->staffList[3]->energy = 9;
  const auto player = logIn();
  const auto pick = make<StaffPickList>();
  // Adding a type twice must not list its girls twice.
  for (int twice = 0; twice < 2; ++twice) pick->addType(UserStaff::TYPE_WAITER);
  pick->setMinEnergy(10);
  // Girl 4 has 9 energy and is left out. The list is kept to show below that later changes of the
  // filter don't reach a result already given out.
  const StaffList first = pick->getStaffList();
  pick->addType(UserStaff::TYPE_COOK);
  // A null among the exceptions is skipped. Of the girls listed before, only 2 remains, and the
  // added type brings in the cook 5.
  pick->setExcept(StaffList{player->girls.staffList[0], nullptr, player->girls.staffList[2]});
  EXPECT_EQ(uidsOf(pick->getStaffList()), (Numbers{5, 2}));
  EXPECT_EQ(uidsOf(first), (Numbers{3, 2, 1}));
}

}  // namespace
}  // namespace game
