// A batch belongs to the server. The stove keeps a job for it, which tells when to ask the server again.
#include "kitchen/cooking_requests.h"

#include "anim/skeleton/flourish.h"
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "api/staff_work.h"
#include "api/teaching.h"
#include "defs/numbers/skills.h"
#include "defs/rows/staff.h"
#include "defs/rules/cooking.h"
#include "defs/rules/first_cake.h"
#include "defs/server_time.h"
#include "engine/core/analytics.h"
#include "kitchen/cooking/menu_take.h"
#include "kitchen/cooking/menu_viewer.h"
#include "kitchen/cooking/uicf.h"
#include "kitchen/stove.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/player/blocks/storage.h"
#include "player/served_portions.h"
#include "player/storage_dish_bean.h"
#include "protocol/kitchen.h"
#include "requests/heartbeat.h"
#include "requests/net_sender.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"
#include "wire/flow.h"

namespace game::NetSender {

// The tutorial's cake exists only in the game: on the server, a new player has its portions from the start. It bakes
// until the tutorial tells the player to speed it up, however long the game is left alone before.
static constexpr int64_t kUntilHurried = 1000 * kDay;
static bool isCookingLesson() { return Teaching::isTutorialAt(TutorialStep::cooks); }

static void setCookingJob(const Ptr<JiaJu>& stove, const Ref<CookingSequence>& batch, int64_t start, int64_t finish) {
  const auto job = make<CookingTask>();
  job->startTime = start;
  job->finishTime = finish;
  job->sequence = batch;
  job->kitchen = stove;
  if (stove) stove->task = job;
}

static void putDishesOn(const Ptr<JiaJu>& stove, const Ref<StorageDish>& dishes) {
  if (!stove) return;
  stove->storageDishBean = make<StorageDishBean>();
  stove->storageDishBean->storageBean = dishes;
  stove->storageDishBean->dishBean = user->kitchen.getDish(dishes->id);
}

void finishWithSuccess(const Ptr<JiaJu>& stove, int64_t uid, const callbackInt& callInt) {
  callBack(callInt, Callback::SUCCESS);
  if (MapLayer* map = MapLayer::own(); !stove && map) map->resumeStove(uid);
}

// ---- beginning

static void beginLessonsCake(const Ptr<JiaJu>& kitchen, const People& cook) {
  const int64_t now = ServerTime::now();
  const auto batch = make<CookingSequence>();
  batch->startTime = now - 999'999;
  batch->nextAdjustTime = now;
  batch->randomSum = FirstCake::portions;
  batch->staffUid = cook.ppbean->getUid();
  setCookingJob(kitchen, batch, now, now + kUntilHurried);
  Teaching::teachshicai->subSum(FirstCake::flourUsed);
}

static void cookAtOnce(JiaJu& kitchen, People& cook) {
  if (!cook.havenewskillinuse(WorkSkill::instantCooking)) return;
  kitchen.task->finishTime = ServerTime::now();
  if (--cook.ppbean->bean->instantaneousCookingTimes > 0) return;
  endFlourish(cook, Flourish::cooksInNoTime);
  if (kitchen.uicf) kitchen.uicf->delxg2(FightXiaoGuo::skeleton, Flourish::cooksInNoTime, 0);
}

static void showOnCook(JiaJu& kitchen, People& cook, int flourish) {
  showFlourish(cook, flourish);
  if (kitchen.uicf) kitchen.uicf->addxg2(FightXiaoGuo::skeleton, flourish, 0);
}

static void conjurePortions(JiaJu& kitchen, People& cook, int skill, int dishId) {
  constexpr int conjures = 146;
  cook.skillindex = conjures;
  cook.setSta(People::STA_SKILL2);
  kitchen.addxg(FightXiaoGuo::dishCount, dishId, cook.getnewskillcanusenum(skill, 1));
  callStoveEvent(&kitchen, &CTEvent::showExtraPortions);
}

static void showCookingSkill(JiaJu& kitchen, People& cook, int skill, int dishId) {
  switch (skill) {
    case WorkSkill::instantCooking: return cookAtOnce(kitchen, cook);
    case WorkSkill::needsNoIngredients: return showOnCook(kitchen, cook, Flourish::quickHands);
    case WorkSkill::multipliesBatch: return showOnCook(kitchen, cook, Flourish::fullPot);
    case WorkSkill::addsPortions:
    case WorkSkill::addsPortionsToo: return conjurePortions(kitchen, cook, skill, dishId);
  }
}

// `girl` is passed beside `cook`, because the figure may have been destroyed with its scene.
static void beginBatch(CookingResponse& reply, const Ptr<JiaJu>& kitchen, const DishBean& dish, const Ptr<People>& cook,
                       const Ref<StaffBean>& girl, const callbackInt& callInt) {
  const Ref<CookingSequence> batch = reply.sequence;
  batch->nextAdjustTime = 0;  // the heat can be set at once for the first time
  setCookingJob(kitchen, batch, batch->startTime, batch->getFinishTime());

  float saved = 0;
  for (const Ref<UserStaffSkillTouch>& used : reply.skillTouchList) {
    if (used->skillId == WorkSkill::savesIngredients) saved = savedShareOf(batch->saveMatMultiple);
    if (kitchen && cook) showCookingSkill(*kitchen, *cook, used->skillId, dish.getDishId());
  }
  if (!batch->isNoCost) user->kitchen.subMaterials(dish.getMenuDef()->materials, saved);
  wire::updateInPlace(user->gameData->storageBlock->materialCategory, reply.categorey);
  callBack(callInt, Callback::SUCCESS);

  girl->bean->subEnergy(float(dish.getAPCost()));
  if (const MenuTakeInteface* screen = MenuTakeInteface::getInstance())
    screen->menuViewer->setKitchen(screen->menuViewer->getJiaju());
  user->gameData->addCookSequence(batch);
  finishWithSuccess(kitchen, batch->furnitureUid, {});
}

static void explainRefusedCooking(const CookingResponse& reply, const DishBean& dish) {
  switch (reply.code) {
    case CookingResponse::ERROR_MENU_LOCK:
      dish.getMenu()->unlocked = false;
      return explain(reply, "这道甜品还没有解锁");
    case CookingResponse::ERROR_NO_STAFF:
    case CookingResponse::ERROR_NOT_COOK: sendSyncStaffWork(); return explain(reply, "甜品师已经不在这个工作台旁了");
    case CookingResponse::ERROR_NO_AP: return explain(reply, "精力不足");
    case CookingResponse::ERROR_NO_MATERIAL: return explain(reply, "食材不足");
    case CookingResponse::ERROR_LOW_COOK_ATTR: return explain(reply, "店员烹饪属性不足");
    case CookingResponse::ERROR_108: send_UpdateKitchenState(); return explain(reply, "这个工作台正在使用");
  }
}

void sendCooking(Ptr<JiaJu> kitchen, const Ref<DishBean>& dish, Ptr<People> cook, int shinningDishSum, float comboRate,
                 bool doubleDish, callbackInt callInt, callbackObj) {
  if (isVisiting()) return;
  if (isCookingLesson()) {
    beginLessonsCake(kitchen, *cook);
    return callBack(callInt, Callback::SUCCESS);
  }
  const Ref<StaffBean> girl = cook->ppbean;
  auto request = make<CookingRequest>();
  request->sequence =
      make<CookingSequence>(dish->getDishId(), girl->getUid(), kitchen->jjbean->uid, dish->getStar(), ServerTime::now(),
                            shinningDishSum, 0, girl->getCook(true), comboRate, doubleDish);
  ask(request, [=](CookingResponse& reply) {
    if (reply.code == Response::SUCCESS) return beginBatch(reply, kitchen, *dish, cook, girl, callInt);
    explainRefusedCooking(reply, *dish);
    callBack(callInt, Callback::FAILED);
  });
}

// ---- the heat

static void takeOverProgress(CookingSequence& own, const CookingSequence& told) {
  own.nextAdjustTime = told.nextAdjustTime;
  own.adjustTimes = told.adjustTimes;
  own.randomSum = told.randomSum;
  own.startTime = told.startTime;
  own.speed = told.speed;
  own.cook = told.cook;
  own.shinningDishSum = told.shinningDishSum;
  own.doubleDish = told.doubleDish;
  own.star = told.star;
  own.isMoment = told.isMoment;
  own.addDish = told.addDish;
  own.addDishMultiple = told.addDishMultiple;
  own.isNoCost = told.isNoCost;
  own.isShinning = told.isShinning;
  if (told.isStateFinish()) own.status = CookingSequence::DISH_DONE;
}

void sendAdjustDish(Ptr<JiaJu> kitchen, const Ref<CookingSequence>&, callbackInt callInt) {
  const Ref<CookingSequence> batch = cookingOf(kitchen)->sequence;
  if (isCookingLesson()) {
    batch->nextAdjustTime = ServerTime::now() + kUntilHurried;
    putDishesOn(kitchen, Teaching::teachdish);
    callStoveEvent(kitchen, &CTEvent::goOnCooking);
    return callBack(callInt, Callback::SUCCESS);
  }
  auto request = make<X10906Request>();
  request->seqUid = batch->uid;
  // Sent in the background: the player goes from stove to stove, and each stove knows that it is waiting.
  ask(request, [=, work = kitchen->nowevent](X10906Response& reply) {
    if (reply.code == X10906Response::ERROR_100) {
      if (work) work->giveUpBatch();  // not what is on the stove by now: that can be the next batch
      // The player has given this batch up since (e.g. by taking its cook away), so no message is needed.
      if (!user->gameData->removeCookSequence(batch->uid)) return;
    }
    if (!accepted(reply, {{X10906Response::ERROR_100, "没有找到做菜队列"},
                          {X10906Response::ERROR_101, "已完成的做菜队列"},
                          {X10906Response::ERROR_102, "调温时间未达到"}}))
      return callBack(callInt, Callback::FAILED);
    for (const Ref<UserStaffSkillTouch>& used : reply.skillTouchList)
      if (kitchen && used->skillId == WorkSkill::sharesEnergy) kitchen->maplayer->tiaowennewskill(kitchen);
    Analytics::event("tiaowen_click");
    takeOverProgress(*batch, *reply.seq);
    callStoveEvent(kitchen, reply.seq->isStateFinish() ? &CTEvent::finishBatch : &CTEvent::goOnCooking);
    finishWithSuccess(kitchen, batch->furnitureUid, callInt);
  });
}

void sendHelpAdjustDish(Ptr<JiaJu> kitchen, int frienduid, const Ref<CookingSequence>&, callbackInt callInt) {
  auto request = make<X10909Request>();
  request->friendUserId = frienduid;
  request->seqUid = cookingOf(kitchen)->sequence->uid;
  ask(request, [=](X10909Response& reply) {
    if (!accepted(reply,
                  {{X10909Response::ERROR_101, "已经帮助过的玩家"}, {X10909Response::ERROR_100, "被人帮助过的队列"}}))
      return callBack(callInt, Callback::FAILED);
    user->gameData->adjustHelpTimes->addOneTime();
    addReward(reply.rewardList);
    UIHelp::showReward(reply.rewardList, "");
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- ending it early

void sendCancelCooking(Ptr<JiaJu> kitchen, const Ref<CookingSequence>& sequence, callbackInt callInt) {
  auto request = make<CancelCookingRequest>();
  request->sequenceUid = sequence->uid;
  ask(request, [=, task = kitchen->task](CancelCookingResponse& reply) {
    if (reply.code == Response::FAILED) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    user->jobs.removeEvent(task);
    user->gameData->removeCookSequence(sequence->uid);
    if (kitchen) kitchen->task = nullptr;
    finishWithSuccess(kitchen, sequence->furnitureUid, callInt);
  });
}

void sendImmediatelyCompleteCooking(Ptr<JiaJu> kitchen, const Ref<CookingSequence>& sequence, callbackInt callInt) {
  const Ref<CookingTask> task = cookingOf(kitchen);
  if (isCookingLesson()) {
    task->sequence->status = CookingSequence::DISH_DONE;
    return callBack(callInt, Callback::SUCCESS);
  }
  auto request = make<ImmediatelyCompleteCookingRequest>();
  request->sequenceUid = sequence->uid;
  ask(request, [=](ImmediatelyCompleteCookingResponse& reply) {
    if (reply.code == Response::FAILED) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    const int spent = reply.costItem->getSum();
    user->subItem(reply.costItem->type, reply.costItem->id, spent);
    Analytics::event("tiaowen_prop", "sum", std::to_string(spent));
    task->sequence->adjustTimes = MenuDef::getTempMaxCount(sequence->dishId, sequence->star);
    task->sequence->status = CookingSequence::DISH_DONE;
    task->finishTime = task->sequence->endTime = ServerTime::now();
    finishWithSuccess(kitchen, sequence->furnitureUid, callInt);
  });
}

// ---- when it is done

void sendCookingIsComplete10907(const Ref<CookingTask>& task, callbackInt callInt) {
  if (isVisiting()) return;
  const Ptr<JiaJu> kitchen = task->kitchen;
  if (isCookingLesson()) {
    putDishesOn(kitchen, Teaching::teachdish);
    return callBack(callInt, Callback::SUCCESS);
  }
  auto request = make<X10907Request>();
  request->seqUid = task->sequence->uid;
  ask(request, [=](X10907Response& reply) {
    switch (reply.code) {
      case Response::SUCCESS:
        task->sequence->status = CookingSequence::DISH_DONE;
        return callBack(callInt, Callback::SUCCESS);
      case X10907Response::ERROR_101:
        setCookingJob(kitchen, task->sequence, task->startTime, endFromReply(reply, reply.timeLeft));
        callBack(callInt, Callback::FAILED);
        if (kitchen) user->jobs.addEvent(kitchen->task);
        return;
      case X10907Response::ERROR_100:  // the player threw it away just when it was done, so no message is needed
        if (kitchen && kitchen->task == task) kitchen->task = nullptr;
        user->gameData->removeCookSequence(task->sequence->uid);
        return callBack(callInt, Callback::FAILED);
    }
  });
}

void sendCookingIsComplete10908(Ptr<JiaJu> kitchen, const Ref<CookingTask>& task, callbackInt callInt) {
  if (isVisiting()) return;
  const auto done = [=] {
    user->gameData->removeCookSequence(task->sequence->uid);
    finishWithSuccess(kitchen, task->sequence->furnitureUid, callInt);
  };
  if (isCookingLesson()) {
    putDishesOn(kitchen, Teaching::teachdish);
    user->gameData->storageBlock->addDish(Teaching::teachdish);
    return done();
  }
  auto request = make<X10908Request>();
  request->seqUid = task->sequence->uid;
  ask(request, [=](X10908Response& reply) {
    // The batch was collected before, but that reply was lost. Without an update the stove would offer it for ever.
    if (reply.code == X10907Response::ERROR_100) send_UpdateKitchenState();
    if (!accepted(reply, {{X10907Response::ERROR_100, "这锅甜品已经收走了"}}))
      return callBack(callInt, Callback::FAILED);
    putDishesOn(kitchen, reply.dish);
    Served::addBatchLikeServer(user->gameData, reply.dish, reply.shelved, reply.dishToContainer);
    if (reply.menuExp != -1) user->kitchen.getDish(reply.dish->id)->setFoodExp(reply.menuExp);
    done();
  });
}

void sendMoveDish(Ptr<JiaJu> kitchen, Ptr<JiaJu>, const Ref<StorageDishBean>& storageBean, callbackInt callInt) {
  if (isVisiting()) return;
  if (isCookingLesson()) {
    const auto categories = user->gameData->storageBlock->getDishCategories();
    if (!categories.empty()) categories.first()->items.add(Teaching::teachdish);
    return callBack(callInt, Callback::SUCCESS);
  }
  auto request = make<MoveDishRequest>();
  request->dishUid = storageBean->getUid();
  request->furnitureUid = kitchen->jjbean->uid;
  ask(request, [=](MoveDishResponse& reply) {
    if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
    if (const Ref<CookingTask> job = cookingOf(kitchen)) user->gameData->removeCookSequence(job->sequence->uid);
    Served::changeStock(user->gameData, [&] { user->gameData->storageBlock->addDishSplit(reply.dish, reply.shelved); });
    if (reply.menuExp != -1) storageBean->dishBean->setFoodExp(reply.menuExp);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- fetching the state of all stoves

void send_UpdateKitchenState() {
  ask(make<X10911Request>(), [](X10911Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(user->gameData->cookSequenceList, reply.c_seqList);
    wire::updateInPlace(user->gameData->dishUpgradeSequenceList, reply.du_seqList);
    if (MapLayer* map = MapLayer::own()) map->resetchufangsta();
  });
}

}  // namespace game::NetSender
