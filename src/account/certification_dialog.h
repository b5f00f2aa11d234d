// Asks for the player's real name and identity number, if the server requires them for the login.
#pragma once
#include "engine/text/input.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class PellixButtonClose;

class CertificationDialog : public DialogBehaviour {
 public:
  void setCallback(int type, callbackInt callInt);  // called after each refusal, too
  void onEvent_but_Confirm(Node*);
  void onEvent_but_Close(Node*);  // ends the login

  void onCreate() override;

  Ptr<TextInput> input_Name, input_Number;
  Ptr<Label> tiplabel;
  Ptr<PellixButtonClose> c;
  callbackInt callInt;
  int type = 0;  // 0 for the first time; 1 for a minor who is asked again
};

}  // namespace game
