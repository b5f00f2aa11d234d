// Ordering, waiting, being served.
#include "defs/numbers/skills.h"
#include "defs/rows/skills.h"
#include "defs/server_time.h"
#include "model/player/blocks/storage.h"
#include "player/served_portions.h"
#include "player/storage_dish_bean.h"
#include "protocol/staff.h"
#include "restaurant/events/event_helpers.h"
#include "ui/core/ui_feedback.h"

namespace game {

Ref<StorageDishBean> MapLayer::getChuGuiCai(int dishId) {
  const List<Ref<StorageDish>> stock = gameData->storageBlock->container;
  const auto portion = make<StorageDishBean>();
  portion->storageBean = firstRow(stock, [&](auto& dish) { return dish.id == dishId && dish.getSum() > 0; });
  if (!portion->storageBean) portion->storageBean = stock[Random::range(0, stock.size())];
  portion->dishBean = visitbean->kitchen.getDish(portion->storageBean->id);
  return portion;
}

void CTEvent::giveUp(Ptr<JiaJu> table, int popularityLost) {
  end();
  begin(EID_SONGKE, table->pp, table, nullptr, unserved);
  table->zzreset();
  flyFrom(*table, FightXiaoGuo::popularity, -popularityLost);
}

// Returns false if all waitresses are too tired or have gone upstairs, or if there are none.
static bool isWaitressOnDuty(const MapLayer& map) {
  return firstActor(map.pplist, [](People& girl) {
    return girl.bigkind == People::PPK_FUWUYUAN && !girl.upflag && girl.isEnergyEnough(0, false);
  });
}

// Says why guests leave if no waitress is on duty, once a minute at most.
static void explainIfNobodyServes(const MapLayer& map) {
  static constexpr int64_t pause = 60'000;
  static int64_t lastTime = 0;
  if (!map.zijiflag || isWaitressOnDuty(map) || std::abs(ServerTime::now() - lastTime) < pause) return;
  lastTime = ServerTime::now();
  UIHelp::showToast("没有服务生招呼，客人走掉了");
}

// ---- the order: `jjfrom` is the table

namespace {
struct Ordering {
  enum { toTable, noting, answering = 3, listening = 12 };
};
}  // namespace

void CTEvent::order() {
  if (isBeginning()) {
    waitForWaitress();
    if (pp) run(Ordering::answering);
    return;
  }
  if (runsta == Ordering::listening) {
    if (jjfrom->pp->sta != People::STA_ZUO) return;
    pp->setSta(People::STA_JICAI);
    runsta = Ordering::noting;
    return;
  }
  if (!stands()) return;
  switch (runsta) {
    case Ordering::answering:
      jjfrom->pp->setSta(People::STA_ZUO);
      pp->walkto(nullptr, jjfrom);
      runsta = Ordering::toTable;
      return;
    case Ordering::toTable:
      pp->setDirectByJiaJu(*jjfrom);
      reportService(*pp, StaffServiceRequest::ACT_SERVICE_ORDER);
      runsta = Ordering::listening;
      return;
    case Ordering::noting: return noteOrder();
  }
}

void CTEvent::waitForWaitress() {
  static constexpr int frownsAt = 700, patience = 800, popularityLost = 5;
  pp = maplayer->getFuWuYuan();
  if (pp) {
    pp->setDirectByJiaJu2(*jjfrom);
    takeControl();
    pp->setSta(People::STA_HUIYING);
    waittime = patience;
  } else if (++waittime == frownsAt) {
    jjfrom->pp->setEmo(Role::forever, People::impatient);
  } else if (waittime > patience) {
    jjfrom->tabledechair->setcaipao(false, caiid);
    giveUp(jjfrom, popularityLost);
    explainIfNobodyServes(*maplayer);
  }
}

void CTEvent::noteOrder() {
  static constexpr int complaintTicks = 160;
  jjfrom->tabledechair->setcaipao(false, caiid);
  finish();
  begin(EID_DENGCAI, nullptr, nullptr, jjfrom, caiid);
  if (maplayer->getHuoJiaHavePath(*pp)) return;
  if (maplayer->getHuoJia())
    pp->setduihuapao2(true, complaintTicks);
  else
    People::tsindex = 0;
}

// ---- the dish goes from the cabinet, `jjfrom`, to the table, `jjto`

namespace {
struct Serving {
  enum { toCabinet, pickingUp, toTable, puttingDown, posing, tipped };
};
}  // namespace

void CTEvent::waitForDish() {
  static constexpr int patience = 967, looksEvery = 100, frownsAt = 100, popularityLost = 1;
  if (isBeginning()) {
    waittime = patience;
    return run();
  }
  if (!jjfrom && (waittime == patience || toInt(waittime) % looksEvery == 0)) jjfrom = maplayer->getHuoJiaHavePath();
  if (--waittime == frownsAt) jjto->pp->setEmo(Role::forever, People::impatient);
  if (jjfrom && jjfrom->getcainum() > 0) {
    begin(EID_SHANGCAI, nullptr, jjfrom, jjto, caiid);
    end();
  } else if (waittime < 0) {
    jjto->pp->visit.manyiflag = false;
    giveUp(jjto, popularityLost);
  }
}

void CTEvent::eid_shangcai_logic() {
  if (isBeginning()) return setOutForDish();
  watchReply();
  if (runsta == Serving::tipped && pp->xglist.empty()) return finish();
  if (!stands()) return;
  switch (runsta) {
    case Serving::toCabinet: return pickUpDish();
    case Serving::pickingUp: return carryDish();
    case Serving::toTable:
      pp->setDirectByJiaJu(*jjto);
      pp->setSta(People::STA_PUTCAI);
      pp->setDuanAction(jjto, People::STA_PUTCAI, caiid);
      runsta = Serving::puttingDown;
      return;
    case Serving::puttingDown: return putDownDish();
    case Serving::posing: return finish();
  }
}

bool CTEvent::hasServed() const { return !isBeginning() && runsta > Serving::puttingDown; }
bool CTEvent::isOnWayToCabinet() const { return isAt(EID_SHANGCAI, Serving::toCabinet); }
bool CTEvent::isOnWayToTable() const {
  return isAt(EID_XIADAN, Ordering::toTable) || isAt(EID_SHANGCAI, Serving::toTable);
}

static int poseOf(int workSkill) { return Skill_workDef::datas[workSkill]->Action; }

// As long as the waitress can't reach any cabinet, the event doesn't take control of her, so that she can do other
// work.
void CTEvent::setOutForDish() {
  // Ticks, about two minutes. They count only while no waitress is on duty; for a busy one the guest waits.
  static constexpr int patience = 3600, popularityLost = 5;
  if (!pp || pp->isBusy()) pp = maplayer->getFuWuYuan();
  if (!pp) {
    if (isWaitressOnDuty(*maplayer) || ++waittime <= patience) return;
    giveUp(jjto, popularityLost);
    return explainIfNobodyServes(*maplayer);
  }
  JiaJu* cabinet = maplayer->getHuoJiaHavePath(*pp);
  if (cabinet) jjfrom = cabinet;
  if (useSkill(*pp, WorkSkill::dishFromAfar)) {
    takeControl();
    showFlourish(*pp, Flourish::dishFromNowhere);
    pp->setDirect(Role::minusY);
    strikePose(*pp, poseOf(WorkSkill::dishFromAfar));
    run(Serving::toCabinet);
  } else if (cabinet) {
    takeControl();
    pp->walkto(nullptr, jjfrom);
    run(Serving::toCabinet);
  }
}

void CTEvent::pickUpDish() {
  if (jjfrom->getcainum() <= 0) {
    finish();
    begin(EID_DENGCAI, nullptr, nullptr, jjto, caiid);
    return;
  }
  jjto->wantcaiid = caiid;
  pp->storageDishBean = maplayer->getChuGuiCai(caiid);
  caiid = pp->storageDishBean->storageBean->id;
  pp->setDirectByJiaJu(*jjfrom);
  pp->setSta(People::STA_GETCAI);
  pp->setDuanAction(jjfrom, People::STA_GETCAI, caiid);
  runsta = Serving::pickingUp;
}

void CTEvent::carryDish() {
  if (!maplayer->gameData->storageBlock->getShelfDish(caiid)) {  // another waitress was quicker
    pp->setDuan(0, false);
    return pickUpDish();
  }
  pp->walkto(jjfrom, jjto);
  pp->setDuan(caiid, true);
  reportService(*pp, StaffServiceRequest::ACT_SERVICE_SERVING);
  portion = Served::carry(maplayer->gameData, *pp->storageDishBean->storageBean);
  if (portion->shinningDishSum > 0) jjto->pp->visit.haopingchiflag = true;
  jjfrom->refreshcai(0, caiid);
  runsta = Serving::toTable;
  if (!pp->haveskillcanuse(ChanceSkill::trainsSpeed)) return;
  pp->setskillxg(ChanceSkill::trainsSpeed);
  pp->ppbean->bean->addTrainSpeed(1);
  reportLuck(*pp, ChanceSkill::trainsSpeed);
}

void CTEvent::putDownDish() {
  pp->setDuan(0, false);
  jjto->storageDishBean = pp->storageDishBean;
  jjto->youcai(caiid);
  jjto->fuwuyuan = pp;
  const Ref<CTEvent> meal = begin(EID_CHI, pp, jjto, jjfrom, caiid);
  meal->portion = std::exchange(portion, nullptr);
  useServingSkills(*meal);
}

void CTEvent::returnPortion() {
  if (!portion) return;
  const Ref<StorageDish> unserved = std::exchange(portion, nullptr);
  Served::finishPortion(unserved, false);
}

static void dropServingRewards(People& girl, People& guest) {
  static constexpr int delightTicks = 20;
  if (useSkill(girl, WorkSkill::servingFever)) {
    girl.diaoqian(FightXiaoGuo::fever, girl.getnewskillcanusenum(WorkSkill::servingFever, 1));
    guest.setEmo(delightTicks, People::delighted);
    showFlourish(girl, Flourish::partyIsNear);
  }
  if (useSkill(girl, WorkSkill::servingFriendship)) showFlourish(girl, Flourish::friendship);
  if (useSkill(girl, WorkSkill::servingPraise))
    girl.diaoqian(FightXiaoGuo::praise, girl.getnewskillcanusenum(WorkSkill::servingPraise, 0));
}

void CTEvent::useServingSkills(CTEvent& meal) {
  runsta = Serving::posing;
  if (useSkill(*pp, WorkSkill::greedyGuest)) {
    strikePose(*pp, poseOf(WorkSkill::greedyGuest));
    showFlourish(*pp, Flourish::enjoyYourMeal);
    jjto->pp->visit.kuangchiflag = true;
    meal.chiwaitsubtime = float(pp->getnewskillcanusenum(WorkSkill::greedyGuest, 1));
  } else if (useSkill(*pp, WorkSkill::sureCombo) || useSkill(*pp, WorkSkill::sureComboToo)) {
    strikePose(*pp, poseOf(WorkSkill::sureCombo));
    meal.combochiflag = true;
  } else {
    finish();
  }
  dropServingRewards(*pp, *jjto->pp);
  if (pp->havenewskillcanuse(WorkSkill::servingTip)) askForTip();
}

void CTEvent::askForTip() {
  run();
  takeControl();
  strikePose(*pp, 0);
  const callbackInt goOn = awaitReply(Serving::tipped, Serving::tipped);
  const auto dropTip = [goOn, girl = pp](bool used, const RewardList& tips) {
    if (used) dropPay(girl, tips);
    if (used && girl)
      for (const int flourish : {Flourish::tipFloor, Flourish::tip}) showFlourish(*girl, flourish);
    goOn(Callback::SUCCESS);
  };
  NetSender::sendUseNewSkill(pp->ppbean->getUid(), WorkSkill::servingTip, false, dropTip);
}

}  // namespace game
