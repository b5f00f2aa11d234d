// A dialog that pops open and has the standard close button.
#pragma once
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class ClosableDialog : public DialogBehaviour {
 protected:
  void addCloseButton(int x, int y) {
    setShowAnim(true);
    PellixButtonClose::addButton(node.get(), x, y, [this](Node* clicked) { closeDialog(clicked); });
  }
};

}  // namespace game
