#include "ui/core/time_events.h"

#include "defs/date.h"
#include "engine/core/log.h"
#include "model/player/user_bean.h"

namespace game::UIUntils {

static void logTurn(const std::string& what, const std::string& detail = "") {
  const std::string rule(33, '=');
  Log::write(Log::normal, rule + what + "-事件更新" + rule + detail);
}

void monthEvent() {
  logTurn("月");
  const Date today(UserBean::getCurrTimeMM(), true);
  Log::write(Log::normal, "日期=====      " + today.toString());
  const std::string noDayYet(size_t(Date::getLastDay(today.getYear(), today.getMonth())), '0');
  UserBean::own()->setLoginRewardStatus(noDayYet);
  UserBean::own()->getUserData()->checkin_status = noDayYet;
}

void dayEvent() { logTurn("天"); }
void hourEvent(int hour) { logTurn("小时", std::to_string(hour)); }

}  // namespace game::UIUntils
