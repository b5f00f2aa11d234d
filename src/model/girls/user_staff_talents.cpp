// What a girl can do: her three attributes, what potions and clothes add to them, and her skills.
#include "defs/rows/costumes.h"
#include "defs/rows/items.h"
#include "defs/rows/skills.h"
#include "defs/server_time.h"
#include "model/girls/staff_formulas.h"
#include "model/girls/user_staff.h"

namespace game {

// ---- attributes

int UserStaff::getCharm(bool withPotionBuff) const {
  return FormulaHandle::getStaff_Property(self(), STAFF_PROPERTYPE::charm) + (withPotionBuff ? powerAddCharm() : 0);
}

int UserStaff::getCook(bool withPotionBuff) const {
  return FormulaHandle::getStaff_Property(self(), STAFF_PROPERTYPE::cook) + (withPotionBuff ? powerAddCook() : 0);
}

int UserStaff::getSpeed(bool withPotionBuff) const {
  return FormulaHandle::getStaff_Property(self(), STAFF_PROPERTYPE::speed) + (withPotionBuff ? powerAddSpeed() : 0);
}

int UserStaff::powerAdd(STAFF_PROPERTYPE kind) const {
  const int64_t now = ServerTime::now();
  int gain = 0;
  if (now < buffOverTime && buffItemId >= 0) gain += P_Article::datas[buffItemId]->getProperty(kind);
  if (now < skillBuffOverTime && skillBuffId != -1)
    gain += Skill_workDef::datas[skillBuffId]->getSkillValue(skillBuffLevel, 1);
  return gain;
}

static int bonusOfWear(const Rows<DressDefBean>& table, int id, STAFF_PROPERTYPE kind) {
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

int UserStaff::getClothsValueMax() const {
  return std::max({getClothsValue(STAFF_PROPERTYPE::charm), getClothsValue(STAFF_PROPERTYPE::cook),
                   getClothsValue(STAFF_PROPERTYPE::speed)});
}

// ---- skills

List<Ref<UserStaffSkill>> UserStaff::getSkills(bool sorted) const {
  const auto idOf = [](const AnyRef& skill) { return static_cast<UserStaffSkill*>(skill.record)->templateId; };
  List<Ref<UserStaffSkill>> own = skills;
  if (sorted) std::ranges::stable_sort(own.raw(), {}, idOf);
  return own;
}

Ref<UserStaffSkill> UserStaff::getSkills(int group) const {
  constexpr int groupOfUnknown = 1;
  const Rows<Staff_SkillBean>& table = Staff_SkillDef::datas;
  return firstRow(skills, [&](auto& skill) {
    const bool known = skill.templateId >= 0 && skill.templateId < table.size();
    return (known ? table[skill.templateId]->Group : groupOfUnknown) == group;
  });
}

Ref<PomStaffSkill> UserStaff::getSkillsNew(int type) const {
  if (type != SKILL_PASSIVE && !wakeup) return nullptr;
  const Ref<PomStaffSkill>& skill = type == SKILL_PASSIVE ? passiveSkill : activeSkill;
  return skill->templateId == -1 ? nullptr : skill;
}

}  // namespace game
