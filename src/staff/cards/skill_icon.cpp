/*
 * Draws a skill's icon with its level, and opens a bubble of explanation while the icon is held
 * down. `setRewardBean` stores the skill and shows its picture; a press then passes the stored
 * skill to the bubble, and the release closes it. The bubble's `setShow...` methods each fill in
 * the texts and the level, and leave the picture and the placing to `showBeside`. At most one
 * bubble is meant to be open, and `instance` refers to it.
 */
#include "staff/cards/skill_icon.h"

#include "api/staff_cards.h"
#include "api/training.h"
#include "common/installation.h"
#include "defs/rows/fight.h"
#include "defs/rows/skills.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "staff/cards/staff_attr_card.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// Skills for work and for fights share the first file; skills of the old kind use the second.
static const std::string kWorkSkillPictures = "Skill_work", kOldSkillPictures = "Icon_Skill";

// A negative `Icon` falls back to picture 0, so -1 gives 0.
static int pictureOf(const Skill_workBean& row) { return std::max(row.Icon, 0); }

// ---- the icon

void SkillIcon::init() {
  constexpr int kLevelDepth = 15;
  BaseMono::init();
  bgSprite = node->get<Sprite>();
  iconPlayer = node->all<UIDovPlayer>(true).at(0);
  label_Lv = node->child<Label>("Label");
  // `showSkill` puts the picture one above the background's depth, so the level stays in front of
  // it as long as the background's depth is below 14.
  label_Lv->setDepth(kLevelDepth);
  touch(iconPlayer->node.get()).press.set(this, &SkillIcon::onEvent_player_Press);
  touch(iconPlayer->node.get()).click.set(this, &SkillIcon::onEvent_player_Click);
}

void SkillIcon::setRewardBean(const Ref<PomStaffSkill>& skill, const Ref<StaffBean>& girl) {
  beannew = skill;
  staffBean = girl;
  showSkill(skill->skillLevel, kWorkSkillPictures, pictureOf(*Skill_workDef::datas[skill->templateId]), 0.95f);
}

void SkillIcon::setRewardBean(const Ref<UserStaffSkill>& skill) {
  bean = skill;
  showSkill(skill->skillLevel, kOldSkillPictures, Staff_SkillDef::datas[skill->templateId]->MonitorID, 0.8f);
}

void SkillIcon::showSkill(int level, const std::string& file, int action, float shareOfFrame) {
  label_Lv->setText(UIUntils::levelText(level));
  // The picture is limited to a share of its frame: with a frame 100 wide, a skill for work gets
  // 95 and an old one 80.
  iconPlayer->setShowRectLimit(toInt(float(bgSprite->width()) * shareOfFrame));
  UIUntils::initPlayerNode(iconPlayer, file, action, 0);
  iconPlayer->setDepth(bgSprite->depth() + 1);
}

void SkillIcon::onEvent_player_Press(Node* obj, bool state) {
  if (!state) return SkillPushShow::closeDialog();
  // Only the overload for work skills sets `beannew`. An icon that was given nothing but an old
  // skill therefore opens no bubble.
  if (beannew) UIHelp::showSkillPushShow(beannew, staffBean, obj);
}

void SkillIcon::onEvent_player_Click(Node* obj) {
  // Without a card beside the training page the tap does nothing. The handlers sit on the
  // picture's node, so `obj` is compared with that node and not with the icon's own. Any icon
  // other than the card's first counts as index 1.
  if (StaffAttrCard* card = SkillTraining::cardBesideIt())
    card->setskillrectindex(obj == card->skillIcon[0]->iconPlayer->node.get() ? 0 : 1);
}

// ---- the bubble that explains a skill

void SkillPushShow::forget() { UIHelp::removeNotification(getInstance()); }

static SkillPushShow* openSkillBubble() {
  // The previous bubble is removed before the new one is created, because `onCreate` overwrites
  // `instance` and the old bubble could no longer be reached through it.
  SkillPushShow::forget();
  return UIHelp::open<SkillPushShow>("SkillPushShow", false);
}

SkillPushShow* UIHelp::showSkillPushShow(const Ref<PomStaffSkill>& bean, const Ref<StaffBean>& staffBean, Node* obj) {
  SkillPushShow* bubble = openSkillBubble();
  bubble->setShowBean(bean, staffBean, obj);
  return bubble;
}

SkillPushShow* UIHelp::showFightSkillPushShow(const Ref<StaffBean>& bean, int index, Node* obj) {
  SkillPushShow* bubble = openSkillBubble();
  bubble->setShowFightBean(bean, index, obj);
  return bubble;
}

void SkillPushShow::onCreate() {
  HintBubble::onCreate();
  instance = this;
  label_lv = node->child<Label>("Label_Lv");
  player = node->child<UIDovPlayer>("Icon");
}

void SkillPushShow::setShowBean(const Ref<PomStaffSkill>& bean, const Ref<StaffBean>& staffBean, Node* obj) {
  const Ref<Skill_workBean> row = Skill_workDef::datas[bean->templateId];
  // The text depends on the girl's level as well as the skill's, which is why the icon keeps
  // `staffBean` beside the skill.
  setTexts(row->Name, row->getSkillValueDesc(bean->skillLevel, staffBean->getLevel()));
  label_lv->setText(UIUntils::levelText(bean->skillLevel));
  showBeside(obj, kWorkSkillPictures, pictureOf(*row));
}

void SkillPushShow::setShowFightBean(const Ref<StaffBean>& bean, int index, Node* obj) {
  // The same `index` picks the skill, its level and its picture, so it must be valid for all
  // three.
  const Ref<FightSkillBean> row = bean->getFightSkill(index);
  const int level = bean->getfightskilllv(index);
  setTexts(row->SkillName, row->getDesc2(bean, level));
  label_lv->setText(UIUntils::levelText(level));
  showBeside(obj, kWorkSkillPictures, bean->getFightDef()->skilliconids[index]);
}

void SkillPushShow::setShowBean_oldskill(const Ref<UserStaffSkill>& bean, Node* obj) {
  const Ref<Staff_SkillBean> row = Staff_SkillDef::datas[bean->templateId];
  setTexts(row->Name, row->getSkillValueDesc(bean->skillLevel));
  label_lv->setText(UIUntils::levelText(bean->skillLevel));
  showBeside(obj, kOldSkillPictures, bean->templateId);
}

// Near the side of the screen the bubble stays at a fixed position, and only its arrow follows the icon.
void SkillPushShow::showBeside(Node* obj, const std::string& file, int action) {
  constexpr int kPictureSize = 100;
  constexpr float kReach = 580, kHighest = 300;
  player->setShowRectLimit(kPictureSize);
  UIUntils::initPlayerNode(player, file, action, 0);

  // The icon's position is converted to the bubble's own coordinates, because the limits below are
  // measured in them.
  const Vec2 icon = node->toLocal(obj->worldPosition());
  const float reach = kReach + float(AdaptiveUI::pixel_OffsetX);
  // With no extra offset, an icon at x 700 leaves the bubble at 580 while the arrow goes to 700;
  // an icon at x 200 has both at 200. The last argument is true for icons higher than 300.
  pointAt(icon, std::clamp(icon.x, -reach, reach), icon.y > kHighest);
  resetTween(obj);
}

void SkillPushShow::closeDialog() {
  // The finger may be lifted when no bubble is open, for instance after `forget` or on an icon
  // that opened none.
  if (instance) instance->fingerLeft();
}

}  // namespace game
