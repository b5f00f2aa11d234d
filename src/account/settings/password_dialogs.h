// The forms that give an account a password: with a phone that is bound to it, or a new one. Overseas (GG) there are no
// text messages, and any name will do for a phone.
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
  Ptr<TextInput> imput_Code;  // none overseas
  Ptr<Toggle> toggle_Procotal;
};

class Setting_BindPhoneGG : public Setting_BindPhone {};

// ---- a new password, from the settings

class Setting_RevisePwd : public PasswordForm {
 public:
  void onEvent_but_GetCode(Node* clicked);
  void onEvent_but_Confirm(Node* clicked);

  void onCreate() override;

  Ptr<TextInput> input_SeciCode;  // overseas the old password
  Ptr<TextInput> input_newPwd, input_secPwd;

 protected:
  virtual void send(const std::string& proof, const std::string& password);
};

class Setting_RevisePwdGG : public Setting_RevisePwd {
 protected:
  void send(const std::string& proof, const std::string& password) override;
};

// ---- a forgotten one, from the cover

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
