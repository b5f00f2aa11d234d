// The shipped stages, played automatically by the five girls that every player has.
#include "defs/rules/formulas.h"
#include "engine/values/texts.h"
#include "model/player/blocks/fight.h"
#include "tests/unit/with_battle.h"

namespace game {

struct Campaign : BattleTest {
  // Plays a stage. The girls have as few stars as their fight level allows.
  int play(int stageId, int fightLevel, int weaponLevel) {
    constexpr int workLevel = 10, levelsOfAStar = 20;
    gather({0, 1, 2, 3, 4});
    for (const Ref<UserStaff>& girl : record->staffList) {
      // The division drops the rest, so levels 1 to 20 give one star, 21 to 40 two and 50 three.
      girl->star = 1 + (fightLevel - 1) / levelsOfAStar;
      girl->exp = FormulaHandle::getArriveLvExp(workLevel);
      girl->fightExp = FormulaHandle::getArriveFightLvExp(fightLevel);
      girl->weapon->level = weaponLevel;
    }
    BeanInstance::getInstance()->setUserBean(make<UserBean>(record));
    // The stage counts as won before, so that no stories are shown.
    record->fightBlock->recordOfWonStage(*FightPointDef::datas[stageId]);
    enter(FightPointDef::datas[stageId]);
    FightControl::autoftflag = true;
    FightManager::instance->setsta(Fight::BATTLE);
    // No limit on frames is needed, as the battle's own time runs out and then sets an outcome.
    for (; outcome == stillFighting; pass(1)) steps(9);
    return outcome;
  }
  // Has to follow each play(), so that the next stage starts without the old manager. The extra
  // frame comes after its node is destroyed.
  void leave() {
    destroy(FightManager::instance->node.get());
    pass(1);
  }
};

TEST_F(Campaign, ChaptersCanBeginAtLevels1And10And20AndTheirBossesNeedMore) {
  const std::tuple<int, int, bool> cases[] = {{0, 1, true},   {5, 6, false},   {5, 10, true},
                                              {6, 10, true},  {11, 18, false}, {11, 22, true},
                                              {12, 20, true}, {17, 38, false}, {17, 50, true}};
  for (const auto& [stage, level, wins] : cases) {
    // Weapons are at half the fight level, rounded down, so level 1 plays with weapons of level 0.
    EXPECT_EQ(play(stage, level, level / 2) == FightControl::victory, wins)
        << "stage " << stage << " at level " << level;
    leave();
  }
}

TEST_F(Campaign, TheLastStageCantBeWonWithoutWeaponUpgrades) {
  // The test above wins this stage at the same level with weapons of level 25, so the weapons
  // alone make the difference.
  EXPECT_NE(play(17, 50, 0), FightControl::victory);
  leave();
}

TEST_F(Campaign, StagesNameExistingMonstersAndRewardsAndTheirStarsCanBeWon) {
  for (const auto& stage : FightPointDef::datas) {
    SCOPED_TRACE(stage->Name);
    List<int> foes;
    for (const std::string& wave : stage->EnemyType) {
      EXPECT_LE(std::ssize(split(wave, "|")), kGirlsInATeam);
      // The middle number of a monster is its ID. The list keeps repeated IDs, so its size is the
      // number of monsters in all waves.
      for (const std::string& foe : split(wave, "|")) foes.add(wholeNumbers(foe, "_")[1]);
    }
    // IDs serve as indexes into the table, so each must be below its size.
    for (const int foe : foes) EXPECT_LT(foe, FightEnemyDef::datas.size());
    for (const int head : wholeNumbers(stage->Head)) EXPECT_TRUE(foes.contains(head));
    // The remaining checks are only for stages that can be repeated.
    if (!stage->Repeat) continue;
    EXPECT_LT(wholeNumbers(stage->StarsValue)[0], foes.size());
    for (const std::string& shown : split(stage->ShowReward, "|"))
      EXPECT_NE(stage->NomalReward.find(shown + "_"), std::string::npos)
          << shown << " is shown as a reward, but the stage never gives it";
  }
}

}  // namespace game
