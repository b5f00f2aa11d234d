// A fighter walks in, takes one turn after another while there is an opponent, and walks on.
#include "engine/values/numbers.h"
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/fight_object.h"
#include "model/girls/staff_bean.h"
#include "resources/ct_global.h"
#include "text/chance.h"

namespace game {

// The first step speaks for the whole skill, so a skill needs at least one step.
static int targetOf(const FightSkillBean& skill) { return skill.stepbeanarray[0]->Target1; }

static bool needsNoApproach(const FightSkillBean& skill) {
  return skill.ID == SpecialSkill::blink || skill.ID == SpecialSkill::farShot;
}

int FightObject::levelOf(const FightSkillStepBean& step) const {
  // Skill types count from 1 and levels are stored from 0. A fighter without a staffbean has level
  // 0.
  return staffbean ? staffbean->getfightskilllv(step.skilltype - 1) : 0;
}

// Other range types leave the reach as the last call set it.
void FightObject::takeReach(int rangeType, int range) {
  constexpr float wholeField = 3000, height = 1000;
  if (rangeType == StepRange::bothSides || rangeType == StepRange::inFront) dawh = {float(range), height, 1};
  if (rangeType == StepRange::single) dawh = {wholeField, height, 1};
}

void FightObject::ftlogic() {
  // Nothing moves on while one of these holds, timers of the turn included. The turn resumes in
  // the phase that fightsmallsta still names.
  if (fc->timeover || fosta == FO_BEIDA || fosta == FO_DEAD || fosta == FO_WIN || isSpellbound()) return;
  if (fightsta == entering)
    enter();
  else if (fightsta == walkingOn)
    walk();
  else if (fc->haveenemy(this))
    takeTurn();
  else
    walkOn();
}

// ---- walking in and walking on

void FightObject::faceTheOtherSide() {
  const float forward = zhen == kStaff ? 1 : -1;
  agroot->setScale({-forward, 1, 1});
  vv = {forward * v, 0};
}

void FightObject::walk() {
  node->setPosition(place() + vv);
  agroot->setScale({zhen == kStaff ? -1.f : 1.f, 1, 1});
  fosta = vv == Vec3() ? FO_STAND : FO_RUN;
}

void FightObject::enter() {
  walk();
  // The distance is measured from the middle of the field, so one test serves both sides.
  if (std::abs(place().x) >= float(CTGlobal::realWidth / 2 - kStopsBeforeEdge)) return;
  if (!fc->haveenemy(this)) return walkOn();  // the others have already beaten all opponents
  fightsta = fighting;
  fightsmallsta = choosing;
}

void FightObject::walkOn() {
  // sile isn't set here, so passive buffs stay for the next wave.
  delallbuffandxg();
  fightsta = walkingOn;
  faceTheOtherSide();
  booveraddhpmp();
  fightsmallsta = choosing;
  // Fighters that aren't main ones don't come along and are hidden.
  if (!mainflag) node->setActive(false);
}

// ---- a turn

void FightObject::takeTurn() {
  switch (fightsmallsta) {
    case choosing: return chooseTurn();
    case striking: return strike();
    case recovering: return recover();
    case approaching: return approach();
    case blinking: return blink();
    case pausing:
    case back:
      // With a delay of 50 the phase changes at the 51st call, when the count falls below 0.
      if (--delay < 0) fightsmallsta = choosing;
  }
}

// Chooses the skill for this turn. The first skill of the list decides when any of them may be cast.
void FightObject::chooseSkill() {
  constexpr float never = 2147483648.f;
  // A value of 0 or more means the skill is still cooling down. Without a skill the time is set so
  // high that it stays that way.
  if (skill1cdtime >= 0 || !fightskillbean_skill1) {
    fightskillbean = fightskillbean_putong;
    if (skill1cdtime < 0) skill1cdtime = never;
    return;
  }
  fightskillbean_skill1 = fightskillbean_skill1array[CTTools::rd.Next(fightskillbean_skill1array.size())];
  // One of the skills is picked at random, yet the first in the list supplies both the condition
  // and the cooldown.
  const FightSkillStepBean& premise = *fightskillbean_skill1array[0]->stepbeanarray[0];
  if (premise.CastPremise1 == CastPremise::cooledDown) fightskillbean = fightskillbean_skill1;
  // If no ally needs help, the null leads to a normal attack below. The cooldown isn't started, so
  // the question is asked again next turn.
  if (premise.CastPremise1 == CastPremise::allyIsHurt)
    fightskillbean =
        fc->skillcanuse(this, premise.CastPremise1, premise.TriggerInterval1) ? fightskillbean_skill1 : nullptr;
  if (fightskillbean)
    skill1cdtime = premise.getCastValue1(staffbean ? staffbean->getfightskilllv(1) : 0) / 1000;
  else
    fightskillbean = fightskillbean_putong;
}

bool FightObject::waitsForItsCreature(const FightSkillBean& skill) const {
  // A new creature isn't summoned while the former one is alive; the fighter attacks normally
  // instead.
  return targetOf(skill) == TargetRule::summon && zhaohuan && zhaohuan->isAlive();
}

void FightObject::chooseTurn() {
  fosta = FO_STAND;
  skillbeanstepindex = 0;
  chooseSkill();
  if (waitsForItsCreature(*fightskillbean)) fightskillbean = fightskillbean_putong;
  fightsmallsta = striking;
  // Summoning needs no opponent, so the fighter strikes without looking for one.
  if (targetOf(*fightskillbean) == TargetRule::summon) return;

  enemy = fc->getenemy(this);
  if (!enemy) {
    fightle = false;
    return pause(50);
  }
  // Skills with another target rule are cast from where the fighter stands. Those aimed at the
  // nearest opponent need it closer than fdis, or a blink to it.
  if (targetOf(*fightskillbean) != TargetRule::nearest) return;
  if (fightskillbean->ID == SpecialSkill::blink) {
    backuppos = place();
    fightsmallsta = blinking;
  } else if (!needsNoApproach(*fightskillbean) && getdis(enemy.get()) >= fdis) {
    fightsmallsta = approaching;
    fosta = FO_RUN;
  }
}

void FightObject::pause(int steps) {
  fosta = FO_STAND;
  fightsmallsta = pausing;
  delay = steps;
}

// Starts the skill's action. The blow itself is dealt at an event of that action.
void FightObject::strike() {
  constexpr float mpOfABlow = 50;
  const int kind = fightskillbean->SkillType;
  // A forbidden strike still uses up the turn: the fighter stands for the whole interval, gains no
  // mp and isn't counted.
  if ((kind == SkillKind::attack && havebuffernoattack()) || (kind == SkillKind::skill && havebuffernoskill())) {
    fosta = FO_STAND;
  } else if (kind >= SkillKind::attack && kind <= SkillKind::ultimate) {
    addmp(mpOfABlow, false);
    setSta(FO_FIGHT);
    if (kind == SkillKind::attack) ++attr->daci1;
    if (kind == SkillKind::skill) ++attr->daci2;
    if (kind == SkillKind::ultimate) ++attr->daci3;
  }
  if (enemy) turnTo(*enemy);
  fightsmallsta = recovering;
  // The interval runs from the start of the action, not from its end.
  delay = fttime;
}

void FightObject::turnTo(const FightObject& other) {
  // At the same x the fighter keeps its facing, since the difference gives no direction.
  if (other.place().x != place().x) agroot->setScale({signOf(place().x - other.place().x), 1, 1});
}

void FightObject::recover() {
  --delay;
  // The count goes on during the action, but the next turn has to wait for its end as well. A
  // blinker that stands again before the count runs out jumps home first and sits out the rest
  // there.
  if (fosta != FO_STAND) return;
  if (delay < 0) {
    fightsmallsta = choosing;
  } else if (fightskillbean && fightskillbean->ID == SpecialSkill::blink) {
    blinkTo(backuppos);
    fightsmallsta = back;
  }
}

void FightObject::approach() {
  turnTo(*enemy);
  if (enemy->place().x != place().x) vv = {facing() * v, 0};
  node->setPosition(place() + vv);
  fosta = FO_RUN;
  // The target can fall to someone else during the approach. The fighter then pauses before it
  // chooses anew.
  if (!enemy->isAlive())
    pause(100);
  else if (getdis(enemy.get()) < fdis)
    fightsmallsta = striking;
}

void FightObject::blink() {
  if (fightskillbean->ID != SpecialSkill::blink) return;
  // The target is looked up afresh, because the former one may just have fallen. If none is left,
  // recovering takes the fighter home.
  enemy = fc->getenemy(this);
  if (enemy) blinkTo(placeBefore(*enemy));
  fightsmallsta = enemy ? striking : recovering;
}

Vec3 FightObject::placeBefore(const FightObject& target) const {
  // Stops 100 short of the target on the fighter's own side: for a target at x = 300 a staff
  // fighter lands at 200.
  return target.place() + Vec3(zhen == kStaff ? -100 : 100, 0);
}

void FightObject::blinkTo(Vec3 there) {
  // Played before and after the move, so that both places show the effect.
  addxgtoworld("Skill2");
  node->setPosition(there);
  addxgtoworld("Skill2");
}

// ---- the ultimate

bool FightObject::skill2canuse() {
  // The ultimate needs full mp and a fighter free to act. If the probe finds an opponent, a skill
  // aimed at the nearest one must also have it within fdis, except for a blink or a far shot,
  // which need it to have finished walking in.
  if (!fightskillbean_skill2 || attr->mp < attr->mpmax) return false;
  if (sile || !isAlive() || fightsta != fighting) return false;
  const FightSkillBean& ultimate = *fightskillbean_skill2;
  if (isSpellbound() || havebuffernoskill() || fc->boover || waitsForItsCreature(ultimate)) return false;
  FightObject* probe = fc->getenemyskill2test(this, fightskillbean_skill2);
  if (!probe) return true;
  if (needsNoApproach(ultimate)) return probe->fightsta == fighting;
  return targetOf(ultimate) != TargetRule::nearest || getdis(probe) < fdis;
}

void FightObject::useskillhei() { fc->useskillhei(this); }

void FightObject::useskill() {
  heidelay = -1;
  spaintnode->setColor({1, 1, 1});
  fightskillbean = fightskillbean_skill2;
  skillbeanstepindex = 0;  // the skill before it may have reached its second step
  fdis = float(stafffightdefbean ? stafffightdefbean->AttackDistance : enemydefbean->AttackDistance);
  // Takes off a fixed amount, so mp beyond it remains.
  attr->mp -= FightAttr::kFullMp;

  const int rule = targetOf(*fightskillbean);
  if (rule != TargetRule::summon) enemy = fc->getenemy(this);
  if (rule != TargetRule::summon && !enemy) return;
  const bool isTooFar = rule == TargetRule::nearest && !needsNoApproach(*fightskillbean) && getdis(enemy.get()) >= fdis;
  fightsmallsta = isTooFar ? approaching : striking;
}

}  // namespace game
