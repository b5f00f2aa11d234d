// Questions of the shops and of recruitment about the running activities.
#include "api/activity.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/activity_rules.h"
#include "player/user_bean.h"

namespace game {

// Returns the player's activities. Those that are over are removed from the player's record.
static List<Ref<PomActive>> listedActivities() {
  const Ref<UserBean> user = UserBean::own();
  if (!user) return {};
  removeAllWith(user->getMissions()->actives, [](auto& one) { return !one.isShow || !one.isInShowTime(); });
  return user->getMissions()->actives;
}

static Rows<PomActive> openingPool(int group) {
  return rowsWith(listedActivities(),
                  [=](auto& one) { return one.hasExPool && one.exPoolId == group && one.isInActiveTime(); });
}

double ActivityUIUnits::themeActivityDiscount(int themeId) {
  return ActivityRules::themeDiscount(listedActivities(), themeId, ServerTime::now());
}

bool ActivityUIUnits::isCardPoolOpen(int cardGrounpId) { return !openingPool(cardGrounpId).empty(); }

std::string ActivityUIUnits::getCardPoolDesc(int cardGrounpId) {
  const Rows<PomActive> activities = openingPool(cardGrounpId);
  return activities.empty() ? "" : activities.last()->exPoolGlobal;
}

}  // namespace game
