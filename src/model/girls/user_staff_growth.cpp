// How a girl grows and tires: experience, energy, favour, quality.
#include "defs/rows/fight.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "defs/server_tool.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "model/girls/staff_formulas.h"

namespace game {

// ---- experience

int UserStaff::getExp() const {
  return exp + PomFormula::exp_recover(ServerTime::now(), changeWorkTime, workType, form, this);
}
int UserStaff::getLevel() const { return std::min(FormulaHandle::getLevel(getExp()), getLevelLimit()); }
int UserStaff::getLevelLimit() const { return FormulaHandle::getStaff_LevelLimit(id, star); }

// Returns how much of `level` is done with `exp` points, in percent. The first level begins at `firstStart`, whatever
// the table says.
template <class Row>
static int percentOfLevel(const Rows<Row>& levels, int level, int exp, int firstStart) {
  if (level >= levels.size()) return 100;
  const int start = level >= 2 ? levels[level - 1]->Exp : firstStart;
  const int span = levels[level]->Exp - start;
  return span == 0 ? 0 : int(int64_t(exp - start) * 100 / span);
}

static int percentOfStaffLevel(int exp) {
  constexpr int expOfANewGirl = 300;
  return percentOfLevel(StaffLv::datas, FormulaHandle::getLevel(exp), exp, expOfANewGirl);
}

int UserStaff::getLevelPercent() const { return percentOfStaffLevel(getExp()); }

int UserStaff::getLevelPercent(int exp) const {
  return FormulaHandle::getLevel(exp) > getLevelLimit() ? 100 : percentOfStaffLevel(exp);
}

bool UserStaff::addExp(int sum, bool fromServer) {
  const int from = getLevel();
  exp = int(std::min<int64_t>(int64_t(exp) + sum, FormulaHandle::getArriveLvExp(getLevelLimit())));
  const int to = getLevel();
  if (to <= from) return false;
  addEnergy(float(FormulaHandle::levelUpAddPower(from, to)));
  return true;
}

// ---- experience in fights

static int percentOfFightLevel(int exp) {
  return percentOfLevel(FightStaffLv::datas, FormulaHandle::getFightLevel(exp), exp, 0);
}

int UserStaff::getFightLevel() const { return std::min(FormulaHandle::getFightLevel(fightExp), getFightLevelLimit()); }
int UserStaff::getFightLevelPercent() const { return percentOfFightLevel(fightExp); }

int UserStaff::getFightLevelPercent(int exp) const {
  return FormulaHandle::getFightLevel(exp) > getFightLevelLimit() ? 100 : percentOfFightLevel(exp);
}

bool UserStaff::addFightExp(int sum, bool fromServer) {
  const int from = getFightLevel();
  fightExp = int(std::min<int64_t>(int64_t(fightExp) + sum, FormulaHandle::getArriveFightLvExp(getFightLevelLimit())));
  return getFightLevel() > from;
}

// ---- energy

static float withinLimit(float energy, int limit) { return std::max(std::min(energy, float(limit)), 0.f); }

int UserStaff::getEnergyLimit() const { return FormulaHandle::getStaff_PowerLimit(self()); }
float UserStaff::getEnergyWithoutRest() const { return withinLimit(energy, getEnergyLimit()); }

static float energyAt(int64_t time, const UserStaff& girl) {
  const float regained = PomFormula::energy_recover(time, girl.changeWorkTime, girl.workType, girl.form, &girl);
  return withinLimit(girl.energy + std::max(regained, 0.f), girl.getEnergyLimit());
}

float UserStaff::getEnergy(int64_t time) const { return energyAt(ServerTime::now(), *this); }

bool UserStaff::setEnergy(float value) {
  const float limit = float(getEnergyLimit());
  energy = std::min(value, limit);
  return value >= limit;
}

void UserStaff::syncRestEnergy(int64_t time) {
  // Calculate both gains before `changeWorkTime` changes, because both count from it.
  const int learnt = PomFormula::exp_recover(time, changeWorkTime, workType, form, this);
  setEnergy(energyAt(time, *this));
  setChangeWorkTime(time);
  addExp(learnt);
}

// ---- favour

static constexpr auto& favourOfHearts = PellixStatic::FAVOR_TOTLE_HEART;

int UserStaff::getFavorabilityHeartSum(float points) {
  return int(std::ranges::upper_bound(favourOfHearts, points) - favourOfHearts.begin());
}

float UserStaff::getFavorablityProgress(float points) {
  const size_t hearts = size_t(getFavorabilityHeartSum(points));
  if (hearts == favourOfHearts.size()) return 1;
  const float start = hearts == 0 ? 0 : favourOfHearts[hearts - 1];
  return float(hearts) * 0.2f + (points - start) * 0.2f / (favourOfHearts[hearts] - start);
}

void UserStaff::sendGift(int64_t time) {
  const bool newDay = ServerTool::mmToDay(lastSendGiftTime) < ServerTool::mmToDay(time);
  sendGiftTimeToday = newDay ? 1 : sendGiftTimeToday + 1;
  lastSendGiftTime = time;
}

// ---- quality

void UserStaff::addQualityProgress(int progress) {
  constexpr int oneGrade = 100, highestGrade = 4;
  for (qualityProgress += progress; qualityProgress > oneGrade; qualityProgress -= oneGrade) ++quality;
  quality = std::min(quality, highestGrade);
}

}  // namespace game
