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
  keyboard->ended.add(this, &PellixVexaInput::handOn);
}

void PellixVexaInput::onFrame() {
  if (keyboard && length16(keyboard->text()) > maxLength) keyboard->setText(cut16(keyboard->text(), 0, maxLength));
}

// At once, for the same finger may press what needs the text. The last letters may have come since the last frame.
void PellixVexaInput::handOn() {
  const Ref<Keyboard> ended = std::exchange(keyboard, nullptr);
  const callbackText call = ended->cancelled() ? leftObj : callObj;
  callObj = leftObj = {};  // it may ask again
  isStatusShow = false;
  if (call) call(cut16(ended->text(), 0, maxLength));
}

}  // namespace game
