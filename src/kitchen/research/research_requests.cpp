// A research belongs to the server. The stove keeps a job for it, and the dish its start and end.
#include "api/feedback.h"
#include "api/research.h"
#include "device/sound_eventer.h"
#include "kitchen/cooking_requests.h"
#include "kitchen/stove.h"
#include "player/dish_bean.h"
#include "protocol/kitchen.h"
#include "requests/heartbeat.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/ui_toast.h"

namespace game::NetSender {

static void setResearchJob(const Ptr<JiaJu>& stove, const Ref<DishUpgradeSequence>& sequence, int64_t start,
                           int64_t finish) {
  if (!stove) return;
  const auto job = make<DishUpgradeTask>();
  job->startTime = start;
  job->finishTime = finish;
  job->dishBean = user->kitchen.getDish(sequence->dishId);
  job->sequence = sequence;
  job->kitchen = stove;
  stove->task = job;
}

// ---- the star

static void awardStar(const Ref<DishBean>& dish) {
  const Ref<Menu> menu = user->gameData->getMenu(dish->getDishId());
  dish->levelUp();
  UIHelp::showMenuUpgrade(menu);
  NotifyMessage::showNotify(dish, filled(textOf(GeneralText::dishIsResearched), dish->getName()));
  SoundEventer::play_fctFinish();
}

// Sends a request about a running research. These replies have one code for a refusal; after any other code the stove
// asks again by itself.
template <class Asked, class Reply>
static void askAbout(const DishUpgradeSequence& sequence, const callbackInt& callInt,
                     std::function<void(Reply&)> onSuccess, Busy busy = whileBooked) {
  auto request = make<Asked>();
  request->sequenceUid = sequence.uid;
  ask(request, busy, [=](Reply& reply) {
    if (reply.code == Response::SUCCESS) return onSuccess(reply);
    if (reply.code != Response::FAILED) return;
    callBack(callInt, Callback::FAILED);
    send_UpdateKitchenState();  // the research may be over already
  });
}

// ---- beginning

void sendDishUpgrade(Ptr<JiaJu> kitchen, const Ref<StaffBean>& staffBean, const Ref<DishUpgradeSequence>& sequence,
                     callbackInt callInt) {
  using Reply = DishUpgradeResponse;
  if (isVisiting()) return;
  auto request = make<DishUpgradeRequest>();
  request->sequence = sequence;
  ask(request, visibleAtOnce, [=](Reply& reply) {
    if (reply.code >= Reply::ERROR_NOT_UNLOCK && reply.code <= Reply::ERROR_LOW_COOK_ATTR)
      explain(reply, Lan::dish[4][reply.code]);
    if (reply.code == Reply::ERROR_WRONG_LEVEL) send_UpdateKitchenState();  // the research may be running already
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    DishBean& dish = *user->kitchen.getDish(sequence->dishId);
    user->kitchen.subMaterials(dish.getMenuDef()->getStudyMaterial(sequence->star));
    sequence->startTime = reply.cms;  // the request may have been repeated after a reconnection
    dish.startResearch(sequence->startTime, staffBean);
    setResearchJob(kitchen, sequence, dish.startResearchTime, dish.finishResearchTime);
    sequence->uid = reply.uid;
    user->gameData->addDishUpgradeSequence(sequence);
    finishWithSuccess(kitchen, sequence->kitchenUid, callInt);
  });
}

// ---- ending

void sendDishUpgradeIsComplete(const Ref<DishUpgradeTask>& task, callbackInt callInt) {
  using Reply = DishUpgradeIsCompleteResponse;
  if (isVisiting()) return;
  const auto told = [=](Reply& reply) {
    if (reply.status == Reply::DISH_UPGRADING) {
      setResearchJob(task->kitchen, task->sequence, task->startTime, endFromReply(reply, reply.timeDifference));
      callBack(callInt, Callback::FAILED);
    } else if (reply.status == Reply::DISH_UPGRADE_COMPLETE) {
      task->sequence->status = Reply::DISH_UPGRADE_COMPLETE;
      callBack(callInt, Callback::SUCCESS);
    }
  };
  // The stove gives the research up, or else it would ask again at once, and for ever. If it is still running on the
  // server, the update that follows resumes it.
  const auto refused = [=](int code) {
    if (task->kitchen && task->kitchen->task == task) task->kitchen->task = nullptr;
    callBack(callInt, code);
  };
  const bool isStovesQuestion = bool(task->kitchen);  // else the player has tapped the dish's card
  askAbout<DishUpgradeIsCompleteRequest, Reply>(*task->sequence, refused, told,
                                                isStovesQuestion ? inBackground : whileBooked);
}

void sendCancelDishUpgrade(Ptr<JiaJu> kitchen, const Ref<DishUpgradeSequence>& sequence, callbackInt callInt) {
  askAbout<CancelDishUpgradeRequest, CancelDishUpgradeResponse>(
      *sequence, callInt, [=, task = kitchen->task](Response&) {
        user->kitchen.getDish(sequence->dishId)->stopResearch();
        user->jobs.removeEvent(task);
        user->gameData->removeDishUpgradeSequence(sequence->uid);
        if (const Ref<StaffBean> cook = user->girls.getStaff(sequence->staffUid); cook && cook == cookOf(kitchen))
          cook->setWorkType(UserStaff::TYPE_COOK);
        if (kitchen) kitchen->task = nullptr;
        finishWithSuccess(kitchen, sequence->kitchenUid, callInt);
      });
}

void sendImmediatelyCompleteDishUpgrade(const Ref<DishUpgradeSequence>& sequence, callbackInt callInt) {
  using Reply = ImmediatelyCompleteDishUpgradeResponse;
  const Ptr<JiaJu> kitchen = ownStove(sequence->kitchenUid);
  askAbout<ImmediatelyCompleteDishUpgradeRequest, Reply>(*sequence, callInt, [=](Reply& reply) {
    user->kitchen.getDish(sequence->dishId)->stopResearch();
    sequence->status = DishUpgradeIsCompleteResponse::DISH_UPGRADE_COMPLETE;
    sequence->startTime = 0;
    user->subCrystals(reply.price);
    ToastMessage::showToast(filled(textOf(ResearchText::hurried), reply.price));
    finishWithSuccess(kitchen, sequence->kitchenUid, callInt);
  });
}

// `kitchen` is null if the stove no longer exists.
void sendRemoveDishUpgradeSequence(Ptr<JiaJu> kitchen, const Ref<DishUpgradeSequence>& sequence, callbackInt callInt) {
  askAbout<RemoveDishUpgradeSequenceRequest, RemoveDishUpgradeSequenceResponse>(*sequence, callInt, [=](Response&) {
    const Ref<DishBean> dish = user->kitchen.getDish(sequence->dishId);
    dish->stopResearch();
    user->gameData->removeDishUpgradeSequence(sequence->uid);
    user->jobs.removeResearchTaskByDishId(sequence->dishId);
    awardStar(dish);
    if (researchOf(kitchen)) kitchen->task = nullptr;
    finishWithSuccess(kitchen, sequence->kitchenUid, callInt);
  });
}

}  // namespace game::NetSender
