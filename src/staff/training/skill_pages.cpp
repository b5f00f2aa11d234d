#include "staff/training/skill_pages.h"

#include "api/feedback.h"
#include "common/installation.h"
#include "engine/values/texts.h"
#include "model/girls/growth.h"
#include "resources/res_manager.h"
#include "staff/training/growth_requests.h"
#include "staff/training/train_instance.h"
#include "text/names/staff.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kSkillCardDepth = 200;

static std::string topLevelText() { return PellixStatic::isSarftVerstion ? "已满级" : "Lv.Max"; }

// ---- called by the card with the girl's attributes

bool SkillTraining::couldUpgrade1(const Ref<StaffBean>& bean) { return Train_0Skill::couldUpgrade1(bean); }
bool SkillTraining::couldUpgrade2(const Ref<StaffBean>& bean) { return Train_0Skill::couldUpgrade2(bean); }

void SkillTraining::changeskill(int index) {
  if (TrainInstance* screen = TrainInstance::getInstance()) screen->train_Skill->changeskill(index);
}

StaffAttrCard* SkillTraining::cardBesideIt() {
  const TrainInstance* screen = TrainInstance::getInstance();
  return screen && screen->train_Skill->node->active() ? screen->staffAttr.get() : nullptr;
}

// ---- what both pages share

void SkillPage::findSkillCard() {
  obj_Top = node->child("Top");
  label_Upgrade_SkillName = obj_Top->child<Label>("SkillItem0/Label_Name");
  label_Upgrade_SkillDes = obj_Top->child<Label>("SkillItem0/Label_Des");
  label_Upgrade_SkillLv = obj_Top->child<Label>("SkillItem0/Label_Lv");
  skill_Icon = obj_Top->child<UIDovPlayer>("SkillItem0/Icon");
  label_Limit = node->child<Label>("Center/Label_Limit");
  obj_Items = node->child("Center/Adds");
}

void SkillPage::writeSkill(const std::string& name, const std::string& effect, const std::string& level) {
  label_Upgrade_SkillName->setText(name);
  label_Upgrade_SkillDes->setText(effect);
  label_Upgrade_SkillLv->setText(level);
  // Three dots stand for a missing skill. They are hidden, because they look like a text that is still loading.
  for (const auto& label : {label_Upgrade_SkillDes, label_Upgrade_SkillLv})
    label->node->setActive(label->text() != "...");
}

void SkillPage::offer(bool isPossible) {
  label_Limit->node->setActive(!isPossible);
  obj_Items->setActive(isPossible);
  obj_Bottom->setActive(isPossible);
}

// ---- raising a skill

bool Train_0Skill::couldRaise(const StaffBean& girl, int kind) {
  const Ref<PomStaffSkill> skill = girl.bean->getSkillsNew(kind);
  if (!skill || skill->skillLevel >= girl.getQuality()) return false;
  const Skill_workBean& row = *Skill_workDef::datas[skill->templateId];
  return skill->skillLevel < row.datas.size() && ownsAll(row.getLvUpgradeMaterial(skill->skillLevel));
}

bool Train_0Skill::couldUpgrade_oldskill(const Ref<StaffBean>& staff) {
  const Ref<UserStaffSkill> skill = staff->bean->getSkills(Growth::NORMAL_GROUP);
  return skill && skill->skillLevel < Growth::topOldSkillLevel() &&
         ownsAll(Staff_SkillDef::datas[skill->templateId]->getLvUpgradeMaterial(skill->skillLevel - 1));
}

void Train_0Skill::onCreate() {
  constexpr int kHelp = 6, kMaterials = 5, kPictureSize = 98;
  preparePage(kHelp);
  findSkillCard();
  skill_Icon->setShowRectLimit(kPictureSize);
  for (int i = 0; i < kMaterials; ++i) matList.add(obj_Items->child<Train_MaterialItem>("Add" + std::to_string(i)));
  obj_Bottom = node->child("Bot");
  but_upgrade =
      addLoneButton(obj_Bottom.get(), TrainText::advance, -3, [this](Node* obj) { onEvent_but_Upgrade(obj); });
}

void Train_0Skill::setStaffBean(const Ref<StaffBean>& staff) {
  setGirl(staff);
  showWorkSkill(UserStaff::SKILL_PASSIVE);
}

void Train_0Skill::changeskill(int index) {
  const StaffAttrCard& card = *TrainInstance::instance->staffAttr;
  card.skillrect->setPosition(card.skillIcon[index]->node->position());
  showWorkSkill(index == 0 ? UserStaff::SKILL_PASSIVE : UserStaff::SKILL_ACTIVE);
}

void Train_0Skill::showNoSkill() {
  writeSkill(textOf(TrainText::notOpen), "...", "");
  offer(false);
  label_Limit->node->setActive(false);
  UIUntils::initPlayerNode(skill_Icon, "Null", 0, 0);
}

// Unless the skill has reached its top level, the card shows the next level.
void Train_0Skill::showWorkSkill(int kind) {
  normalSkill_new = staffBean->bean->getSkillsNew(kind);
  if (!normalSkill_new) return showNoSkill();
  const Skill_workBean& row = *Skill_workDef::datas[normalSkill_new->templateId];
  const int level = normalSkill_new->skillLevel;
  const bool canRise = level < row.datas.size();
  writeSkill(row.Name, row.getSkillValueDesc(level + canRise, staffBean->getLevel()),
             canRise ? UIUntils::levelText(level + 1) : topLevelText());
  offer(canRise);
  if (canRise) showMaterials(matList, row.getLvUpgradeMaterial(level));
  showSkillPicture(skill_Icon, row, kSkillCardDepth);
}

void Train_0Skill::setStaffBean_oldskill(const Ref<StaffBean>& staff) {
  setGirl(staff);
  normalSkill = staff->bean->getSkills(Growth::NORMAL_GROUP);
  if (!normalSkill) return showNoSkill();
  const Staff_SkillBean& row = *Staff_SkillDef::datas[normalSkill->templateId];
  const int level = normalSkill->skillLevel;
  const bool canRise = level < Growth::topOldSkillLevel();
  writeSkill(row.Name, row.getSkillValueDesc(level + canRise),
             canRise ? UIUntils::levelText(level + 1) : topLevelText());
  offer(canRise);
  if (canRise) showMaterials(matList, row.getLvUpgradeMaterial(level - 1));
  showSkillPicture(skill_Icon, row, kSkillCardDepth);
}

void Train_0Skill::onEvent_but_Upgrade(Node*) {
  if (!normalSkill_new) return UIHelp::showToast(textOf(TrainText::skillNotOpen));
  if (!areEnough(matList)) return UIHelp::showToast(Lan::materialLass);
  if (const int level = normalSkill_new->skillLevel; level >= staffBean->getQuality())
    return UIHelp::showToast(
        filled(textOf(TrainText::qualityTooLow), level < pinzhi.size() ? pinzhi[level] : std::to_string(level + 1)));

  skilltypeidtemp = normalSkill_new == staffBean->bean->getSkillsNew(UserStaff::SKILL_PASSIVE) ? 0 : 1;
  NetSender::sendStaffSkill_LvUpgrade_New(matList, staffBean, normalSkill_new->templateId, [page = Ptr(this)](int) {
    Training::refresh();
    if (page) TrainInstance::instance->staffAttr->setskillrectindex(page->skilltypeidtemp);
  });
}

// ---- replacing a skill by a random one

void Train_5SkillReset::onCreate() {
  constexpr int kHelp = 7, kPictureSize = 78;
  preparePage(kHelp);
  findSkillCard();
  skill_Icon->setShowRectLimit(kPictureSize);
  defalutIcon = obj_Top->child("SkillItem0/IconNull");
  label_Tab1 = node->child<Label>("Tab1/Label");
  label_Tab2 = node->child<Label>("Tab2/Label");
  toggle = node->child<Toggle>("Tab1");
  toggle->change.add(this, &Train_5SkillReset::onToggle_Change);
  propsItem = obj_Items->child<Train_MaterialItem>("Add1");
  obj_Bottom = node->child("Bottom");
  but_reset = addLoneButton(obj_Bottom.get(), TrainText::rebirth, 0, [this](Node* obj) { onEvent_but_Reset(obj); });
}

Ref<UserStaffSkill> Train_5SkillReset::chosenSkill() const {
  return selectSkill == Growth::NORMAL_GROUP ? normalSkill : advenSkill;
}

void Train_5SkillReset::setStaffBean(const Ref<StaffBean>& staff) {
  if (staff) {
    staffBean = staff;
    normalSkill = staff->bean->getSkills(Growth::NORMAL_GROUP);
    advenSkill = staff->bean->getSkills(Growth::AWAKENING_GROUP);
  }
  const Ref<UserStaffSkill> skill = chosenSkill();
  offer(bool(skill));
  skill_Icon->node->setActive(bool(skill));
  defalutIcon->setActive(!skill);
  if (!skill) return writeSkill(PellixStatic::isSarftVerstion ? "未觉醒" : textOf(TrainText::notOpen), "...", "...");

  const Staff_SkillBean& row = *Staff_SkillDef::datas[skill->templateId];
  const int level = skill->skillLevel;
  writeSkill(row.Name, row.getSkillValueDesc(level),
             level < Growth::topOldSkillLevel() ? UIUntils::levelText(level) : topLevelText());
  propsItem->setMaterial(row.resetMaterial);
  showSkillPicture(skill_Icon, row, kSkillCardDepth);
}

void Train_5SkillReset::onToggle_Change() {
  selectSkill = toggle->value() ? Growth::NORMAL_GROUP : Growth::AWAKENING_GROUP;
  setStaffBean(staffBean);
}

void Train_5SkillReset::onEvent_but_Reset(Node*) {
  const Ref<UserStaffSkill> skill = chosenSkill();
  if (!skill) return UIHelp::showToast(textOf(TrainText::skillStillClosed));
  if (!propsItem->isEnough()) return UIHelp::showToast(Lan::materialLass);
  NetSender::sendStaffSkill_Reset(staffBean, skill, propsItem->reward, [](int) { Training::refresh(); });
}

// ---- a skill as a row

void Train_Skill_Item::onCreate() {
  label_Title = node->child<Label>("Label_Title");
  label_Name = node->child<Label>("Label_Name");
  label_Des = node->child<Label>("Label_Des");
  skillRect = node->child("skillRect");
}

void Train_Skill_Item::onStart() {
  constexpr int kPale = 20, kSmall = 16;  // text styles
  UIUntils::setLabelEffect(label_Title.get(), kPale, 26);
  UIUntils::setLabelEffect(label_Name.get(), kPale, 22);
  UIUntils::setLabelEffect(label_Des.get(), kSmall, 21);
}

void Train_Skill_Item::setSkillData(const Ref<UserStaffSkill>& skill) {
  constexpr int kDepth = 8;
  if (paintNode) paintNode->node->setActive(bool(skill));
  if (!skill) {
    for (const Ptr<Label>& label : {label_Title, label_Name, label_Des}) label->setText(textOf(TrainText::notOpen));
    return;
  }
  const Staff_SkillBean& row = *Staff_SkillDef::datas[skill->templateId];
  if (!paintNode)
    paintNode =
        PlatformTools::setPresent(skillRect.get(), ResManager::getGameObject("allpre", "vpaintnode"))->get<PaintNode>();
  UIUntils::initPlayerNode(skillRect.get(), paintNode.get(), "Icon_Skill", row.MonitorID, 0);
  paintNode->node->setScale(0.5f);
  paintNode->setdepth(kDepth);
  if (row.Group == Growth::NORMAL_GROUP) label_Title->setText(textOf(TrainText::normalSkill));
  if (row.Group == Growth::AWAKENING_GROUP) label_Title->setText(textOf(TrainText::awakeningSkill));
  label_Name->setText(row.Name);
  label_Des->setText(row.getSkillValueDesc(skill->skillLevel));
}

}  // namespace game
