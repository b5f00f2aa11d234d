/*
 * Extends the general card with a fighting stance, a weapon and the power, all taken from the
 * girl's fight definition.
 */
#include "fight/training/fight_staff_show.h"

#include "defs/rows/fight.h"
#include "fight/battle/fighters/weapons.h"
#include "fight/training/fighters.h"
#include "ui/core/staff_figure.h"

namespace game {

APaintNodeSkel* FightStaffShow::makeFigure() { return UIUntils::initPerson2(node.get()); }

void FightStaffShow::setStaffBean(const Ref<StaffBean>& staff, int layer) {
  // Has to come first: the lines below and setdao2 use the figure and the girl that the base class
  // keeps. An ActionID of 3 plays "1001_Standby3".
  StaffShow::setStaffBean(staff, layer);
  paintnode->playAction2("1001_Standby" + std::to_string(staff->fightdef->ActionID), true);
  setdao2();
  zhanli->setText(std::to_string(Fighters::powerOf(staff)));
}

void FightStaffShow::setdao2() {
  // Takes off what she held before, as the card is set again for other girls and after each
  // training and the weapons would pile up.
  paintnode->zhengmian->dropWeapons();
  mountWeapons(*paintnode, staffBean->fightdef->WeaponLocation, staffBean->fightdef->Weapons[0]);
}

void FightStaffShow::setExp() {
  showLevel(staffBean->getFightLv(false), staffBean->getFightLevelLimit(), staffBean->getFightLevelPercent());
}

}  // namespace game
