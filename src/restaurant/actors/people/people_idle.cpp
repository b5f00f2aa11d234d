// Whether an event controls a person, and how she passes the time while none does.
#include "anim/skeleton/flourish.h"
#include "api/feedback.h"
#include "api/outcomes.h"
#include "api/staff.h"
#include "common/durations.h"
#include "defs/numbers/skills.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "player/user_bean.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/names/restaurant.h"

namespace game {

// ---- taking control, and releasing

void People::setPPSta(int state, const Ref<CTEvent>& event, bool clearpathflag) {
  ppsta = state;
  wasJustFreed = state == free;
  aista = released;
  if (clearpathflag) clearpath();
  setrun(false);
  nowevent = state == free ? nullptr : event;
  if (state == free)
    setpao(false, 0, 0);
  else
    setAIStyle(aik_astar);
}

// ---- speed and job

void People::setrun(bool runs) {
  runflag = runs;
  v = runs ? vbackup * 2 : vbackup;
}

static float paceOf(StaffBean& girl) {
  const auto rarity = float(StaffDef::getRareValue(girl.getId()));
  return float(girl.getSpeed(true)) / 200 + 1 + 0.25f * std::pow(rarity, 1.8f);
}

void People::resetv() {
  if (ppbean) v = paceOf(*ppbean);
}

void People::gaihang(int kind) {
  bigkind = kind;
  nextbigkind = -1;
  const UserStaff& record = *ppbean->getUserStaff();
  lastbigkind = kind == PPK_ERLOU && record.autoRest ? record.lastWorkType : -1;
  v = vbackup = paceOf(*ppbean);
  setSta(STA_STAND);
  putOffDozing();
  endFlourish(*this, Flourish::cooksInNoTime);
  if (kind == PPK_CHUSHI) {
    maplayer->jiajupeiren();
    if (havenewskillinuse(WorkSkill::instantCooking)) showFlourish(*this, Flourish::cooksInNoTime);
  }
  if (havenewskillinuse(WorkSkill::timedBoost))
    for (const int aura : {Flourish::bestSkillSparks, Flourish::bestSkillFloor}) showFlourish(*this, aura);
}

// ---- passing the time

void People::logic() {
  if (pauseflag) return;
  if (upflag) {
    ai120();
  } else {
    ++toulanrandomactiondelay;
    ++yaolingactiondelay;
    if (bigkind == PPK_ZHISHI || bigkind == PPK_FUWUYUAN || bigkind == PPK_CHUANDANYUAN) ai110();
    if (bigkind == PPK_CHUSHI && !toulantest(true)) yaolingtest(true);
  }
  if (emoTime >= 0 && --emoTime == 0) setEmo(0, ownFace);
  xglogic();
}

void People::ai110() {
  if (isBusy() || selectflag) return;
  ++randomactiondelay;
  if (aista == deciding)
    decideAtWork();
  else
    passTime(51, 51);
}

void People::ai120() {
  if (isBusy() || selectflag) return;
  if (aista != willPlay) return aista == deciding ? decideUpstairs() : passTime(66, 41);
  aista = pausing;
  maplayer->gotowan(ppbean, wankind);
}

// ---- on the ground floor. Girls of other players only stroll: too little is known about them for more

void People::decideAtWork() {
  constexpr int64_t loan = kHour;
  constexpr int fidgetPercent = 10, fidgetPause = 61;
  idleAs(standOrStroll());
  if (!maplayer->zijiflag || bigkind == PPK_ZHISHI) return;
  if (jielaideflag && bigkind == PPK_FUWUYUAN && jietime + loan < ServerTime::now()) return goHome();
  if (ppbean->getEnergy() < 1) return goToRest();
  if (usesDoorSkill() || toulantest(true) || yaolingtest(true)) return;
  if (Random::range(0, 100) >= fidgetPercent || randomactiondelay < fidgetPause || aista != willStand) return;
  randomactiondelay = yaolingactiondelay = 0;
  maplayer->addEvent(CTEvent::EID_RANDOM, this);
}

// Sends a tired girl to rest upstairs. A borrowed girl has no place there, so she waits until her hour is over.
void People::goToRest() {
  aista = willStand;
  if (jielaideflag || Posts::isFull(Posts::staffRoom) || !shangxialouflag) return;
  shangxialouflag = false;
  maplayer->addEvent(CTEvent::EID_SHANGLOU, this, nullptr, maplayer->getLouTi(), 0, 0, nullptr);
}

void People::goHome() {
  const Ref<StaffBean> girl = ppbean;
  const Ref<UserBean> host = maplayer->visitbean;
  aista = willStand;
  maplayer->delppformmap(girl);
  host->girls.clearTimeoutBorrowStaff();
  UIHelp::showToast(textOf(RestaurantText::borrowedGirlLeft));
  StaffScreen::delBorrowStaff(girl->getUid());
}

// Returns true if she calls guests by a skill that works by chance. In any case she may also use one of her work
// skills.
bool People::usesDoorSkill() {
  using namespace ChanceSkill;
  const bool isInGuestsWay = cellx == 27 || cellx == 28;  // the columns in which guests pass the house
  if (bigkind != PPK_CHUANDANYUAN || aista != willStand || !isInGuestsWay) return false;
  int guests = 0;
  if (haveskillcanuse(callsFourGuests))
    guests = 4;
  else if (haveskillcanuse(callsOneGuest))
    guests = 1;
  if (guests > 0) maplayer->addEvent(CTEvent::EID_SKILL, this, nullptr, nullptr, guests, 0, nullptr);
  for (const int skill : {WorkSkill::charmsTheStreet, WorkSkill::summonsGuest, WorkSkill::invitesTheStreet}) {
    if (!havenewskillcanuse(skill)) continue;
    maplayer->usenewskill(this, skill, nullptr);
    NetSender::sendUseNewSkill(ppbean->getUid(), skill, false, nullptr);
    aista = standing;
    break;
  }
  return guests > 0;
}

// ---- upstairs

// Returns a random group of furniture, from 1 to 3.
static int drawKindOfPlay() {
  const int drawn = Random::range(0, 100);
  if (drawn <= 30) return 1;
  return drawn <= 70 ? 2 : 3;
}

void People::decideUpstairs() {
  const bool wantsToWork = ppbean && ppbean->getEnergy() >= ppbean->getEnergyLimit() && lastbigkind != -1;
  if (Random::range(0, 100) >= 50 && !erloupaovisible && !wantsToWork) {
    wankind = drawKindOfPlay();
    return idleAs(willPlay);
  }
  idleAs(standOrStroll());
  if (!wantsToWork || bigkind != PPK_ERLOU || !maplayer->zijiflag || !shangxialouflag) return;
  if (Posts::isFull(Posts::restaurant)) return;
  shangxialouflag = false;
  maplayer->addEvent(CTEvent::EID_UPCHUMEN, this, nullptr, maplayer->getMen(true));
}

}  // namespace game
