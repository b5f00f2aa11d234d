// The dialogs for logging in with account and password, and for registering. They stay open until the restaurant is
// shown.
#pragma once
#include "account/code_dialog.h"
#include "engine/text/input.h"
#include "engine/touch/buttons.h"

namespace game {

// What the dialogs of the two editions share: everything except the account services.
class LoginDialog : public DialogBehaviour {
 public:
  void onEvent_but_doLgoin(Node*);
  void onEvent_but_doReg(Node*);
  void onEvent_label_forget(Node*);
  void onEvent_label_VisitLogin(Node*);
  void onEvent_Toggle_pwd();
  void onEvent_but_LoginWeibo(Node*);
  void onEvent_but_LoginAP(Node*);

  void onCreate() override;
  void onStart() override;

  Ptr<TextInput> input_Account, input_Pwd;
  Ptr<Toggle> recodePwd;  // whether to remember the password
  Ptr<Label> label_Forget, label_VisitLogin;
};

class UILogin : public LoginDialog {
 public:
  static inline Ptr<UILogin> instance;
  static Ptr<UILogin> getInstance() { return instance; }

  void onEvent_but_LoginWeiXin(Node*);
  void onEvent_but_LoginQQ(Node*);
  void closeDialog(Node* obj) override;

  void onCreate() override;
};

class UILoginGG : public LoginDialog {
 public:
  static inline Ptr<UILoginGG> instance;
  static Ptr<UILoginGG> getInstance() { return instance; }

  void onEvent_but_LoginFB(Node*);
  void onEvent_but_LoginGG(Node*);
  void closeDialog(Node* obj) override;

  void onCreate() override;
};

class UIReg : public CodeDialog {
 public:
  static inline Ptr<UIReg> instance;
  static Ptr<UIReg> getInstance() { return instance; }

  void onEvent_but_doReg(Node*);
  void onEvent_but_Protocal(Node*);
  void onEvent_but_Close(Node* obj) { closeDialog(obj); }
  void closeDialog(Node* obj) override;
  void onEvent_but_HidePwd(Node*) { setPwdIsShow(!input_Pwd->masked()); }
  void setPwdIsShow(bool flag) { input_Pwd->setMasked(flag); }  // despite its name, true hides the password

  // ---- a code by text message. Its line is hidden, and the registration sends no code.
  void onEvent_but_GetCode(Node*);

  void onCreate() override;
  void onStart() override;

  Ptr<TextInput> input_Account, input_Pwd, input_Email, imput_Code;
  Ptr<Toggle> toggle_Procotal;  // accepts the user agreement
};

}  // namespace game
