// The dialog for founding a family, with its name, its introduction and the price.
#pragma once
#include "engine/text/input.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class FamilyCreateDialog : public DialogBehaviour {
 public:
  void onEvent_Create(Node*);

  void onCreate() override;

  Ptr<TextInput> input_Name, input_Desc;
  Ptr<PellixButtonCurrency> but_Price;
};

}  // namespace game
