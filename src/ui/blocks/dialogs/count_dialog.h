// A dialog about one item, in which the player chooses how many to buy, sell or open.
#pragma once
#include "anim/ui_dov_player.h"
#include "api/callback.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// Its template must be a variant of "Store/CountDialog".
class CountDialog : public DialogBehaviour {
 public:
  void show(int type, int id, const std::string& name, int most, int chosen);
  void onEvent_but_addCount(Node*) { stepper->stepUp(); }
  void onEvent_but_reduceCount(Node*) { stepper->stepDown(); }
  void onEvent_but_maxCount(Node*) { stepper->toMost(); }
  void onEvent_but_Centle(Node* button) { closeDialog(button); }
  virtual void onEvent_but_Confrim(Node* button) = 0;
  virtual void refreshInfo() {}  // called after every change of the number

  void onFrame() override;

  int selectCount = 1, maxselecttCount = 1;  // scripts may set them; the stepper then follows
  static constexpr auto maxCount = &CountDialog::maxselecttCount;
  Ptr<Label> label_Name;
  Ptr<UIDovPlayer> paintNode;
  Ptr<CountStepper> stepper;
  callbackInt callInt;  // called after success

 protected:
  void addParts();  // adds everything except the button that confirms
  void addParts(const std::string& confirmText, BUTTON_COLOR colour = BUTTON_COLOR::YELLOR);

 private:
  void showCount();
};

}  // namespace game
