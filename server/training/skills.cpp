// A girl's skills and her weapon. Skills of the older kind are called talents here: every girl above rarity N has one,
// and gets a second when she is awakened.

#include "defs/rows/fight.h"
#include "defs/rows/global.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "protocol/staff.h"
#include "protocol/training.h"
#include "server/core/chance.h"
#include "server/training/training.h"

namespace game::server {

// ---- skills for work

static void raiseWorkSkill(Account& account, X10328Request& request, X10328Response& reply) {
  const UserStaff& girl = need(account.data->getStaff(request.staffUid), reply.ERROR_100);
  const bool isPassive = girl.passiveSkill->templateId == request.skillId;
  reply.skill = girl.getSkillsNew(isPassive ? UserStaff::SKILL_PASSIVE : UserStaff::SKILL_ACTIVE);
  need(reply.skill && reply.skill->templateId == request.skillId, reply.ERROR_101);
  int& level = reply.skill->skillLevel;
  const Skill_workBean& row = *Skill_workDef::datas[request.skillId];
  need(level < row.datas.size(), reply.ERROR_103);
  need(level < girl.quality, reply.ERROR_102);
  payMaterials(account, row.getLvUpgradeMaterial(level), reply.ERROR_NO_MATERIALS);
  ++level;
}

// ---- talents

template <class Reply>
static UserStaffSkill& needTalent(Account& account, int64_t staffUid, int skillId) {
  const UserStaff& girl = need(account.data->getStaff(staffUid), Reply::ERROR_NO_STAFF);
  return need(firstRow(girl.skills, [=](auto& one) { return one.templateId == skillId; }), Reply::ERROR_NO_SKILL);
}

static void raiseTalent(Account& account, X10307Request& request, X10307Response& reply) {
  UserStaffSkill& skill = needTalent<X10307Response>(account, request.staffUid, request.skillId);
  const Staff_SkillBean& row = *Staff_SkillDef::datas[skill.templateId];
  need(row.Group == Growth::NORMAL_GROUP, reply.ERROR_NOT_NORMAL_SKILL);
  need(skill.skillLevel < Growth::topOldSkillLevel(), reply.ERROR_LEVEL_MAX);
  payMaterials(account, row.getLvUpgradeMaterial(skill.skillLevel - 1), reply.ERROR_NO_ENOUGH_ITEM);
  ++skill.skillLevel;
  reply.skill = Ref(&skill);
}

// Replaces the talent with another one of its group, at the same level.
static void redrawTalent(Account& account, X10308Request& request, X10308Response& reply) {
  UserStaffSkill& skill = needTalent<X10308Response>(account, request.staffUid, request.skillId);
  const Staff_SkillBean& row = *Staff_SkillDef::datas[skill.templateId];
  const auto others =
      rowsWith(Staff_SkillDef::datas, [&](auto& one) { return one.Group == row.Group && one.ID != row.ID; });
  skill.templateId = need(randomRow(others), reply.ERROR_NOT_NORMAL_SKILL).ID;
  payMaterials(account, {row.resetMaterial}, reply.ERROR_NO_ENOUGH_ITEM);
  reply.skill = Ref(&skill);
}

// The game uses the pause in the reply even after a refusal, so it is filled in first.
static void useTalent(Account& account, X10309Request& request, X10309Response& reply) {
  constexpr int64_t pause = kHour;
  UserStaffSkill& skill = needTalent<X10309Response>(account, request.staffUid, request.skillId);
  const Staff_SkillBean& row = *Staff_SkillDef::datas[skill.templateId];
  reply.nextCDOverTime = skill.nextCDOverTime;
  need(row.Group == Growth::AWAKENING_GROUP, reply.ERROR_NOT_ACTIVE_SKILL);
  need(Clock::now() >= skill.nextCDOverTime, reply.ERROR_CD_IS_NOT_OVER);
  reply.nextCDOverTime = skill.nextCDOverTime = Clock::now() + pause;
  for (const auto& value : row.getLvProperty(skill.skillLevel))
    reply.randomList.add(value->value2 < 0 ? value->value1 : Random::range(value->value1, value->value2));
}

// ---- skills for fights

static void raiseFightSkill(Account& account, X10329Request& request, X10329Response& reply) {
  const auto girl = withTableRows(Ref(&needGirl(account, request.staffUid)));
  const int slot = request.skillIndex;
  need(slot >= 1 && slot < girl->fightdef->SkillNeedLvs.size());
  int& level = girl->bean->fightSkillLevel[slot];
  need(level < girl->getfightskilllvlimit(slot), reply.ERROR_100);
  pay(account, girl->fightdef->getLvUpgradeMaterial(slot, level));
  reply.skillLevel = ++level;
}

// ---- the weapon

static const FightWeaponDefBean& weaponRowOf(const Ref<UserStaff>& girl) {
  return needRow(FightWeaponDef::datas, withTableRows(girl)->fightdef->WeaponID, Response::ERROR_RES);
}

// `HoleTpyes` lists the kinds that a hole can have. `EffectSpace` lists the values of a kind, and `Weight` their
// chances.
static void drawHole(PomWeapon& weapon, const FightWeaponDefBean& row, int hole) {
  const List<int> kinds = wholeNumbers(row.HoleTpyes[hole]);
  weapon.holeId[hole] = kinds[Random::range(0, kinds.size())];
  const FightWeaponHoleDefBean& kind = *FightWeaponHoleDef::datas[weapon.holeId[hole]];
  const int drawn = indexByWeight(wholeNumbers(kind.Weight));
  weapon.holeValue[hole] = float(parseFloat(split(kind.EffectSpace, "|").at(size_t(drawn))));
}

static void raiseWeapon(Account& account, X10330Request& request, X10330Response& reply) {
  UserStaff& girl = needGirl(account, request.staffUid);
  PomWeapon& weapon = *girl.weapon;
  need(request.targetLevel == weapon.level + 1 && weapon.level < girl.getFightLevel(), reply.ERROR_100);
  const FightWeaponDefBean& row = weaponRowOf(Ref(&girl));
  payPrice(account, Statics::TYPE_COINS, needRow(FightWeaponLvDef::datas, weapon.level, reply.ERROR_100).CostGold);
  pay(account, FightWeaponDef::getLvUpgradeMaterial(girl.id, ++weapon.level));

  const List<int> opensAt = wholeNumbers(row.HoleUnlockLv);
  for (int hole = 0; hole < opensAt.size(); ++hole)
    if (weapon.holeId[hole] == -1 && opensAt[hole] <= weapon.level) drawHole(weapon, row, hole);
  reply.weapon = girl.weapon;
}

static void redrawWeaponSlots(Account& account, X10331Request& request, X10331Response& reply) {
  UserStaff& girl = needGirl(account, request.staffUid);
  PomWeapon& weapon = *girl.weapon;
  need(std::ssize(request.holeLock) == weapon.holeId.size());
  int locked = 0, drawn = 0;
  for (int hole = 0; hole < weapon.holeId.size(); ++hole) {
    const bool isOpen = weapon.holeId[hole] != -1, isLocked = request.holeLock[size_t(hole)] == '1';
    need(isOpen || !isLocked);
    locked += isLocked;
    if (!isOpen || isLocked) continue;
    drawHole(weapon, weaponRowOf(Ref(&girl)), hole);
    ++drawn;
  }
  need(drawn > 0);
  pay(account, FightWeaponDef::getRefreshMaterial(girl.id, request.holeLock));
  payPrice(account, Statics::TYPE_COINS, FightWeaponDef::coinsToRefine(locked));
  reply.weapon = girl.weapon;
}

static const Answers skills = {serve(raiseWorkSkill),  serve(raiseTalent), serve(redrawTalent),     serve(useTalent),
                               serve(raiseFightSkill), serve(raiseWeapon), serve(redrawWeaponSlots)};

}  // namespace game::server
