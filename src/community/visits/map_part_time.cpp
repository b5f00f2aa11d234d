// Sends one of the player's girls to work at a friend's take-out counter, or calls her back before the friend has
// answered.
#include "api/staff_work.h"
#include "api/teaching.h"
#include "model/beans/tasks/jobs.h"
#include "player/staff_order.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"

namespace game {

List<Ref<StaffBean>> MapVisit::getStaffListNoDaGong() {
  // Girls who are idle, upstairs or in one of the three jobs, and cats on either floor.
  constexpr int atHome[] = {0, 7, 1, 3, 2, 8, 17};
  const auto pick = make<StaffPickList>();
  for (const int workType : atHome) pick->addType(workType);
  return pick->getStaffList();
}

// ---- applying for work

void MapVisit::dagong(Ptr<JiaJu> counter, const Ref<StaffBean>& staff) {
  const bool isAtWork = !Teaching::smallteachflag && UserStaff::isInShopWork(staff->getWorkType());
  const auto apply = [=, map = Ptr(&map)] {
    if (map) map->visit.qudagong(counter, staff);
  };
  Posts::ifStaffMayLeave(staff, apply, isAtWork ? textOf(RestaurantText::interruptsGirl) : "");
}

// The guide accepts a girl at once. Then the record of her work is already marked as agreed.
void MapVisit::qudagong(Ptr<JiaJu> counter, const Ref<StaffBean>& staff) {
  NetSender::send_doWork_Request(false, map.visitbean->getUserId(), counter->jjbean, staff, [=](int code) {
    if (code != Callback::SUCCESS || !counter) return;
    const Ref<PomWork> work = UserBean::own()->help.getWorkBeansByStaffUid(staff->getUid());
    counter->work.addWork(work);
    counter->maplayer->visit.setwaimaipao(false);
  });
}

void MapVisit::quxiaodagong(Ptr<JiaJu> counter) {
  if (counter->work.dagongbean.empty()) return;  // the application expired while the player was asked
  const Ref<PomWork> work = counter->work.dagongbean.first();
  NetSender::send_doWork_Centle(work->staff_uid, work->to_user_id, [=](int code) {
    if (code != Callback::SUCCESS) return;
    UserBean::own()->friends.setFriendVendingSum(work->to_user_id, 1);
    if (!counter) return;
    counter->work.clearWork();
    counter->maplayer->visit.setwaimaipao(true);
  });
}

// ---- the counters' bubbles

void MapVisit::setwaimaipao(bool show) {
  for (const Ptr<JiaJu>& counter : map.waimailist)
    if (counter->jjbean && counter->work.dagongbean.empty())
      counter->work.setdagongpao(show, CounterWork::offered, nullptr, false);
}

// A counter shows the first work in its list, so work that was agreed to is added before applications.
void MapVisit::resetdagongpao() {
  for (const Ptr<JiaJu>& counter : map.waimailist) counter->work.clearWork();
  for (const bool agreed : {true, false})
    for (const Ref<PomWork>& work : map.visitbean->help.getWorkBeans()) {
      JiaJu* counter = map.getWaiMai(work->furniture_uid, work->furniture_y);
      if (!counter || work->agree != agreed || (!agreed && CounterWork::hasRunOut(*work))) continue;
      counter->work.addWork(work);
    }
}

void MapVisit::bierenjiadagongreset(const Ref<PomWork>& work) {
  if (map.zijiflag) return;
  map.visitbean->help.removeWorkBean(work);
  const bool hasAGirlHere = anyWith(map.visitbean->help.getWorkBeans(), [](auto& other) {
    return other.from_user_id == UserBean::own()->getUserId() && !CounterWork::hasRunOut(other);
  });
  if (!hasAGirlHere) setwaimaipao(true);
}

}  // namespace game
