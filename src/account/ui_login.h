// Logging in with account and password, and getting an account. Both stay open until the restaurant takes their place.
#pragma once
#include "engine/text/input.h"
#include "engine/touch/buttons.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class UILogin : public DialogBehaviour {
 public:
  void onEvent_but_doLgoin(Node* clicked);
  void onEvent_but_doReg(Node* clicked);
  void onEvent_label_forget(Node* clicked);
  void onEvent_label_VisitLogin(Node* clicked);
  void onEvent_Toggle_pwd();

  void onCreate() override;

  Ptr<TextInput> input_Account, input_Pwd;
  Ptr<Toggle> recodePwd;  // remember the password
};

class UIReg : public DialogBehaviour {
 public:
  void onEvent_but_doReg(Node* clicked);
  void onEvent_but_Protocal(Node* clicked);
  void onEvent_but_HidePwd(Node* clicked) { setPwdIsShow(!input_Pwd->masked()); }
  void setPwdIsShow(bool flag) { input_Pwd->setMasked(flag); }  // true hides it

  void onCreate() override;

  Ptr<TextInput> input_Account, input_Pwd;
  Ptr<Toggle> toggle_Procotal;  // accepts the user agreement
};

}  // namespace game
