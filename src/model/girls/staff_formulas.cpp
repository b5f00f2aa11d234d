#include "model/girls/staff_formulas.h"

#include "common/durations.h"
#include "defs/numbers/skills.h"
#include "defs/rows/global.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"

namespace game {

// ---- attributes

Ref<StaffBean> ownGirlWithSkill(const Ref<UserStaff>& staff, int skill) {
  const Ref<StaffBean> girl = staffOwner ? staffOwner->ownStaff(staff) : nullptr;
  return girl && girl->havenewskillcanuse(skill) ? girl : nullptr;
}

float skillValue(const Ref<UserStaff>& girl, int skill, int index) {
  for (const int slot : {UserStaff::SKILL_PASSIVE, UserStaff::SKILL_ACTIVE})
    if (const auto held = girl ? girl->getSkillsNew(slot) : nullptr; held && held->templateId == skill)
      return Skill_workDef::datas[skill]->getSkillValueF(held->skillLevel, index);
  return 0;
}

static float skillGainPerLevel(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type) {
  if (type == STAFF_PROPERTYPE::unknow) return 0;
  for (int skill : {WorkSkill::charmPerLevel, WorkSkill::allPerLevel}) {
    if (skill == WorkSkill::charmPerLevel && type != STAFF_PROPERTYPE::charm) continue;
    if (const auto girl = ownGirlWithSkill(staff, skill)) return girl->getnewskillcanusenumF(skill, 0);
  }
  return 0;
}

static int trainedAndFreePoints(const UserStaff& staff, STAFF_PROPERTYPE type) {
  switch (type) {
    case STAFF_PROPERTYPE::charm: return staff.getTrainCharm() + staff.getFreeCharm();
    case STAFF_PROPERTYPE::cook: return staff.getTrainCook() + staff.getFreeCook();
    case STAFF_PROPERTYPE::speed: return staff.getTrainSpeed() + staff.getFreeSpeed();
    default: return 0;
  }
}

int FormulaHandle::getStaff_Property(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type) {
  return getStaff_Property(staff, staff->getLevel(), type);
}
int FormulaHandle::getStaff_Property(const Ref<UserStaff>& staff, int staffLevel, STAFF_PROPERTYPE type) {
  return getStaff_CookValue(staff, staffLevel, staff->getStar(), type);
}
int FormulaHandle::getStaff_PropertyStar(const Ref<UserStaff>& staff, int star, STAFF_PROPERTYPE type) {
  // A copy with these stars, because stars also raise what each level gives.
  const auto then = make<UserStaff>(*staff);
  then->star = star;
  return getStaff_CookValue(then, staff->getLevel(), star, type);
}

int FormulaHandle::getStaff_CookValue(const Ref<UserStaff>& staff, int level, int star, STAFF_PROPERTYPE type) {
  const int grown = getStaff_QualityUpgradeValue(staff) + level * StaffDef::getStaffStarPerproty(staff, type) +
                    trainedAndFreePoints(*staff, type) + star * GlobalDef::getStaffRareAddStarBuf(staff, type);
  return int(roundEven(skillGainPerLevel(staff, type) * float(level) + float(grown) +
                       float(getStaff_FavorAdd(staff, type)) + float(staff->getClothsValue(type))));
}

int FormulaHandle::getStaff_QualityUpgradeValue(const Ref<UserStaff>& staff) {
  return getStaff_QualityPropertyUp(staff->getId(), staff->getQuality());
}

int FormulaHandle::getStaff_FavorAdd(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type) {
  return StaffDef::isMainEnergy(staff, type) ? GlobalDef::getStaff_FavorAdd(staff->getFavorabilityHeartSum()) : 0;
}

int FormulaHandle::getStaff_PerprotyTotle(const Ref<StaffBean>& girl) {
  return getStaff_PerprotyTotle(girl, girl->getLevel());
}
int FormulaHandle::getStaff_PerprotyTotle(const Ref<StaffBean>& girl, int lv) {
  return lv * girl->getDef()->getTotlePerproty(girl->getStar());
}

// ---- energy and experience

static int energyLimitOf(const UserStaff& staff, int quality, int star, const Ref<StaffBean>& skilled) {
  int limit = GlobalDef::getAPMAX(StaffDef::getRare(staff.getId()) - 1, star, quality);
  if (staff.isWakeUp()) limit += GlobalDef::getValue("STAFF_AP_AWAKE_VALUE");
  if (skilled) limit += skilled->getnewskillcanusenum(WorkSkill::moreEnergy, 0);
  return limit;
}

int FormulaHandle::getStaff_PowerLimit(const Ref<UserStaff>& staff) {
  return energyLimitOf(*staff, staff->getQuality(), staff->getStar(), ownGirlWithSkill(staff, WorkSkill::moreEnergy));
}

int FormulaHandle::getStaff_PowerLimit2(const Ref<StaffBean>& girl, int staffQuality, int staffstar) {
  const bool skilled = girl->havenewskillcanuse(WorkSkill::moreEnergy);
  return energyLimitOf(*girl->getUserStaff(), staffQuality, staffstar, skilled ? girl : nullptr);
}

int FormulaHandle::getStaff_LevelLimit(const Ref<UserStaff>& staff) {
  return getStaff_LevelLimit(staff->getId(), staff->getStar());
}

int FormulaHandle::staff2Exp(const Ref<StaffBean>& girl) { return toInt(float(girl->getExp()) * 0.75f); }

// ---- the staff room

// Never below 0: until the first heartbeat the device's clock can be behind the server's.
static float wholeMinutes(int64_t now, int64_t since) { return float(std::max<int64_t>(now - since, 0) / kMinute); }

float PomFormula::energy_recover(int64_t now, int64_t since, int workType, int form, const UserStaff* staff) {
  const bool recovers = workType == UserStaff::TYPE_STAFFROOM || workType == UserStaff::TYPE_OUTSOURCING;
  if (!recovers || form != UserStaff::FORM_PERSON) return 0;
  const float anHour = staffOwner ? staffOwner->energyAnHour(staff) : 0;
  return anHour / 60 * wholeMinutes(now, since);
}

int PomFormula::exp_recover(int64_t now, int64_t since, int workType, int form, const UserStaff* staff) {
  if (workType != UserStaff::TYPE_STAFFROOM || form != UserStaff::FORM_PERSON) return 0;
  const float anHour = staffOwner ? staffOwner->experienceAnHour(staff) : 0;
  return toInt(anHour / 60 * wholeMinutes(now, since));
}

}  // namespace game
