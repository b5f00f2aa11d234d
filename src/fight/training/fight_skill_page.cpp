/*
 * Shows the chosen skill at its present level and, while it can rise, also at the next level with
 * the materials for it. changeskill and setStaffBean both end in a full redraw, for which skillid
 * and staffBean must be set. Confirming sends the materials, and the answer comes back through
 * showTrainedGirl to setStaffBean, which then reads the new level.
 */
#include "fight/training/fight_skill_page.h"

#include "api/training.h"
#include "defs/rows/fight.h"
#include "fight/training/fight_training.h"
#include "text/names/general.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/item_icons.h"

namespace game {

void FightStaffTrain1::onCreate() {
  constexpr int kPictureDepth = 20;
  addLoneButton(obj_Bot.get(), TrainText::raise, 8, [this](Node* obj) { onEvent_Confirm(obj); });
  UIUntils::initPlayerNode(player, "Skill_work", 0, 0);
  player->setDepth(kPictureDepth);
}

// The codes in square brackets colour the text that follows: the level and name are red, the
// description grey.
std::string FightStaffTrain1::describe(int level) const {
  const Ref<FightSkillBean> skill = staffBean->getFightSkill(skillid);
  return "[ff0000]" + std::to_string(level) + "级" + skill->SkillName + "\n[666666]" +
         skill->getDesc(staffBean, level) + "\n";
}

void FightStaffTrain1::setStaffBean(const Ref<StaffBean>& staff) {
  constexpr int kPictureSize = 72, kHighestLevel = 10;
  // Set before anything else, since canRise and describe read the member.
  staffBean = staff;
  player->setShowRectLimit(kPictureSize);
  player->setActionFrame(staff->fightdef->skilliconids[skillid], 0);

  const int level = staff->getfightskilllv(skillid);
  jieshaolabel->setText(describe(level) + (canRise() ? describe(level + 1) : ""));
  nomaxnode->setActive(canRise());
  // A skill at level 4 with limit 5 shows the texts of levels 4 and 5 and its materials. At level
  // 5 of 5 it shows one text and the hint that training raises the limit; at level 10 the hint
  // says that it is at the top.
  maxnode->setActive(!canRise());
  if (canRise())
    showMaterials(train_Mat, staff->fightdef->getLvUpgradeMaterial(skillid, level));
  else
    maxnode->all<Label>(true).at(0)->setText(
        textOf(level < kHighestLevel ? LabelText::trainingRaisesLimit : LabelText::atTheTop));
}

// The card counts skills from 0 and this page from 1. The girl is passed as a copy because
// setStaffBean assigns to the very member that would otherwise be its argument.
void FightStaffTrain1::changeskill(int selectskillindex) {
  skillid = selectskillindex + 1;
  setStaffBean(Ref<StaffBean>(staffBean));
}

void FightStaffTrain1::onEvent_Confirm(Node*) {
  if (!canRise() || ButtonState::of(confirm_).refuses()) return;
  NetSender::sendStaffSkill_LvUpgrade_Fight(train_Mat, staffBean, skillid,
                                            [](int) { FightStaffTrainInterface::showTrainedGirl(); });
}

}  // namespace game
