#include "ui/core/time_events.h"

#include "defs/date.h"
#include "defs/server_time.h"
#include "engine/core/log.h"

namespace game::UIUntils {

static void logTurn(const std::string& what, const std::string& detail = "") {
  const std::string rule(33, '=');
  Log::write(Log::normal, rule + what + "-事件更新" + rule + detail);
}

void monthEvent() {
  logTurn("月");
  Log::write(Log::normal, "日期=====      " + Date(ServerTime::now(), true).toString());
}

void dayEvent() { logTurn("天"); }
void hourEvent(int hour) { logTurn("小时", std::to_string(hour)); }

}  // namespace game::UIUntils
