#include "model/girls/staff_formulas.h"

#include "api/restaurant.h"
#include "common/durations.h"
#include "defs/numbers/skills.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "engine/values/numbers.h"
#include "model/player/user_bean.h"

namespace game {

// ---- attributes

Ref<StaffBean> ownGirlWithSkill(const Ref<UserStaff>& staff, int skill) {
  const Ref<UserBean> player = UserBean::own();
  const Ref<StaffBean> girl = player ? player->getStaff(staff->uid) : nullptr;
  return girl && girl->havenewskillcanuse(skill) ? girl : nullptr;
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
  return getStaff_CookValue(staff, staff->getLevel(), star, type);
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

static float roomValue(float& kept, bool isUseUI, const std::function<float()>& measure) {
  if (!UpperFloor::isThere()) return kept;
  if (isUseUI) return measure();
  if (!RestaurantScene::isBeingRearranged()) kept = measure();
  return kept;
}

float FormulaHandle::get_Shushidu(bool isUseUI) { return roomValue(sourceShushidu, isUseUI, UpperFloor::coveredShare); }

float FormulaHandle::get_ShushiduEffect(bool isUseUI) {
  const float effect = 1 - (std::max(get_Shushidu(isUseUI), 0.5f) - 0.5f);
  return effect < 0.5f ? 1 : effect;
}

float FormulaHandle::get_ReviseSpeed(bool isUseUI) {
  return roomValue(sourceRevisePower, isUseUI, [=] { return caleReviseSpeed(isUseUI); });
}
float FormulaHandle::get_ReviseExp(bool isUseUI) {
  return roomValue(sourceReviseExp, isUseUI, [=] { return caleReviseExp(isUseUI); });
}

float FormulaHandle::caleReviseSpeed(bool isUseUI) {
  const float baseADay = float(GlobalDef::getValue(GlobalDef::STAFF_ROOM_BASE_VALUE));
  return (UpperFloor::bonusADay(Furniture_EventDef::POWER_ADD) + baseADay) * get_ShushiduEffect(isUseUI) / 24;
}
float FormulaHandle::caleReviseExp(bool isUseUI) {
  constexpr float baseADay = 960;
  return (UpperFloor::bonusADay(Furniture_EventDef::EXP_ADD) + baseADay) * get_ShushiduEffect(isUseUI) / 24;
}

// Until the first heartbeat the device's clock may be behind the server's.
static float wholeMinutes(int64_t now, int64_t since) { return float(std::max<int64_t>(now - since, 0) / kMinute); }

float PomFormula::energy_recover(int64_t now, int64_t since, int workType, int form) {
  const bool recovers = workType == UserStaff::TYPE_STAFFROOM || workType == UserStaff::TYPE_OUTSOURCING;
  if (!recovers || form != UserStaff::FORM_PERSON) return 0;
  return FormulaHandle::get_ReviseSpeed(false) / 60 * wholeMinutes(now, since);
}

int PomFormula::exp_recover(int64_t now, int64_t since, int workType, int form) {
  if (workType != UserStaff::TYPE_STAFFROOM || form != UserStaff::FORM_PERSON) return 0;
  return toInt(FormulaHandle::get_ReviseExp(false) / 60 * wholeMinutes(now, since));
}

void PomFormula::fixFinish() {
  for (const auto& girl : UserBean::own()->staffList) {
    UserStaff& staff = *girl->bean;
    if (!staff.isRest()) continue;
    const int exp = staff.getExp();
    staff.setEnergy(float(girl->getEnergy()));
    staff.setChangeWorkTime(ServerTime::now());  // before the experience, or her level would count the gain twice
    staff.setExp(exp, false);
  }
}

}  // namespace game
