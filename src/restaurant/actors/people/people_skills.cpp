// What a girl's skills do in the restaurant. These functions neither tell the server nor change the player's record:
// `NetSender::sendUseNewSkill` does that.
#include "defs/numbers/skills.h"
#include "defs/reading/cells.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/beans/tasks/takeout.h"
#include "model/girls/staff_bean.h"
#include "player/bean_instance.h"
#include "player/timed_jobs.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/skill_request.h"

namespace game {

namespace skill_use {

using enum FightXiaoGuo::Gain::Icon;

void showValue(Role& on, int icon, int value) { on.addxg(FightXiaoGuo::valueBubble, icon, value); }

// The face is set for Role::forever, where talking sets one only for as long as the bubble lasts.
void markAsLured(People& guest, int face) {
  guest.addxg(FightXiaoGuo::skeleton, Flourish::smitten, 0);
  guest.setEmo(Role::forever, face);
}

// Copies the matching events into a list of its own, so an effect can walk the result even if its
// calls add to or remove from eventlist meanwhile.
List<Ref<CTEvent>> eventsOf(const People& girl, int kind) {
  List<Ref<CTEvent>> found;
  for (const Ref<CTEvent>& event : girl.maplayer->eventlist)
    if (event->eid == kind) found.add(event);
  return found;
}

// ---- effects of the skills

void boost(People& girl, int skill) {
  // Shows bubbles only. With value 0 at 5 and value 1 at 2, she gets -5 for energy, then 2 for
  // each of cooking, speed and charm.
  const int cost = girl.getnewskillcanusenum(skill, 0);
  const int hours = girl.getnewskillcanusenum(skill, 1);
  showValue(girl, energy, -cost);
  for (const int value : {cooking, speed, charm}) showValue(girl, value, hours);
}

void finishAllCooking(People& girl, int) {
  for (const Ref<CTEvent>& event : eventsOf(girl, CTEvent::EID_ZUOCAI)) {
    // Null if the event has no furniture, the furniture has no task, or the task is of another
    // kind. Such events are skipped.
    auto* job = event->jjfrom ? dynamic_cast<CookingTask*>(event->jjfrom->task.get()) : nullptr;
    if (!job) continue;
    // Moves the end of the task to the present and leaves the completion itself to whatever checks
    // finishTime.
    job->finishTime = ServerTime::now();
    if (event->pp) showFlourish(*event->pp, Flourish::doneAtOnce);
  }
}

void offerCombos(People& girl, int) {
  for (const Ref<CTEvent>& meal : eventsOf(girl, CTEvent::EID_CHI)) meal->lijicomboflag = true;
}

void refreshCooks(People& girl, int) {
  for (const Ptr<People>& cook : girl.maplayer->pplist) {
    if (cook->bigkind != People::PPK_CHUSHI) continue;
    showValue(*cook, energy, 0);
    showFlourish(*cook, Flourish::refreshed);
  }
}

void hurryMeals(People& girl, int skill) {
  constexpr float ticksOfMeal = 645;
  for (const Ref<CTEvent>& meal : eventsOf(girl, CTEvent::EID_CHI)) {
    if (!meal->isEating()) continue;
    if (meal->jjfrom && meal->jjfrom->pp) meal->jjfrom->pp->setkuangchi(true);
    // The skill's value scales the length of a whole meal, not of what is left of it: 0.2 takes
    // off 0.2 * 645 = 129 ticks however long the guest has been eating. The wait can drop below
    // zero.
    meal->chiwaittime -= girl.getnewskillcanusenumF(skill, 0) * ticksOfMeal;
    meal->cuichiflag = true;
  }
}

void fillAllSeats(People& girl, int) { girl.maplayer->guests.addGKMan(); }

void inviteTheStreet(People& girl, int) {
  // Either event may have no guest set, hence the null test.
  const auto lure = [](const Ptr<People>& guest) {
    if (!guest) return;
    guest->visit.zhongjiflag = true;
    markAsLured(*guest, People::smitten);
  };
  // In a leaflet event the guest is expp, while in an entering event it is pp. Guests past the
  // door are left alone.
  for (const Ref<CTEvent>& event : eventsOf(girl, CTEvent::EID_FADAN)) lure(event->expp);
  for (const Ref<CTEvent>& event : eventsOf(girl, CTEvent::EID_JINMEN))
    if (event->isOnWayToDoor()) lure(event->pp);
}

void summonGuest(People& girl, int) { girl.maplayer->guests.addGKSK(&girl, 1); }

void clearAllTables(People& girl, int) {
  for (const Ref<CTEvent>& event : eventsOf(girl, CTEvent::EID_SHOUSHI)) event->shoushibyplayer2(&girl);
}

// ---- which skill does what

struct Use {
  std::vector<int> skills;
  // The `Action` of the skill's row. A skill that isn't listed here has the same effect as the one with the same
  // action.
  int action;
  // Shown in this order, before the effect runs.
  std::vector<int> flourishes;
  // Null for a skill that has only its flourishes here.
  void (*effect)(People& girl, int skill) = nullptr;
};
// An entry with this value leaves skillindex untouched and is found by its skill number alone, so
// a row whose Action is -1 can't match it by accident.
constexpr int keepsPose = -1;

using namespace WorkSkill;
using F = Flourish;
const Use uses[] = {
    {{timedBoost}, keepsPose, {F::allStrength, F::bestSkillSparks, F::bestSkillFloor}, boost},
    {{finishesCooking}, keepsPose, {F::timeIsUp}, finishAllCooking},
    {{instantCooking}, keepsPose, {F::cooksInNoTime}},
    {{hurriesDeliveries}, 127, {F::luckyBell}},
    {{offersCombos}, 128, {F::onceMore}, offerCombos},
    {{refreshesCooks, refreshesCooksToo}, 129, {F::cheering}, refreshCooks},
    {{hurriesMeals}, 130, {F::appetite}, hurryMeals},
    {{fillsSeats, fillsSeatsToo}, 132, {F::fullHouseFloor, F::fullHouseCall}, fillAllSeats},
    {{findsPresents}, 131, {F::wellDone}},
    {{luresPassersBy}, 134, {F::irresistible, F::irresistibleFloor}},
    {{suppliesAnOrder}, 141, {F::expressDelivery}},
    {{charmsTheStreet}, 148, {F::leafletsEverywhere}},
    {{21}, 149, {F::goodWord}},
    {{22}, 150, {F::petals}},
    {{ringsTheBell}, 135, {F::moneyAtFeet}},
    {{endsExplorations}, 137, {F::find}},
    {{callsACrowd}, 138, {F::present}},
    {{invitesTheStreet}, 139, {F::darling}, inviteTheStreet},
    {{stocksTheLimitShop}, 142, {F::find}},
    {{}, 143, {}},
    {{summonsGuest}, 144, {F::handInHand}, summonGuest},
    {{opensTheTownStall}, 145, {F::idea, F::whirlOfStars}},
    {{}, 146, {}},
    {{clearsTables}, 151, {F::springCleaning}, clearAllTables},
};

// The first entry that fits by skill or by action wins, so the order of the table matters if a
// skill is listed in one entry and its row has the action of an earlier one. An unlisted skill
// with action 130, for example, gets hurryMeals.
const Use* useOf(int skill, int action) {
  for (const Use& use : uses)
    if (std::ranges::count(use.skills, skill) > 0 || (use.action != keepsPose && use.action == action)) return &use;
  return nullptr;
}

// Returns a value of a skill that works by chance, or none if the girl doesn't have it. Value 0 is the chance in
// percent, value 1 the amount.
std::optional<float> valueOfChanceSkill(const Ref<StaffBean>& girl, int skill, int index) {
  const auto row = rowById(Staff_SkillDef::datas, skill);
  if (!girl || !row) return {};
  // The number depends on the level at which she holds the skill, so it has to be looked up
  // through her own list.
  for (const Ref<UserStaffSkill>& held : girl->getUserStaff()->skills)
    if (held->templateId == skill) return Staff_SkillBean::getValueF(row->getLvProperty(held->skillLevel), index);
  return {};
}

}  // namespace skill_use

// ---- skills that work by chance

bool People::haveskillcanuse(int skill) {
  // Each call draws a new random number, so a caller should ask once per occasion and keep the
  // answer. With a chance of 30, a draw of 29 succeeds and 30 fails.
  const auto percent = skill_use::valueOfChanceSkill(ppbean, skill, 0);
  return !isVisiting() && percent && *percent > float(Random::range(0, 100));
}

// Gives the amount without drawing for the chance. It is 0 if she doesn't hold the skill.
int People::getskillcanusenum(int skill) { return toInt(skill_use::valueOfChanceSkill(ppbean, skill, 1).value_or(0)); }

void People::setskillxg(int skill) {
  using namespace skill_use;
  // Indexed by the icon, so cooking, speed and charm must remain 0, 1 and 2 in this order.
  constexpr int trainingSkills[] = {ChanceSkill::trainsCooking, ChanceSkill::trainsSpeed, ChanceSkill::trainsCharm};
  for (const int value : {cooking, speed, charm}) {
    if (skill != trainingSkills[value]) continue;
    addxg(FightXiaoGuo::skeleton, Flourish::grown, 0);
    addxg(FightXiaoGuo::valueBubble, value, 1);
  }
  if (skill != ChanceSkill::luresAll) return;
  markAsLured(*this, glad);
  visit.spflag = true;
}

// Has the same result as luresAll in setskillxg, but with face 1.
void People::setbijin() {
  skill_use::markAsLured(*this, 1);
  visit.spflag = true;
}

// ---- work skills

// False for a borrowed girl, whom the server doesn't know here, and in another player's restaurant, whose girls use
// their skills when that player is at home.
bool People::havenewskillcanuse(int skill) {
  if (!maplayer->loadingover || !maplayer->zijiflag || !ppbean || jielaideflag) return false;
  // The flag belongs to the class and not to a single order, so while it is set no girl can use
  // this skill.
  if (skill == WorkSkill::suppliesAnOrder && PomTakeoutOrderItemBean::useskillflag) return false;
  return ppbean->havenewskillcanuse(skill);
}

bool People::havenewskillinuse(int skill) { return ppbean && ppbean->havenewskillinuse(skill); }
// Without a ppbean the value is 0, which makes an effect such as hurryMeals take nothing off.
int People::getnewskillcanusenum(int skill, int index) {
  return ppbean ? ppbean->getnewskillcanusenum(skill, index) : 0;
}
float People::getnewskillcanusenumF(int skill, int index) {
  return ppbean ? ppbean->getnewskillcanusenumF(skill, index) : 0;
}

void People::usenewskill(int skill) {
  using namespace skill_use;
  const auto row = rowById(Skill_workDef::datas, skill);
  if (!row) return Log::warnMissing("work skill " + std::to_string(skill));
  const Use* use = useOf(skill, row->Action);
  // A skill without an entry in the table still gets its pose from the row. Only the keepsPose
  // entries leave the current one.
  if (!use || use->action != keepsPose) skillindex = row->Action;
  if (!use) return;
  for (const int flourish : use->flourishes) showFlourish(*this, flourish);
  if (use->effect) use->effect(*this, skill);
}

Routine People::addxgyibu(int skill) {
  using namespace skill_use;
  constexpr int summoning = 144;
  if (skill == summoning) {
    co_await seconds(1);
    summonGuest(*this, skill);
  }
  if (skill != WorkSkill::timedBoost) co_return;
  for (int value = cooking; value <= charm; ++value) {
    // The bubbles follow one another 0.4, 0.7 and 1.0 seconds after the start. The loop relies on
    // the three icons being consecutive.
    co_await seconds(value == cooking ? 0.4 : 0.3);
    addxg(FightXiaoGuo::valueBubble, value, getnewskillcanusenum(skill, 0));
  }
}

void People::diaoqian(int counter, int amount) {
  Log::write(Log::normal, "qian============" + std::to_string(amount));
  // Other counters are logged but show nothing. The test needs coins and praise to be the ends of
  // one unbroken range.
  if (counter >= FightXiaoGuo::coins && counter <= FightXiaoGuo::praise)
    maplayer->addXG(FightXiaoGuo::reward, counter, 0, this, nullptr, 0, amount);
}

// ---- while a girl has nothing to do

// Waits for a random time before the next try, so that the girls don't fall asleep together.
void People::putOffDozing() {
  constexpr int mostTicks = 500;
  // A negative start lengthens the wait: from -200 the counter has to rise by 2001 to reach the
  // 1801 that toulantest asks for.
  toulanrandomactiondelay = -Random::range(0, mostTicks);
}

bool People::toulantest(bool) {
  constexpr int awakeAbove = 60, ticksBetweenTries = 1801;
  // Leaves the counter as it is, so a girl who was busy when her time came is tested again at the
  // next call.
  if (toulanrandomactiondelay < ticksBetweenTries || isBusy() || selectflag || sta != STA_STAND) return false;
  if (maplayer->partyflag || ppbean->getEnergy() > awakeAbove || havenewskillcanuse(WorkSkill::moreEnergy))
    return false;
  // The chance in percent falls steeply as energy rises: 3000 / 100 = 30 at energy 0, and about
  // 3000 / 263 = 11 at energy 20.
  const bool dozes = Random::range(0, 100) < toInt(3000 / (std::pow(double(ppbean->getEnergy()), 1.7) + 100));
  // Restarts the wait whatever the outcome. Otherwise a girl who stayed awake would draw again at
  // every call and soon fall asleep.
  putOffDozing();
  if (dozes) maplayer->addEvent(CTEvent::EID_TOULAN, this);
  return dozes;
}

bool People::yaolingtest(bool) {
  constexpr int ticksBetweenTries = 901;
  if (selectflag || maplayer->partyflag || yaolingactiondelay < ticksBetweenTries) return false;
  // Reset before the skills are looked at, so a girl who has neither of them ready also waits for
  // another 901 ticks.
  yaolingactiondelay = 0;
  // At most one skill is requested per try, and the bell goes first.
  for (const int skill : {WorkSkill::ringsTheBell, WorkSkill::findsPresents}) {
    if (!havenewskillcanuse(skill)) continue;
    requestSkill(this, skill, false);
    return true;
  }
  return false;
}

// ---- a girl's abilities

bool People::havetrainnum() const {
  return std::ranges::any_of(trainzhi, [](int points) { return points > 0; });
}

// A visiting girl passes without a look at her ppbean. A cost above the girl's limit is refused
// before ppbean is asked, so showToast has no influence in that case.
bool People::isEnergyEnough(float energyCost, bool showToast) {
  return isVisiting() ||
         (energyCost <= float(ppbean->getEnergyLimit()) && ppbean->isEnergyEnough(energyCost, showToast));
}

float People::getshoutime() {
  constexpr float ticksASecond = 30;
  if (!ppbean) return ticksASecond;
  // Seconds, shorter with speed and longer with rarity. Speed 640 and rare value 2 give 5 - 2 + 1
  // = 4 seconds, or 120 ticks. Very fast girls are held at one second, or 30 ticks.
  const float time = 5 - float(ppbean->getSpeed(true)) / 320 + float(StaffDef::getRareValue(ppbean->getId()) / 2);
  return std::max(time, 1.f) * ticksASecond;
}

// ---- afterimages. One that has faded is reused

void People::addXG(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, int delayIndex, int amount) {
  // A reused image is already in fxglist and keeps its node, so it only has to be started again.
  for (const Ptr<FightXiaoGuo>& image : fxglist)
    if (image && image->over) return image->iinit(kind, subKind, otherKind, from, to, false, delayIndex, amount);
  FightXiaoGuo* image = newPrefab<FightXiaoGuo>("vxiaoguo");
  // The new image becomes a sibling of the node of `from`, which therefore must not be null here.
  image->create(0, maplayer.get(), from->node->parent());
  image->iinit(kind, subKind, otherKind, from, to, false, delayIndex, amount);
  fxglist.add(image);
}

void People::delcanying() {
  for (const Ptr<FightXiaoGuo>& image : fxglist)
    if (image) destroy(image->node.get());
  // The entries must go together with their nodes, or addXG would try to reuse a destroyed image.
  fxglist.clear();
}

}  // namespace game
