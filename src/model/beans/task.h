// A job that ends at a time, as the main screen steps it.
#pragma once
#include "engine/core/core.h"

namespace game {

struct Task : Record {
  int64_t startTime = 0;
  int64_t finishTime = 0;
  std::function<void(int)> finishCallback;  // gets 0

  virtual bool isFinished() const;
  virtual void doAction();
  void step();                   // once a frame; calls back once
  int getPercent() const;        // what is left: 100 at the start, 0 at the end
  std::string tostring() const;  // "【0:12:05】"
};

}  // namespace game
