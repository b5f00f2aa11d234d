#include "model/player/staff_formulas.h"

#include "defs/global.h"
#include "engine/values/numbers.h"
#include "model/player/user_bean.h"

namespace game {

// ---- attributes and energy

// Skills work only for the player's own girls.
static Ref<StaffBean> ownGirlWithSkill(const Ref<UserStaff>& staff, int skill) {
  const Ref<UserBean> player = UserBean::own();
  const Ref<StaffBean> girl = player ? player->getStaff(staff->uid) : nullptr;
  return girl && girl->havenewskillcanuse(skill) ? girl : nullptr;
}

static float skillGainPerLevel(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type) {
  for (int skill : {WorkSkill::charmPerLevel, WorkSkill::allPerLevel}) {
    if (skill == WorkSkill::charmPerLevel && type != STAFF_PROPERTYPE::charm) continue;
    if (const auto girl = ownGirlWithSkill(staff, skill)) return girl->getnewskillcanusenumF(skill, 0);
  }
  return 0;
}

static int trainedAndFreePoints(const UserStaff& staff, STAFF_PROPERTYPE type) {
  switch (type) {
    case STAFF_PROPERTYPE::charm: return staff.charm + staff.freeCharm;
    case STAFF_PROPERTYPE::cook: return staff.cook + staff.freeCook;
    case STAFF_PROPERTYPE::speed: return staff.speed + staff.freeSpeed;
    default: return 0;
  }
}

int FormulaHandle::getStaff_Property(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type) {
  return getStaff_CookValue(staff, staff->getLevel(), staff->getStar(), type);
}

int FormulaHandle::getStaff_CookValue(const Ref<UserStaff>& staff, int level, int star, STAFF_PROPERTYPE type) {
  const int grown = getStaff_QualityPropertyUp(staff->id, staff->quality) +
                    level * StaffDef::getStaffStarPerproty(staff, type) + trainedAndFreePoints(*staff, type) +
                    star * GlobalDef::getStaffRareAddStarBuf(staff, type);
  return int(roundEven(skillGainPerLevel(staff, type) * float(level) + float(grown) +
                       float(getStaff_FavorAdd(staff, type)) + float(staff->getClothsValue(type))));
}

int FormulaHandle::getStaff_FavorAdd(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type) {
  return StaffDef::isMainEnergy(staff, type) ? GlobalDef::getStaff_FavorAdd(staff->getFavorabilityHeartSum()) : 0;
}

int FormulaHandle::getStaff_PowerLimit(const Ref<UserStaff>& staff) {
  int limit = GlobalDef::getAPMAX(StaffDef::getRare(staff->id) - 1, staff->star, staff->quality);
  if (staff->isWakeUp()) limit += GlobalDef::getValue("STAFF_AP_AWAKE_VALUE");
  if (const auto girl = ownGirlWithSkill(staff, WorkSkill::moreEnergy))
    limit += girl->getnewskillcanusenum(WorkSkill::moreEnergy, 0);
  return limit;
}

// ---- the staff room

struct RestRates {
  float energy = 0, exp = 0;  // an hour
};

static RestRates restRates() {
  constexpr float baseExpADay = 960;
  static RestRates last;
  const auto room = StaffRoomComfort::current ? StaffRoomComfort::current() : std::nullopt;
  if (!room) return last;
  const float spacious = 1 - (std::max(room->occupancy, 0.5f) - 0.5f);
  const float effect = spacious < 0.5f ? 1 : spacious;
  last.energy = (room->energyBonus + float(GlobalDef::getValue("STAFF_ROOM_BASE_VALUE"))) * effect / 24;
  last.exp = (room->expBonus + baseExpADay) * effect / 24;
  return last;
}

float FormulaHandle::get_ReviseSpeed() { return restRates().energy; }
float FormulaHandle::get_ReviseExp() { return restRates().exp; }

// Until the first heartbeat the device's clock may be behind the server's.
static float wholeMinutes(int64_t now, int64_t since) { return float(std::max<int64_t>(now - since, 0) / 60000); }

float PomFormula::energy_recover(int64_t now, int64_t since, int workType, int form) {
  const bool recovers = workType == UserStaff::TYPE_STAFFROOM || workType == UserStaff::TYPE_OUTSOURCING;
  if (!recovers || form != UserStaff::FORM_PERSON) return 0;
  return FormulaHandle::get_ReviseSpeed() / 60 * wholeMinutes(now, since);
}

int PomFormula::exp_recover(int64_t now, int64_t since, int workType, int form) {
  if (workType != UserStaff::TYPE_STAFFROOM || form != UserStaff::FORM_PERSON) return 0;
  return toInt(FormulaHandle::get_ReviseExp() / 60 * wholeMinutes(now, since));
}

void PomFormula::fixFinish() {
  for (const auto& girl : UserBean::own()->staffList) {
    UserStaff& staff = *girl->bean;
    if (!staff.isRest()) continue;
    const int exp = staff.getExp();
    staff.setEnergy(float(girl->getEnergy()));
    staff.changeWorkTime = ServerTime::now();  // before the experience, or her level would count the gain twice
    staff.setExp(exp, false);
  }
}

}  // namespace game
