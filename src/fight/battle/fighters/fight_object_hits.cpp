// Applies every blow, bullet and tick of a buff to the fighter who receives it.
#include "engine/values/numbers.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fight_dan.h"
#include "fight/battle/fight_xg.h"
#include "fight/battle/fighters/fight_buff.h"
#include "fight/battle/fighters/fight_object.h"
#include "text/chance.h"

namespace game {

// Returns true with this chance, where 1 is certain. 0 / 0 never wins, and x / 0 always does.
static bool winsRoll(float chance) { return chance * 100 > float(CTTools::rd.Next(100)); }

// Ticks of a buff branch off before the immunity test, because healing and mp must still reach an
// immune fighter. For the rest immunity ends the call, helpful steps included. Without a buff,
// fightObject must not be null.
void FightObject::aida(FightObject* fightObject, FightDan* bullet, FightBuff* buff) {
  if (sile) {
    attr->mp = 0;
    return setSta(FO_DEAD);
  }
  const bool isImmune = havebufferid(BuffId::invulnerable) || havebufferid(BuffId::iceArmour);
  if (buff) return takeTick(*buff, isImmune);
  if (isImmune) return;
  // The wound costs hp before the blow is looked at, so it counts for misses and for helpful steps
  // as well.
  if (FightBuff* wound = getbufferbyid(BuffId::wound))
    addhp(-wound->getvalue(), /*critical=*/false, /*showsNumber=*/true);
  takeBlow(*fightObject, bullet);
  if (hp < 1) fallByBlowOf(*fightObject);  // perhaps from the wound alone, if the blow has missed
}

void FightObject::takeBlow(FightObject& attacker, FightDan* bullet) {
  // A carrier deals nothing itself. It starts a second bullet from its sender to this fighter.
  if (bullet && bullet->bigkind == FightDan::carrier) return fc->adddan2(bullet->rolefrom.get(), this, bullet);
  danid = bullet ? bullet->danid : attacker.danid;
  // A bullet brings its own skill and step, since its sender may be busy with another skill when
  // it lands.
  const Ref<FightSkillStepBean> step = bullet ? bullet->fightskillbean->stepbeanarray[bullet->skillbeanstepindex]
                                              : attacker.fightskillbean->stepbeanarray[attacker.skillbeanstepindex];
  const bool helps = TargetRule::isFriendly(step->Target1);
  // A step aimed at nobody neither helps nor hurts. It can't miss and goes straight on to its
  // debuff.
  const bool hurts = !helps && step->Target1 != TargetRule::nobody;
  // A miss ends the blow here: no damage, no debuff, no buffs that answer a hit, and the sleeper
  // sleeps on.
  if (hurts && !getmingzhong(&attacker, step)) return addxgpiaozi(FightXG::number, FightXG::missSign, 0, 0);
  if (helps) takeHelp(attacker, step);
  if (hurts) takeDamage(attacker, step);

  // A blow wakes the sleeper before the debuff is rolled. The other way round, a sleep caused by
  // this very step would end at once.
  if (fosta == FO_SHUI) endState();
  rollDebuff(attacker, step);
  if (havebuffertype(BuffTick::onHit))
    for (const Ptr<FightBuff>& buff : bufflist) buff->exeeffect(BuffTick::onHit);
  // A fighter whose hp has run out doesn't flinch; aida() lets it fall right after this.
  if (hurts && hp >= 1) aidaactiontest();
}

void FightObject::takeHelp(FightObject& helper, const Ref<FightSkillStepBean>& step) {
  const int amount = getaddvalue2(&helper, step);
  if (step->Effect1 == StepEffect::mp) addmp(float(amount), false);
  if (step->Effect1 != StepEffect::heal) return;
  helper.attr->zhitongji += float(amount);
  addhp(amount, /*critical=*/false, /*showsNumber=*/true);
}

void FightObject::takeDamage(FightObject& attacker, const Ref<FightSkillStepBean>& step) {
  constexpr float criticalFactor = 1.5f, mpForAllHp = 500, mpOfAKill = 100;
  FightAttr& attackerAttr = *attacker.attr;
  int damage = getshanghai2(&attacker, step);
  const bool isCritical = getbaoji2(&attacker, step);
  // The bonus is added to the factor 1.5: with a bonus of 0.5, a damage of 200 becomes 400.
  if (isCritical) damage = toInt(float(damage) * (attackerAttr.getattr(FightAttr::ATTR_BAOADD) + criticalFactor));

  // The totals take the full calculated damage, even where fewer hp were left.
  attr->beidatongji += float(damage);
  attackerAttr.datongji += float(damage);
  const int kind = step->skilltype;
  if (kind == SkillKind::attack) attackerAttr.datongji1 += damage;
  if (kind == SkillKind::skill) attackerAttr.datongji2 += damage;
  if (kind == SkillKind::ultimate) attackerAttr.datongji3 += damage;

  // Being hurt gives mp in proportion to the hp lost: 200 damage at a maximum of 1000 hp gives 200
  // * 500 / 1000 = 100.
  addmp(float(damage) * mpForAllHp / gethpmax(), false);
  addhp(-damage, isCritical, true);
  addxgaida(danid);
  if (hp < 1) attacker.addmp(mpOfAKill, false);
}

void FightObject::rollDebuff(FightObject& attacker, const Ref<FightSkillStepBean>& step) {
  constexpr int onAttacker = 1, onReceiver = 3;
  if (step->TriggerDebuff1 == BuffId::none || !winsRoll(step->getTriggerDebuffProbb1(attacker.levelOf(*step)))) return;
  // Other targets than these two get no debuff. The attacker counts as the giver even when it is
  // also the holder.
  if (step->BuffTarget1 != onAttacker && step->BuffTarget1 != onReceiver) return;
  FightObject& holder = step->BuffTarget1 == onAttacker ? attacker : *this;
  holder.addbuff(step->TriggerDebuff1, step->CastPremise1, step->BuffTime1, &attacker, step);
}

// A tick isn't rolled for a miss or a critical hit, gives no mp for damage suffered and isn't
// added to the damage totals here.
void FightObject::takeTick(FightBuff& buff, bool isImmune) {
  const int tick = buff.buffbean->EffectType;
  if (tick == BuffTick::heal) addhp(buff.getvalue(), /*critical=*/false, /*showsNumber=*/true);
  if (tick == BuffTick::mp) addmp(float(buff.getvalue()), false);
  if (tick != BuffTick::damage || isImmune) return;
  addhp(-buff.getvalue(), /*critical=*/false, /*showsNumber=*/true);
  if (hp < 1) die();  // doesn't count for stars, unlike `fallByBlowOf`
}

void FightObject::aidaactiontest() {
  spaintnode->setColor({1, 0.6392157f, 0.6392157f});
  hongdelay = 3;
  // The flinch interrupts standing and running, but not a strike or a spell. A fighter under ice
  // or transformed just turns red.
  if (!dongflag && !maoflag && (fosta == FO_STAND || fosta == FO_RUN)) setSta(FO_BEIDA);
  aidahp = hp;
}

// ---- falling

void FightObject::fallByBlowOf(FightObject& attacker) {
  // An effect of the same blow may already have felled the fighter. Going on would report the fall
  // for the stars a second time.
  if (sile) return;
  // Has to come before die(), which replaces FO_FIGHT with FO_DEAD.
  if (fosta == FO_FIGHT) stopSkillSound();
  die();
  if (mainflag) fc->FTSMonitor(zhen == kStaff ? FightStarTask::FST_HAORENDEAD : FightStarTask::FST_HUAIRENDEAD, 1);
  const bool isInMidBlow =
      attacker.fightsmallsta == recovering && attacker.fosta == FO_FIGHT && !attacker.spaintnode->isCurrEnd;
  // After a kill in the middle of a blink skill the attacker doesn't go home yet: blink() looks
  // for the next opponent and strikes again.
  if (isInMidBlow && attacker.fightskillbean->ID == SpecialSkill::blink) attacker.fightsmallsta = blinking;
}

// Ends ice and transformation first: if they ran out later, the fighter would stand up again.
void FightObject::die() {
  // The flag comes first, so that passive buffs end too. FO_DEAD comes last, because setdong() and
  // setmao() both call endState().
  sile = true;
  delallbuffandxg();
  attr->mp = 0;
  setdong(false, 5, 0);
  setmao(false, 2);
  xgpaintnode->node->setActive(false);
  setSta(FO_DEAD);
}

// ---- the numbers

bool FightObject::getmingzhong(FightObject* attacker, const Ref<FightSkillStepBean>&) {
  const float aim = attacker->attr->getattr(FightAttr::ATTR_MINGZHONG) * 15;
  const float dodge = attr->getattr(FightAttr::ATTR_SHANBI) * 3;
  // With an aim attribute of 1 and a dodge attribute of 5 this is 15 / (15 + 15), a chance of 0.5.
  return winsRoll(aim / (aim + dodge));
}

int FightObject::getshanghai2(FightObject* attacker, const Ref<FightSkillStepBean>& stepbean) {
  using A = FightAttr;
  constexpr int magicCode = 2, ignoredDefence = 3;
  // A thousandth of the receiver's maximum hp, rounded down, but at least 1: 25900 hp give 25, and
  // 800 hp give 1.
  const int least = std::max(1, toInt(gethpmax()) / 1000);
  // Taken from the step, not from the attacker's present skill, because a bullet may arrive after the attacker's next
  // turn has begun.
  const int kind = stepbean->skilltype, level = attacker->levelOf(*stepbean);
  const bool isSkill = kind == SkillKind::skill || kind == SkillKind::ultimate;
  // Normal attacks always meet the physical defence.
  const bool isMagic = isSkill && stepbean->Effect1 == StepEffect::magic;
  const bool isPhysical = isSkill ? stepbean->Effect1 == StepEffect::physical : kind == SkillKind::attack;
  if (!isMagic && !isPhysical) return least;

  // A normal attack can draw on the magic attack value, although it meets the physical defence.
  const bool drawsOnMagic = isSkill ? isMagic : stepbean->BasisAttribute1 == magicCode;
  const float attack = attacker->attr->getattr(drawsOnMagic ? A::ATTR_MOGONG : A::ATTR_WUGONG);
  const float defence = attr->getattr(isMagic ? A::ATTR_MOFANG : A::ATTR_WUFANG);
  const float pierced = attacker->attr->getattr(isMagic ? A::ATTR_MOCHUAN : A::ATTR_WUCHUAN);
  const float counted = 1 - attacker->attr->getattr(isMagic ? A::ATTR_MOCHUANBI : A::ATTR_WUCHUANBI) -
                        (isSkill ? stepbean->getwushi(ignoredDefence, level) : 0);
  const float factor = isSkill ? stepbean->getEffectValue1(level) : stepbean->EffectValue1;
  // With attack 500, defence 200, half of it counted, 40 pierced and a factor of 1.5, this is 1.5
  // * (500 - (100 - 40)) = 660. Strong defence can push the result to 0 or below, and then the
  // least damage applies.
  const int damage = toInt(factor * (attack - (counted * defence - pierced)));
  return damage > 0 ? damage : least;
}

bool FightObject::getbaoji2(FightObject* attacker, const Ref<FightSkillStepBean>& stepbean) {
  const int effect = stepbean->Effect1;
  const bool isMagic = effect == StepEffect::magic;
  const bool canBeCritical = isMagic || effect == StepEffect::plainBlow || effect == StepEffect::physical;
  const float edge = attacker->attr->getattr(isMagic ? FightAttr::ATTR_MOBAO : FightAttr::ATTR_WUBAO);
  const float resistance = attr->getattr(isMagic ? FightAttr::ATTR_MOKANG : FightAttr::ATTR_WUKANG);
  // An edge of 40 against a resistance of 10 gives 40 / 80, a chance of 0.5. The roll comes first,
  // so it uses up a random number even for effects that can't be critical.
  return winsRoll(edge / (resistance * 8)) && canBeCritical;
}

int FightObject::getaddvalue2(FightObject* giver, const Ref<FightSkillStepBean>& stepbean) {
  return toInt(giver->attr->getattrtran(stepbean->BasisAttribute1) * stepbean->EffectValue1);
}

}  // namespace game
