// What a girl's skills do in the restaurant. Whoever decides to use one tells the server; nothing here does.
#include "defs/reading/cells.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/beans/deeds/takeout.h"
#include "model/girls/staff_bean.h"
#include "model/player/timed_jobs.h"
#include "model/player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/actors/skills.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace skill_use {

enum Value { cooking, speed, charm, energy = 4 };  // the icons of rising numbers
constexpr int levelUp = 0, lured = 5;              // effects

void show(Role& on, int effect) { on.addxg2(FightXiaoGuo::skeleton, effect, 0); }
void showOnce(Role& on, int effect) { on.addxg(FightXiaoGuo::skeleton, effect, 0); }
void showValue(Role& on, int icon, int value, int turn) { on.addxg(FightXiaoGuo::valueBubble, icon, value, turn, 1); }

void markAsLured(People& guest, int face) {
  showOnce(guest, lured);
  guest.setEmo(Role::forever, face);
}

List<Ref<CTEvent>> eventsOf(const People& girl, int kind) {
  List<Ref<CTEvent>> found;
  for (const Ref<CTEvent>& event : girl.maplayer->eventlist)
    if (event->eid == kind) found.add(event);
  return found;
}

// ---- deeds

void boost(People& girl, int skill) {
  constexpr int64_t hour = 3600000;
  UserStaff& record = *girl.ppbean->getUserStaff();
  const int cost = girl.getnewskillcanusenum(skill, 0), hours = girl.getnewskillcanusenum(skill, 1);
  record.subEnergy(float(cost));
  record.skillBuffOverTime = UserBean::getCurrTimeMM() + hours * hour;
  record.skillBuffId = skill;
  record.skillBuffLevel = record.activeSkill->skillLevel;
  showValue(girl, energy, -cost, 2);
  for (const int value : {cooking, speed, charm}) showValue(girl, value, hours, 4 + value);
}

void finishAllCooking(People& girl, int) {
  for (const Ref<CTEvent>& event : eventsOf(girl, CTEvent::EID_ZUOCAI)) {
    auto* job = event->jjfrom ? dynamic_cast<CookingTask*>(event->jjfrom->task.get()) : nullptr;
    if (!job) continue;
    job->finishTime = UserBean::getCurrTimeMM();
    job->sequence->status = CookingSequence::DISH_DONE;
    if (event->pp) show(*event->pp, 53);
  }
}

void cookAtOnce(People& girl, int skill) {
  girl.ppbean->getUserStaff()->instantaneousCookingTimes = girl.getnewskillcanusenum(skill, 0);
}

void offerCombos(People& girl, int) {
  for (const Ref<CTEvent>& meal : eventsOf(girl, CTEvent::EID_CHI)) meal->lijicomboflag = true;
}

void refreshCooks(People& girl, int) {
  constexpr float plenty = 10000;
  for (const Ptr<People>& cook : girl.maplayer->pplist) {
    if (cook->bigkind != People::PPK_CHUSHI) continue;
    cook->ppbean->getUserStaff()->addEnergy(plenty);
    showValue(*cook, energy, 0, 0);
    show(*cook, 20);
  }
}

void hurryMeals(People& girl, int skill) {
  constexpr float ticksOfMeal = 645;
  for (const Ref<CTEvent>& meal : eventsOf(girl, CTEvent::EID_CHI)) {
    if (!meal->isEating()) continue;
    if (meal->jjfrom && meal->jjfrom->pp) meal->jjfrom->pp->setkuangchi(true);
    meal->chiwaittime -= girl.getnewskillcanusenumF(skill, 0) * ticksOfMeal;
    meal->cuichiflag = true;
  }
}

void fillAllSeats(People& girl, int) { girl.maplayer->addGKMan(); }

void lurePassersBy(People& girl, int) {
  const auto lure = [](const Ptr<People>& guest) {
    if (!guest) return;
    guest->zhongjiflag = true;
    markAsLured(*guest, People::smitten);
  };
  for (const Ref<CTEvent>& event : eventsOf(girl, CTEvent::EID_FADAN)) lure(event->expp);
  for (const Ref<CTEvent>& event : eventsOf(girl, CTEvent::EID_JINMEN))
    if (event->isOnWayToDoor()) lure(event->pp);
}

void summonGuest(People& girl, int) { girl.maplayer->addGKSK(&girl, 1); }

void clearAllTables(People& girl, int) {
  for (const Ref<CTEvent>& event : eventsOf(girl, CTEvent::EID_SHOUSHI)) event->shoushibyplayer2(&girl);
}

// ---- which skill does what

struct Use {
  std::vector<int> skills;
  int action;  // a skill that isn't listed does the same as those whose action it plays
  std::vector<int> effects;
  void (*deed)(People& girl, int skill) = nullptr;
};
constexpr int keepsHerPose = -1;

const Use uses[] = {
    {{34}, keepsHerPose, {37, 38, 39}, boost},
    {{17}, keepsHerPose, {26}, finishAllCooking},
    {{14}, keepsHerPose, {24}, cookAtOnce},
    {{18}, 127, {14}},
    {{4}, 128, {16}, offerCombos},
    {{8, 67}, 129, {19}, refreshCooks},
    {{10}, 130, {21}, hurryMeals},
    {{25, 69}, 132, {32, 33}, fillAllSeats},
    {{27}, 131, {35}},
    {{29}, 134, {36, 55}},
    {{44}, 141, {45}},
    {{48}, 148, {46}},
    {{21}, 149, {27}},
    {{22}, 150, {29}},
    {{30}, 135, {31}},
    {{37}, 137, {40}},
    {{40}, 138, {43}},
    {{41}, 139, {44}, lurePassersBy},
    {{47}, 142, {40}},
    {{}, 143, {}},
    {{57}, 144, {48}, summonGuest},
    {{58}, 145, {47, 51}},
    {{}, 146, {}},
    {{63}, 151, {50}, clearAllTables},
};

const Use* useOf(int skill, int action) {
  for (const Use& use : uses)
    if (std::ranges::count(use.skills, skill) > 0 || (use.action != keepsHerPose && use.action == action)) return &use;
  return nullptr;
}

// Value 0 is the chance in percent, value 1 the amount.
std::optional<float> valueOfChanceSkill(const Ref<StaffBean>& girl, int skill, int index) {
  const auto row = rowById(Staff_SkillDef::datas, skill);
  if (!girl || !row) return {};
  for (const Ref<UserStaffSkill>& held : girl->getUserStaff()->skills)
    if (held->templateId == skill) return Staff_SkillBean::getValueF(row->getLvProperty(held->skillLevel), index);
  return {};
}

bool isVisiting() { return BeanInstance::getInstance()->isVisiting; }

}  // namespace skill_use

// ---- skills of chance

bool People::haveskillcanuse(int k) {
  const auto percent = skill_use::valueOfChanceSkill(ppbean, k, 0);
  return !skill_use::isVisiting() && percent && *percent > float(Random::range(0, 100));
}

int People::getskillcanusenum(int k) { return toInt(skill_use::valueOfChanceSkill(ppbean, k, 1).value_or(0)); }

void People::setskillxg(int k) {
  using namespace skill_use;
  constexpr int trainingSkills[] = {0, 6, 11}, lures = 22;
  for (const int value : {cooking, speed, charm}) {
    if (k != trainingSkills[value]) continue;
    showOnce(*this, levelUp);
    addxg(FightXiaoGuo::valueBubble, value, 1);
  }
  if (k != lures) return;
  markAsLured(*this, glad);
  spflag = true;
}

void People::setbijin() {
  skill_use::markAsLured(*this, 1);
  spflag = true;
}

// ---- work skills

// The server doesn't know of a borrowed girl.
bool People::havenewskillcanuse(int k) {
  if (!maplayer->loadingover || !ppbean || jielaideflag) return false;
  if (k == FloorSkill::suppliesOrder && PomTakeoutOrderItemBean::useskillflag) return false;
  return ppbean->havenewskillcanuse(k);
}

bool People::havenewskillinuse(int k) { return ppbean && ppbean->havenewskillinuse(k); }
int People::getnewskillcanusenum(int k, int v) { return ppbean ? ppbean->getnewskillcanusenum(k, v) : 0; }
float People::getnewskillcanusenumF(int k, int v) { return ppbean ? ppbean->getnewskillcanusenumF(k, v) : 0; }

void People::usenewskill(int caiid) {
  using namespace skill_use;
  const auto row = rowById(Skill_workDef::datas, caiid);
  if (!row) return Log::missing("work skill " + std::to_string(caiid));
  const Use* use = useOf(caiid, row->Action);
  if (!use || use->action != keepsHerPose) skillindex = row->Action;
  if (!use) return;
  for (const int effect : use->effects) show(*this, effect);
  if (use->deed) use->deed(*this, caiid);
}

Routine People::addxgyibu(int caiid) {
  using namespace skill_use;
  constexpr int summoning = 144;
  if (caiid == summoning) {
    co_await seconds(1);
    summonGuest(*this, caiid);
  }
  if (caiid != WorkSkill::timedBoost) co_return;
  for (int value = cooking; value <= charm; ++value) {
    co_await seconds(value == cooking ? 0.4 : 0.3);
    addxg(FightXiaoGuo::valueBubble, value, getnewskillcanusenum(caiid, 0));
  }
}

void People::diaoqian(int k, int v) {
  Log::write(Log::normal, "qian============" + std::to_string(v));
  if (k >= FightXiaoGuo::coins && k <= FightXiaoGuo::praise)
    maplayer->addXG(FightXiaoGuo::reward, k, 0, this, nullptr, 0, v);
}

// ---- while she has nothing to do

bool People::toulantest(bool) {
  constexpr int awakeAbove = 60, ticksBetweenTries = 1801;
  if (toulanrandomactiondelay < ticksBetweenTries || ppsta == 1 || selectflag || sta != STA_STAND) return false;
  if (maplayer->partyflag || ppbean->getEnergy() > awakeAbove || havenewskillcanuse(FloorSkill::neverDozes))
    return false;
  const bool dozes = Random::range(0, 100) < toInt(3000 / (std::pow(double(ppbean->getEnergy()), 1.7) + 100));
  toulanrandomactiondelay = -Random::range(0, FloorSkill::dozeSpread);
  if (dozes) maplayer->addEvent(CTEvent::EID_TOULAN, this, nullptr, nullptr, -1, -1, nullptr);
  return dozes;
}

bool People::yaolingtest(bool) {
  constexpr int ticksBetweenTries = 901;
  if (selectflag || maplayer->partyflag || yaolingactiondelay < ticksBetweenTries) return false;
  yaolingactiondelay = 0;
  for (const int skill : FloorSkill::whenIdle) {
    if (!havenewskillcanuse(skill)) continue;
    maplayer->useppskill(this, skill);
    return true;
  }
  return false;
}

// ---- what she can do

bool People::havetrainnum() const {
  return std::ranges::any_of(trainzhi, [](int points) { return points > 0; });
}

bool People::isEnergyEnough(float energyCost, bool v) {
  return skill_use::isVisiting() ||
         (energyCost <= float(ppbean->getEnergyLimit()) && ppbean->isEnergyEnough(energyCost, v));
}

float People::getshoutime() {
  constexpr float ticksASecond = 30;
  if (!ppbean) return ticksASecond;
  const float time = 5 - float(ppbean->getSpeed(true)) / 320 + float(StaffDef::getRareValue(ppbean->getId()) / 2);
  return std::max(time, 1.f) * ticksASecond;
}

// ---- afterimages: one that has faded is used again

void People::addXG(int bk, int sk, int ok, Ptr<Role> rf, Ptr<Role> rt, int di, int da) {
  for (const Ptr<FightXiaoGuo>& image : fxglist)
    if (image && image->over) return image->iinit(bk, sk, ok, rf, rt, false, di, da);
  FightXiaoGuo* image = newPrefab<FightXiaoGuo>("vxiaoguo");
  image->create(0, maplayer.get(), rf->node->parent());
  image->iinit(bk, sk, ok, rf, rt, false, di, da);
  fxglist.add(image);
}

void People::delcanying() {
  for (const Ptr<FightXiaoGuo>& image : fxglist)
    if (image) destroy(image->node.get());
  fxglist.clear();
}

}  // namespace game
