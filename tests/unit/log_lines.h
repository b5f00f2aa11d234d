// Collects what is logged while the object lives.
#pragma once
#include <mutex>

#include "engine/core/core.h"
#include "engine/core/log.h"

namespace game {

class LogLines {
 public:
  LogLines() {
    static std::once_flag listens;
    std::call_once(listens, [] { Log::listen(add); });
    take();
  }

  // Returns the lines since the last call.
  static std::vector<std::string> take() {
    std::lock_guard hold(lock_);
    return std::exchange(lines_, {});
  }

 private:
  static void add(const std::string& text, const std::string&, Log::Kind) {
    std::lock_guard hold(lock_);
    lines_.push_back(text);
  }
  static inline std::mutex lock_;
  static inline std::vector<std::string> lines_;
};

}  // namespace game
