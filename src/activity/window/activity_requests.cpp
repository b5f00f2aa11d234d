#include "activity/window/activity_requests.h"

#include "activity/window/activity_window.h"
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/goals.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "protocol/account.h"
#include "protocol/activities.h"
#include "protocol/gifts.h"
#include "requests/net_sender.h"
#include "text/names/general.h"
#include "text/names/goals.h"
#include "wire/flow.h"

namespace game::NetSender {

template <class Asked>
static Ref<Asked> aboutActivity(const std::string& uid) {
  const auto request = make<Asked>();
  request->uid = uid;
  return request;
}

// ---- the list

void send_Activity_GetActivity(callbackInt callInt) {
  ask(make<X11701Request>(), signFor(callInt), [=](X11701Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(user->getMissions()->actives, reply.actives);
    for (const Ref<PomActive>& activity : reply.actives)
      if (activity->activeType == PomActive::ACTIVE_TYPE_11)
        user->gameData->baseBlock->returnActiveOverTime = activity->activeEndTime;
    if (ActivityInterface* window = ActivityInterface::getInstance()) window->initList();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Activity_GetPomActive(const std::string& uid, std::function<void(const Ref<PomActive>&)> callObj) {
  ask(aboutActivity<X11702Request>(uid), [=](X11702Response& reply) {
    if (accepted(reply)) callBack(callObj, reply.active);
  });
}

void send_Activity_GetActiveImage(const std::string& uid, std::function<void(const Ref<PomActiveImg>&)> callObj) {
  ask(aboutActivity<X11703Request>(uid), [=](X11703Response& reply) {
    if (accepted(reply)) callBack(callObj, reply.activeImg);
  });
}

void sendDelectNewFlag(const Ref<PomActive>& pomActive, callbackInt callInt) {
  if (!pomActive->isNew || pomActive->uid.empty()) return;
  ask(aboutActivity<X11706Request>(pomActive->uid), [=](X11706Response& reply) {
    if (!accepted(reply)) return;
    pomActive->isNew = false;
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Activity_rateFeedback(const std::string& uid) {
  ask(aboutActivity<X11709Request>(uid), [](X11709Response& reply) { accepted(reply); });
}

// ---- claims

static std::string whatIsLacking(const PomActive& activity) {
  const auto currency = activity.getExchangeItemList().empty() ? nullptr : activity.getExchangeItemList().first();
  const std::string name = currency ? RewardBean::getItemName(currency->type, currency->id) : "";
  return name.empty() ? textOf(ActivityText::tooFewItems) : name + "不足";
}

static bool claimAccepted(const X11704Response& reply, const PomActive& activity) {
  if (reply.code == reply.ERROR_NO_ENOUGH_ITEMS)
    return accepted(reply, {{reply.ERROR_NO_ENOUGH_ITEMS, whatIsLacking(activity)}});
  return accepted(reply, {{reply.ERROR_CANT_GET, textOf(ActivityText::notToBeHad)},
                          {reply.ERROR_NOT_FOUND, textOf(ActivityText::isNotRunning)},
                          {reply.ERROR_LEVEL, textOf(ActivityText::levelTooLow)},
                          {reply.ERROR_NO_REWARD_TIMES, textOf(ActivityText::noTimesLeft)},
                          {reply.ERROR_ACTIVE_TASK, textOf(ActivityText::notEarnedYet)}});
}

// Books what a claim costs.
static void bookClaim(const Ref<PomActive>& activity, PomActiveReward& row) {
  row.doGetActiveReward(activity);
  for (const Ref<PomItem>& cost : row.reward_type_cost_items)
    if (cost->type > Statics::TYPE_FRIENDSHIP)
      user->kitchen.subMaterial(cost->type, cost->id, cost->sum);
    else
      user->subCurrendy(cost->type, cost->sum);
}

void send_Activity_GetActiveReward(const Ref<PomActive>& pomActive, const Ref<PomActiveReward>& activeReward,
                                   callbackInt callInt, callbackRewards callObj, int times) {
  const auto request = make<X11704Request>();
  request->activeUid = pomActive->uid;
  request->rewardUid = activeReward ? activeReward->uid : "0";
  request->sum = times;
  ask(request, upToTenSeconds, [=](X11704Response& reply) {
    if (!claimAccepted(reply, *pomActive)) return;
    addReward(reply.rewards);
    addGoods(reply.furnitures, reply.costumes, {});
    if (activeReward)
      for (int claim = 0; claim < times; ++claim) bookClaim(pomActive, *activeReward);
    callBack(callInt, Callback::SUCCESS);
    callBack(callObj, reply.rewards);
    if (reply.staffs.empty()) return;
    user->girls.addStaffs(reply.staffs, true);
    showNewGirls(reply.staffs);
  });
}

void send_Activity_GetRankList(const std::string& activeUid, int pageNum, int pageCount,
                               std::function<void(const List<Ref<PomActiveRank>>&)> callObj) {
  const auto request = make<X11705Request>();
  request->activeUid = activeUid;
  request->pageNum = pageNum;
  request->pageCount = pageCount;
  ask(request, upToTenSeconds, [=](X11705Response& reply) {
    if (accepted(reply, {{reply.ERROR_NOT_FOUND, textOf(ActivityText::isGone)}})) callBack(callObj, reply.rankList);
  });
}

// ---- the fortune cat, and the daily wheel

void send_Activity_getCatCrystal(callbackInt callInt) {
  ask(make<X11707Request>(), upToTenSeconds, [=](X11707Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "Vip等级不足"}})) return;
    ++user->gameData->fortuneCatId;
    user->subCurrency(reply.costPrice);
    addAndShowRewards(reply.rewards);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Activity_getCatRecords(std::function<void(const List<Ref<PomFortuneCatRec>>&)> obj) {
  ask(make<X11708Request>(), [=](X11708Response& reply) {
    if (accepted(reply)) callBack(obj, reply.fortuneCatRecList);
  });
}

void sendRollWheel(callbackRewards callObj, callbackInt callInt) {
  const auto request = make<RollWheelRequest>();
  request->userId = user->getUserId();
  ask(request, upToTenSeconds, [=](RollWheelResponse& reply) {
    if (reply.code == Response::SUCCESS) ++user->gameData->rollTime;
    if (reply.rewards.empty()) return callBack(callInt, Callback::FAILED);
    addGoods(reply.furnitures, reply.costumes, reply.staffs);
    callBack(callObj, reply.rewards);
  });
}

// ---- the player's account in another game

void sendGetLink(std::function<void(const Ref<X10115Response>&)> callObj) {
  ask(make<X10115Request>(), [=](X10115Response& reply) {
    reply.wasExplained = reply.code == reply.ERROR_NOT_LINKED;  // no failure: nobody has linked an account yet
    if (accepted(reply)) callBack(callObj, Ref(&reply));
  });
}

void sendBindLink(const std::string& securityCode, const Ref<PomActive>& pomActive, callbackInt callInt,
                  std::function<void(const Ref<X10114Response>&)> callObj) {
  constexpr int rowsOfALink = 2;
  const auto request = make<X10114Request>();
  request->pomvaleInvite = securityCode;
  ask(request, upToTenSeconds, [=](X10114Response& reply) {
    if (!accepted(reply, {{Response::FAILED, "绑定失败"},
                          {reply.ERROR_LINKED, "用户已绑定"},
                          {reply.ERROR_CODE_TAKEN, "邀请码已占用"},
                          {reply.ERROR_NO_SUCH_CODE, "无效的邀请码"},
                          {reply.ERROR_NOT_VERIFIED, "验证失败，请重试"}}))
      return;
    for (int row = 0; row < std::min(pomActive->rewardList.size(), rowsOfALink); ++row)
      if (const auto level = pomActive->rewardList[row]->getMonitorDefalut()) level->nowValue = reply.level;
    UIHelp::showToast("绑定成功");
    callBack(callInt, Callback::SUCCESS);
    callBack(callObj, Ref(&reply));
  });
}

}  // namespace game::NetSender
