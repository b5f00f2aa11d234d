// What the numbers in the tables of skills and buffs mean.
#pragma once

namespace game {

// A skill's `SkillType`.
namespace SkillKind {
inline constexpr int attack = 1, skill = 2, ultimate = 3;
}

// Ids of skills that have rules of their own.
namespace SpecialSkill {
inline constexpr int closeSummon = 97;  // the creature appears directly in front of its summoner
inline constexpr int blink = 118;       // the girl appears at her target, and returns
inline constexpr int farShot = 119;     // is cast without walking to the target
inline constexpr int ofSeventhGirl = 151;
}  // namespace SpecialSkill

// A step's `CastPremise1`.
namespace CastPremise {
inline constexpr int cooledDown = 2, allyIsHurt = 5, passive = 8;
}

// A step's `Target1`. Those that name no side choose among the opponents.
namespace TargetRule {
enum Code {
  nobody = -1,
  self = 1,
  nearestAlly,
  atRandom,
  allAllies,
  nearest,
  farthest,
  middle,
  leastHp,
  mostDamageDealt,
  mostAttack,
  mostMagic,
  mostDefence,
  leastDefence,
  mostMagicDefence,
  leastMagicDefence,
  allyOfLeastHp,
  allyOfLeastMp,
  allyOfMostMp,
  summon
};
inline bool isFriendly(int code) {
  return code == self || code == nearestAlly || code == allAllies || (code >= allyOfLeastHp && code <= allyOfMostMp);
}
}  // namespace TargetRule

// A step's `Effect1`.
namespace StepEffect {
inline constexpr int plainBlow = 1, heal = 11, mp = 13, physical = 21, magic = 22;
}

// A step's `EffectRangeType1`.
namespace StepRange {
inline constexpr int bothSides = 1, inFront = 2, single = 4;
}

// Ids of buffs that have rules of their own.
namespace BuffId {
inline constexpr int none = -1, wound = 0, stun = 4, confusion = 5, sleep = 6, charm = 8, invulnerable = 10,
                     shield = 12, iceCure = 13, iceArmour = 17, knockback = 18, stiffness = 19, freeze = 20,
                     transformation = 21, deepFreeze = 22, taunt = 23, hold = 24;
}

// A buff's `ActionType`: what happens when it is given.
namespace BuffAction {
inline constexpr int renews = 1, stacks = 2, controls = 3, dispels = 4, raises = 5, lowers = 6;
}

// A buff's `EffectType`: what it does while it lasts.
namespace BuffTick {
inline constexpr int onHit = 1, damage = 2, heal = 5, mp = 6;
}

}  // namespace game
