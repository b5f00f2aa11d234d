#include "restaurant/events/ct_event.h"

#include "common/durations.h"
#include "requests/client_helper.h"
#include "restaurant/events/event_helpers.h"

namespace game {

CTEvent::CTEvent(MapLayer* maplayer) : maplayer(maplayer) {}

void CTEvent::iinit(int id, Ptr<People> person, Ptr<JiaJu> from, Ptr<JiaJu> to, int dishId, float wait,
                    Ptr<People> other) {
  eid = id;
  sta = STA_BEGIN;
  runsta = combo = 0;
  pp = person;
  expp = other;
  jjfrom = from;
  jjto = to;
  caiid = dishId;
  waittime = wait;
  if (pp) pp->nowevent = Ref<CTEvent>(this);
  if (expp) expp->nowevent = Ref<CTEvent>(this);
  if (eid == EID_WAN) jjto->jjsta = JiaJu::inUse;
  if (isStoveJob()) jjfrom->nowevent = Ref<CTEvent>(this);  // at once, so that no second job is put on the stove
  if (eid == EID_GANKE) sendAway();
}

void CTEvent::logic() {
  if (sta == STA_END) return;
  if (isJobRunning() && std::exchange(isOutdated, false)) return maplayer->resumeStove(jjfrom->jjbean->uid);
  switch (eid) {
    case EID_JINMEN: return comeToDoor();
    case EID_FADAN: return eid_fadan_logic();
    case EID_DENGWEI: return chooseSeat();
    case EID_LIULAN: return lookRound();
    case EID_LINGWEI: return eid_lingwei_logic();
    case EID_WMJINMEN: return buyToGo();
    case EID_XIADAN: return order();
    case EID_DENGCAI: return waitForDish();
    case EID_SHANGCAI: return eid_shangcai_logic();
    case EID_CHI: return eid_chi_logic();
    case EID_SONGKE: return leave();
    case EID_SHOUSHI: return eid_shoushi_logic();
    case EID_ZUOCAI: return eid_zuocai_logic();
    case EID_ZUOCAI2: return research();
    case EID_ZHUANHANG: return changeJob();
    case EID_SHANGLOU: return climbStairs();
    case EID_UPJINMEN: return enterStaffRoom();
    case EID_UPCHUMEN: return leaveStaffRoom();
    case EID_XIALOU: return comeDownstairs();
    case EID_WAN: return eid_wan_newlogic();
    case EID_SKILL: return callGuests();
    case EID_SKILL2: return eid_skill2_logic();
    case EID_RUNTO: return runToCell();
    case EID_HEYAO: return drink();
    case EID_RANDOM: return fidget();
    case EID_ZHAOHU: return greet();
    case EID_SHUPIAN: return eatCrisps();
    case EID_FENGJING:
    case EID_BIANDANG:
    case EID_WANJI: return passTime();
    case EID_TOULAN: return doze();
    case EID_DIAO: return land();
    case EID_WENTI: return askQuestion();
  }
}

void CTEvent::dropReferences() {
  maplayer = nullptr;
  pp = expp = nullptr;
  jjfrom = jjto = nullptr;
}

bool CTEvent::lastsByItself() const {
  if (eid == EID_SHOUSHI) return isBeginning();  // a table that waits for a waitress holds up nobody
  return isStoveJob() || eid == EID_WAN || eid == EID_TOULAN;
}

// ---- helpers for all kinds

bool CTEvent::stands() const { return pp->sta == Role::STA_STAND; }
void CTEvent::takeControl(bool clearPath) { pp->setPPSta(People::busy, Ref<CTEvent>(this), clearPath); }

void CTEvent::releasePerson(bool clearPath) {
  if (pp) pp->setPPSta(People::free, Ref<CTEvent>(this), clearPath);
}

Ref<CTEvent> CTEvent::begin(int id, Ptr<People> who, Ptr<JiaJu> from, Ptr<JiaJu> to, int dishId) const {
  return maplayer->addEvent(id, who, from, to, dishId, 0, nullptr);
}

// Sends a guest away after the room was rearranged. Tables may have other chairs by now, so this uses the chair that
// her table had before.
void CTEvent::sendAway() {
  end();
  if (!pp) return;
  if (const Ptr<JiaJu> chair = jjfrom ? jjfrom->tabledechairconfigqian : nullptr) {
    chair->setzuopp(false, nullptr);
    chair->setcaipao(false, -1);
    chair->pp = nullptr;
  }
  pp->sitflag = false;
  pp->setActive(true);
  placeOn(*pp, JiaJu::chushengpointarray.at(size_t(anyStreetEnd())));
  pp->over = true;
  if (!jjfrom) return;
  jjfrom->pp = nullptr;
  jjfrom->zzreset();
}

// ---- replies

callbackInt CTEvent::awaitReply(int onSuccess, int onRefusal, std::function<void()> afterSuccess) {
  waitForReply(onRefusal);
  return [=, event = Ref<CTEvent>(this), request = ++requests](int code) {
    if (!event->maplayer || event->sta == STA_END) return;
    if (event->runsta != waitsForReply || event->requests != request) return;
    event->runsta = code == Callback::SUCCESS ? onSuccess : onRefusal;
    if (code == Callback::SUCCESS && afterSuccess) afterSuccess();
  };
}

void CTEvent::waitForReply(int stepWithoutIt) {
  runsta = waitsForReply;
  stepWithoutReply = stepWithoutIt;
  awaited = NettyCallback::callbackIndex;
  replyDue = 0;
}

// A reply always arrives, however late, but for some codes no callback is called. If the reply has arrived and none was
// called for a while, the event goes on as after a refusal.
void CTEvent::watchReply() {
  static constexpr int64_t patience = kMinute;
  if (!isWaitingForReply()) return;
  if (replyDue == 0 || ClientHelper::getInstance()->firstUnanswered() <= awaited)
    replyDue = Clock::now() + patience;
  else if (Clock::now() > replyDue)
    runsta = stepWithoutReply;
}

}  // namespace game
