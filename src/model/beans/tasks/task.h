// Jobs that end at a set time. The main screen updates them.
#pragma once
#include <functional>

#include "engine/core/core.h"

namespace game {

// An event that happens once. Its owner calls `step` until the event has happened, and then drops it.
struct DisposableEvent : Record {
  int eventType = 0;  // chosen by whoever creates the event; stored, no effect

  virtual bool isFinished() const { return finished; }
  virtual void step() = 0;
  virtual void doAction() = 0;
  void setFinished(bool value) { finished = value; }
  bool isRunningModeOnly() const { return runningModeOnly; }
  void setRunningModeOnly(bool value) { runningModeOnly = value; }

 private:
  bool finished = false;
  bool runningModeOnly = false;  // whether it only happens while the restaurant is open; stored, no effect
};

struct Task : DisposableEvent {
  int64_t startTime = 0;
  int64_t finishTime = 0;
  std::function<void(int code)> finishCallback;

  void setFinishCallback(std::function<void(int code)> callback) { finishCallback = std::move(callback); }
  bool isFinished() const override;
  void step() override;  // called in each frame; runs the callback once `finishTime` is reached
  void doAction() override;
  int getPercent() const;        // the time left: 100 at the start, 0 at the end
  std::string tostring() const;  // "【0:12:05】"
};

}  // namespace game
