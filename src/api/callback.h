// The codes that dialogs and requests pass to their callbacks when they are done.
#pragma once
#include <functional>

#include "engine/core/core.h"

namespace game {

struct Callback {
  static constexpr int SUCCESS = 0, FAILED = 1;
  static constexpr int BUTTON0 = 10, BUTTON1 = 11, BUTTON2 = 12;  // for scripts; of a dialog
  static constexpr int SHOW = 20, HIDE = 21, DISMISS = 22;        // for scripts
};

using callbackInt = std::function<void(int code)>;
using callbackObj = std::function<void(const Ref<Record>& object)>;
using callbackIntObj = std::function<void(int code, const Ref<Record>& object)>;

}  // namespace game
