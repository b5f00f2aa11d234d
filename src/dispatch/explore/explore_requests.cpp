// The requests to begin an exploration, to speed it up, to end it and to collect its rewards.
#include "api/pop_ups.h"
#include "api/staff_work.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "dispatch/errands.h"
#include "dispatch/explore/areas.h"
#include "engine/core/analytics.h"
#include "engine/core/log.h"
#include "model/beans/records.h"
#include "player/timed_jobs.h"
#include "protocol/exploration.h"
#include "requests/heartbeat.h"
#include "requests/net_sender.h"
#include "restaurant/scene/posts.h"
#include "text/names/general.h"
#include "text/names/trade.h"

namespace game::NetSender {

template <class Asked>
static Ref<Asked> aboutRun(const ExploreSequence& run) {
  auto request = make<Asked>();
  request->exploreSequenceUid = run.uid;
  return request;
}

// ---- beginning

// Sends the girls away. The run gets copies of their records as they were when they left.
static void sendTeamAway(ExploreSequence& run, int64_t time) {
  for (const auto& borrowed : run.borrowedStaffList) Errands::dismissBorrowedGirl(borrowed);
  for (int place = 0; place < run.staffList.size(); ++place) {
    const Ref<UserStaff> record = std::exchange(run.staffList[place], make<UserStaff>(*run.staffList[place]));
    const Ref<StaffBean> girl = user->girls.getStaff(record->uid);
    girl->getUserStaff()->syncRestEnergy(time);
    girl->setWorkType(UserStaff::TYPE_EXPLORE);
    Posts::leaveHome(girl->getUid());
    record->subEnergy(float(Explore::datas[run.placeId]->APCost));
  }
}

void sendExplore(const Ref<ExploreSequence>& sequence, callbackInt callInt) {
  using Reply = X10201Response;
  auto request = make<X10201Request>();
  request->exploreSequence = sequence;
  ask(request, visibleAtOnceUpToTenSeconds, [=](Reply& reply) {
    if (!accepted(reply, {{Reply::ERROR_EXPLORE_UNLOCK, textOf(AreaText::isUnknown)},
                          {Reply::ERROR_HAS_SAME_EXPLORE, textOf(AreaText::isTaken)},
                          {Reply::ERROR_NOT_ENOUGH_ENERGY, textOf(GeneralText::tooTired)},
                          {Reply::ERROR_NOT_ENOUGH_LOVE, "魅力值不足"}})) {
      sendSyncStaffWork();
      return callBack(callInt, Callback::FAILED);
    }
    sequence->uid = reply.sequenceUid;
    sequence->startTime = reply.cms;  // the request may have been repeated after a reconnection
    sendTeamAway(*sequence, reply.cms);
    user->gameData->addExploreSequence(sequence);
    callBack(callInt, Callback::SUCCESS);
    Analytics::event("explore_area" + std::to_string(sequence->placeId));
  });
}

// ---- ending

void sendImmediatelyCompleteExplore(const Ref<ExploreSequence>& run, callbackInt callInt) {
  ask(aboutRun<X10204Request>(*run), [=](X10204Response& reply) {
    if (reply.code != Response::SUCCESS) return;
    user->subCrystals(reply.price);
    Analytics::event("finish_explore_use_diamonds", "sum", std::to_string(reply.price));
    run->startTime = ServerTime::now() - UserBean::getExploreTime(run->placeId);
    run->status = ExploreSequence::EXPLORE_DONE;
    user->jobs.removeEvent(user->jobs.getExploreTask(run));
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast("宣传完成");
  });
}

static void askAgainAtItsEnd(const X10202Response& reply, const Ref<ExploreSequence>& run, callbackInt callInt) {
  run->startTime = endFromReply(reply, reply.timeDifference) - run->getExploreTimeMM();
  user->jobs.addEvent(addExploreTask(run, [=](int) { sendExploreIsComplete(run, callInt); }));
  Log::write(Log::normal, "宣传地点未完成，时间差距：" + std::to_string(reply.timeDifference));
}

void sendExploreIsComplete(const Ref<ExploreSequence>& sequence, callbackInt callInt) {
  ask(aboutRun<X10202Request>(*sequence), [=](X10202Response& reply) {
    if (reply.code == X10202Response::ERROR_EXPLORE_NOT_EXIST) Log::write(Log::normal, "宣传不存在！");
    if (reply.code == X10202Response::ERROR_EXPLORE_UNDONE) askAgainAtItsEnd(reply, sequence, callInt);
    if (reply.code != Response::SUCCESS) return;
    sequence->status = ExploreSequence::EXPLORE_DONE;
    callBack(callInt, Callback::SUCCESS);
    Banners::showNotifyNoIcon(
        filled(textOf(AreaText::girlsAreBack), "[" + Explore::datas[sequence->placeId]->Name + "]"));
    SoundEventer::play_fctFinish();
  });
}

// ---- collecting

// Tells the player why collecting was refused. Returns false for codes that aren't explained.
static bool showWhyNotCollected(const X10203Response& reply, int64_t runUid) {
  using Reply = X10203Response;
  switch (reply.code) {
    case Reply::ERROR_NOT_COMPLETE: explain(reply, textOf(AreaText::isUnknown)); return true;
    case Reply::ERROR_NOT_EXIST:
      explain(reply, textOf(AreaText::isTaken));
      user->gameData->removeExplore(runUid);
      return true;
    case Reply::ERROR_FURNITURE_OUT_OF_LIMIT:
    case Reply::ERROR_ITEM_OUT_OF_LIMIT:
    case Reply::ERROR_STAFF_OUT_OF_LIMIT: explain(reply, Lan::vipLimitOut[reply.code]); return true;
    default: return false;
  }
}

static void returnTeam(const ExploreSequence& run, callbackInt callInt) {
  for (const auto& record : run.staffList)
    if (const Ref<StaffBean> girl = record ? user->girls.getStaff(record->uid) : nullptr)
      Posts::returnHome(girl, callInt);
}

static void addSpecialGuest(const X10203Response& reply) {
  if (reply.newSpCustomerId == -1) return;
  const auto guest = make<SpCustomerRecord>();
  guest->customerId = reply.newSpCustomerId;
  guest->placeId = reply.placeId;
  user->gameData->addNewUnlockedSpCustomer(guest);
}

void sendGetExploreReward(const Ref<ExploreSequence>& run, const Ref<ExploreBean>&, callbackInt callInt, callbackObj) {
  ask(aboutRun<X10203Request>(*run), visibleAtOnceUpToTenSeconds, [=, uid = run->uid](X10203Response& reply) {
    if (showWhyNotCollected(reply, uid)) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    const auto isOpen = [](const ExploreBean& area) { return ExploreRules::isOpen(*user->gameData, area); };
    const auto lockedBefore = rowsWith(Explore::datas, std::not_fn(isOpen));
    ExploreRules::finishRun(*user->gameData, *run);
    returnTeam(*run, callInt);
    addSpecialGuest(reply);
    addGoods(reply.furnitures, reply.costumes, reply.staffs);
    addReward(reply.rewards);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showReward(reply.rewards, "");
    for (const auto& area : rowsWith(lockedBefore, isOpen))
      UIHelp::showTip_NoTitle(filled(Lan::but_exUnlock, area->Name), Lan::but_confirm, {}, {});
  });
}

}  // namespace game::NetSender
