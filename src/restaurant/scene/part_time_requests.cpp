// Requests about part-time work: the player's girls at friends' take-out counters, and friends' girls at the player's.
#include "api/mail.h"
#include "api/pop_ups.h"
#include "api/staff.h"
#include "api/staff_cards.h"
#include "api/staff_work.h"
#include "defs/booking_time.h"
#include "engine/values/texts.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/jobs.h"
#include "model/player/blocks/work.h"
#include "player/timed_jobs.h"
#include "protocol/visits.h"
#include "requests/client_helper.h"
#include "requests/net_sender.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/names/staff.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_feedback.h"
#include "wire/flow.h"

namespace game {

namespace {

// Returns the mail with the application. The friend gets a copy from the server; this one keeps the friend's restaurant
// up to date while the player visits it.
Ref<Mail> applicationTo(const UserBean& host, const StorageFurniture& counter, const StaffBean& girl) {
  const UserBean& player = *NetSender::user;
  auto mail = make<Mail>();
  mail->type = Mail::TYPE_SYSTEM_REQUEST_WORK;
  mail->from_user_id = player.getUserId();
  mail->from_user_family = player.getFamilyId();
  mail->from_nick = player.getNickName();
  mail->to_user_id = host.getUserId();
  mail->to_nick = host.getNickName();
  mail->title = textOf(WorkText::applicationTitle);
  mail->content = replaced(replaced(textOf(WorkText::application), "{0}", mail->from_nick), "{1}", girl.getName());
  mail->attachment->staff = girl.getUserStaff();
  mail->extra_info = "furniture_y=" + std::to_string(counter.tileY);
  return mail;
}

void sendOff(StaffBean& girl, const Ref<PomWork>& work, int toUserId, int64_t now) {
  UserBean& player = *NetSender::user;
  player.gameData->workBlock->subTimes();
  girl.getUserStaff()->syncRestEnergy(now);
  girl.setWorkType(UserStaff::TYPE_REQUESTING_WORK);
  if (PlayerFriends::isDeveloperAccount(toUserId)) {
    work->agree = true;
    work->agree_time = now;
    girl.setWorkType(UserStaff::TYPE_OUTSOURCING, now);
  }
  Posts::leaveHome(girl.getUid());
  player.help.addWorkRequestBean(work);
  --player.getUserStatus()->request_work_available_sum;
  player.help.addAction(make<HandleAction>(HandleAction::HANDLE_REQUEST, player.getUserId(), toUserId, girl.getUid()));
}

// Called if another player's girl was quicker. `host` is null if the player asked from the chat. The player may also
// have left the friend's restaurant by now.
void closeCounter(const Ref<UserBean>& host, const StorageFurniture& counter) {
  MapLayer* map = host && host == BeanInstance::getInstance()->visitBean ? MapLayer::shown() : nullptr;
  JiaJu* taken = map ? map->getWaiMai(counter.uid, counter.tileY) : nullptr;
  if (taken && taken->work.dagongbean.empty()) taken->work.hideWork();
}

void showWhyNotHired(const X11601Response& reply) {
  using Reply = X11601Response;
  if (reply.code == Reply::ERROR_SHOWROOM) NetSender::explain(reply, "不可以向官方店申请打工");
  if (reply.code >= Reply::ERROR_PLACE_TAKEN && reply.code <= Reply::ERROR_STAFF_BUSY)
    NetSender::explain(reply, textOf(WorkText::counterIsTaken, reply.code - Reply::ERROR_PLACE_TAKEN));
}

}  // namespace

static bool isBeingFetched(int64_t staffUid) {
  return anyWith(ClientHelper::getInstance()->pending<X11603Request>(),
                 [=](auto& request) { return request.staffUid == staffUid; });
}

// Fetches the girl home at this time, and then every minute until the server has agreed. Before that, she can't do
// anything else.
static void timeReturn(const Ref<PomWork>& work, int64_t time) {
  PlayerJobs& jobs = UserBean::own()->jobs;
  jobs.removeEvent(jobs.getDaGongTask(work));
  auto job = make<DaGongTask>();
  job->sequence = work;
  job->startTime = work->agree_time;
  job->finishTime = time;
  job->setFinishCallback([work](int) {
    timeReturn(work, ServerTime::now() + kMinute);
    StaffScreen::refreshShowStaff();
    if (!isBeingFetched(work->staff_uid)) NetSender::send_doWork_FinishStaff(work->staff_uid, nullptr);
  });
  jobs.addEvent(job);
}

void Posts::timeShift(const Ref<PomWork>& work) { timeReturn(work, work->agree_time + PellixStatic::WORK_ING_TIME); }

// ---- the player's girls

void NetSender::send_doWork_Request(bool isChatEnter, int toUserId, const Ref<StorageFurniture>& targetFurniture,
                                    const Ref<StaffBean>& bean, callbackInt callInt) {
  const Ref<UserBean> host = isChatEnter ? nullptr : BeanInstance::getInstance()->visitBean;
  const Ref<Mail> mail = host ? applicationTo(*host, *targetFurniture, *bean) : nullptr;
  auto request = make<X11601Request>();
  request->toUserId = toUserId;
  request->targetFurniture = targetFurniture;
  request->staffUid = bean->getUid();
  ask(request, [=](X11601Response& reply) {
    if (reply.code != Response::SUCCESS) {
      callBack(callInt, Callback::FAILED);
      if (reply.code == X11601Response::ERROR_PLACE_TAKEN) closeCounter(host, *targetFurniture);
      return showWhyNotHired(reply);
    }
    sendOff(*bean, reply.work, toUserId, reply.cms);
    if (host) {
      host->gameData->lastRequestWorkTime = ServerTime::bookingTimeOrNow();
      host->mail.addMail(mail);
    }
    if (!ReplyScope::isStale()) StaffCards::closePicker();
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(WorkText::applied));
  });
}

void NetSender::send_doWork_Centle(int64_t staffUid, int touserid, callbackInt callInt) {
  auto request = make<X11602Request>();
  request->staffUid = staffUid;
  request->toUserId = touserid;
  ask(request, [=](X11602Response& reply) {
    if (reply.code == X11602Response::ERROR_NOT_APPLIED) {
      // The application may have expired on the server first.
      user->help.removeWorkRequestBean(user->help.getWorkBeansByStaffUid(staffUid));
      sendSyncStaffWork();
    }
    if (!accepted(reply, {{X11602Response::ERROR_NOT_APPLIED, textOf(WorkText::girlHasNotApplied)},
                          {X11602Response::ERROR_AGREED, textOf(WorkText::tooLateToCallOff)}}))
      return;
    user->help.removeWorkRequestBean(user->help.getWorkBeansByStaffUid(staffUid));
    Posts::applyServerPost(reply.staff);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(WorkText::calledOff));
  });
}

void NetSender::send_doWork_FinishStaff(int64_t staffUid, callbackInt callInt) {
  auto request = make<X11603Request>();
  request->staffUid = staffUid;
  ask(request, [=](X11603Response& reply) {
    if (!accepted(reply, {{X11603Response::ERROR_NO_WORK, textOf(WorkText::noSuchWork)}})) return;
    const Ref<PomWork> work = user->help.getWorkBeansByStaffUid(staffUid);
    user->jobs.removeEvent(user->jobs.getDaGongTask(work));
    user->help.removeWorkRequestBean(work);
    if (const Ref<StaffBean> girl = user->girls.getStaff(staffUid)) {
      Posts::returnHome(girl);
      user->girls.replaceUserStaff(reply.staff);
    }
    sendMailList();
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- the player's counters

void NetSender::sendGetWorkList(callbackInt callInt) {
  ask(make<X11630Request>(), [=](X11630Response& reply) {
    if (reply.code != Response::SUCCESS) {
      callBack(callInt, Callback::FAILED);
      return explain(reply);
    }
    wire::updateInPlace(user->help.workBeans, reply.workList);
    if (MapLayer* map = MapLayer::own()) map->visit.resetdagongpao();
    callBack(callInt, Callback::SUCCESS);
  });
}

void NetSender::send_doWork_FinishPlace(int64_t workcelly, callbackInt callInt) {
  auto request = make<X11604Request>();
  request->furnitureUid = workcelly;
  ask(request, [=](X11604Response& reply) {
    if (!accepted(reply, {{X11604Response::ERROR_NO_WORK, textOf(WorkText::noSuchWork)}}))
      return callBack(callInt, Callback::FAILED);
    addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    user->help.removeWorkBean(int(workcelly));
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game
