/*
 * Checks single rules of a battle, such as damage, chances, targets, bullets and buffs, on a small
 * fixed line-up of two girls and three monsters. Each test gives fighters known values, arms one
 * of them with a skill step and then triggers one part of the battle directly or lets steps() run
 * it. Results are read from HP, states and the numbers shown above the fighters. The usual values
 * make the sums easy: an attack of 100, 1000 HP and no armour. Thirty steps make a second.
 */
#include "defs/rows/global.h"
#include "fight/battle/fight_dan.h"
#include "fight/battle/fight_xg.h"
#include "fight/battle/fighters/fight_buff.h"
#include "tests/unit/with_battle.h"

namespace game {

struct BattleRules : BattleTest {
  // These are indexes for at() and also the order of the entries in wounds(). The monsters stand
  // from the nearest to the farthest.
  enum { anna, annasFriend, front, centre, rear };
  void SetUp() override {
    BattleTest::SetUp();
    lineUp();
  }
  void strike(int from, int to) { at(to).aida(&at(from), nullptr, nullptr); }
  // Gives somebody a buff that comes from the girl, with a share of her attack as its strength.
  void addBuff(int on, int buff, int ms = 2000, float share = 0.3f, int premise = 0) {
    const auto step = make<FightSkillStepBean>();
    step->skilltype = 2;
    step->LvupValue = "null";
    step->DebuffAttribute1 = 1;
    // A buff's strength is this share of the girl's attack, so the usual 0.3 of 100 gives 30.
    step->DebuffHurmCoe1 = share;
    at(on).addbuff(buff, premise, ms, &at(anna), step);
  }
  // Returns how many steps it took, 0 if the condition holds at once. A condition that never comes
  // true gives 500, so the caller's check fails and the test doesn't hang.
  int stepsUntil(const std::function<bool()>& reached) {
    int count = 0;
    for (; !reached() && count < 500; ++count) steps(1);
    return count;
  }
  // Joins the text and the place of its font in FightXG::font, as the font tells normal blows,
  // critical ones, healing and misses apart. At least one number must have been shown for this
  // fighter.
  std::string lastNumber(int of) {
    const Label& label = *at(of).xgzilist.last()->labelgen->child<Label>("Label");
    return label.text() + " in " + std::to_string(FightXG::font.indexOf(label.font()));
  }
};

// ---- numbers

TEST_F(BattleRules, AGirlsAttributesIncludeWorkStarsAndWeapon) {
  const Ref<StaffBean> girl = at(anna).staffbean;
  const auto row = girl->fightdef = make<StaffFightDefBean>();
  // A role of her own, for which strength and agility count towards magic.
  row->Position = FightAttributeDef::datas.size() / 3 + 1;
  // A role owns three consecutive rows, for strength, agility and a third attribute, and roles
  // count from 1. With 12 rows the new role would be 5 and own rows 12 to 14, so its number has to
  // be worked out before these rows are added.
  for (const float magic : {2.f, 1.f, 0.f}) {
    FightAttributeDef::datas.add(make<FightAttributeDefBean>());
    FightAttributeDef::datas.last()->attrpercent[A::ATTR_MOGONG] = magic;
  }
  row->KnifeCoe = 2;
  row->attrbstarbase = {0, 7, 0};
  row->attrbase[A::ATTR_HPMAX] = 500;
  row->attradd[A::ATTR_HPMAX] = 100;
  row->attrbase[A::ATTR_GONGSPEED] = 0.5f;
  // The ID is the index that the next added row will get, so it must be read before add().
  row->WeaponID = FightWeaponDef::datas.size();
  FightWeaponDef::datas.add(make<FightWeaponDefBean>());
  FightWeaponDef::datas.last()->attrb = {10, 0, 0};
  FightWeaponDef::datas.last()->attrs[A::ATTR_MOGONG] = 40;
  PomWeapon& weapon = *girl->bean->weapon;
  FightWeaponLvDef::datas[weapon.level = 3]->StrEffect = 0.5f;
  // Codes for strength, HP, critical damage and critical hits.
  const Values holes = {{15, 0.5f}, {20, 0.2f}, {27, 0.25f}, {3, 9}};
  // Both writes use the same hole, because i grows only in the second one, after the comma.
  for (int i = 0; const auto& [code, share] : holes) weapon.holeId[i] = code, weapon.holeValue[i++] = share;

  // The weapon adds 10 to strength and a hole raises the sum by half. Agility comes from the 7 per
  // star base times the fight level.
  const float strength = float(2 * girl->getCook(false) + 10) * 1.5f, agility = float(7 * girl->getFightLv(false));
  // Magic gets 2 for each point of strength and 1 for each of agility. The other 60 are the
  // weapon's 40, raised by the 0.5 of its level.
  const float magic = 2 * strength + agility + 60, hp = float(500 + 100 * girl->getLevel()) * 1.2f;
  const auto attr = make<FightAttr>(girl, -1, -1, 99, nullptr);
  for (const auto& [code, value] : Values{{15, strength}, {2, magic}, {20, hp}, {13, 2}, {27, 0.25f}, {0, 0}, {11, 0}})
    EXPECT_FLOAT_EQ(attr->getattrtran(code), value) << code;

  const auto per = [](const std::string& key) { return GlobalDef::getValueF("STRENGTH_" + key + "_COE_VALUE"); };
  const float power = (magic / per("AP") + 2 / per("ENERGYUP") + hp / per("HPLIMIT") + 0.25f / per("CRITHURT")) * 1.5f;
  EXPECT_EQ(attr->getzhanli(false), 0);
  EXPECT_FLOAT_EQ(attr->getzhanli(true), power);
  const int holders = girl->holders();
  EXPECT_NEAR(girl->getFightPower(true), power, 1);
  // Computing the power must not leave a reference to the girl behind, or she would never be
  // freed.
  EXPECT_EQ(girl->holders(), holders);
}

TEST_F(BattleRules, DamageFollowsAttackArmourAndSkill) {
  using namespace StepEffect;
  const Values armour = {{A::ATTR_WUFANG, 40}, {A::ATTR_MOFANG, 20}}, magical = {{A::ATTR_MOGONG, 300}};
  // Damage is attack minus remaining armour, times the effect's value. The first row gives (100 -
  // 40) * 2 = 120, as a normal attack doesn't use the step's ignored share. In the third, armour
  // of 40 loses a quarter and then 5, which leaves 25 and gives 150. The fourth is a skill, which
  // ignores half of the armour.
  const struct {
    int kind, effect, basis;
    float ignored;
    Values girlsValues, monstersValues;
    // A blow does at least a thousandth of the target's maximum HP, rounded down, and never less
    // than 1. So 25,999 HP give 25, and 999 HP give 1.
    int damage;
  } cases[] = {
      {1, plainBlow, 1, 0.5f, {}, armour, 120},
      // It is a normal attack, so armour counts and not the defence against magic.
      {1, magic, 2, 0, magical, armour, 520},
      {1, plainBlow, 1, 0, {{A::ATTR_WUCHUANBI, 0.25f}, {A::ATTR_WUCHUAN, 5}}, armour, 150},
      {2, physical, 1, 0.5f, {}, armour, 180},  // her skill is at level 1
      {3, magic, 1, 0, {{A::ATTR_MOGONG, 300}, {A::ATTR_MOCHUANBI, 0.5f}}, armour, 652},
      {2, plainBlow, 1, 0, {}, {{A::ATTR_HPMAX, 25'999}}, 25},
      {1, plainBlow, 1, 0, {}, {{A::ATTR_WUFANG, 100}, {A::ATTR_HPMAX, 999}}, 1},
  };
  for (const auto& c : cases) {
    give(at(anna), c.girlsValues);
    give(at(front), c.monstersValues);
    FightSkillStepBean& step = arm(at(anna), TargetRule::nearest, c.kind);
    step.Effect1 = c.effect;
    step.BasisAttribute1 = c.basis;
    step.EffectValue1 = 2;
    // The second entry raises the effect's value with the level of the skill, but not for normal
    // attacks. At level 1 the factor is 2.25: (100 - 20) * 2.25 = 180 and (300 - 10) * 2.25 = 652
    // after rounding down.
    step.LvupValue = "0|0.25|0|0|0";
    step.IgnoreType1 = 3;
    step.IgnoreValue1 = c.ignored;
    // The bullet may still fly while the girl begins her next attack, which must not change its damage.
    const auto thrown = std::exchange(at(anna).fightskillbean, at(anna).fightskillbean_putong);
    EXPECT_EQ(at(front).getshanghai2(&at(anna), Ref(&step)), c.damage) << &c - cases;
  }
}

TEST_F(BattleRules, HitsAndCriticalHitsFollowTheirChances) {
  const Ref step(&arm(at(anna), TargetRule::nearest));
  const struct {
    float girlsValue, monstersValue;
    int hits, criticals;  // out of a hundred
  } cases[] = {{1, 1, 84, 13}, {8, 1, 98, 100}, {1, 5, 50, 3}, {1, 0, 100, 100}, {0, 0, 0, 0}};
  for (const auto& c : cases) {
    give(at(anna), {{A::ATTR_MINGZHONG, c.girlsValue}, {A::ATTR_WUBAO, c.girlsValue}});
    give(at(front), {{A::ATTR_SHANBI, c.monstersValue}, {A::ATTR_WUKANG, c.monstersValue}});
    int hits = 0, criticals = 0;
    for (int i = 0; i < 2000; ++i) {
      hits += at(front).getmingzhong(&at(anna), step);
      criticals += at(front).getbaoji2(&at(anna), step);
    }
    // There are 2000 tries, so 84 out of a hundred means 1680, give or take 50. Chances of 0 and
    // 100 leave a remainder of 0 and must be met exactly.
    EXPECT_NEAR(hits, c.hits * 20, c.hits % 100 ? 50 : 0) << &c - cases;
    EXPECT_NEAR(criticals, c.criticals * 20, c.criticals % 100 ? 40 : 0) << &c - cases;
  }
}

TEST_F(BattleRules, AHitShowsItsDamageAndAddsMpAndStatistics) {
  arm(at(anna), TargetRule::nearest);
  strike(anna, front);
  EXPECT_EQ(lastNumber(front), "-100 in 2");
  EXPECT_EQ(std::pair(at(front).attr->mp, at(front).fosta), std::pair(50.f, FightObject::FO_BEIDA));

  give(at(anna), {{A::ATTR_WUBAO, 1}, {A::ATTR_WUGONG, 601}});
  strike(anna, front);
  // A critical hit does one and a half times the damage: 601 * 1.5 is cut to 901. The first blow
  // left 900 HP, so this one just kills.
  EXPECT_EQ(lastNumber(front), "-901 in 1");
  EXPECT_EQ((Numbers{at(front).sile, toInt(at(anna).attr->mp), at(anna).attr->datongji2}), (Numbers{true, 100, 901}));

  give(at(centre), {{A::ATTR_MINGZHONG, 0}});
  strike(centre, anna);
  EXPECT_EQ(lastNumber(anna), "& in 5");
  at(anna).hp = 900;
  arm(at(annasFriend), TargetRule::allyOfLeastHp).Effect1 = StepEffect::heal;
  give(at(annasFriend), {{A::ATTR_WUGONG, 150}});
  strike(annasFriend, anna);
  EXPECT_EQ(lastNumber(anna), "+150 in 4");
  // HP stops at the maximum of 1000, yet the shown number and the healing statistic count the full
  // 150.
  EXPECT_EQ(std::pair(at(anna).hp, at(annasFriend).attr->zhitongji), std::pair(1000, 150.f));
}

// ---- targets

TEST_F(BattleRules, EveryTargetRuleChoosesItsFighter) {
  using namespace TargetRule;
  // The values give each rule a single right answer, and different monsters win on attack, magic
  // and the two kinds of defence.
  give(at(front), {{A::ATTR_MOGONG, 9}, {A::ATTR_WUFANG, 5}, {A::ATTR_MOFANG, 9}});
  give(at(centre), {{A::ATTR_WUGONG, 900}, {A::ATTR_WUFANG, 1}, {A::ATTR_MOFANG, 5}, {A::ATTR_HPMAX, 200}});
  give(at(rear), {{A::ATTR_WUFANG, 9}, {A::ATTR_MOFANG, 1}});
  // The least HP is a matter of share: the monster in the centre has a maximum of only 200 but is
  // unhurt, while 300 of 1000 makes the rear one the weakest.
  at(rear).hp = at(annasFriend).hp = 300;
  at(centre).attr->datongji = at(annasFriend).attr->mp = 5;
  const std::map<int, int> chosen = {{self, anna},
                                     {nearestAlly, annasFriend},
                                     {allAllies, anna},
                                     {nearest, front},
                                     {farthest, rear},
                                     {middle, centre},
                                     {leastHp, rear},
                                     {mostDamageDealt, centre},
                                     {mostAttack, centre},
                                     {mostMagic, front},
                                     {mostDefence, rear},
                                     {leastDefence, centre},
                                     {mostMagicDefence, front},
                                     {leastMagicDefence, rear},
                                     {allyOfLeastHp, annasFriend},
                                     {allyOfLeastMp, anna},
                                     {allyOfMostMp, annasFriend},
                                     {nobody, -1}};
  for (const auto& [rule, index] : chosen) {
    arm(at(anna), rule);
    EXPECT_EQ(indexOf(fc->getenemy(&at(anna))), index) << rule;
  }

  at(centre).setSta(FightObject::FO_DEAD);
  arm(at(anna), atRandom);
  std::set<int> drawn;
  // With two monsters left alive, fifty draws practically always find both, and the dead one must
  // never appear.
  for (int i = 0; i < 50; ++i) drawn.insert(indexOf(fc->getenemy(&at(anna))));
  EXPECT_EQ(drawn, (std::set<int>{front, rear}));
}

TEST_F(BattleRules, AHitReachesTheFightersWithinItsRange) {
  using namespace StepRange;
  at(anna).agroot->setScale({-1, 1, 1});
  // This puts the rear monster behind the girl, where bothSides reaches it and inFront doesn't.
  at(rear).node->setPosition({-500, -100});
  const struct {
    int kind, range;
    float reach;
    // The reach itself is excluded: a single hit lands with 501 and misses with 500, and inFront
    // reaches the centre with 401 but not with 400. The last row shows that a normal attack with
    // bothSides wounds nobody here.
    Numbers wounds;
  } cases[] = {{2, single, 501, {0, 0, 0, 100, 0}},      {2, single, 500, {0, 0, 0, 0, 0}},
               {1, inFront, 401, {0, 0, 100, 100, 0}},   {2, inFront, 400, {0, 0, 100, 0, 0}},
               {2, bothSides, 251, {0, 0, 100, 0, 100}}, {1, bothSides, 900, {0, 0, 0, 0, 0}}};
  for (const auto& c : cases) {
    // Giving values anew also restores the HP, so that wounds don't add up over the cases.
    for (const int foe : {front, centre, rear}) give(at(foe), {});
    arm(at(anna), TargetRule::nearest, c.kind).EffectRangeType1 = c.range;
    at(anna).enemy = &at(centre);
    at(anna).dawh.x = c.reach;
    fc->daenemy2(&at(anna), false);
    EXPECT_EQ(wounds(), c.wounds) << &c - cases;
  }
}

TEST_F(BattleRules, OnlyOneSummonedCreatureIsAllowedAtATime) {
  arm(at(anna), TargetRule::summon, SkillKind::ultimate).EffectValue1 = 3;
  at(anna).fightskillbean_skill2 = at(anna).fightskillbean;
  // The ultimate needs 1000 MP, so 999 is just too little and the 5 added below are enough.
  at(anna).attr->mp = 999;
  EXPECT_FALSE(at(anna).skill2canuse());
  at(anna).addmp(5, false);
  EXPECT_TRUE(at(anna).skill2canuse());
  fc->daenemy2(&at(anna), true);
  const FightObject& creature = *at(anna).zhaohuan;
  // The creature's index 3 comes from EffectValue1 of the step.
  EXPECT_EQ((Numbers{creature.index, creature.zhen, creature.mainflag, creature.attr->lv, toInt(creature.place().x)}),
            (Numbers{3, 0, false, 10, 40}));
  EXPECT_FALSE(at(anna).skill2canuse());
}

// ---- bullets

TEST_F(BattleRules, EveryKindOfBulletHitsItsTargets) {
  using D = FightDan;
  const struct {
    int kind, ending, value, radius;
    Numbers wounds;  // damage to each of the three monsters; the girl aims at the one in the centre
  } cases[] = {{D::strike, 1, 0, 0, {0, 100, 0}},
               {D::aimed, D::ranged, 900, 0, {0, 100, 0}},
               {D::aimed, D::ranged, 300, 0, {0, 0, 0}},
               {D::aimed, D::piercing, 600, 0, {100, 100, 0}},
               {D::aimed, D::bouncing, 2, 0, {100, 100, 0}},
               {D::level, D::ranged, 900, 0, {0, 100, 0}},
               {D::lobbed, 1, 0, 0, {0, 100, 0}},
               {D::thrown, 1, 0, 0, {0, 100, 0}},
               {D::wave, D::piercing, 0, 0, {100, 100, 100}},
               {D::rocket, 1, 0, 280, {0, 100, 100}},
               {D::carrier, 1, 900, 0, {0, 300, 0}},
               {D::storm, 1, -100, 150, {300, 300, 0}},
               {D::bomb, 1, 0, 150, {0, 0, 100}},
               {D::stray, 1, 0, 0, {0, 0, 100}}};
  for (const auto& c : cases) {
    lineUp();
    // These two change sides, which leaves the rear monster as the only enemy. The bullet must
    // find it although the girl aims at the centre.
    if (c.kind == D::bomb || c.kind == D::stray) at(front).zhen = at(centre).zhen = FightObject::kStaff;
    FightSkillStepBean& step = arm(at(anna), TargetRule::nearest);
    if (c.radius) step.EffectRangeType1 = StepRange::bothSides;
    step.EffectRangeValue1 = c.radius;
    at(anna).enemy = &at(centre);
    at(anna).danpian = at(anna).dawh = {60, 100};
    at(anna).danid = firstRow(FightBulletDef::datas, [&](auto& row) {
                       return row.Trajectory == c.kind && row.Action != "null";
                     })->ID;
    at(anna).dantype = c.ending;
    // The meaning depends on the ending: for ranged bullets it is how far they fly, so 900 reaches
    // the centre and 300 doesn't, and for bouncing ones it is the number of hits.
    at(anna).dandis = c.value;
    fc->daenemybyqiang(&at(anna));
    EXPECT_LT(stepsUntil([&] { return fc->danlist.empty(); }), 120) << &c - cases;
    const Numbers lost = wounds();
    // The entries of the two girls are cut off, which leaves the three monsters.
    EXPECT_EQ(Numbers(lost.begin() + front, lost.end()), c.wounds) << &c - cases;
  }
}

// ---- buffs

TEST_F(BattleRules, BuffsActEverySecondUntilTheyExpire) {
  constexpr int burn = 1, sour = 2, regeneration = 9, energy = 11;
  for (const int buff : {burn, burn}) addBuff(front, buff, 3000);
  for (const int buff : {sour, sour}) addBuff(centre, buff, 3000);
  for (const int buff : {regeneration, energy, burn, BuffId::invulnerable}) addBuff(rear, buff, 3000);
  at(rear).hp = 500;
  // Three seconds are 90 steps, and one more step removes the buff.
  EXPECT_EQ(stepsUntil([&] { return at(front).bufflist.empty(); }), 91);
  // A second burn adds nothing, so the front one loses 60, while two sours add up to 120. The rear
  // one starts 500 short and regains 60, and being invulnerable it loses nothing to its burn,
  // which leaves 440.
  EXPECT_EQ(wounds(), (Numbers{0, 0, 60, 120, 440}));
  EXPECT_EQ(at(rear).attr->mp, 64);
}

TEST_F(BattleRules, ShieldsWoundsAndImmunityChangeTheDamage) {
  arm(at(anna), TargetRule::nearest);
  addBuff(front, BuffId::shield, 9000, 1.5f);
  addBuff(centre, BuffId::wound);
  addBuff(rear, BuffId::invulnerable);
  for (int blow = 0; blow < 3; ++blow)
    for (const int foe : {front, centre, rear}) strike(anna, foe);
  // Three blows of 100 meet a shield of 1.5 * 100, so 150 get through. The wound adds 0.3 to each
  // blow, which makes 3 * 130 = 390.
  EXPECT_EQ(wounds(), (Numbers{0, 0, 150, 390, 0}));
}

TEST_F(BattleRules, OnlyTheStrongestBuffOfAKindCountsUntilItIsDispelled) {
  constexpr int dispel = 14, attackUp = 15, defenceDown = 16, defenceUp = 25, attackDown = 26;
  give(at(front), {{A::ATTR_WUFANG, 100}});
  const auto both = [&] {
    return Vec2{at(front).attr->getattr(A::ATTR_WUGONG), at(front).attr->getattr(A::ATTR_WUFANG)};
  };
  for (const auto& [buff, share] :
       Values{{attackUp, 0.25f}, {attackUp, 0.5f}, {attackDown, 0.25f}, {defenceDown, 0.75f}, {defenceUp, 0.25f}})
    addBuff(front, buff, 0, share);
  // Of two equal kinds only the larger share counts, and increases and decreases are summed: 100 *
  // (1 + 0.5 - 0.25) = 125 and 100 * (1 - 0.75 + 0.25) = 50. The dispel then removes only the
  // decreases.
  EXPECT_EQ(both(), (Vec2{125, 50}));
  addBuff(front, dispel);
  EXPECT_EQ(both(), (Vec2{150, 125}));
  EXPECT_EQ(stepsUntil([&] { return at(front).bufflist.empty(); }), 151);  // the buff's row says five seconds
}

TEST_F(BattleRules, SpellsStopAFighterForTheirDuration) {
  using namespace BuffId;
  const std::map<int, std::pair<int, int>> stepsOf = {
      {stun, {61, 61}},       {sleep, {61, 61}},          {hold, {61, 61}},      {freeze, {61, 61}},
      {deepFreeze, {61, 61}}, {transformation, {61, 61}}, {stiffness, {67, 90}}, {knockback, {64, 90}}};
  for (const auto& [buff, range] : stepsOf) {
    lineUp();
    FightObject& foe = at(front);
    foe.fightskillbean_skill2 = foe.fightskillbean;
    // With full MP and a skill to use, only the spell can keep skill2canuse() from being true.
    foe.attr->mp = 1000;
    foe.hp = 500;
    addBuff(front, buff);
    const int lasted = stepsUntil([&] { return foe.skill2canuse(); });
    EXPECT_GE(lasted, range.first) << buff << " lasted " << lasted;
    EXPECT_LE(lasted, range.second) << buff << " lasted " << lasted;
    EXPECT_TRUE(foe.xglist.empty()) << buff;
    EXPECT_TRUE(foe.spaintnode->node->active()) << buff;
    EXPECT_EQ(foe.place().x > 150, buff == knockback);
    // A deep freeze also heals, here once by 30.
    EXPECT_EQ(foe.hp, buff == deepFreeze ? 530 : 500);
  }
}

TEST_F(BattleRules, AScriptTurnsAGirlIntoACatForTwoSeconds) {
  at(annasFriend).setSta(FightObject::FO_MAO);
  EXPECT_FALSE(at(annasFriend).spaintnode->node->active());
  EXPECT_EQ(stepsUntil([&] { return at(annasFriend).spaintnode->node->active(); }), 61);
}

TEST_F(BattleRules, AHitEndsSleepAndASpellsIconEndsWithIt) {
  arm(at(anna), TargetRule::nearest);
  addBuff(front, BuffId::sleep);
  strike(anna, front);
  EXPECT_EQ(at(front).fosta, FightObject::FO_BEIDA);
  addBuff(centre, BuffId::stun);
  EXPECT_EQ(at(centre).xglist.size(), 1);
  addBuff(centre, BuffId::knockback);
  EXPECT_TRUE(at(centre).xglist.empty());
}

TEST_F(BattleRules, BuffsChangeTargetsAndForbidSkills) {
  constexpr int silence = 3, disarmed = 7;
  const auto targetOf = [&](int who) { return indexOf(fc->getenemy(&at(who))); };
  addBuff(rear, BuffId::taunt);
  // The taunt comes from the first girl and must hold the monster even with her friend moved. It
  // loses its effect when she dies.
  at(annasFriend).node->setPosition({50, -100});
  EXPECT_EQ(targetOf(rear), anna);
  at(anna).setSta(FightObject::FO_DEAD);
  EXPECT_EQ(targetOf(rear), annasFriend);
  addBuff(front, BuffId::charm);
  // A charmed monster aims at its own side.
  EXPECT_EQ(targetOf(front), centre);
  addBuff(front, BuffId::confusion);  // confusion ends the charm
  EXPECT_EQ(targetOf(front), annasFriend);

  for (const auto& [buff, forbidden] : {std::pair(silence, SkillKind::skill), {disarmed, SkillKind::attack}})
    for (const int kind : {SkillKind::attack, SkillKind::skill}) {
      lineUp();
      addBuff(front, buff);
      arm(at(front), TargetRule::nearest, kind);
      // Starting in this state makes the very next step try the blow, so one step shows whether
      // the buff forbids it.
      at(front).fightsmallsta = FightObject::striking;
      steps(1);
      EXPECT_EQ(at(front).fosta == FightObject::FO_FIGHT, kind != forbidden) << buff << " " << kind;
    }
}

TEST_F(BattleRules, AFighterWhoDiesWhileFrozenStaysDead) {
  constexpr int sour = 2;
  addBuff(front, BuffId::freeze, 3000);
  // A share of 10 makes 1000 damage, all of the monster's HP, so the first second kills it while
  // the freeze still lasts.
  addBuff(front, sour, 3000, 10);
  steps(40);
  addBuff(front, BuffId::stun);
  // This outlasts both the freeze and the stun, as the end of either could wrongly bring the dead
  // monster back to standing.
  steps(150);
  EXPECT_EQ(at(front).fosta, FightObject::FO_DEAD);
  EXPECT_FALSE(at(front).node->active());
  EXPECT_EQ(fc->fui->tasklist[0]->nowValue, 0);
}

TEST_F(BattleRules, AnUltimateStartedByThePlayerPausesTheOtherFighters) {
  at(anna).attr->mp = 1000;
  at(anna).skillbeanstepindex = 1;
  at(anna).useskillhei();
  // Starting the ultimate spends all MP at once and chooses the target.
  EXPECT_EQ(std::pair(at(anna).attr->mp, indexOf(at(anna).enemy.get())), std::pair(0.f, int(front)));
  // The monster's own action time stays at 0 during the pause, so its first growth marks the end
  // of it.
  EXPECT_EQ(stepsUntil([&] { return at(front).actionlasttime > 0; }), 20);
  EXPECT_EQ(fc->fightbg->colour(), Colour());
}

}  // namespace game
