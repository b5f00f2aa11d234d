#include "staff/training/gains.h"

#include <algorithm>

#include "defs/rows/fight.h"
#include "defs/rows/skills.h"
#include "engine/motion/sequence.h"
#include "model/girls/staff_bean.h"
#include "model/girls/staff_formulas.h"

namespace game {

// ---- comparing a girl before and after a training

Abilities::Abilities(StaffBean& girl) {
  using FormulaHandle::getStaff_Property;
  all_ = {
      {"icon_star", "等级", girl.getLevel()},
      {"icon_up", "等级上限", girl.getLevelLimit()},
      {"dianyuan_xiaoicon_2", "厨艺", getStaff_Property(girl.bean, STAFF_PROPERTYPE::cook)},
      {"dianyuan_xiaoicon_3", "速度", getStaff_Property(girl.bean, STAFF_PROPERTYPE::speed)},
      {"dianyuan_xiaoicon_4", "魅力", getStaff_Property(girl.bean, STAFF_PROPERTYPE::charm)},
      {"dianyuan_xiaoicon_1", "精力上限", girl.getEnergyLimit()},
      {"icon_book", "技能等级上限", girl.getQuality()},
  };
  addSkills(girl);
  if (!girl.fightdef) return;
  all_.push_back({"icon_fight", "战斗等级", girl.getFightLv(false)});
  all_.push_back({"icon_medal", "战斗等级上限", girl.getFightLevelLimit()});
  all_.push_back({"icon_fight", "战力", girl.getFightPower(true)});
}

void Abilities::addSkills(const StaffBean& girl) {
  const auto add = [this](const std::string& name, int level) { all_.push_back({"icon_sparkle", name, level, true}); };
  for (const int kind : {UserStaff::SKILL_PASSIVE, UserStaff::SKILL_ACTIVE})
    if (const auto skill = girl.bean->getSkillsNew(kind))
      add(Skill_workDef::datas[skill->templateId]->Name, skill->skillLevel);
  for (const auto& talent : girl.bean->skills) add(Staff_SkillDef::datas[talent->templateId]->Name, talent->skillLevel);
  if (!girl.fightdef) return;
  for (int slot = 0; slot < girl.fightdef->Skills.size(); ++slot)
    if (!girl.fightdef->Skills[slot].empty()) add(girl.getFightSkill(slot)->SkillName, girl.getfightskilllv(slot));
}

std::vector<Gain> Abilities::gainsSince(const Abilities& before) const {
  std::vector<Gain> gains;
  for (const Ability& now : all_) {
    const auto old =
        std::find_if(before.all_.begin(), before.all_.end(), [&](auto& one) { return one.name == now.name; });
    const bool isNew = old == before.all_.end();
    if (!isNew && old->value >= now.value) continue;
    const std::string level = now.isSkill ? "Lv." : "";
    gains.push_back({now.icon, now.name, isNew ? "" : level + std::to_string(old->value),
                     level + std::to_string(now.value), isNew ? 0 : now.value - old->value});
  }
  return gains;
}

// ---- the card of one gain

void GainCard::show(const Gain& gain, float delay) {
  icon->setSprite(gain.icon);
  caption->setText(gain.name);
  before->setText(gain.before.empty() ? "新技能" : gain.before);
  after->setText(gain.after);
  arrow->setActive(!gain.before.empty());
  badge->setActive(gain.more > 0);
  more->setText("+" + std::to_string(gain.more));
  node->setActive(true);
  node->setScale(0);
  Sequence::on(this).wait(delay).scale(node.get(), 1.1f, 0.2f).scale(node.get(), 1, 0.1f);
}

}  // namespace game
