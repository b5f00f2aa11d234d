// Decides whom a blow or a bullet hits. `FightObject::aida` calculates the effect on them.
#include "common/tool.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fight_dan.h"
#include "fight/battle/fighters/fight_object.h"
#include "restaurant/actors/prefabs.h"

namespace game {

// ---- blows

static bool blowReaches(FightObject& attacker, FightObject& other) {
  const bool isAttack = attacker.fightskillbean->SkillType == SkillKind::attack;
  const int rule = attacker.step().Target1;
  if (!isAttack && rule == TargetRule::allAllies) return other.zhen == attacker.zhen && other.isAlive();
  if (!isAttack && TargetRule::isFriendly(rule)) return attacker.enemy == &other;

  const bool isOpponent = attacker.isEnemy(&other, isAttack, true);
  const float beyondReach = attacker.getdis(&other) - attacker.dawh.x;
  switch (attacker.step().EffectRangeType1) {
    case StepRange::single:
      return attacker.enemy == &other && (isOpponent || !isAttack) && beyondReach < 0 && attacker.faces(other);
    case StepRange::inFront: return isOpponent && beyondReach < 100 && attacker.faces(other);
    case StepRange::bothSides: return isOpponent && !isAttack && beyondReach < 50;
    default: return false;
  }
}

void FightControl::daenemy2(FightObject* attacker, bool) {
  const bool isAttack = attacker->fightskillbean->SkillType == SkillKind::attack;
  if (!isAttack && attacker->step().Target1 == TargetRule::summon) return placeCreature(*attacker);
  for (const Ptr<FightObject>& other : fightlist)
    if (blowReaches(*attacker, *other)) other->aida(attacker, nullptr, nullptr);
}

void FightControl::placeCreature(FightObject& summoner) {
  const float ahead = summoner.fightskillbean->ID == SpecialSkill::closeSummon ? 100 : 240;
  summoner.enemy = summoner.zhaohuan = getenemy(&summoner);
  summoner.zhaohuan->node->setPosition(summoner.place() + Vec3(summoner.facing() * ahead, 0));
}

// ---- bullets

void FightControl::daenemybyqiang(FightObject* attacker) {
  if (attacker->enemy) adddan2(attacker, attacker->enemy.get(), nullptr);
}

void FightControl::adddan2(FightObject* from, FightObject* to, FightDan* earlier) {
  auto* bullet = newPrefab<FightDan>("vfd");
  bullet->create(0, this, node.get());
  bullet->iinit2(from, to, earlier);
  danlist.add(bullet);
}

static bool isOpenTo(FightDan& bullet, FightObject& fighter) { return fighter.isAlive() && !bullet.dalema(&fighter); }

static bool isPreyOf(FightDan& bullet, FightObject& fighter) {
  return fighter.zhen != bullet.zhen && isOpenTo(bullet, fighter);
}

static void hitWith(FightDan& bullet, FightObject& fighter) {
  fighter.aida(bullet.fromwho.get(), &bullet, nullptr);
  bullet.adddalewho(&fighter);
}

// Tests ten points of the bullet's last move, because a fast bullet would jump over a fighter.
static bool hasPassed(const FightDan& bullet, const FightObject& fighter) {
  constexpr int samples = 10;
  const Rect body{fighter.place().x - 20, fighter.place().y - 20, 40, 220};
  for (int k = 0; k < samples; ++k) {
    const Vec2 point = bullet.lastpos + (bullet.place() - bullet.lastpos) * (float(k) / samples);
    if (Tool::inside(point.x, point.y, body)) return true;
  }
  return false;
}

static bool isBeforeMuzzle(FightObject& shooter, FightObject& fighter) {
  return shooter.getdis(&fighter) < shooter.dawh.x && shooter.faces(fighter);
}

static bool isInBurst(FightDan& burst, FightObject& fighter) {
  const FightSkillStepBean& step = burst.step();
  if (!burst.ismubiao(&fighter) || !isOpenTo(burst, fighter)) return false;
  if (step.EffectRangeType1 == StepRange::single) return burst.roleto == &fighter;
  return fighter.distanceTo(burst.place()) <= float(step.EffectRangeValue1);
}

void FightControl::daenemybydan(FightDan* bullet) {
  for (const Ptr<FightObject>& one : fightlist) {
    const bool isMeant = bullet->quntype ? one->distanceTo(bullet->place()) < bullet->fdis : one == bullet->roleto;
    if (isMeant && one->zhen != bullet->zhen && one->isAlive()) one->aida(bullet->fromwho.get(), bullet, nullptr);
  }
}

void FightControl::pengdan(FightDan* bullet, bool creating) {
  const bool isLocked = bullet->enemy && isOpenTo(*bullet, *bullet->enemy);
  const auto mayHit = [&](FightObject& one) {
    if (bullet->overtype == FightDan::piercing) return isPreyOf(*bullet, one);
    if (isLocked) return bullet->enemy == &one;
    return isPreyOf(*bullet, one) && one.daoindex == bullet->daoindex;
  };
  const auto isHit = [&](FightObject& one) {
    if (bullet->overtype == FightDan::area) return isInBurst(*bullet, one);
    return mayHit(one) && (creating ? isBeforeMuzzle(*bullet->fromwho, one) : hasPassed(*bullet, one));
  };
  for (const Ptr<FightObject>& one : fightlist) {
    if (!isHit(*one)) continue;
    hitWith(*bullet, *one);
    if (bullet->overtype == FightDan::bouncing) {
      --bullet->overdisortime;
      guaidan(bullet);
    } else if (bullet->overtype != FightDan::area && bullet->overtype != FightDan::piercing) {
      bullet->over = true;
    }
  }
}

void FightControl::guaidan(FightDan* bullet) {
  if (bullet->overdisortime > 0)
    for (const Ptr<FightObject>& one : fightlist)
      if (isPreyOf(*bullet, *one)) return bullet->guai(one.get());
  bullet->over = true;
}

}  // namespace game
