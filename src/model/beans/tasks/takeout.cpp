#include "model/beans/tasks/takeout.h"

#include "defs/reading/cells.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/girls/user_staff.h"

namespace game {

// `PomItem` has a `bean_id`, too, and both are sent under the same name. The receiver takes the second one for the
// item's own id, so both must be equal.
bool PomTakeoutOrderItemBean::write(JavaReader& out) {
  PomItem::bean_id = bean_id;
  return PomItem::write(out);
}

bool PomTakeoutOrderBean::isCding() const { return next_cd_over_time > 0 && ServerTime::now() < next_cd_over_time; }
bool PomTakeoutOrderBean::isSending() const { return wasSent() && ServerTime::now() < send_over; }
bool PomTakeoutOrderBean::isFinish() const { return wasSent() && ServerTime::now() > send_over; }

void PomTakeoutOrderBean::setItemClear(int64_t beanId, bool flag) {
  if (const auto item = firstRow(items, [=](auto& good) { return good.bean_id == beanId; })) item->clear = true;
}

bool PomTakeoutOrderRide::isTimeOut() const { return rentTime > 0 && ServerTime::now() > rentTime; }

float PomTakeoutOrderRide::getEffect(int type) const {
  const auto found = firstRow(effects, [=](auto& effect) { return effect.type == type; });
  return found ? found->effect : 0;
}

// ---- older kinds of records

bool TakeoutOrderBean::isAllPrepared() const {
  for (int i = 0; i < items.size(); ++i)
    if (status[i] == STATUS_NOT_FINISH || status[i] == STATUS_NEED_HELP) return false;
  return true;
}

void TakeoutOrderBean::copyFrom(const Ref<TakeoutOrderBean>& other) {
  const auto own = std::pair(start_time, staff);
  *this = *other;
  std::tie(start_time, staff) = own;
}

void TakeoutOrderBean::setUserStaff(const Ref<UserStaff>& girl) {
  staff = girl;
  staff_uid = girl->uid;
}

bool TakeoutOrderRequestBean::sameAs(const Ref<TakeoutOrderRequestBean>& other) const {
  return user_id == other->user_id && friend_id == other->friend_id && order_id == other->order_id &&
         item_id == other->item_id;
}

}  // namespace game
