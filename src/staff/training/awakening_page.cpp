#include "staff/training/awakening_page.h"

#include "api/feedback.h"
#include "api/restaurant.h"
#include "defs/rows/staff.h"
#include "model/girls/growth.h"
#include "staff/training/growth_requests.h"
#include "text/names/staff.h"

namespace game {

static constexpr int kAwakeningSkillDepth = 105;

bool Train_3Awake::hasFavourOrExplain(const StaffBean& girl, const StaffAwakeningBean& row) {
  const bool enough = girl.getFavorabilityHeartSum() >= row.Favor;
  if (!enough) UIHelp::showToast(textOf(TrainText::tooLittleFavour));
  return enough;
}

bool Train_3Awake::couldUpgrade(const Ref<StaffBean>& staff, bool isShowToast) {
  const Ref<StaffAwakeningBean> row = StaffAwakening::getStaffAwakeBean(staff->getId());
  if (!row || staff->bean->isWakeUp()) return false;
  if (isShowToast && !(hasCoinsOrExplain(row->AwakeningGold) && hasFavourOrExplain(*staff, *row))) return false;
  return ownsAll(row->materialList);
}

void Train_3Awake::onCreate() {
  constexpr int kHelp = 5;
  preparePage(kHelp);
  label_Title = node->child<Label>("Top/Label_Title");
  label_SillName = node->child<Label>("Top/Label_SkillName");
  label_SkillDesc = node->child<Label>("Top/Label_Skill");
  playerSkill = node->child<UIDovPlayer>("Top/SkillRect/skillIcon");
  obj_Center = node->child("Center");
  train_Mat = {obj_Center->child<Train_MaterialItem>("Add0"), obj_Center->child<Train_MaterialItem>("Add1")};
  label_Limit = obj_Center->child<Label>("Label_Limit");
  obj_Bottom = node->child("Bot");
  label_Money = obj_Bottom->child<Label>("Coins/Label");
  label_Favor = obj_Bottom->child<Label>("Heart/Label");
  addConfirm(obj_Bottom.get(), TrainText::awaken, [this](Node* obj) { onEvent_but_Confirm(obj); });
}

// ---- contents of the page

static const Vec3 kBesideIcon{20, 40}, kAloneOnCard{-4, -22};

void Train_3Awake::showAllButSkill(const Ref<StaffBean>& staff) {
  setGirl(staff);
  awakeBean = StaffAwakening::getStaffAwakeBean(staff->getId());
  const bool awake = staff->bean->isWakeUp();
  const bool offered = awakeBean && !awake;
  if (awake)
    label_Title->setText(textOf(TrainText::awakened));
  else
    label_Title->setText(textOf(offered ? TrainText::skillOnAwakening : TrainText::cannotAwaken));
  label_Title->node->setPosition(awakeBean ? kBesideIcon : kAloneOnCard);
  label_SillName->setText("");
  label_SkillDesc->setText("");
  playerSkill->node->setActive(bool(awakeBean));

  obj_Center->setActive(offered || awake);  // also contains the note for awakened girls
  label_Limit->node->setActive(awake);
  showMaterials(train_Mat, offered ? awakeBean->materialList : RewardList());
  obj_Bottom->setActive(offered);
  label_Favor->setText(awakeBean ? std::to_string(awakeBean->Favor) : "");
  label_Money->setText(awakeBean ? std::to_string(awakeBean->AwakeningGold) : "");
}

void Train_3Awake::setStaffBean(const Ref<StaffBean>& staff) {
  showAllButSkill(staff);
  skillBean_new = awakeBean ? Skill_workDef::datas[staff->bean->activeSkill->templateId] : nullptr;
  if (!skillBean_new) return;
  const Ref<PomStaffSkill> skill = staff->bean->getSkillsNew(UserStaff::SKILL_ACTIVE);
  label_SillName->setText(skillBean_new->Name);
  if (!staff->bean->isWakeUp())
    label_SkillDesc->setText(skillBean_new->getSkillValueDesc(1, 0));
  else if (skill)
    label_SkillDesc->setText(skillBean_new->getSkillValueDesc(skill->skillLevel, staff->getLevel()));
  else
    label_SkillDesc->setText("...");
  showSkillPicture(playerSkill, *skillBean_new, kAwakeningSkillDepth);
}

void Train_3Awake::setStaffBean_oldskill(const Ref<StaffBean>& staff) {
  showAllButSkill(staff);
  skillBean = awakeBean ? rowById(Staff_SkillDef::datas, awakeBean->AwakeningSkill) : nullptr;
  if (!skillBean) return;
  const Ref<UserStaffSkill> skill = staff->bean->getSkills(Growth::AWAKENING_GROUP);
  label_SillName->setText(skillBean->Name);
  if (!staff->bean->isWakeUp())
    label_SkillDesc->setText(skillBean->getSkillValueDesc(1));
  else
    label_SkillDesc->setText(skill ? skillBean->getSkillValueDesc(skill->skillLevel) : "...");
  showSkillPicture(playerSkill, *skillBean, kAwakeningSkillDepth);
}

// ---- the button

static void showAwakened(const Ref<Record>& awakened) {
  if (!awakened) return;
  const auto girl = awakened.as<StaffBean>();
  Training::refresh();
  StaffFigures::redraw(girl->getUid());
}

void Train_3Awake::onEvent_but_Confirm(Node*) {
  const Ref<StaffAwakeningBean> row = StaffAwakening::getStaffAwakeBean(staffBean->getId());
  if (!row || staffBean->bean->isWakeUp()) return;
  if (!areEnough(train_Mat)) return UIHelp::showToast(Lan::materialLass);
  if (hasFavourOrExplain(*staffBean, *row) && hasCoinsOrExplain(row->AwakeningGold))
    NetSender::sendStaffAwake(staffBean, row->materialList, showAwakened);
}

}  // namespace game
