/*
 * Runs a job against the server clock: once finishTime is reached, step calls back through
 * doAction, while the percentage and the countdown are worked out anew at each call.
 */
#include "model/beans/task.h"

#include "defs/server_time.h"
#include "engine/core/log.h"

namespace game {

bool Task::isFinished() const { return ServerTime::now() >= finishTime; }

void Task::step() {
  if (!isFinished()) return;
  guarded("Task::step", [&] { doAction(); });
  finishCallback = nullptr;  // also when it failed, or it would come again each frame
}

void Task::doAction() {
  if (finishCallback)
    finishCallback(0);
  else
    Log::write(Log::normal, "task配置错误，没有finishCallback");
}

int Task::getPercent() const {
  // A job of no length would divide by zero below.
  if (finishTime == startTime) return 0;
  // From 0 to 8000 ms, at 2000: 6000 * 100 / 8000 = 75.
  return int((finishTime - ServerTime::now()) * 100 / (finishTime - startTime));
}

std::string Task::tostring() const {
  const int64_t seconds = (finishTime - ServerTime::now()) / 1000;
  if (finishTime < ServerTime::now()) return "finished";
  char text[64];
  snprintf(text, sizeof text, "【%lld:%02d:%02d】", static_cast<long long>(seconds / 3600), int(seconds / 60 % 60),
           int(seconds % 60));
  return text;
}

}  // namespace game
