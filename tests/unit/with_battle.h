#pragma once
#include "api/fight.h"
#include "engine/draw/texture.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fight_manager.h"
#include "fight/battle/fighters/fight_shou.h"
#include "fight/battle/fui.h"
#include "model/beans/people/fight.h"
#include "model/player/blocks/fight.h"
#include "tests/unit/replaced_functions.h"
#include "tests/unit/with_restaurant.h"

namespace game {

// The scene of a fight, without the doors that open it. Nobody moves unless a test calls the logic.
struct BattleTest : RestaurantTest {
  using A = FightAttr;
  using Numbers = std::vector<int>;
  using Values = std::vector<std::pair<int, float>>;
  static constexpr int stillFighting = -1;

  static void TearDownTestSuite() {
    for (const char* picture : {"Eff", "fly", "buff", "Animal", "Export"}) SActionGroup::delAGFromBuffer(picture);
    RestaurantTest::TearDownTestSuite();
  }
  void SetUp() override {
    RestaurantTest::SetUp();
    FightControl::autoftflag = false;
    FightControl::jiasulevel = 1;
    // Reading figures and pictures anew for each battle would take most of the time.
    using Name = const std::string&;
    functions.replace(static_cast<void (*)(Name, Name)>(SActionGroup::delAGFromBuffer), [](Name, Name) {});
    functions.replace(static_cast<void (*)(Name)>(SActionGroup::delAGFromBuffer), [](Name) {});
    functions.replace(ResManager::getTexJPG, [](Name) { return Texture::black(); });
    functions.replace(UIHelp::showFightResult, [this](FightControl*, int code, auto&) { outcome = code; });
    functions.replace(NetSender::sendFightResult,
                      [this](auto&, bool a, bool b, bool c, int64_t best, int time, auto&, auto) {
                        outcome = FightControl::victory;
                        report = {a, b, c, int(best), time};
                      });
  }

  // Puts these girls into the team. A girl's uid is her index in the team, counted from 1.
  void gather(const Numbers& girls) {
    plan(7, 7);
    const auto team = make<PomFightTeam>();
    for (const int id : girls) {
      hire(UserStaff::TYPE_WAITER);
      record->staffList.last()->id = id;
      team->staffUidList.add(record->uid);
    }
    team->staffUidList.add(999);  // a girl whom the player no longer has
    record->fightBlock->fightTeamList = {team};
    BeanInstance::getInstance()->setUserBean(make<UserBean>(record));
  }

  // Starts a fight in which all three waves are the same.
  void begin(const Numbers& girls, const std::string& wave) {
    gather(girls);
    const auto stage = make<FightPointDefBean>();
    stage->EnemyType = {wave, wave, wave};
    stage->Pic = "fight0|fight0|fight0_boss";
    stage->place = "0|200|400";
    stage->Script = "-1";
    stage->StarsCondition = "1|2|3";
    stage->StarsValue = "2|1|75";
    stage->TimeLimit = 120;
    enter(stage);
  }

  void enter(const Ref<FightPointDefBean>& stage) {
    FightControl::fightPointDefBean = stage;
    FightControl::fightlimittime = float(stage->TimeLimit);
    FightControl::fightteamindex = 0;
    outcome = stillFighting;
    fc = addChild(sceneRoot(), templateNode("Scenes/canting"))->get<FightManager>()->fc;
    pass(1);
  }

  // Starts a fight of two girls against three monsters in a row, who do nothing by themselves.
  void lineUp() {
    begin({0, 1}, "1_0_1|1_0_1|1_0_1");
    const float places[] = {-200, -400, 100, 300, 600};
    for (int i = 0; i < 5; ++i) {
      give(at(i), {});
      at(i).node->setPosition({places[i], -100});
      at(i).fightsta = FightObject::fighting;
      at(i).fightsmallsta = FightObject::pausing;
      at(i).delay = INT32_MAX;
      at(i).fosta = FightObject::FO_STAND;
      at(i).fightskillbean = at(i).fightskillbean_putong;
    }
  }
  FightObject& at(int index) { return *fc->fightlist[index]; }

  // Gives a fighter these attributes. Those that aren't named make 1000 HP, 100 damage, hits that never miss, and no
  // critical ones.
  static void give(FightObject& fighter, const Values& values) {
    fighter.attr = make<FightAttr>(nullptr, 0, 0, 0, &fighter);
    Array<float>& base = (fighter.attr->fedb = make<FightEnemyDefBean>())->attrbase;
    fighter.attr->fedb->attrbadd = Array<float>(3);
    for (const auto& list : {Values{{A::ATTR_HPMAX, 1000}, {A::ATTR_WUGONG, 100}, {A::ATTR_MINGZHONG, 1}}, values})
      for (const auto& [index, value] : list) base[index] = value;
    fighter.hp = toInt(fighter.gethpmax());
  }

  // Lets a fighter strike next with a new skill; returns its first step, which the test may change.
  static FightSkillStepBean& arm(FightObject& fighter, int target, int kind = SkillKind::skill) {
    const auto skill = fighter.fightskillbean = make<FightSkillBean>();
    skill->Type = skill->SkillType = kind;
    skill->LvupValue = "null";
    skill->Action = "Attack_Swing";
    skill->Sound = "fight_swing";
    skill->onRead();
    FightSkillStepBean& step = *skill->stepbeanarray[0];
    step.Target1 = target;
    step.Effect1 = StepEffect::physical;
    step.EffectValue1 = 1;
    step.BasisAttribute1 = step.DebuffAttribute1 = 1;
    step.EffectRangeType1 = StepRange::single;
    step.TriggerDebuff1 = BuffId::none;
    return step;
  }

  void steps(int count) {
    for (int i = 0; i < count; ++i) fc->logic(FightControl::kStep);
  }
  int indexOf(FightObject* fighter) { return fighter ? fc->fightlist.indexOf(fighter) : -1; }
  Numbers wounds() {
    Numbers lost;
    for (const Ptr<FightObject>& one : fc->fightlist) lost.push_back(toInt(one->gethpmax()) - one->hp);
    return lost;
  }

  ReplacedFunctions functions;
  Ptr<FightControl> fc;
  int outcome = stillFighting;
  Numbers report;  // three stars, the best girl, time in seconds
};

}  // namespace game
