#include "device/pellix_vexa_input.h"

#include "engine/values/texts.h"

namespace game {

void PellixVexaInput::showInput(const std::string& str, int limit, callbackText call, const std::string& title) {
  if (keyboard) keyboard->close();
  maxLength = limit;
  callObj = std::move(call);
  isStatusShow = true;
  keyboard = Keyboard::open(str, title);
}

// The text is cut before it is handed on: the last letters may have come in the same frame as Enter.
void PellixVexaInput::onFrame() {
  if (!keyboard) return;
  if (length16(keyboard->text()) > maxLength) keyboard->setText(cut16(keyboard->text(), 0, maxLength));
  if (keyboard->active()) return;
  const Ref<Keyboard> ended = std::exchange(keyboard, nullptr);
  const callbackText call = std::exchange(callObj, {});  // it may ask again
  isStatusShow = false;
  if (call && !ended->cancelled()) call(ended->text());
}

}  // namespace game
