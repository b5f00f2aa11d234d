/*
 * Plays whole battles through the shared battle fixture and checks how they begin, pass from wave
 * to wave and end. begin() or lineUp() sets up the fighters, who are then reached by index with
 * at(), girls first and monsters after them. The tests move the battle on with steps() and pass(),
 * and use defeat() to remove a fighter at a chosen moment. The wave counter, the time left and the
 * tables of rows are static, so a test that changes them affects what runs later.
 */
#include "engine/values/texts.h"
#include "fight/battle/fight_dan.h"
#include "fight/battle/fighters/fight_buff.h"
#include "model/player/blocks/fight.h"
#include "tests/unit/with_battle.h"

namespace game {

struct BattleCourse : BattleTest {
  void fightOut() {
    FightControl::autoftflag = true;
    FightControl::jiasulevel = 2;
    FightManager::instance->runscript(FightManager::opening);
    // The limit of 3000 frames keeps a battle that never ends from hanging the test, so callers
    // must still check the outcome.
    for (int frame = 0; outcome == stillFighting && frame < 3000; ++frame) pass(1);
  }
  // The girl at(0) deals each of these blows, even against her own team, so a test that defeats
  // everybody has to take her last. Afterwards she gets her normal skill back in place of the one
  // from arm().
  void defeat(int index) {
    give(at(0), {{A::ATTR_WUGONG, 1e6f}, {A::ATTR_MINGZHONG, 1e9f}});
    arm(at(0), TargetRule::nearest);
    at(index).aida(&at(0), nullptr, nullptr);
    at(0).fightskillbean = at(0).fightskillbean_putong;
  }
  Numbers stars() {
    Numbers earned;
    for (const auto& task : fc->fui->tasklist) earned.push_back(task->sta);
    return earned;
  }
};

TEST_F(BattleCourse, FightersStartAtThePlacesForTheirRange) {
  // Monsters with a short, a long and a medium range, which decides their places.
  begin({0, 1, 2}, "3_0_1|1_1_1|4_8_1");
  const std::vector<Vec2> places = {{-1300, -55}, {-1425, -145}, {-1580, -100},
                                    {1580, -100}, {1425, -145},  {1300, -55}};
  for (int i = 0; i < 6; ++i) EXPECT_EQ(Vec2(at(i).place()), places[size_t(i)]) << i;
  // The monsters are ordered from the longest range to the shortest, so IDs 0, 1 and 8 of the wave
  // come back as 1, 8, 0. The one with the short range stands in front, at 1300.
  EXPECT_EQ((Numbers{at(3).index, at(4).index, at(5).index}), (Numbers{1, 8, 0}));
  EXPECT_EQ(fc->fui->boss, &at(5));
  EXPECT_FLOAT_EQ(at(4).spaintnode->node->scale().x, 2.6f);
  EXPECT_FALSE(fc->fui->touarray[3]->node->active());
}

TEST_F(BattleCourse, TheSameSeedGivesTheSameBattle) {
  const auto battleOf = [&](int seed) {
    // Seeding comes before begin(), so that random choices during the set-up repeat as well.
    Random::seed(uint64_t(seed));
    begin({0, 3, 4, 2, 6}, "1_0_1|1_1_1|1_5_1");
    fightOut();
    EXPECT_NE(outcome, stillFighting);
    Numbers course = {outcome, toInt(FightControl::fightlimittime * 1000)};
    for (const auto& girl : fc->team()) course.insert(course.end(), {girl->hp, toInt(girl->attr->datongji)});
    return course;
  };
  const Numbers first = battleOf(7);
  EXPECT_EQ(battleOf(7), first);
  // Another seed must change the numbers, or the comparison above would prove nothing.
  EXPECT_NE(battleOf(8), first);
}

// Whatever a skill's row names must exist, or the log complains. A skill must also have the effect that the row
// promises.
TEST_F(BattleCourse, EverySkillOfTheTablesHasAnEffect) {
  const auto tryAll = [&](const Numbers& girls, const std::string& wave, int caster, const Array<std::string>& skills) {
    // Empty places hold "null": "12", "null" and "31" become "12|null|31" and then "12|31". The
    // first skill must be a number, as only a "null" after a "|" is removed.
    for (const int id : wholeNumbers(replaced(skills[0] + "|" + skills[1] + "|" + skills[2], "|null", ""))) {
      begin(girls, wave);
      FightObject& one = at(caster);
      one.fightskillbean_skill2 = FightSkillDef::datas[id];
      one.fightskillbean_skill2->getDesc(nullptr, 10);
      for (int i = 0; i < 2; ++i) {
        give(at(i), {{A::ATTR_MOGONG, 100}});
        // HP must start below the maximum, or a healing skill would show no effect.
        at(i).hp = 900;
        // The two stand 0.9 times the caster's fdis apart, on opposite sides of the middle.
        at(i).node->setPosition({(i == 0 ? -0.45f : 0.45f) * one.fdis, i == 0 ? -145.f : -55.f});
        at(i).fightsta = FightObject::fighting;
        at(i).fightsmallsta = FightObject::pausing;
        at(i).delay = at(i).fttime = 1000;
        at(i).fosta = FightObject::FO_STAND;
      }
      one.useskill();
      steps(90);
      EXPECT_TRUE(at(1 - caster).hp < 900 || one.hp > 900 || !one.bufflist.empty() || one.zhaohuan) << "skill " << id;
      EXPECT_TRUE(fc->danlist.empty()) << "skill " << id;
    }
  };
  for (const auto& girl : StaffFightDef::datas) tryAll({girl->Id}, "1_0_1", 0, girl->Skills);
  for (const auto& foe : FightEnemyDef::datas) tryAll({0}, "4_" + std::to_string(foe->ID) + "_1", 1, foe->Skills);
}

TEST_F(BattleCourse, TheServerIsToldTheStarsTheBestGirlAndTheTime) {
  lineUp();
  FightControl::enemyboindex = FightControl::kLastWave;
  FightManager::instance->setsta(Fight::BATTLE);
  for (const int foe : {2, 3}) defeat(foe);
  EXPECT_EQ(stars(), (Numbers{0, 1, 0}));
  for (const int one : {4, 1}) defeat(one);
  // This exceeds what at(0) dealt with her blows, so the best girl is one who has fallen.
  at(1).attr->datongji = 1e9f;
  FightControl::fightlimittime = 45.7f;
  fc->boovertest();
  EXPECT_EQ(report, (Numbers{true, false, true, 2, 74}));
  EXPECT_EQ(at(0).fosta, FightObject::FO_WIN);

  // The second star was lost in this battle, but a star from an earlier win of the same point must
  // still be reported.
  const auto held = make<PomFightPoint>();
  held->point = held->pointChild = 0;
  held->star2 = true;
  record->fightBlock->fightPointList.add(held);
  fc->sendtosever();
  EXPECT_TRUE(report[1]);
}

TEST_F(BattleCourse, ABattleEndsWithoutGirlsWithoutSurvivorsAndWithoutTime) {
  begin({}, "1_0_1");
  steps(1);
  EXPECT_EQ(outcome, FightControl::defeat);

  lineUp();
  for (const int one : {1, 2, 3, 4, 0}) defeat(one);
  steps(1);
  EXPECT_EQ(outcome, FightControl::defeat);

  lineUp();
  // A step takes a thirtieth of a second, so 0.05 seconds last through the first step and run out
  // in the second.
  FightControl::fightlimittime = 0.05f;
  steps(1);
  EXPECT_EQ(outcome, stillFighting);
  steps(1);
  EXPECT_EQ(outcome, FightControl::timeIsUp);
}

TEST_F(BattleCourse, SurvivorsRecoverAndWalkToTheNextWave) {
  begin({0, 1, 2}, "1_0_1");
  defeat(1);
  // With 1 HP she would fall if the bullet of the dying monster hit her.
  at(2).hp = 1;
  at(3).enemy = &at(2);
  arm(at(3), TargetRule::nearest);
  at(3).danid = firstRow(FightBulletDef::datas, [](auto& row) { return row.Trajectory == FightDan::level; })->ID;
  at(3).danpian = {0, 900};  // a bullet that flies above all heads and never hits
  fc->daenemybyqiang(&at(3));
  defeat(3);  // the last monster falls while the girls are still outside
  steps(200);
  const float timeLeft = FightControl::fightlimittime;
  // The clock must stand still between two waves, however long the girls take.
  steps(300);
  EXPECT_EQ(FightControl::fightlimittime, timeLeft);
  EXPECT_GT(at(2).hp, toInt(at(2).gethpmax() / 10));
  EXPECT_GT(at(2).attr->mp, 200);

  pass(35);
  EXPECT_EQ((Numbers{FightControl::enemyboindex, at(0).wzindex, at(1).sile, at(2).wzindex, at(3).sile}),
            (Numbers{1, 1, true, 0, false}));
  EXPECT_TRUE(fc->danlist.empty());
  steps(1);
}

TEST_F(BattleCourse, PassiveSkillsLastForAllWavesAndARetryResetsTheBattle) {
  const auto passive = firstRow(FightSkillDef::datas,
                                [](auto& row) { return row.stepbeanarray[0]->CastPremise1 == CastPremise::passive; });
  // The row is shared by all tests, so its usual skill is put back at the end. EXPECT checks go on
  // after a failure and reach that line, while an ASSERT would leave before it.
  const std::string usual = std::exchange(StaffFightDef::datas[1]->Skills[1], std::to_string(passive->ID));
  begin({0, 1, 2}, "1_0_1|1_0_1|1_0_1");
  const float defence = at(1).attr->getattr(A::ATTR_WUFANG);
  EXPECT_GT(defence, make<FightAttr>(at(1).staffbean, -1, -1, -1, nullptr)->getattr(A::ATTR_WUFANG));
  for (const int one : {2, 3, 4, 5}) defeat(one);
  fc->nextbo();
  steps(200);
  EXPECT_EQ(at(1).attr->getattr(A::ATTR_WUFANG), defence);
  EXPECT_EQ(stars(), (Numbers{1, 0, 0}));

  fc->resetbo();
  steps(2);
  EXPECT_EQ(stars(), (Numbers{0, 1, 0}));
  EXPECT_EQ(wounds(), Numbers(6, 0));
  // One buff, and not two, shows that the retry doesn't add the passive skill on top of the old
  // one.
  EXPECT_EQ((Numbers{at(1).bufflist.size(), at(2).sile, FightControl::enemyboindex}), (Numbers{1, false, 0}));
  StaffFightDef::datas[1]->Skills[1] = usual;
}

}  // namespace game
