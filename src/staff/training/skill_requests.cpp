// Requests that change a girl's skills, for work and for fights, and her weapon.
#include "api/feedback.h"
#include "defs/rows/fight.h"
#include "defs/rows/staff.h"
#include "engine/core/analytics.h"
#include "model/girls/growth.h"
#include "protocol/staff.h"
#include "protocol/training.h"
#include "staff/cards/material_cells.h"
#include "staff/training/growth_requests.h"
#include "staff/training/reply_steps.h"
#include "ui/core/ui_untils.h"
#include "wire/flow.h"

namespace game::NetSender {

static const std::string kGirlUnknown = "找不到店员", kSkillUnknown = "找不到技能", kNotNormal = "不是普通技能",
                         kSkillAtTop = "技能已经达到最高等级", kMaterialsLacking = "没有足够的道具";

// Fits message types that have the fields staffUid and skillId. The fight and weapon requests name
// their target by other fields and therefore fill in their messages themselves.
template <class Asked>
static Ref<Asked> requestAboutSkill(int64_t staffUid, int skillId) {
  auto request = make<Asked>();
  request->staffUid = staffUid;
  request->skillId = skillId;
  return request;
}

// The material that the show will display. It must be read before the request is sent: when the reply arrives, the rows
// may already have the materials for the next level.
static Ref<RewardBean> materialToShow(const Sequence_<Ptr<Train_MaterialItem>>& matList) {
  // If several materials are spent, the show displays the first of them. An empty list gives null,
  // and the show then leaves its icon as it is.
  return matList.empty() ? nullptr : matList.first()->reward;
}

// Replaces the girl's skill by that from the reply. After a rebirth it is another skill, but keeps its position.
static void renewSkill(const StaffBean& girl, const Ref<UserStaffSkill>& old, Ref<UserStaffSkill>& next) {
  // `old` must still be the object that is in the girl's list, because its position is found by
  // looking for it there. The reply handlers therefore hold the skill that was taken before the
  // request was sent.
  wire::updateInPlace(girl.bean->skills[girl.bean->skills.indexOf(old)], next);
}

static void showSkillLevel(int level) { UIHelp::showToast("进阶成功， 技能升级到" + UIUntils::levelText(level)); }

// ---- skills for the restaurant

void sendStaffSkill_LvUpgrade(const List<Ptr<Train_MaterialItem>>& matList, const Ref<StaffBean>& staffBean,
                              callbackInt callInt) {
  // The girl must have a skill of this group: its ids are read right below, before anything is
  // sent.
  const Ref<UserStaffSkill> skill = staffBean->bean->getSkills(Growth::NORMAL_GROUP);
  const Ref<RewardBean> shown = materialToShow(matList);
  const auto request = requestAboutSkill<X10307Request>(skill->staffUid, skill->templateId);
  ask(request, [=](X10307Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_STAFF, kGirlUnknown},
                          {reply.ERROR_NO_SKILL, kSkillUnknown},
                          {reply.ERROR_NOT_NORMAL_SKILL, kNotNormal},
                          {reply.ERROR_LEVEL_MAX, kSkillAtTop},
                          {reply.ERROR_NO_ENOUGH_ITEM, kMaterialsLacking}}))
      return;
    // The old abilities are recorded after the reply is accepted but before the skill is renewed.
    // If this came after renewSkill, the comparison in showResultOf would find no gain.
    const Abilities before(*staffBean);
    renewSkill(*staffBean, skill, reply.skill);
    showSkillLevel(reply.skill->skillLevel);
    // This table is asked with the new level minus two, so a rise from level 2 to 3 takes the
    // materials for argument 1.
    takeMaterials(Staff_SkillDef::datas[skill->templateId]->getLvUpgradeMaterial(reply.skill->skillLevel - 2));
    callBack(callInt, Callback::SUCCESS);
    // showResultOf can return null. The skill is then raised and paid for all the same, just
    // without a show.
    if (auto* show = showResultOf(staffBean, before)) show->startSkillUpgreade(shown);
    Analytics::event("upgrade_staff_skills");
  });
}

void sendStaffSkill_LvUpgrade_New(const List<Ptr<Train_MaterialItem>>& matList, const Ref<StaffBean>& staffBean,
                                  int skillid, callbackInt callInt) {
  const UserStaff& girl = *staffBean->bean;
  // An id that isn't that of the passive skill selects the active one, whatever it is. The id sent
  // below is read from the skill found here, so the girl must have a passive skill and also the
  // one that is selected.
  const bool isPassive = girl.passiveSkill->templateId == skillid;
  const Ref<PomStaffSkill> skill = girl.getSkillsNew(isPassive ? UserStaff::SKILL_PASSIVE : UserStaff::SKILL_ACTIVE);
  const Ref<RewardBean> shown = materialToShow(matList);
  const auto request = requestAboutSkill<X10328Request>(girl.uid, skill->templateId);
  ask(request, [=](X10328Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_MATERIALS, kMaterialsLacking},
                          {reply.ERROR_100, kGirlUnknown},
                          {reply.ERROR_101, kSkillUnknown},
                          {reply.ERROR_102, "店员品质不能低于技能等级"},
                          {reply.ERROR_103, kSkillAtTop}}))
      return;
    const Abilities before(*staffBean);
    // Unlike renewSkill, this writes the new values into the existing object. Whoever holds the
    // same skill, such as a page that displays it, sees the new level without fetching it again.
    skill->skillLevel = reply.skill->skillLevel;
    skill->nextCDOverTime = reply.skill->nextCDOverTime;
    showSkillLevel(skill->skillLevel);
    // Read after the new level was stored, so minus one gives the level before: a rise from 2 to 3
    // asks for argument 2. The table of the old kind is asked with one less.
    takeMaterials(Skill_workDef::datas[skill->templateId]->getLvUpgradeMaterial(skill->skillLevel - 1));
    callBack(callInt, Callback::SUCCESS);
    if (auto* show = showResultOf(staffBean, before)) show->startSkillUpgreade(shown);
    Analytics::event("upgrade_staff_skills");
  });
}

void sendStaffSkill_Reset(const Ref<StaffBean>& staffBean, const Ref<UserStaffSkill>& userStaffSkill,
                          const Ref<RewardBean>& item, callbackInt callInt) {
  const auto request = requestAboutSkill<X10308Request>(userStaffSkill->staffUid, userStaffSkill->templateId);
  ask(request, [=](X10308Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_STAFF, kGirlUnknown},
                          {reply.ERROR_NO_SKILL, kSkillUnknown},
                          {reply.ERROR_NOT_NORMAL_SKILL, kNotNormal},
                          {reply.ERROR_NO_ENOUGH_ITEM, kMaterialsLacking}}))
      return;
    const Abilities before(*staffBean);
    renewSkill(*staffBean, userStaffSkill, reply.skill);
    // A rebirth has no table of materials by level. The one item passed by the caller is both what
    // is taken and what the show displays.
    takeMaterials({item});
    if (auto* show = showResultOf(staffBean, before)) show->startSkillUpgreade(item);
    UIHelp::showToast("技能重生成功");
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendStaffSkill_Use(const Ref<StaffBean>&, const Ref<UserStaffSkill>& userStaffSkill,
                        std::function<void(const List<float>&)> callObj) {
  const auto request = requestAboutSkill<X10309Request>(userStaffSkill->staffUid, userStaffSkill->templateId);
  ask(request, [=](X10309Response& reply) {
    const bool used = accepted(reply, {{reply.ERROR_NO_STAFF, kGirlUnknown},
                                       {reply.ERROR_NO_SKILL, kSkillUnknown},
                                       {reply.ERROR_NOT_ACTIVE_SKILL, kNotNormal},
                                       {reply.ERROR_CD_IS_NOT_OVER, kSkillAtTop}});
    // The end of the cooldown is also stored when the request is refused because the cooldown
    // still runs, which corrects a local time that was out of step. After other errors the stored
    // time stays as it was.
    if (used || reply.code == reply.ERROR_CD_IS_NOT_OVER) userStaffSkill->setNextCDOverTime(reply.nextCDOverTime);
    // The callback is reached after a refusal too, and then gets a null list. It must check for
    // that before it reads the numbers.
    callBack(callObj, used ? reply.randomList : nullptr);
  });
}

// ---- skills for fights, and the weapon

void sendStaffSkill_LvUpgrade_Fight(const List<Ptr<Train_MaterialItem>>& matList, const Ref<StaffBean>& staffBean,
                                    int skillindex, callbackInt callInt) {
  const auto request = make<X10329Request>();
  request->staffUid = staffBean->getUid();
  request->skillIndex = skillindex;
  const Ref<RewardBean> shown = materialToShow(matList);
  ask(request, [=](X10329Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "店员战斗等级不足"}})) return;
    const Abilities before(*staffBean);
    // The same index selects the skill in the request, in this array and in the table of materials
    // below.
    staffBean->bean->fightSkillLevel[skillindex] = reply.skillLevel;
    UIHelp::showToast("技能升级到" + UIUntils::levelText(reply.skillLevel));
    // Must follow the new skill level, which enters into the fight power, and precede the
    // callback, so that a page redrawn there shows the new value.
    staffBean->renewFightPower();
    // The argument is the level before the rise: when the reply says 5, the materials for 4 are
    // taken.
    takeMaterials(StaffFightDef::getLvUpgradeMaterial(staffBean->def->StaffFightID, skillindex, reply.skillLevel - 1));
    callBack(callInt, Callback::SUCCESS);
    if (auto* show = showResultOf(staffBean, before)) show->startSkillUpgreade(shown);
  });
}

void sendStaffWeapon_LvUpgrade(const List<Ptr<Train_MaterialItem>>&, const Ref<StaffBean>& staffBean, int nextlv,
                               callbackInt callInt) {
  const auto request = make<X10330Request>();
  request->staffUid = staffBean->getUid();
  // The request names the level aimed at instead of asking for one more. A request that no longer
  // fits the weapon can thus be refused, which is what ERROR_100 reports.
  request->targetLevel = nextlv;
  ask(request, [=](X10330Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "目标等级不符"}})) return;
    wire::updateInPlace(staffBean->bean->weapon, reply.weapon);
    staffBean->renewFightPower();
    UIHelp::showToast("武器升级到" + UIUntils::levelText(nextlv));
    // The row with the price is found by the level minus one, but the materials by the level
    // itself: for level 5 these are datas[4] and the argument 5.
    user->subCoins(FightWeaponLvDef::datas[nextlv - 1]->CostGold);
    takeMaterials(FightWeaponDef::getLvUpgradeMaterial(staffBean->getId(), nextlv));
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendStaffWeapon_RefreshHole(const Ref<StaffBean>& staffBean, const std::string& locks, callbackInt callInt) {
  const auto request = make<X10331Request>();
  request->staffUid = staffBean->getUid();
  request->holeLock = locks;
  ask(request, [=](X10331Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(staffBean->bean->weapon, reply.weapon);
    // The number of locked holes determines the coins: "0110" has two, so coinsToRefine gets 2.
    // The materials are looked up with the whole string instead.
    user->subCoins(FightWeaponDef::coinsToRefine(int(std::ranges::count(locks, '1'))));
    takeMaterials(FightWeaponDef::getRefreshMaterial(staffBean->getId(), locks));
    UIHelp::showToast("武器洗练成功！");
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
