/*
 * Turns a staff member's record into a fighter with looks, weapons, skills and attributes, and
 * carries out the events of its actions. init() has to come first, because it builds the body that
 * setStaffBean() and test() dress. The shared turn logic chooses a skill and starts its action;
 * HandleEvent() then shoots, jumps or hits when the action reaches the matching event.
 */
#include "fight/battle/fighters/fight_ren.h"

#include "engine/values/numbers.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/weapons.h"
#include "model/girls/staff_bean.h"
#include "ui/core/staff_figure.h"

namespace game {

// ---- set-up

void FightRen::init(int id, int side, int slot) {
  FightObject::init(id, side, slot);
  buildBody("Vezerid", "Vezerid", kBodyScale);
  takeStartValues(id, side, slot);
}

void FightRen::setStaffBean(const Ref<StaffBean>& teamStaff) {
  dropAllBuffs();  // an earlier attempt at the stage can have left some
  staffbean = teamStaff;
  attr = make<FightAttr>(teamStaff, -1, -1, -1, this);
  hp = toInt(attr->hp);
  dress();
  takeRow(teamStaff->getFightDef());
  // Replaces the plain interval that takeRow() has just set, so it must follow it. An interval of
  // 2000 with a speed bonus of 0.25 becomes 2000 / 1.25 = 1600 before it is turned into steps.
  fttime = stepsOf(float(stafffightdefbean->AttackInterval) / (attr->getattr(FightAttr::ATTR_GONGSPEED) + 1));
  showHp();
  setdao2();
}

void FightRen::test(int id) {
  spaintnode->setSkin(id, 0);
  takeRow(StaffFightDef::datas[id]);
  setdao2();
}

void FightRen::dress() {
  spaintnode->setSkin(UIUntils::lookOf(*staffbean, true), 0);
  for (const auto& [layer, skin] : UIUntils::wornBy(*staffbean)) spaintnode->addSkin(layer, skin);
}

void FightRen::takeRow(const Ref<StaffFightDefBean>& row) {
  constexpr int seventhGirl = 6;
  stafffightdefbean = row;
  fdis = float(row->AttackDistance);
  dongzuozuindex = row->ActionID;
  fttime = stepsOf(float(row->AttackInterval));
  takeSkills(row->Skills);
  if (index == seventhGirl) fightskillbean_skill1 = FightSkillDef::datas[SpecialSkill::ofSeventhGirl];
  takePassiveSkill();
}

void FightRen::setdao2() {
  // Reads the row, so takeRow() must have run.
  mountWeapons(*spaintnode, stafffightdefbean->WeaponLocation, stafffightdefbean->Weapons[0]);
}

// ---- between the waves

void FightRen::booveraddhpmp() {
  addhp(toInt(gethpmax() / 10), /*critical=*/false, /*showsNumber=*/false);
  addmp(200, false);
}

void FightRen::reset(int slot) {
  sile = false;
  aidahp = -1;
  startCooldown();
  goToSlot(slot);
}

void FightRen::reset() { restartAt(900, -150); }

// ---- fighting

void FightRen::onFrame() {
  if (FightControl::autoftflag) castUltimateIfReady();
}

void FightRen::HandleEvent(std::string name, int number, std::string text) {
  takeCommonEvent(name, text);
  if (name == "Flash" && enemy) flash(number == 0);
  if (name == "Fly") {
    skillbeanstepindex = number;
    shoot(text, 1);
  }
  if (name != "Hit" && name != "Cast") return;
  const bool isSpell = name == "Cast";
  // Has to be set before step() is read below. The number 1 means the second step, other numbers
  // the first.
  skillbeanstepindex = number == 1 ? 1 : 0;
  if (step().EffectRangeType1 != StepRange::bothSides)
    takeReach(step().EffectRangeType1, (isSpell ? *fightskillbean->stepbeanarray[0] : step()).EffectRangeValue1);
  hit(isSpell);
}

void FightRen::flash(bool toTheTarget) {
  // The place is saved before the jump, because the later event with another number returns to it.
  if (toTheTarget) backuppos = place();
  blinkTo(toTheTarget ? placeBefore(*enemy) : backuppos);
  fightsmallsta = toTheTarget ? striking : back;
}

}  // namespace game
