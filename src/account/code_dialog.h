// A dialog with a button that requests a code by text message. After that it counts a minute, in which no other code
// can be requested.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class CodeDialog : public DialogBehaviour {
 public:
  void startGetCode();
  void onFrame() override;

  Ptr<Label> label_getCode;  // null in a dialog without the button
  bool isClickCode = false;  // true during that minute
  int64_t clickTime = 0;

 protected:
  enum class Count { onceSent, atOnce };
  void askForCode(const std::string& phone, int smsType, Count count = Count::onceSent);
};

}  // namespace game
