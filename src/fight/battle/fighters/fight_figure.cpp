/*
 * Prepares a fighter's body, start values and skills, sends it to its slot, and turns its state
 * into the action that the body plays. The base class compares `getNowAction2` with the action
 * being played and calls `setAction2` when they differ. Events of the body reach `HandleEvent`,
 * and `shoot` and `hit` store the data of the blow in the fighter before they call `FightControl`.
 * The body must be built before the start values are taken, and the skills must be read before the
 * passive one is applied.
 */
#include "fight/battle/fighters/fight_figure.h"

#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/weapons.h"
#include "restaurant/actors/prefabs.h"
#include "text/chance.h"

namespace game {

// ---- set-up

void FightFigure::buildBody(const std::string& picture, const std::string& model, float scale) {
  spaintnode = newPrefab<APaintNodeSkel>("vapaintnodeskel");
  spaintnode->createft(agroot.get(), picture, model);
  spaintnode->node->setScale(scale);
  spaintnode->playAction(0, true);
  spaintnode->zhengstate->event.add(this, &FightFigure::HandleEvent);
}

void FightFigure::takeStartValues(int id, int side, int slot) {
  constexpr int laneOfSlot[kSlots] = {0, 1, -1, 1, -1};
  index = id;
  zhen = side;
  node->name = "f" + std::to_string(id);
  v = 6;
  ydis = 3500;
  fdis = float(CTTools::rd.Next(50, 500));
  fttime = CTTools::rd.Next(30, 100);
  dakind = CTTools::rd.Next(3);
  hp = 1000;
  // The lanes of the two sides mirror each other: slot 1 is lane 1 for a girl and lane -1 for a
  // monster, while slot 0 is in lane 0 for both.
  daoindex = laneOfSlot[slot % kSlots] * (side == kStaff ? 1 : -1);
  xuetiao->setSprite(side == kStaff ? "fight_wotiao" : "fight_ditiao");  // wo: ours, di: the foe's
  xuetiao->setAmount(1);
  // Comes last, since it reads `zhen` and shows the body and the health bar again.
  goToSlot(slot);
}

void FightFigure::takeSkills(const Array<std::string>& skills) {
  const auto skillOf = [](const std::string& id) -> Ref<FightSkillBean> {
    return id == "null" ? nullptr : FightSkillDef::datas[parseInt(id)];
  };
  // `skills` holds the normal attack, a list and the ultimate. The list "12|null" gives two
  // entries, skill 12 and a null one, so readers of the array must expect null.
  const std::vector<std::string> listed = split(skills[1], "|");
  fightskillbean_skill1array = Array<Ref<FightSkillBean>>(int(listed.size()));
  for (size_t i = 0; i < listed.size(); ++i) fightskillbean_skill1array[long(i)] = skillOf(listed[i]);
  fightskillbean_putong = skillOf(skills[0]);
  fightskillbean_skill1 = fightskillbean_skill1array[0];
  fightskillbean_skill2 = skillOf(skills[2]);
  startCooldown();
}

// Starts the cooldown of the first skill, in whole seconds.
void FightFigure::startCooldown() {
  if (const Ref<FightSkillBean> first = fightskillbean_skill1array[0])
    skill1cdtime = float(first->StartCoolDown / 1000);
}

void FightFigure::takePassiveSkill() {
  const Ref<FightSkillBean> first = fightskillbean_skill1array[0];
  if (!first || first->stepbeanarray[0]->CastPremise1 != CastPremise::passive) return;
  // Taking it out of `fightskillbean_skill1` leaves nothing there to cast. `step()` reads
  // `fightskillbean` and the index, so both are set before the fighter takes its own skill like a
  // blow.
  fightskillbean = std::exchange(fightskillbean_skill1, nullptr);
  skillbeanstepindex = 0;
  aida(this, nullptr, nullptr);
}

// A step counts as 33.3 ms, so 1000 ms are 30 steps.
int FightFigure::stepsOf(float milliseconds) { return toInt(milliseconds / 33.3f); }

void FightFigure::setdao(int kind, const std::string& name) { mountWeapon(*spaintnode, kind, name); }

// ---- its slot

void FightFigure::goToSlot(int slot) {
  wzindex = slot;
  const Vec2 offset = pianyiarray[slot % kSlots];
  const float x = float(pianyiwidth) - offset.x;
  // Only x is mirrored. Slot 0 has the offset -280, so it lies 280 further out than `pianyiwidth`;
  // slot 4 lies 280 further in.
  node->setPosition({zhen == kStaff ? -x : x, offset.y - 100});
  placePicture();
  startWalkingIn();
}

void FightFigure::restartAt(int distance, float ground) {
  const Vec2 offset = pianyiarray[wzindex % kSlots];
  // Here y is mirrored, too. With a distance of 300, slot 0 is at x = -580 for a girl and at 580
  // for a monster.
  const Vec2 fromGround = (offset - Vec2{float(distance), 0}) * (zhen == kStaff ? 1 : -1);
  node->setPosition(fromGround + Vec2{0, ground});
  xuetiao->setAmount(1);
  startWalkingIn();
}

void FightFigure::startWalkingIn() {
  faceTheOtherSide();
  fightsta = entering;
  // Set directly, without `setSta`, so a fallen fighter counts as alive again before its buffs are
  // cleared below. Its health isn't restored here.
  fosta = FO_RUN;
  spaintnode->setAlpha(255);
  xuetiao->setAlpha(1);
  node->setActive(true);
  delallbuffandxg();
}

// ---- actions

std::string FightFigure::getNowAction2() {
  const auto ofItsSet = [&](const char* action) { return action + std::to_string(dongzuozuindex); };
  switch (fosta) {
    case FO_STAND:
    case FO_YUN:
    case FO_SHUI:
    case FO_FU: return ofItsSet("1001_Standby");
    case FO_FIGHT: return fightskillbean->Action;
    case FO_RUN: return ofItsSet("1002_Walk");
    case FO_BEIDA:
    case FO_TUI:
    case FO_JIANG: return ofItsSet("1003_Hit");
    case FO_DEAD: return ofItsSet("1004_Death");
    case FO_WIN: return ofItsSet("1005_Win");
    default: return "1001_Standby3";
  }
}

void FightFigure::setAction2() {
  nowActionStr = getNowAction2();
  const auto isInName = [&](const char* word) { return nowActionStr.find(word) != std::string::npos; };
  // The flag is false for actions that have to end: `actlogic` waits for that end before a dead
  // fighter fades or a struck one stands again.
  spaintnode->playAction2(nowActionStr, std::ranges::none_of(std::array{"Death", "Attack", "Skill", "Hit"}, isInName));
  playsound();
}

int FightFigure::getNowAction() const {
  // Indexed by `fosta`, so the order must match the `FO_` constants: `FO_DEAD`, 4, gives 123.
  // States above `FO_TUI` give 0.
  constexpr int actionOfState[] = {0, 134, 12, 124, 123, 124, 16, 17, 0, 14, 1, 124};
  return fosta >= 0 && fosta < int(std::size(actionOfState)) ? actionOfState[fosta] : 0;
}

void FightFigure::setAction() {
  constexpr int falling = 123, beingHit = 124;
  nowAction = getNowAction();
  spaintnode->playAction(nowAction, nowAction != falling && nowAction != beingHit);
}

// ---- events

void FightFigure::takeCommonEvent(const std::string& name, const std::string& text) {
  constexpr int shootsOnState = 2;
  if (name == "State1" && dakind == shootsOnState) fc->daenemybyqiang(this);
  if (name == "Eff" && enemy) addxgnohit(text);
}

void FightFigure::shoot(const std::string& muzzle, float scale) {
  const List<int> point = wholeNumbers(muzzle, ",");
  dawh = {float(point[0]), float(point[1]), 1};
  // With "40,60" and a scale of 1.5, the muzzle is at (60, 90) for a girl and at (-60, 90) for a
  // monster.
  danpian = Vec3(zhen == kStaff ? dawh.x : -dawh.x, dawh.y) * scale;
  danid = fightskillbean->BulletID;
  dantype = fightskillbean->BulletType;
  dandis = fightskillbean->FlyValue;
  fc->daenemybyqiang(this);
  fightle = true;
}

void FightFigure::hit(bool isSpell) {
  danid = fightskillbean->BulletID;
  // A spell leaves the type and distance of the previous blow in place.
  if (!isSpell) {
    dantype = fightskillbean->BulletType;
    dandis = fightskillbean->FlyValue;
  }
  fc->daenemy2(this, isSpell);
  fightle = true;
}

void FightFigure::castUltimateIfReady() {
  if (fightskillbean_skill2 && skill2canuse()) useskill();
}

}  // namespace game
