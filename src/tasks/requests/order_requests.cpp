#include "api/staff.h"
#include "api/staff_room.h"
#include "defs/booking_time.h"
#include "defs/server_time.h"
#include "engine/core/analytics.h"
#include "model/girls/girl_care.h"
#include "protocol/tasks.h"
#include "restaurant/actors/people.h"
#include "restaurant/scene/map_layer.h"
#include "tasks/goal_screens.h"
#include "tasks/requests/task_requests.h"
#include "tasks/secret_dialog.h"
#include "ui/core/ui_feedback.h"
#include "wire/flow.h"

namespace game::NetSender {

using GoalScreens::ownTasks;

// ---- the mystery visitor

static void takeOrder(Ref<PomSecretOrder>& order) {
  wire::updateInPlace(ownTasks().secretOrder, order);
  SecretDialog::checkOrder();
}

template <class Reply>
static void askForOrder(const Ref<Request>& request, callbackInt callInt) {
  ask(request, [=](Reply& reply) {
    if (!accepted(reply)) return;
    takeOrder(reply.secretOrder);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_SecretCommon(callbackInt callInt) { askForOrder<X11220Response>(make<X11220Request>(), callInt); }
void send_SecretAdjustTask(callbackInt callInt) { askForOrder<X11221Response>(make<X11221Request>(), callInt); }

void send_SecretFinish(int resId, callbackInt callInt) {
  const auto request = make<X11222Request>();
  request->resId = resId;
  ask(request, [=](X11222Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "神秘订单已刷新"}, {reply.ERROR_101, "神秘订单CD中"}})) return;
    takeOrder(reply.secretOrder);
    RewardList delivered;
    for (const auto& item : reply.costItems) delivered.add(make<RewardBean>(item->type, item->id, item->sum));
    user->kitchen.subMaterials(delivered);
    addAndShowRewards(reply.rewards);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_SecretImmFinish(callbackInt callInt) {
  ask(make<X11223Request>(), [=](X11223Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "神秘订单没有在CD中"}})) return;
    takeOrder(reply.secretOrder);
    user->subCurrency(reply.costPrice);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- commissions

static const std::string kNoCommission = "该店员没有委托", kNoneLeftToday = "本日没有领取次数";

template <class Asked>
static Ref<Asked> aboutCommission(const PomTaskStaff& commission) {
  const auto request = make<Asked>();
  request->staffId = commission.staffId;
  return request;
}

// Removes the commission of a girl. The records themselves can't be compared, because a reply may have replaced them.
static void removeCommission(List<Ref<PomTaskStaff>>& list, int staffId) {
  removeAllWith(list, [=](auto& one) { return one.staffId == staffId; });
}

static People* figureOf(int staffId) {
  const MapLayer* map = MapLayer::own();
  return map ? map->getFuWuYuanById(staffId) : nullptr;
}

static void withdrawOffer(int staffId, const List<Ref<PomTaskStaff>>& newOffers) {
  removeCommission(ownTasks().staffTaskPool, staffId);
  ownTasks().staffTaskPool.addAll(newOffers);
  if (People* girl = figureOf(staffId)) girl->setweituopao(false, nullptr, -1);
}

// Takes only the offered commissions from the reply. It contains all of the player's goals, but this game may know more
// about the others by now.
void renewCommissions() {
  ask(make<X11202Request>(), [](X11202Response& reply) {
    if (accepted(reply)) wire::updateInPlace(ownTasks().staffTaskPool, reply.taskBlock->staffTaskPool);
  });
}

void entrust_getInfo(const Ref<PomTaskStaff>& commission) {
  constexpr int bubbleTicks = 1800;
  ask(aboutCommission<X11212Request>(*commission), [=](X11212Response& reply) {
    if (reply.code == reply.ERROR_CANT_GET_MORE || reply.code == reply.ERROR_NO_SHOW_NUM) return;
    if (reply.code != reply.ERROR_IS_SHOW &&
        !accepted(reply, {{reply.ERROR_NO_TASK, kNoCommission}, {reply.ERROR_NO_GET_NUM, kNoneLeftToday}}))
      return;
    Ref<PomDailyTimes>& shown = ownTasks().showStaffTaskNum;
    if (reply.shown)
      wire::updateInPlace(shown, reply.shown);
    else
      shown->addOneTime();
    if (shown->recoverTimestamp <= ServerTime::now()) return;  // a new day has begun: she will ask anew
    commission->isShow = true;
    if (People* girl = figureOf(commission->staffId)) girl->setweituopao(true, commission, bubbleTicks);
  });
}

void entrust_Revise(const Ref<PomTaskStaff>& taskStaff) {
  ask(aboutCommission<X11213Request>(*taskStaff), [=](X11213Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_TASK, kNoCommission},
                          {reply.ERROR_CANT_GET_MORE, "不能领取更多委托"},
                          {reply.ERROR_NO_GET_NUM, kNoneLeftToday}}))
      return;
    withdrawOffer(taskStaff->staffId, reply.staffTasks);
    taskStaff->setNew(true);
    ownTasks().takeCommission(taskStaff, ServerTime::bookingTimeOrNow());
    ownTasks().claimStaffTaskNum->addOneTime();
    StaffRoom::refreshweituobut();
    Tasks::addNotify(make<TaskNotify_Data>(TaskNotify_Data::TYPE_NEW, PellixStatic::TYPE_ROLE, taskStaff->staffId));
    Analytics::event("staff_mission_accept");
  });
}

void entrust_Refuse(const Ref<PomTaskStaff>& taskStaff) {
  ask(aboutCommission<X11214Request>(*taskStaff), [=](X11214Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_TASK, kNoCommission}})) return;
    withdrawOffer(taskStaff->staffId, reply.staffTasks);
    ownTasks().removeStaffTaskNum->addOneTime();
    UIHelp::showToast("今日已拒绝" + std::to_string(ownTasks().removeStaffTaskNum->getTimes()) + "次委托");
    StaffRoom::refreshweituobut();
    Analytics::event("staff_mission_refuse");
  });
}

void entrust_getReward(const Ref<PomTaskStaff>& taskStaff, callbackInt callInt) {
  ask(aboutCommission<X11215Request>(*taskStaff), [=](X11215Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_TASK, kNoCommission},
                          {reply.ERROR_TASK_NOT_FINISH, "还没有完成"},
                          {reply.ERROR_IS_REWARDED, "已经领取奖励"}}))
      return;
    const int staffId = taskStaff->staffId;  // the girl may have left since
    if (const auto girl = user->girls.getStaff(staffId)) girl->addFavorabilityPoint(float(taskStaff->getFavor()));
    removeCommission(ownTasks().claimStaffTaskList, staffId);
    countBirthdayCommission(*user->gameData, *taskStaff);
    Analytics::event("get_staff_mission_reward");
    addAndShowRewards(reply.rewards);
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
