// The forms that set an account's password: when a phone is bound to the account, or when the password is changed. The
// overseas edition (GG) has no text messages, and any name can stand for the phone.
#pragma once
#include "account/code_dialog.h"
#include "engine/text/input.h"
#include "engine/touch/buttons.h"

namespace game {

class PasswordForm : public CodeDialog {
 public:
  void onEvent_but_Close(Node* clicked) { closeDialog(clicked); }

 protected:
  void addButtons(Vec2 close, int confirmY, std::function<void(Node*)> confirm);
  callbackInt thenClose();
};

// ---- binding a phone

class Setting_BindPhone : public PasswordForm {
 public:
  static inline Ptr<Setting_BindPhone> instance;
  static Ptr<Setting_BindPhone> getInstance() { return instance; }

  void onEvent_but_GetCode(Node* clicked);
  void onEvent_but_doReg(Node* clicked);
  void onEvent_but_Protocal(Node* clicked);

  void onCreate() override;

  Ptr<TextInput> input_Account, input_Pwd;
  Ptr<TextInput> imput_Code;  // null in the overseas edition
  Ptr<Toggle> toggle_Procotal;
};

class Setting_BindPhoneGG : public Setting_BindPhone {};

// ---- changing the password, from the settings

class Setting_RevisePwd : public PasswordForm {
 public:
  void onEvent_but_GetCode(Node* clicked);
  void onEvent_but_Confirm(Node* clicked);

  void onCreate() override;

  Ptr<TextInput> input_SeciCode;  // the code; in the overseas edition the old password
  Ptr<TextInput> input_newPwd, input_secPwd;

 protected:
  virtual void send(const std::string& proof, const std::string& password);
};

class Setting_RevisePwdGG : public Setting_RevisePwd {
 protected:
  void send(const std::string& proof, const std::string& password) override;
};

// ---- replacing a forgotten password, from the title screen

class RevisePwdDialog : public PasswordForm {
 public:
  static inline Ptr<RevisePwdDialog> instance;
  static Ptr<RevisePwdDialog> getInstance() { return instance; }

  void onEvent_but_GetCode(Node* clicked);
  void onEvent_but_doReg(Node* clicked);
  void onEvent_but_doHelp(Node* clicked);

  void onCreate() override;

  Ptr<TextInput> input_Account, input_Pwd, imput_Code;
};

}  // namespace game
