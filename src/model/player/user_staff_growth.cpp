// How a girl grows and tires: experience, energy, favour, attributes.
#include <array>

#include "defs/costumes.h"
#include "defs/items.h"
#include "defs/skills.h"
#include "engine/values/numbers.h"
#include "model/player/staff_formulas.h"
#include "model/player/user_bean.h"

namespace game {

// ---- experience

int UserStaff::getExp() const {
  // The stored `exp` stays as it is; the part gained by resting is worked out afresh at each call,
  // so two calls may differ.
  return exp + PomFormula::exp_recover(ServerTime::now(), changeWorkTime, workType, form);
}
// Experience may reach further than her stars allow: enough for level 45 with a limit of 40 still
// gives 40.
int UserStaff::getLevel() const { return std::min(FormulaHandle::getLevel(getExp()), getLevelLimit()); }
int UserStaff::getLevelLimit() const { return FormulaHandle::getStaff_LevelLimit(id, star); }

int UserStaff::getLevelPercent() const {
  constexpr int expOfANewGirl = 300;
  // Takes the level from experience alone, without the limit that `getLevel` applies. The first
  // level begins at 300 points, not at 0: if the next one began at 500, 350 points would give 50 *
  // 100 / 200 = 25.
  const int reached = getExp(), level = FormulaHandle::getLevel(reached);
  if (level >= StaffLv::datas.size()) return 100;
  const int start = level >= 2 ? StaffLv::datas[level - 1]->Exp : expOfANewGirl;
  const int span = StaffLv::datas[level]->Exp - start;
  return span == 0 ? 0 : (reached - start) * 100 / span;
}

bool UserStaff::addExp(int sum) {
  const int from = getLevel();
  // Experience stops at what the highest level open to her needs; anything beyond is lost.
  exp = std::min(exp + sum, FormulaHandle::getArriveLvExp(getLevelLimit()));
  const int to = getLevel();
  if (to <= from) return false;
  addEnergy(float(FormulaHandle::levelUpAddPower(from, to)));
  return true;
}

void UserStaff::setExp(int value, bool fromServer) {
  // A value from the server, or the first one, is taken as it is. Otherwise the difference goes
  // through `addExp`, with its limit and its energy for new levels: from 500 to 650 adds 150.
  if (fromServer || exp == 0)
    exp = value;
  else
    addExp(value - exp);
}

// ---- energy

static float withinLimit(float energy, int limit) { return std::max(std::min(energy, float(limit)), 0.f); }

int UserStaff::getEnergyLimit() const { return FormulaHandle::getStaff_PowerLimit(self()); }
float UserStaff::getEnergyWithoutRest() const { return withinLimit(energy, getEnergyLimit()); }

float UserStaff::getEnergy(int64_t time) const {
  return withinLimit(energy + PomFormula::energy_recover(time, changeWorkTime, workType, form), getEnergyLimit());
}

bool UserStaff::setEnergy(float value) {
  const float limit = float(getEnergyLimit());
  energy = std::min(value, limit);
  // Judged by the value before it was cut, so reaching the limit exactly also counts as full.
  // There is no floor at 0 here.
  return value >= limit;
}

void UserStaff::subEnergy(float amount) {
  const float spent = std::min(amount, getEnergy(ServerTime::now()));
  // `spent` may include energy from resting, which isn't in the field, so the field can drop below
  // 0. With 5 stored, 20 regained and 15 spent it holds -10, and `getEnergy` rightly gives 10.
  energy -= spent;
  addExp(std::max(toInt(spent), 1));
  // The exact comparison holds, because `std::min` returns `amount` itself when she has enough.
  if (spent == amount) return;
  // What she lacked is taken as favour from each girl of the player's with the same id: asked for
  // 10 with 6 left, she spends 6 and each loses 4 points.
  for (const auto& twin : UserBean::own()->getStaffListById(id, false))
    twin->bean->subFavorabilityPoint(amount - spent);
}

void UserStaff::syncRestEnergy(int64_t time) {
  // Must come before the new time is set, because `getEnergy` counts the rest from the old one.
  setEnergy(getEnergy(time));
  changeWorkTime = time;
}

// ---- favour

static constexpr std::array<float, 5> favourOfHearts = {50, 250, 750, 1600, 3000};

int UserStaff::getFavorabilityHeartSum(float points) {
  // Counts the thresholds reached, and meeting one exactly is enough: 49 points give 0 hearts, 50
  // give 1 and 3000 give 5.
  return int(std::ranges::upper_bound(favourOfHearts, points) - favourOfHearts.begin());
}

float UserStaff::getFavorablityProgress(float points) {
  const size_t hearts = size_t(getFavorabilityHeartSum(points));
  // With all hearts full there is no next threshold to read.
  if (hearts == favourOfHearts.size()) return 1;
  const float start = hearts == 0 ? 0 : favourOfHearts[hearts - 1];
  // Full hearts plus the way to the next: 500 points are 2 hearts, halfway from 250 to 750, so 0.4
  // + 0.1 = 0.5.
  return float(hearts) * 0.2f + (points - start) * 0.2f / (favourOfHearts[hearts] - start);
}

// ---- what she can do

static int bonusOfWear(const Rows<DressDefBean>& table, int id, STAFF_PROPERTYPE kind) {
  // -1 stands for nothing worn, and an id beyond the table adds nothing either.
  if (id < 0 || id >= table.size()) return 0;
  switch (kind) {
    case STAFF_PROPERTYPE::charm: return table[id]->Charm;
    case STAFF_PROPERTYPE::cook: return table[id]->Cooking;
    case STAFF_PROPERTYPE::speed: return table[id]->Service;
    default: return 0;
  }
}

int UserStaff::getClothsValue(STAFF_PROPERTYPE kind) const {
  return bonusOfWear(C_DressDef::datas, clothId, kind) + bonusOfWear(C_HeadwearDef::datas, headwearId, kind) +
         bonusOfWear(C_FacewearDef::datas, facewearId, kind);
}

Ref<PomStaffSkill> UserStaff::getSkillsNew(int type) const {
  // Only the passive skill works before she is awake. A skill whose `templateId` is -1 is an empty
  // place and comes back as null too.
  if (type != SKILL_PASSIVE && !wakeup) return nullptr;
  const Ref<PomStaffSkill>& skill = type == SKILL_PASSIVE ? passiveSkill : activeSkill;
  return skill->templateId == -1 ? nullptr : skill;
}

int UserStaff::getProperty(STAFF_PROPERTYPE kind, bool withPotionBuff) const {
  return FormulaHandle::getStaff_Property(self(), kind) + (withPotionBuff ? powerAdd(kind) : 0);
}

int UserStaff::powerAdd(STAFF_PROPERTYPE kind) const {
  const int64_t now = ServerTime::now();
  int gain = 0;
  // The potion and the skill add up, each until its own time runs out. The checks against -1 also
  // keep an unset id from being used as an index.
  if (now < buffOverTime && buffItemId >= 0) gain += P_Article::datas[buffItemId]->getProperty(kind);
  if (now < skillBuffOverTime && skillBuffId != -1)
    gain += Skill_workDef::datas[skillBuffId]->getSkillValue(skillBuffLevel, 1);
  return gain;
}

}  // namespace game
