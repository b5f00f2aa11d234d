#include "ui/blocks/dialogs/close_after_success.h"

namespace game {

callbackInt closeAfterSuccess(DialogBehaviour* window, std::function<void()> then) {
  window->node->ensure<ClosesAfterSuccess>();
  return [window = Ptr(window), then = std::move(then)](int code) {
    if (code != Callback::SUCCESS) return;
    if (window) window->closeDialog(nullptr);
    if (then) then();
  };
}

}  // namespace game
