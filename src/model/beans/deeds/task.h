// A job that ends at a time, as the main screen steps it.
#pragma once
#include <functional>

#include "engine/core/core.h"

namespace game {

// Something that happens once. Its owner steps it until it has, and drops it then.
struct DisposableEvent : Record {
  int eventType = 0;  // for its maker to choose

  virtual bool isFinished() const { return finished; }
  virtual void step() = 0;
  virtual void doAction() = 0;
  void setFinished(bool value) { finished = value; }
  bool isRunningModeOnly() const { return runningModeOnly; }
  void setRunningModeOnly(bool value) { runningModeOnly = value; }

 private:
  bool finished = false;
  bool runningModeOnly = false;  // only while the restaurant is open
};

struct Task : DisposableEvent {
  int64_t startTime = 0;
  int64_t finishTime = 0;
  std::function<void(int code)> finishCallback;

  void setFinishCallback(std::function<void(int code)> callback) { finishCallback = std::move(callback); }
  bool isFinished() const override;
  void step() override;  // once a frame; calls back once
  void doAction() override;
  int getPercent() const;        // what is left: 100 at the start, 0 at the end
  std::string tostring() const;  // "【0:12:05】"
};

}  // namespace game
