#include "model/beans/deeds/task.h"

#include "common/tool.h"
#include "engine/core/log.h"
#include "model/player/user_bean.h"

namespace game {

bool Task::isFinished() const { return UserBean::getCurrTimeMM() >= finishTime; }

void Task::step() {
  if (!isFinished()) return;
  guarded("Task::step", [&] { doAction(); });
  finishCallback = nullptr;  // also when it failed, or it would come again each frame
}

void Task::doAction() {
  const callbackInt callback = finishCallback;  // which may replace itself while it runs
  if (!callback) return Log::write(Log::normal, "task配置错误，没有finishCallback");
  callback(Callback::SUCCESS);
}

int Task::getPercent() const {
  if (finishTime == startTime) return 0;
  return int((finishTime - UserBean::getCurrTimeMM()) * 100 / (finishTime - startTime));
}

std::string Task::tostring() const {
  const int64_t left = finishTime - UserBean::getCurrTimeMM();
  return left < 0 ? "finished" : "【" + Tool::mmToTimeHHMMSS(left, false) + "】";
}

}  // namespace game
