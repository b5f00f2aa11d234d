#include "model/girls/staff_bean.h"
#include "defs/server_time.h"

#include <chrono>

#include "common/durations.h"
#include "common/tool.h"
#include "defs/date.h"
#include "defs/numbers/skills.h"
#include "defs/rows/costumes.h"
#include "defs/rows/fight.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/girls/girl_care.h"
#include "model/girls/staff_formulas.h"
#include "model/rules/stove_rules.h"

namespace game {

// Returns a new piece with only type and id, as her record has no more, or null if she wears none. When the restaurant
// scene dresses her, the piece that the player owns replaces it.
static Ref<StorageCostume> costumeOf(int type, int id) {
  if (id == -1) return nullptr;
  auto costume = make<StorageCostume>();
  costume->type = type;
  costume->id = id;
  return costume;
}

void StaffBean::setUserStaff(const Ref<UserStaff>& record) {
  bean = record;
  def = StaffDef::datas[record->id == UserStaff::NO_DESIGN ? 0 : record->id];
  if (record->id != UserStaff::NO_DESIGN) fightdef = StaffFightDef::datas[def->StaffFightID];
  loginlastworktype = record->lastWorkType;
  setWorkType(record->workType);
  setClothes(costumeOf(C_DressDef::type, record->clothId), false);
  setHeadWear(costumeOf(C_HeadwearDef::type, record->headwearId), false);
  setFaceWear(costumeOf(C_FacewearDef::type, record->facewearId), false);
}

std::string StaffBean::getName() const { return bean->name.empty() ? def->Name : bean->name; }

void StaffBean::setWorkType(int work) {
  bean->setWorkType(work);
  workTypeOnShow = work;
}

void StaffBean::setWorkType(int work, int64_t time) {
  bean->setWorkType(work, time);
  workTypeOnShow = work;
}

int StaffBean::getEnergy() const { return toInt(bean->getEnergy(ServerTime::now())); }

// ---- her birthday

static constexpr int64_t birthMonthLength = 30 * kDay;

// Returns her birthday in the year of `time`, at that hour and minute. A birthday on 29 February is on the 28th in
// other years.
static int64_t birthdayAt(const StaffDefBean& girl, const char* hourAndMinute, int64_t time = ServerTime::now()) {
  const int year = Date(time, true).getYear();
  const bool moved = girl.StaffBirthday == "0229" && !std::chrono::year(year).is_leap();
  return Date::parseDate(std::to_string(year) + (moved ? "0228" : girl.StaffBirthday) + hourAndMinute, true);
}

static bool hasBirthday(const StaffDefBean& girl) { return girl.StaffBirthday != "-1"; }

bool StaffBean::isbirthday() const {
  const int64_t now = ServerTime::now();
  return hasBirthday(*def) && birthdayAt(*def, "0000") < now && now < birthdayAt(*def, "2359");
}

bool isBirthdaySeason(const StaffDefBean& girl, int64_t time) {
  if (!hasBirthday(girl)) return false;
  const int64_t left = birthdayAt(girl, "2359", time) - time;
  return 0 < left && left < birthMonthLength;
}
bool StaffBean::isbirthmonth() const { return isBirthdaySeason(*def, ServerTime::now()); }

std::string StaffBean::getbirthmonth() const {
  const int64_t noon = birthdayAt(*def, "1200");
  return Date(noon - birthMonthLength, true).toMonthDay() + "-" + Date(noon, true).toMonthDay();
}

int StaffBean::getbirthlastday() const { return Tool::mmToDay(birthdayAt(*def, "2359") - ServerTime::now()); }

// ---- what she wears

void StaffBean::wear(Ref<StorageCostume>& slot, int& wornId, const Ref<StorageCostume>& item, bool test) {
  slot = item;
  wornId = item ? item->id : -1;
  if (item && !test) item->staffUid = getUid();
}

int StaffBean::getClothesId(int kind) const {
  switch (kind) {
    case WEAR_CLOTHES: return getClothesId();
    case WEAR_HEAD: return getHeadwearId();
    case WEAR_FACE: return getFacewearId();
    default: return 0;
  }
}

// Returns -1, which shows nothing, for a piece that the table doesn't know.
static int skinOf(const Rows<DressDefBean>& table, int id) {
  return id >= 0 && id < table.size() ? table[id]->MonitorID : -1;
}

int StaffBean::getClothesAnim() const { return skinOf(C_DressDef::datas, getClothesId()); }
int StaffBean::getHeadwearAnim() const { return skinOf(C_HeadwearDef::datas, getHeadwearId()); }
int StaffBean::getFacewearAnim() const { return skinOf(C_FacewearDef::datas, getFacewearId()); }

int StaffBean::getDressAnimId(int kind, int id) {
  switch (kind) {
    case WEAR_CLOTHES: return skinOf(C_DressDef::datas, id);
    case WEAR_HEAD: return skinOf(C_HeadwearDef::datas, id);
    case WEAR_FACE: return skinOf(C_FacewearDef::datas, id);
    default: return 0;
  }
}

// ---- work skills

static bool isAlwaysAtWork(int skill) {
  using namespace WorkSkill;
  constexpr int always[] = {leavesTrail, sprints,   moreShelfRoom,      servingPraise, moreEnergy,        servingTip,
                            charmsWomen, charmsMen, moreExploreRewards, fasterDishExp, addsPortionsByHeat};
  return std::ranges::count(always, skill) > 0;
}

static bool worksByChance(int skill) {
  using namespace WorkSkill;
  constexpr int byChance[] = {servingFever,  servingFriendship, sharesEnergy,    needsNoIngredients, multipliesBatch,
                              leafletCoins,  dishFromAfar,      ringsTheBell,    sureCombo,          invitesTheStreet,
                              clearingCoins, leafletFriendship, charmsTheStreet, sureComboToo,       summonsGuest,
                              addsPortions,  greedyGuest,       teleports,       teleportsToo};
  return std::ranges::count(byChance, skill) > 0;
}

Ref<PomStaffSkill> StaffBean::skillIn(int slot, int skill) const {
  const auto held = bean->getSkillsNew(slot);
  return held && held->templateId == skill ? held : nullptr;
}

bool StaffBean::havenewskillcanuse(int skill) const {
  const auto passive = skillIn(UserStaff::SKILL_PASSIVE, skill);
  const auto active = skillIn(UserStaff::SKILL_ACTIVE, skill);
  if (!passive && !active) return false;
  const Skill_workBean& row = *Skill_workDef::datas[skill];
  if (row.Position != -1 && row.Position != getWorkType()) return false;

  const int64_t now = ServerTime::now();
  if (passive && isAlwaysAtWork(skill)) return true;
  if (!passive || now <= passive->nextCDOverTime) return active && now > active->nextCDOverTime;
  if (!worksByChance(skill)) return true;
  return row.getSkillValueF(passive->skillLevel, 0) * 100 > float(Random::range(0, 100));
}

bool StaffBean::havenewskillinuse(int skill) const {
  if (skill == WorkSkill::instantCooking) return bean->instantaneousCookingTimes > 0;
  return skill == WorkSkill::timedBoost && bean->skillBuffId == skill && ServerTime::now() < bean->skillBuffOverTime;
}

int StaffBean::getnewskillcanusenum(int skill, int index) const { return int(skillValue(bean, skill, index)); }
float StaffBean::getnewskillcanusenumF(int skill, int index) const { return skillValue(bean, skill, index); }

// ---- values in the tables that depend on the girl

template <class Cost>
static Cost costByRarity(const Array<Cost>& costs, const StaffBean& girl) {
  const int rare = girl.def->Rare;
  if (StaffRareDef::STAFF_RARE_R <= rare && rare <= StaffRareDef::STAFF_RARE_UR)
    return costs[rare - StaffRareDef::STAFF_RARE_R];
  Log::write(Log::error, "不在2-5的品质范围内");
  return nullptr;
}

RewardList StaffQualityBean::getNeedMaterials(const Ref<StaffBean>& staff) const {
  return costByRarity(needMaterials, *staff);
}
Ref<RewardBean> StaffQualityBean::getNeedCurrency(const Ref<StaffBean>& staff) const {
  return costByRarity(needCurrency, *staff);
}

int MenuDef::getCouldAddExpMenuCount(int dishId, int dishStar, const Ref<StaffBean>& staff) {
  return portionsForPoint(dishId, dishStar, staff ? staff->bean : nullptr);
}

}  // namespace game
