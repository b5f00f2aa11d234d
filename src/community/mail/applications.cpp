#include "community/mail/mail_requests.h"
#include "defs/booking_time.h"
#include "model/beans/tasks/jobs.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/scene/map_layer.h"

namespace game {

using NetSender::user;

static JiaJu* ownCounterFor(const PomWork& work) {
  const MapLayer* map = MapLayer::own();
  return map ? map->getWaiMai(work.furniture_uid, work.furniture_y) : nullptr;
}

static List<Ref<PomWork>> worksMeantBy(const Mail& mail) {
  return rowsWith(user->help.getWorkBeans(), [row = mail.counterRow()](auto& work) { return work.furniture_y == row; });
}

static Ref<PomWork> workAskedFor(const Mail& mail) {
  const UserStaff& girl = *mail.attachment->staff;
  const auto work = make<PomWork>();
  work->createTime = mail.createTime;
  work->from_user_id = mail.from_user_id;
  work->from_nickname = mail.from_nick;
  work->to_user_id = mail.to_user_id;
  work->to_nickname = user->getNickName();
  work->staff_uid = girl.uid;
  work->staff_id = girl.id;
  work->staff_c_dress_id = girl.clothId;
  work->staff_c_head_id = girl.headwearId;
  work->staff_c_face_id = girl.facewearId;
  work->furniture_y = mail.counterRow();
  return work;
}

void Applications::note(const Mail& mail) {
  if (!mail.attachment->staff || mail.counterRow() < 0) return;
  for (const Ref<PomWork>& known : worksMeantBy(mail)) {
    if (known->isAgree()) continue;
    if (!CounterWork::hasRunOut(*known)) return;
    user->help.removeWorkBean(known);
  }
  const Ref<PomWork> work = workAskedFor(mail);
  user->help.addWorkBean(work);
  JiaJu* counter = ownCounterFor(*work);
  if (!counter) return;
  counter->work.addWork(work);
}

void Applications::accept(const Mail& mail) {
  for (const Ref<PomWork>& work : worksMeantBy(mail)) {
    work->agree = true;
    work->agree_time = ServerTime::bookingTimeOrNow();
    if (JiaJu* counter = ownCounterFor(*work)) counter->work.showWork(work);
  }
}

static JiaJu* visitedCounterFor(const PomWork& work) {
  MapLayer* map = MapLayer::shown();
  const Ref<UserBean> host = BeanInstance::getInstance()->visitBean;
  if (!map || !host || host->getUserId() != work.to_user_id) return nullptr;
  return map->getWaiMai(work.furniture_uid, work.furniture_y);
}

void Applications::showShift(const PomWork& begun) {
  JiaJu* counter = visitedCounterFor(begun);
  if (!counter) return;
  for (const Ref<PomWork>& shown : counter->work.dagongbean) {
    if (shown->staff_uid != begun.staff_uid) continue;
    shown->agree = true;
    shown->agree_time = begun.agree_time;
    counter->work.showWork(shown);
  }
}

void Applications::showRefusal(const PomWork& refused) {
  JiaJu* counter = visitedCounterFor(refused);
  const auto isFromThisGirl = [&](auto& shown) { return shown.staff_uid == refused.staff_uid; };
  if (!counter || !anyWith(counter->work.dagongbean, isFromThisGirl)) return;
  counter->work.clearWork();
  counter->maplayer->visit.setwaimaipao(true);
}

void Applications::withdraw(const Mail& mail) {
  for (const Ref<PomWork>& work : worksMeantBy(mail)) {
    if (work->isAgree()) continue;
    if (JiaJu* counter = ownCounterFor(*work)) counter->work.removedagongbean(work);
    user->help.removeWorkBean(work);
  }
}

}  // namespace game
