// Chooses the target of a skill. If several fit equally well, it is the first in the list.
#include "engine/values/numbers.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/fight_shou.h"
#include "model/girls/staff_bean.h"
#include "text/chance.h"

namespace game {

namespace {

using Fighters = List<Ptr<FightObject>>;
using Filter = std::function<bool(FightObject&)>;
using Measure = std::function<float(FightObject&)>;

FightObject* firstOf(const Fighters& all, const Filter& fits, int start = 0) {
  for (int i = 0; i < all.size(); ++i)
    if (FightObject& one = *all[(start + i) % all.size()]; fits(one)) return &one;
  return nullptr;
}

FightObject* anyOf(const Fighters& all, const Filter& fits) { return firstOf(all, fits, CTTools::rd.Next(all.size())); }

FightObject* mostOf(const Fighters& all, const Filter& fits, const Measure& measure) {
  FightObject* found = nullptr;
  float most = 0;
  for (const Ptr<FightObject>& one : all) {
    if (!fits(*one)) continue;
    if (const float value = measure(*one); !found || value > most) {
      found = one.get();
      most = value;
    }
  }
  return found;
}

FightObject* leastOf(const Fighters& all, const Filter& fits, const Measure& measure) {
  return mostOf(all, fits, [&](FightObject& one) { return -measure(one); });
}

FightObject* middleOf(const Fighters& all, const Filter& fits) {
  std::vector<FightObject*> row;
  for (const Ptr<FightObject>& one : all)
    if (fits(*one)) row.push_back(one.get());
  std::ranges::stable_sort(row, {}, [](FightObject* one) { return one->place().x; });
  return row.empty() ? nullptr : row[row.size() / 2];
}

float hpShare(FightObject& one) { return float(one.hp) / one.gethpmax(); }
float mpShare(FightObject& one) { return one.attr->mp / one.attr->mpmax; }
Measure attributeOf(int index) {
  return [=](FightObject& one) { return one.attr->getattr(index); };
}

FightObject* chooseTarget(const Fighters& all, FightObject& fighter, int rule, const Filter& isOpponent,
                          const Filter& isAlly) {
  using namespace TargetRule;
  const auto distance = [&](FightObject& one) { return fighter.distanceTo(one.place()); };
  const auto isInSight = [&](FightObject& one) { return isOpponent(one) && distance(one) < fighter.ydis; };
  switch (rule) {
    case self: return &fighter;
    case nearestAlly: return leastOf(all, [&](FightObject& one) { return &one != &fighter && isAlly(one); }, distance);
    case atRandom: return anyOf(all, isOpponent);
    case allAllies: return firstOf(all, isAlly);
    case nearest: return leastOf(all, isInSight, distance);
    case farthest: return mostOf(all, isInSight, distance);
    case middle: return middleOf(all, isOpponent);
    case leastHp: return leastOf(all, isOpponent, hpShare);
    case mostDamageDealt: return mostOf(all, isOpponent, [](FightObject& one) { return one.attr->datongji; });
    case mostAttack: return mostOf(all, isOpponent, attributeOf(FightAttr::ATTR_WUGONG));
    case mostMagic: return mostOf(all, isOpponent, attributeOf(FightAttr::ATTR_MOGONG));
    case mostDefence: return mostOf(all, isOpponent, attributeOf(FightAttr::ATTR_WUFANG));
    case leastDefence: return leastOf(all, isOpponent, attributeOf(FightAttr::ATTR_WUFANG));
    case mostMagicDefence: return mostOf(all, isOpponent, attributeOf(FightAttr::ATTR_MOFANG));
    case leastMagicDefence: return leastOf(all, isOpponent, attributeOf(FightAttr::ATTR_MOFANG));
    case allyOfLeastHp: return leastOf(all, isAlly, hpShare);
    case allyOfLeastMp: return leastOf(all, isAlly, mpShare);
    case allyOfMostMp: return mostOf(all, isAlly, mpShare);
    default: return nullptr;
  }
}

Filter opponentsOf(FightObject* fighter, bool withBuffs) {
  return [=](FightObject& one) { return fighter->isEnemy(&one, withBuffs, true); };
}

bool isCast(const FightSkillBean& skill) {
  return skill.SkillType == SkillKind::skill || skill.SkillType == SkillKind::ultimate;
}

}  // namespace

FightObject* FightControl::getenemy(FightObject* fighter) {
  const FightSkillBean& skill = *fighter->fightskillbean;
  if (skill.SkillType == SkillKind::attack) {
    const Ptr<FightObject> taunter = fighter->enemyback;
    if (fighter->havebufferid(BuffId::taunt) && taunter && taunter->isAlive()) return taunter.get();
    if (skill.stepbeanarray[0]->Target1 != TargetRule::nearest) return nullptr;
    return chooseTarget(fightlist, *fighter, TargetRule::nearest, opponentsOf(fighter, true), {});
  }
  if (!isCast(skill)) return nullptr;
  if (fighter->step().Target1 == TargetRule::summon) return summon(*fighter);
  const auto isAlly = [=](FightObject& one) { return one.zhen == fighter->zhen && one.mainflag && one.isAlive(); };
  return chooseTarget(fightlist, *fighter, fighter->step().Target1, opponentsOf(fighter, false), isAlly);
}

FightObject* FightControl::getenemyskill2test(FightObject* fighter, const Ref<FightSkillBean>& skill) {
  if (!isCast(*skill)) return nullptr;
  const int rule = skill->stepbeanarray[0]->Target1;
  const auto isAlly = [=](FightObject& one) {
    return one.zhen == fighter->zhen && (&one != fighter || rule == TargetRule::allAllies);
  };
  return chooseTarget(fightlist, *fighter, rule, opponentsOf(fighter, false), isAlly);
}

FightObject* FightControl::getenemyrandom(FightObject* fighter) {
  return anyOf(fightlist, opponentsOf(fighter, false));
}

bool FightControl::haveenemy(FightObject* fighter) {
  return firstOf(fightlist, [=](FightObject& one) {
    return one.zhen != fighter->zhen && one.isAlive() && fighter->distanceTo(one.place()) < fighter->ydis;
  });
}

bool FightControl::skillcanuse(FightObject* fighter, int premise, int triggerInterval1) {
  return premise == CastPremise::allyIsHurt && firstOf(fightlist, [=](FightObject& one) {
           return one.zhen == fighter->zhen && one.isAlive() && hpShare(one) < float(triggerInterval1) / 100;
         });
}

FightObject* FightControl::summon(FightObject& summoner) {
  constexpr int ultimateSlot = 2, levelsASkillLevel = 10;
  const int id = toInt(summoner.step().EffectValue1);
  FightShou* creature = addMonster(id, summoner.zhen, summoner.wzindex);
  creature->mainflag = false;
  if (summoner.staffbean)
    creature->setLevel(FightShou::plain, id, summoner.staffbean->getfightskilllv(ultimateSlot) * levelsASkillLevel);
  return creature;
}

}  // namespace game
