#include "fight/training/attribute_cards.h"

#include "api/staff_cards.h"
#include "defs/rows/fight.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "fight/training/fight_skill_page.h"
#include "fight/training/fight_training.h"
#include "fight/training/fighters.h"
#include "staff/cards/card_parts.h"
#include "staff/cards/skill_icon.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- a skill

void FightSkillIcon::onCreate() {
  constexpr int kLevelDepth = 15;
  bgSprite = node->get<Sprite>();
  iconPlayer = node->all<UIDovPlayer>(true).at(0);
  label_Lv = node->child<Label>("Label");
  label_Lv->setDepth(kLevelDepth);
  touch(iconPlayer->node.get()).press.set(this, &FightSkillIcon::onEvent_player_Press);
  touch(iconPlayer->node.get()).click.set(this, &FightSkillIcon::onEvent_player_Click);
}

void FightSkillIcon::setRewardBean(const Ref<StaffBean>& girl, int skill) {
  constexpr float kShareOfFrame = 0.8f;
  staffBean = girl;
  index = skill;
  label_Lv->setText(UIUntils::levelText(girl->getfightskilllv(skill)));
  iconPlayer->setShowRectLimit(toInt(float(bgSprite->width()) * kShareOfFrame));
  UIUntils::initPlayerNode(iconPlayer, "Skill_work", girl->fightdef->skilliconids[skill], 0);
  iconPlayer->setDepth(bgSprite->depth() + 1);
}

void FightSkillIcon::onEvent_player_Press(Node* obj, bool state) {
  if (!state) return SkillPushShow::closeDialog();
  if (staffBean) UIHelp::showFightSkillPushShow(staffBean, index, obj);
}

void FightSkillIcon::onEvent_player_Click(Node* obj) {
  const FightStaffTrainInterface* screen = FightStaffTrainInterface::getInstance();
  if (!screen || !screen->train_skill->node->activeInScene()) return;
  FightStaffAttrCard& card = *screen->staffAttr;
  card.setskillrectindex(obj == card.skillIcon[0]->iconPlayer->node.get() ? 0 : 1);
}

// ---- the card

void FightStaffAttrCard::onCreate() {
  constexpr int kSkills = 2;
  touch(exattrbut.get()).click.set(this, &FightStaffAttrCard::onEvent_but_Add);
  for (const Ptr<Node>& icon : numbered(*node, "SkillIcon", kSkills)) skillIcon.add(icon->get<FightSkillIcon>());
}

void FightStaffAttrCard::setStaffBean(const Ref<StaffBean>& bean) {
  staffBean = bean;
  SkillPushShow::forget();
  refreshAttr();
  for (int i = 0; i < skillIcon.size(); ++i) skillIcon[i]->setRewardBean(bean, i + 1);
  selectskillindex = 0;
}

// Returns the text for an attribute. For a basic one it includes what each level adds.
std::string FightStaffAttrCard::baseValue(int row) const {
  constexpr int kBasicRows = 3;
  const std::string cocoa = "[5b3b2e]";
  if (row >= kBasicRows) return cocoa + std::to_string(toInt(attr->getattr(battrid[row])));
  return cocoa + std::to_string(toInt(attr->getattrb(battrid[row]))) + "  ([54873f]" +
         general(staffBean->getstaraddattrb(row)) + cocoa + ")";
}

std::string FightStaffAttrCard::furtherValue(int row) const {
  const int attribute = eattrid[row];
  const bool isShare = attribute == FightAttr::ATTR_GONGSPEED || attribute == FightAttr::ATTR_MINGZHONG ||
                       attribute == FightAttr::ATTR_SHANBI;
  const float value = attr->getattr(attribute) * (isShare ? 100 : 1);
  return "[3f6ebc]" + upTo(double(value), 1) + (isShare ? "%" : "");
}

void FightStaffAttrCard::refreshAttr() {
  if (!staffBean) return;
  attr = Fighters::attributesOf(staffBean);
  for (int row = 0; row < baseattrtiao.size(); ++row) {
    baseattrtiao[row]->child<Sprite>("Icon")->setSprite("fight_icon_" + std::to_string(row));
    baseattrtiao[row]->child<Label>("cook")->setText(Lan::staffattrfight[row]);
    baseattrtiao[row]->child<Label>("Label")->setText(baseValue(row));
  }
  for (int row = 0; row < exattrtiao.size(); ++row) {
    exattrtiao[row]->get<Label>()->setText(Lan::staffattr0fight[row]);
    exattrtiao[row]->child<Label>("zhi")->setText(furtherValue(row));  // "zhi": value
  }
}

void FightStaffAttrCard::onEvent_but_Add(Node*) { exattrnode->setActive(!exattrnode->active()); }

void FightStaffAttrCard::setskillrect(bool shown) {
  if (!skillrect) return;
  skillrect->setActive(shown);
  if (shown) setskillrectindex(0);
}

void FightStaffAttrCard::setskillrectindex(int id) {
  if (!skillrect) return;
  selectskillindex = id;
  skillrect->setPosition(skillIcon[id]->node->position());
  FightStaffTrainInterface::instance->train_skill->changeskill(id);
}

// ---- what a level would add

void FightStaffProperty::onCreate() {
  label_Cook = node->child<Label>("Sprite_Cook/Label");
  label_Server = node->child<Label>("Sprite_Speed/Label");
  label_Speed = node->child<Label>("Sprite_Server/Label");
  label_Point = node->child<Label>("Sprite_Point/Label");
}

void FightStaffProperty::setStaffBean(const Ref<StaffBean>& girl, int lv) {
  const int levelsToCome = std::min(lv, girl->getFightLevelLimit()) - girl->getFightLv(false);
  const Ref<FightAttr> now = Fighters::attributesOf(girl);
  for (const auto& [label, basic] : {std::pair{label_Cook, FightAttr::ATTRB_LI},
                                     {label_Speed, FightAttr::ATTRB_MIN},
                                     {label_Server, FightAttr::ATTRB_ZHI}}) {
    const int gain = toInt(girl->getstarattrb(basic, levelsToCome));
    label->setText(std::to_string(toInt(now->getattrb(basic))) +
                   (gain >= 1 ? "[54873f] +" + std::to_string(gain) : ""));
  }
}

void FightStaffProperty::setPowerShow(int cook, int speed, int charm) {
  propsAddCook = cook;
  propsAddSpeed = speed;
  propsAddCharm = charm;
}

}  // namespace game
