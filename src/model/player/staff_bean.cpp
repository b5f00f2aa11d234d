#include "model/player/staff_bean.h"

#include "defs/costumes.h"
#include "defs/skills.h"
#include "engine/values/numbers.h"
#include "model/player/user_bean.h"

namespace game {

// Her record names only the design; the owned piece takes this one's place when the restaurant dresses her.
static Ref<StorageCostume> costumeOf(int type, int id) {
  auto costume = make<StorageCostume>();
  costume->type = type;
  costume->id = id;
  return costume;
}

void StaffBean::setUserStaff(const Ref<UserStaff>& record) {
  bean = record;
  def = StaffDef::datas[record->id == -1 ? 0 : record->id];
  loginlastworktype = record->lastWorkType;
  workTypeOnShow = record->workType;
  if (record->clothId != -1) setClothes(costumeOf(C_DressDef::type, record->clothId), false);
  if (record->headwearId != -1) setHeadWear(costumeOf(C_HeadwearDef::type, record->headwearId), false);
  if (record->facewearId != -1) setFaceWear(costumeOf(C_FacewearDef::type, record->facewearId), false);
}

void StaffBean::setWorkType(int work) {
  bean->setWorkType(work);
  workTypeOnShow = work;
}

void StaffBean::setWorkType(int work, int64_t time) {
  bean->setWorkType(work, time);
  workTypeOnShow = work;
}

int StaffBean::getEnergy() const { return toInt(bean->getEnergy(ServerTime::now())); }

void StaffBean::addFavorabilityPoint(float points) {
  for (const auto& twin : UserBean::own()->getStaffListById(getId(), false)) twin->bean->addFavorabilityPoint(points);
}

// ---- what she wears

void StaffBean::wear(Ref<StorageCostume>& slot, int& wornId, const Ref<StorageCostume>& item, bool test) {
  slot = item;
  wornId = item ? item->id : -1;
  if (item && !test) item->staffUid = getUid();
}

// A piece that these tables don't know isn't shown.
static int skinOf(const Rows<DressDefBean>& table, const Ref<StorageCostume>& worn) {
  return worn && worn->id < table.size() ? table[worn->id]->MonitorID : -1;
}

int StaffBean::getClothesAnim() const { return skinOf(C_DressDef::datas, clothes); }
int StaffBean::getHeadwearAnim() const { return skinOf(C_HeadwearDef::datas, headwear); }
int StaffBean::getFacewearAnim() const { return skinOf(C_FacewearDef::datas, facewear); }

// ---- work skills

static constexpr int skillsWithoutPause[] = {11, 13, 20, 32, 38, 39, 51, 52, 53, 54, 56};
static constexpr int skillsOfChance[] = {3, 5, 7, 15, 23, 24, 26, 30, 36, 41, 43, 46, 48, 50, 57, 59, 62, 64, 68};

Ref<PomStaffSkill> StaffBean::skillIn(int slot, int skill) const {
  const auto held = bean->getSkillsNew(slot);
  return held && held->templateId == skill ? held : nullptr;
}

bool StaffBean::havenewskillcanuse(int skill) const {
  const auto passive = skillIn(UserStaff::SKILL_PASSIVE, skill), active = skillIn(UserStaff::SKILL_ACTIVE, skill);
  if (BeanInstance::getInstance()->isVisiting || (!passive && !active)) return false;
  const Skill_workBean& row = *Skill_workDef::datas[skill];
  if (row.Position != -1 && row.Position != getWorkType()) return false;

  const int64_t now = ServerTime::now();
  if (passive && std::ranges::count(skillsWithoutPause, skill)) return true;
  if (!passive || now <= passive->nextCDOverTime) return active && now > active->nextCDOverTime;
  if (!std::ranges::count(skillsOfChance, skill)) return true;
  return row.getSkillValueF(passive->skillLevel, 0) * 100 > float(Random::range(0, 100));
}

bool StaffBean::havenewskillinuse(int skill) const {
  if (skill == WorkSkill::instantCooking) return bean->instantaneousCookingTimes > 0;
  return skill == WorkSkill::timedBoost && bean->skillBuffId == skill && ServerTime::now() < bean->skillBuffOverTime;
}

float StaffBean::getnewskillcanusenumF(int skill, int index) const {
  for (int slot : {UserStaff::SKILL_PASSIVE, UserStaff::SKILL_ACTIVE})
    if (const auto held = skillIn(slot, skill))
      return Skill_workDef::datas[skill]->getSkillValueF(held->skillLevel, index);
  return 0;
}

}  // namespace game
