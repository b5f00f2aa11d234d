// A dialog with a button that asks for a code by text message, and then counts a minute until it may ask again.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class CodeDialog : public DialogBehaviour {
 public:
  void startGetCode();
  void onFrame() override;

  Ptr<Label> label_getCode;  // none in a dialog without the button
  bool isClickCode = false;  // the minute runs
  int64_t clickTime = 0;

 protected:
  enum class Count { onceSent, atOnce };
  void askForCode(const std::string& phone, int smsType, Count count = Count::onceSent);
};

}  // namespace game
