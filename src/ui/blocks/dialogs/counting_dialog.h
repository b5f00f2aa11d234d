// A dialog in which the player chooses how many times something is done. The smallest number can be different for the
// buttons and for the keyboard. If it is the same, `CountStepper` is simpler.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class CountingDialog : public DialogBehaviour {
 public:
  virtual void refreshInfo() = 0;  // called after every change of the number

  void onEvent_but_addCount(Node*);
  void onEvent_but_reduceCount(Node*);
  void onEvent_but_maxCount(Node*) { choose(maxselecttCount); }
  void onEvent_but_Centle(Node* obj) { closeDialog(obj); }

  Ptr<Label> label_selectCount;
  int selectCount = 0, maxselecttCount = 0;

 protected:
  CountingDialog(int leastByButton, int leastTyped) : leastByButton_(leastByButton), leastTyped_(leastTyped) {}
  void bindCountBar();  // for the buttons in "Bar_Count"
  void bindCountButton(const std::string& name, std::function<void(Node*)> tap);
  void choose(int count);

 private:
  void askForCount();
  void takeTyped(const std::string& text);

  int leastByButton_ = 0, leastTyped_ = 0;
};

}  // namespace game
