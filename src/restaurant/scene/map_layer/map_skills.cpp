// What happens to a girl outside the kitchen: skills, potions, greetings, pastimes and pats.
#include "api/outcomes.h"
#include "api/progress.h"
#include "api/staff.h"
#include "defs/numbers/skills.h"
#include "defs/rows/skills.h"
#include "defs/server_time.h"
#include "engine/values/numbers.h"
#include "model/girls/girl_care.h"
#include "player/timed_jobs.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/mao.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/skill_request.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/ui_feedback.h"

namespace game {

static Ref<PomStaffSkill> activeSkillOf(const StaffBean& girl) {
  return girl.getUserStaff()->getSkillsNew(UserStaff::SKILL_ACTIVE);
}

static bool isGreeting(const People& girl) { return girl.nowevent && girl.nowevent->eid == CTEvent::EID_ZHAOHU; }

// Returns the bed or sofa that draws the girl at the moment, or null.
static JiaJu* pieceHolding(const People& girl) {
  return girl.bigkind == People::PPK_ERLOU && girl.isBusy() && !girl.visible ? girl.jiarenjiaju.get() : nullptr;
}

// ---- skills

void MapLayer::zhudongjineng(const Ref<StaffBean>& staff) {
  constexpr int anyJob = -1;
  const Ref<PomStaffSkill> skill = activeSkillOf(*staff);
  if (!skill) return;
  const int job = Skill_workDef::datas[skill->templateId]->Position;
  if (job != anyJob && job != staff->getWorkType()) return UIHelp::showToast("技能职位不符");
  if (ServerTime::now() < skill->nextCDOverTime) return UIHelp::showToast("技能冷却中");
  useppskill(getFuWuYuanByUid(staff->getUid()), skill->templateId);
}

void MapLayer::zhudongjineng(Ptr<People> figure) {
  if (const Ref<PomStaffSkill> skill = activeSkillOf(*figure->ppbean)) useppskill(figure, skill->templateId);
}

void requestSkill(Ptr<People> girl, int skillId, bool byHand) {
  NetSender::sendUseNewSkill(girl->ppbean->getUid(), skillId, byHand, [=](bool used, const RewardList& rewards) {
    if (!used) return;
    const RewardList presents = WorkSkill::bringsPresents(skillId) ? rewards : RewardList();
    girl ? girl->maplayer->usenewskill(girl, skillId, presents) : NotifyMessage::showPresents(presents);
  });
}

// `figure` is null while the girl is a cat. She can't use the skill then.
void MapLayer::useppskill(Ptr<People> figure, int skillId) {
  if (!figure || !figure->havenewskillcanuse(skillId)) return;
  if (skillId == WorkSkill::suppliesAnOrder) return usenewskill(figure, skillId, nullptr);
  requestSkill(figure, skillId, true);
}

void MapLayer::usenewskill(Ptr<People> figure, int skillId, const List<Ref<RewardBean>>& rewards) {
  if (skillId == WorkSkill::instantCooking || skillId == WorkSkill::finishesCooking || skillId == WorkSkill::timedBoost)
    return figure->usenewskill(skillId);
  const JiaJu* stove = figure->bigkind == People::PPK_CHUSHI ? figure->chushidechufang.get() : nullptr;
  if (!stove || !stove->task || stove->task->isFinished()) clearEventByPP(figure, false);
  addEvent(CTEvent::EID_SKILL2, figure, nullptr, nullptr, skillId)->skillrewards = rewards;
}

void MapLayer::usenewskill44(int64_t time) {
  const auto girl = firstRow(UserBean::own()->girls.staffList,
                             [](auto& one) { return one.havenewskillcanuse(WorkSkill::suppliesAnOrder); });
  if (girl) activeSkillOf(*girl)->nextCDOverTime = time;
}

void MapLayer::alleventuseskill(int skill) {
  using namespace ChanceSkill;
  for (const Ref<CTEvent>& event : eventlist) {
    if (skill == praiseOfAll || skill == greedOfAll) {
      if (event->isEating() && event->jjfrom->tabledechair) event->jjfrom->tabledechair->setskillxg(skill, 0);
    } else if (skill == luresAll) {
      if (event->eid == CTEvent::EID_FADAN && event->expp) event->expp->setskillxg(skill);
      if (event->isOnWayToDoor()) event->pp->setskillxg(skill);
    }
  }
}

// ---- potions

static void showPotionDrunk(MapLayer& map, People& girl, int amount) {
  if (!girl.isBusy()) {
    map.addEvent(CTEvent::EID_HEYAO, &girl, nullptr, nullptr, amount);
    return;
  }
  JiaJu* piece = pieceHolding(girl);
  (piece ? static_cast<Role&>(*piece) : girl).addxg(FightXiaoGuo::valueBubble, FightXiaoGuo::Gain::energy, amount);
  if (!piece && girl.selectflag) girl.setSta(People::STA_HEYAO);
}

void MapLayer::heyao(const List<int64_t>& staffUids, int amount) {
  for (const int64_t uid : staffUids) {
    if (People* girl = getFuWuYuan(uid)) showPotionDrunk(*this, *girl, amount);
    if (Mao* cat = getMao(uid)) cat->setSta2(Mao::STA_CHIYAO);
  }
}

// ---- greeting

void MapLayer::dazhaohu(Ptr<People> figure) { addEvent(CTEvent::EID_ZHAOHU, figure); }

// A greeting that hasn't begun yet ends as well, within its next two steps.
void MapLayer::budazhaohu(Ptr<People> figure) {
  for (const Ref<CTEvent>& event : eventlist) {
    if (event->eid == CTEvent::EID_ZHAOHU && event->pp == figure) event->endGreeting();
  }
}

// ---- upstairs

void MapLayer::xunlian(Ptr<JiaJu> furniture, int64_t uid) {
  People* girl = getFuWuYuan(uid);
  if (!girl || girl->bigkind != People::PPK_ERLOU) return;
  girl->clearpath();
  girl->walkto(nullptr, furniture);  // only to find out whether there is a path
  girl->clearpath();
  if (girl->zhaobudao) return;
  girl->gaihangtoxunlianjj = nullptr;
  furniture->pastime.pplaixunlian = nullptr;
  clearEventByPP(girl, false);
  addEvent(CTEvent::EID_WAN, girl, nullptr, furniture);
}

void MapLayer::gotowan(const Ref<StaffBean>& staff, int group) {
  constexpr int chanceOfFurniture = 70;
  constexpr int pastimes[] = {CTEvent::EID_FENGJING, CTEvent::EID_RANDOM, CTEvent::EID_BIANDANG, CTEvent::EID_WANJI};
  People* girl = staff ? getFuWuYuan(staff) : nullptr;
  if (!girl || Bubble::isShown(girl->shejiaopaopaintnode)) return;
  JiaJu* piece = getGongNengByType(group);
  if (piece && Random::range(0, 100) < chanceOfFurniture) return xunlian(piece, staff->getUid());
  addEvent(pastimes[Random::range(0, int(std::size(pastimes)))], girl);
}

// ---- pats on the head. One in ten minutes counts; more than that annoy the girl

static int feelingAboutPat(Role& girl, bool counts) {
  constexpr int fond = 4, firstOfMixed = 5, mixedFeelings = 5, fedUp = 7;
  if (counts) {
    girl.motounum = 0;
    return fond;
  }
  ++girl.motounum;
  return girl.motounum == 1 ? firstOfMixed + Random::range(0, mixedFeelings) : fedUp;
}

static void showPat(Role& patted, bool counts) {
  constexpr int bubbleTicks = 60, faceTicks = 50, contented = 11;
  const int feeling = feelingAboutPat(patted, counts);
  auto* girl = dynamic_cast<People*>(&patted);
  if (girl && girl->upflag) girl->seterloupao(false, -1);
  patted.setbiaoqingpao(true, Bubble::feelings, feeling, bubbleTicks);
  if (!girl) return dynamic_cast<Mao&>(patted).setSta2(Mao::STA_MOUTOU);
  if (JiaJu* piece = pieceHolding(*girl)) piece->setbiaoqingpao(true, Bubble::feelings, feeling, bubbleTicks);
  if (isGreeting(*girl)) girl->setSta(People::STA_MOTOU);
  girl->setEmo(faceTicks, counts ? contented : People::cross);
}

void MapLayer::motou(const Ref<StaffBean>& staff) {
  Role* patted = getMao(staff->getUid());
  if (!patted) patted = getFuWuYuan(staff->getUid());
  if (!patted || Bubble::isShown(patted->bqpaopaintnode)) return;
  const bool counts = ServerTime::now() - staff->getLastTouchHeadTime() > kPauseBetweenPats;
  const auto report = [&](int monitor) { NetSender::reportAction(monitor, 1, staff->getId()); };
  if (counts) NetSender::sendTouchHead(staff);
  showPat(*patted, counts);
  report(Monitor::pats);
  report(counts ? Monitor::welcomePats : Monitor::unwelcomePats);
}

}  // namespace game
