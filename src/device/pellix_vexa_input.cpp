#include "device/pellix_vexa_input.h"

#include "engine/values/texts.h"

namespace game {

void PellixVexaInput::showInput(const std::string& str, int limit, callbackText call, const std::string& title,
                                callbackText left) {
  if (keyboard) keyboard->cancel();
  maxLength = limit;
  callObj = std::move(call);
  leftObj = std::move(left);
  isStatusShow = true;
  keyboard = Keyboard::open(str, title);
  keyboard->ended.add(this, &PellixVexaInput::finishInput);
}

void PellixVexaInput::onFrame() {
  if (keyboard && length16(keyboard->text()) > maxLength) keyboard->setText(cut16(keyboard->text(), 0, maxLength));
}

// Passes the text on immediately, because the same touch may press a button that needs it. The text is cut once more,
// since letters may have come after the last frame.
void PellixVexaInput::finishInput() {
  const Ref<Keyboard> ended = std::exchange(keyboard, nullptr);
  const callbackText call = ended->cancelled() ? leftObj : callObj;
  callObj = leftObj = {};  // cleared before the call, because the callback may open another input
  isStatusShow = false;
  if (call) call(cut16(ended->text(), 0, maxLength));
}

}  // namespace game
