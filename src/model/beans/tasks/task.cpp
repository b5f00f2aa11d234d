#include "model/beans/tasks/task.h"

#include "common/logger.h"
#include "common/tool.h"
#include "defs/booking_time.h"
#include "defs/server_time.h"

namespace game {

bool Task::isFinished() const { return ServerTime::bookingTimeOrNow() >= finishTime; }

void Task::step() {
  if (!isFinished()) return;
  guarded("Task::step", [&] { doAction(); });
  finishCallback = nullptr;  // also after an exception, else it would be called again in each frame
}

void Task::doAction() {
  const auto callback = finishCallback;  // a copy, because the callback can replace itself while it runs
  if (!callback) return Logger::Log("task配置错误，没有finishCallback");
  constexpr int success = 0;  // `Callback::SUCCESS`
  callback(success);
}

int Task::getPercent() const {
  if (finishTime == startTime) return 0;
  return int((finishTime - ServerTime::now()) * 100 / (finishTime - startTime));
}

std::string Task::tostring() const {
  const int64_t left = finishTime - ServerTime::now();
  return left < 0 ? "finished" : "【" + Tool::mmToTimeHHMMSS(left, false) + "】";
}

}  // namespace game
