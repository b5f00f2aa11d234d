#include "model/girls/girl_limits.h"

#include <algorithm>

#include "defs/rows/costumes.h"
#include "defs/rows/fight.h"
#include "defs/rows/items.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "model/girls/user_staff.h"

namespace game {

template <class Row>
static void dropIfUnknown(int& id, const Rows<Row>& table) {
  if (id >= table.size()) id = -1;
}

static void keepSkill(int& id, int& level) {
  dropIfUnknown(id, Skill_workDef::datas);
  if (id < 0) return;
  const auto& levels = Skill_workDef::datas[id]->datas;
  if (!levels.empty()) level = std::min(level, levels.last()->level);
}

void limitToTables(UserStaff& girl) {
  if (girl.id == UserStaff::NO_DESIGN) girl.id = 0;
  const int stars = int(StaffDef::datas[girl.id]->starPotential.size());
  const int weapons = FightWeaponLvDef::datas.size();
  girl.star = std::clamp(girl.star, 1, std::max(stars, 1));  // her attributes are listed by stars, from 1
  girl.quality = std::min(girl.quality, std::max(StaffQualityDef::datas.size(), 1));
  girl.weapon->level = std::min(girl.weapon->level, std::max(weapons - 1, 0));
  for (int& jewel : girl.weapon->holeId) dropIfUnknown(jewel, FightWeaponHoleDef::datas);
  dropIfUnknown(girl.buffItemId, P_Article::datas);
  keepSkill(girl.skillBuffId, girl.skillBuffLevel);
  for (const Ref<PomStaffSkill>& skill : {girl.passiveSkill, girl.activeSkill})
    keepSkill(skill->templateId, skill->skillLevel);
  dropIfUnknown(girl.clothId, C_DressDef::datas);
  dropIfUnknown(girl.headwearId, C_HeadwearDef::datas);
  dropIfUnknown(girl.facewearId, C_FacewearDef::datas);
}

}  // namespace game
