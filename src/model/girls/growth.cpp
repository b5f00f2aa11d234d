#include "model/girls/growth.h"

#include "defs/numbers/monitors.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/items.h"
#include "model/beans/lists.h"
#include "model/girls/staff_bean.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/various.h"

namespace game::Growth {

// ---- the level

bool isStone(int type, int id) {
  using namespace PellixStatic;
  return type == TYPE_PERPROTY_PROPS && id >= ID_PERPROTY_COOK && id <= ID_PERPROTY_OMNIP;
}

static void addExperience(Gain& gain, int64_t more) { gain.exp = int(std::min<int64_t>(gain.exp + more, INT32_MAX)); }

void addMaterial(Gain& gain, const PomItem& item, int count) {
  using namespace PellixStatic;
  if (item.type != TYPE_PERPROTY_PROPS)
    return addExperience(gain, int64_t(P_Article::datas[item.id]->EffectNumber) * count);
  const auto pointsOf = [&](int stone) { return item.id == stone || item.id == ID_PERPROTY_OMNIP ? count : 0; };
  gain.cook += pointsOf(ID_PERPROTY_COOK);
  gain.speed += pointsOf(ID_PERPROTY_SPEED);
  gain.charm += pointsOf(ID_PERPROTY_CHARM);
}

void addSpareGirl(Gain& gain, const Ref<UserStaff>& girl) {
  const auto asShown = make<StaffBean>();
  asShown->setProperty(girl);
  addExperience(gain, FormulaHandle::staff2Exp(asShown));
}

// True for a locked girl, for the player's favourite, and for a cook whose dishes or research are still on a stove.
bool isProtected(const GameData& data, const UserStaff& girl) {
  return girl.lockFlag || girl.uid == data.baseBlock->favStaffUid || data.getCookingSequenceByStaff(girl.uid) ||
         data.getDishUpgradeSequencebyStaff(girl.uid);
}

// ---- the next step

static int costColumn(const UserStaff& girl) { return StaffDef::getRare(girl.id) - StaffRareDef::STAFF_RARE_R; }

template <class Row>
static Ref<Row> stepAfter(const Rows<Row>& steps, int reached, const UserStaff& girl, int StaffRareBean::*limit) {
  const StaffRareBean& rarity = *StaffRareDef::datas[StaffDef::getRare(girl.id) - 1];
  return costColumn(girl) >= 0 && reached < std::min(steps.size(), rarity.*limit) ? steps[reached] : nullptr;
}

Ref<StaffStarBean> nextStar(const UserStaff& girl) {
  return stepAfter(StaffStar::datas, girl.star, girl, &StaffRareBean::UpperStaffStar);
}

Ref<StaffQualityBean> nextQuality(const UserStaff& girl) {
  return stepAfter(StaffQualityDef::datas, girl.quality, girl, &StaffRareBean::UpperQuality);
}

Ref<StaffStarUpBean> starRule(const UserStaff& girl) {
  return StaffStar::datas[girl.getStarIndex()]->upbeans[costColumn(girl)];
}

int starPrice(const UserStaff& girl) { return StaffStar::datas[girl.getStarIndex()]->StarGold[costColumn(girl)]; }

void addToAlbum(GameData& data, const UserStaff& girl) {
  const auto page = make<StaffCollectionInfo>();
  page->id = girl.id;
  data.addCollection(page);
  int& most = data.getCollection(girl.id)->star;
  most = std::max(most, girl.star);
}

// ---- skills and free points

int topOldSkillLevel() { return Staff_SkillDef::datas[0]->Skill_Lv.size(); }

int unplacedPoints(const UserStaff& girl) {
  return girl.getLevel() * StaffDef::datas[girl.id]->getTotlePerproty(girl.star) - girl.getFreUserd();
}

// ---- totals that goals count

template <class SkillsOf>
static void reportSkills(const GameData& data, const Report& report, SkillsOf skillsOf) {
  constexpr int lowest = 2, highest = 5;
  for (int level = lowest; level <= highest; ++level) {
    int count = 0;
    for (const auto& girl : data.staffList)
      count += countWith(skillsOf(*girl), [=](auto& skill) { return skill.skillLevel >= level; });
    report(Monitor::skillsFromLevel2 + level - lowest, count);
  }
}

void reportOldSkills(const GameData& data, const Report& report) {
  reportSkills(data, report, [](const UserStaff& girl) { return girl.getSkills(false); });
}

void reportWorkSkills(const GameData& data, const Report& report) {
  reportSkills(data, report, [](const UserStaff& girl) { return girl.getSkillsNew(false); });
}

template <class LevelOf>
static void reportTens(const GameData& data, int firstMonitor, const Report& report, LevelOf levelOf) {
  constexpr int steps = 10, levelsAStep = 10;
  for (int step = 0; step < steps; ++step)
    report(firstMonitor + step,
           countWith(data.staffList, [&](auto& girl) { return levelOf(girl) >= levelsAStep * (step + 1); }));
}

void reportFightLevels(const GameData& data, const Report& report) {
  reportTens(data, Monitor::fightersFromLevel10, report, [](const UserStaff& girl) { return girl.getFightLevel(); });
}

void reportFightSkills(const GameData& data, int slot, const Report& report) {
  reportTens(data, Monitor::fightSkillsFromLevel10[slot], report,
             [=](const UserStaff& girl) { return girl.fightSkillLevel[slot]; });
}

void reportWeapons(const GameData& data, const Report& report) {
  reportTens(data, Monitor::weaponsFromLevel10, report, [](const UserStaff& girl) { return girl.weapon->getLevel(); });
}

}  // namespace game::Growth
