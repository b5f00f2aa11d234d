#include "device/pellix_vexa_input.h"

#include "engine/values/texts.h"

namespace game {

void PellixVexaInput::showInput(const std::string& str, int limit, callbackText call, const std::string& title,
                                callbackText left) {
  if (keyboard) {  // a quick tap on the next field: the last one has still to hear
    keyboard->cancel();
    onFrame();
  }
  maxLength = limit;
  callObj = std::move(call);
  leftObj = std::move(left);
  isStatusShow = true;
  keyboard = Keyboard::open(str, title);
}

// The text is cut before it is handed on: the last letters may have come in the same frame as Enter.
void PellixVexaInput::onFrame() {
  if (!keyboard) return;
  if (length16(keyboard->text()) > maxLength) keyboard->setText(cut16(keyboard->text(), 0, maxLength));
  if (keyboard->active()) return;
  const Ref<Keyboard> ended = std::exchange(keyboard, nullptr);
  const callbackText call = ended->cancelled() ? leftObj : callObj;  // it may ask again
  callObj = leftObj = {};
  isStatusShow = false;
  if (call) call(ended->text());
}

}  // namespace game
