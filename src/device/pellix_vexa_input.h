// Asks the player for one line of text on the phone's keyboard.
#pragma once
#include "device/jni_inteface.h"
#include "engine/scene/node.h"
#include "engine/text/keyboard.h"

namespace game {

class PellixVexaInput : public Component {
 public:
  static inline Ptr<PellixVexaInput> Instance;

  // `left` is called instead of `call` if the player cancels.
  void showInput(const std::string& str, int limit, callbackText call, const std::string& title = "",
                 callbackText left = {});

  void onCreate() override { Instance = this; }
  void onFrame() override;

  bool isStatusShow = false;  // whether an input is open
  Ref<Keyboard> keyboard;
  int maxLength = 10;
  callbackText callObj, leftObj;

 private:
  void finishInput();
};

}  // namespace game
