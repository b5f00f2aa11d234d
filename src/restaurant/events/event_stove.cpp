// Cooking and research at the stove `jjfrom`. The server sets their times; taps and the kitchen's screens move them on.
#include "api/kitchen.h"
#include "api/research.h"
#include "defs/rules/cooking.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/storage_dish_bean.h"
#include "player/timed_jobs.h"
#include "restaurant/events/event_helpers.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/request_origin.h"

namespace game {

namespace {
struct Stove {
  enum { confirmed, tapped, emptied, cancelled, extraPortions = 99, hurried = 110, heatDue = 100'100 };
};
}  // namespace

// ---- called by taps, dialogs and replies

bool CTEvent::isHeatAwaited() const { return runsta == Stove::heatDue; }
bool CTEvent::isBeingCollected() const { return runsta == Stove::tapped || runsta == dialogOpen; }

void CTEvent::takeTap() {
  if (isWaitingForTap()) runsta = Stove::tapped;
}
void CTEvent::leaveDialog() {
  if (runsta == dialogOpen) waitForTap();
}

void CTEvent::showExtraPortions() { runsta = Stove::extraPortions; }
void CTEvent::waitForHeat() { waitForReply(jobRunning); }
void CTEvent::goOnCooking() {
  if (runsta != Stove::cancelled) runsta = jobRunning;
}
void CTEvent::finishBatch() { runsta = Stove::hurried; }
void CTEvent::openWhenDone() {
  openIfThere = unlessStale([this] { runsta = Stove::tapped; });
}
void CTEvent::giveUpBatch() { runsta = Stove::cancelled; }
void CTEvent::waitForCollecting() { waitForReply(waitsForTap); }
void CTEvent::emptyStove() { runsta = Stove::emptied; }
void CTEvent::endResearch() { runsta = Stove::confirmed; }

// ---- the beginning and the end of both

void CTEvent::holdStove() {
  jjfrom->jjsta = JiaJu::inUse;
  waittime = 0;
}

void CTEvent::putCookToWork() {
  jjfrom->zuocai(true, eid == EID_ZUOCAI2);
  run(jobRunning);
  if (!pp) return;
  pp->setDirectByJiaJu(*jjfrom);
  takeControl();
  pp->caiid = jjfrom->caiid;
  pp->setSta(People::STA_ZUOCAI);
}

// Releases the cook. By the time a finished job is taken off the stove, another event may control her.
void CTEvent::releaseCook() {
  if (!pp || (pp->nowevent && pp->nowevent.get() != this && runsta == Stove::emptied)) return;
  if (pp->sta != People::STA_SHANMEI && pp->sta != People::STA_SHANYOU) pp->setSta(Role::STA_STAND);
  releasePerson(false);
}

void CTEvent::clearStove() {
  jjfrom->zuocai(false, eid == EID_ZUOCAI2);
  jjfrom->wucai(0);
  jjfrom->jjsta = JiaJu::free;
  jjfrom->nowevent = nullptr;
  jjfrom->task = nullptr;
  jjfrom->storageDishBean = nullptr;
  end();
}

// ---- cooking

void CTEvent::eid_zuocai_logic() {
  if (isBeginning()) return beginCooking();
  watchReply();
  const Ref<CookingTask> task = jjfrom->task.as<CookingTask>();
  switch (runsta) {
    case Stove::extraPortions: runsta = Stove::heatDue; return;
    case Stove::heatDue: return maplayer->tiaowen100100(jjfrom);
    case jobRunning:
      if (!task)
        runsta = Stove::cancelled;
      else if (task->isFinished())
        NetSender::sendCookingIsComplete10907(
            task, awaitReply(Stove::confirmed, jobRunning, [stove = jjfrom] { Kitchen::closeTakeTempeDialog(stove); }));
      return;
    case Stove::confirmed:
      if (timeIsUp() && jjfrom->xglist.empty()) showCookedBatch();
      return;
    case Stove::hurried:
      if (!timeIsUp() || !jjfrom->xglist.empty()) return;
      showCookedBatch();
      jjfrom->setzuocaipao(true, BubbleIcon::dishDone);
      if (openIfThere && !maplayer->chuguicangkuyaoman(task->sequence)) openIfThere();
      return;
    case Stove::tapped:
      runsta = dialogOpen;
      UIHelp::showTakeTempeDialog(jjfrom.get());
      return;
    case Stove::emptied: {
      const int portions = jjfrom->storageDishBean->getSum();
      maplayer->addXG(FightXiaoGuo::flyingDish, jjfrom->caiid, 0, jjfrom, jjto, portions - 1, portions);
      return clearStove();
    }
    case Stove::cancelled: releaseCook(); return clearStove();
  }
}

void CTEvent::beginCooking() {
  if (jjfrom->isInUse()) return;
  holdStove();
  const Ref<CookingTask> task = jjfrom->task.as<CookingTask>();
  if (task && (task->isFinished() || task->sequence->status == CookingSequence::DISH_DONE)) {
    jjfrom->zuocai(false, /*isResearch=*/false);
    jjfrom->youcai(jjfrom->caiid);
    releasePerson(false);
    return run(waitsForTap);
  }
  putCookToWork();
  if (task) return;
  openWhenDone();
  NetSender::sendCooking(jjfrom, jjfrom->caibean, pp, 0, kComboRateOfBatch, false,
                         awaitReply(Stove::heatDue, Stove::cancelled), {});
}

void CTEvent::showCookedBatch() {
  const Ref<MenuDefBean> dish = MenuDef::datas[jjfrom->caiid];
  SoundEventer::play_dish_finish();
  NotifyMessage::showNotify(dish, filled(textOf(GeneralText::dishIsReady), dish->Name));
  releaseCook();
  jjfrom->zuocai(false, /*isResearch=*/false);
  jjfrom->youcai(jjfrom->caiid);
  waitForTap();
}

// ---- research

void CTEvent::research() {
  if (isBeginning()) return beginResearch();
  watchReply();
  const Ref<DishUpgradeTask> task = jjfrom->task.as<DishUpgradeTask>();
  switch (runsta) {
    case jobRunning:
      if (!task)
        runsta = Stove::emptied;
      else if (task->isFinished())
        confirmResearch();
      return;
    case Stove::confirmed:
      if (!timeIsUp()) return;
      jjfrom->zuocai(false, /*isResearch=*/true);
      jjfrom->youcai(jjfrom->caiid);
      releaseCook();
      waitForTap();
      [[fallthrough]];
    case waitsForTap:
      if (!task) runsta = Stove::emptied;
      return;
    case Stove::tapped:
      return NetSender::sendRemoveDishUpgradeSequence(jjfrom, task->sequence, awaitReply(Stove::emptied, waitsForTap));
    case Stove::emptied: releaseCook(); return clearStove();
  }
}

void CTEvent::beginResearch() {
  if (jjfrom->isInUse()) return;
  const Ref<DishUpgradeTask> task = jjfrom->task.as<DishUpgradeTask>();
  if (task && (task->isFinished() || task->sequence->isStateFinish())) {
    holdStove();
    jjfrom->youcai(jjfrom->caiid);
    releasePerson(false);
    return run(task->sequence->isStateFinish() ? waitsForTap : jobRunning);
  }
  if (!pp) return run(Stove::emptied);
  holdStove();
  putCookToWork();
  if (task) return;
  const DishBean& dish = *jjfrom->caibean;
  const auto job = make<DishUpgradeSequence>(0, dish.getId(), pp->ppbean->getUid(), jjfrom->jjbean->uid, dish.getStar(),
                                             ItemList(), ServerTime::now());
  NetSender::sendDishUpgrade(jjfrom, pp->ppbean, job, awaitReply(jobRunning, Stove::emptied));
}

void CTEvent::confirmResearch() {
  const auto done = [stove = jjfrom] {
    SoundEventer::play_dish_finish();
    stove->maplayer->clearmenu(stove);
  };
  NetSender::sendDishUpgradeIsComplete(jjfrom->task.as<DishUpgradeTask>(),
                                       awaitReply(Stove::confirmed, jobRunning, done));
}

}  // namespace game
