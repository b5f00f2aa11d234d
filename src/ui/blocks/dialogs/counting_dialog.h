// How many times something is done, with a lower end of its own for the buttons and for the keyboard. Where both share
// one range, `CountStepper` is simpler.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class CountingDialog : public DialogBehaviour {
 public:
  virtual void refreshInfo() = 0;  // after every choice

  void onEvent_but_addCount(Node*);
  void onEvent_but_reduceCount(Node*);
  void onEvent_but_maxCount(Node*) { choose(maxselecttCount); }
  void onPress_but_Add(Node*, bool pressed) { hold(isPressAdd, pressed); }
  void onPress_but_Reduce(Node*, bool pressed) { hold(isPressReduce, pressed); }
  void onEvent_but_Centle(Node* obj) { closeDialog(obj); }

  void onFrame() override;

  Ptr<Label> label_selectCount;
  int selectCount = 0, maxselecttCount = 0;
  int64_t pressTime = 0;
  bool isPressAdd = false, isPressReduce = false;

 protected:
  CountingDialog(int leastByButton, int leastTyped) : leastByButton_(leastByButton), leastTyped_(leastTyped) {}
  void bindCountBar();  // "Bar_Count"
  void bindCountButton(const std::string& name, std::function<void(Node*)> tap);
  void choose(int count);

 private:
  void hold(bool& isHeld, bool pressed);
  void askForCount();
  void takeTyped(const std::string& text);

  int leastByButton_ = 0, leastTyped_ = 0;
};

}  // namespace game
