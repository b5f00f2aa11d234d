// How the account is secured: by a phone with a password, or by an account service. It shows anew every frame what the
// player's record says.
#pragma once
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// What both editions share.
class AccountDialog : public DialogBehaviour {
 public:
  bool isBindAccount(bool isShowToast);  // to one of this edition's services

  virtual void onEvent_but_Bind(Node* clicked) = 0;
  virtual void onEvent_but_RevisePwd(Node* clicked) = 0;
  void onEvent_but_DelUser(Node* clicked);
  void onEvent_loginWb(Node* clicked);
  void onEvent_yinsi(Node* clicked);  // "privacy"
  void onEvent_but_Close(Node* clicked);

  void onFrame() override;

  Ptr<Node> obj_Phone;  // the button that binds one
  Ptr<Label> label_BindPhone;
  Ptr<PellixButton> obj_revisePwd;
  Ptr<PellixButton> shanbut;  // "delete": only where the server allows it

 protected:
  void build(int buttonsY, std::map<std::string, std::string> serviceNames);
  static void lineUp(const List<Ptr<Node>>& serviceButtons);

 private:
  void showBindings();
  std::map<std::string, std::string> serviceNames_;  // by login type
};

class Setting_AccountDialog : public AccountDialog {
 public:
  void onEvent_but_Bind(Node* clicked) override;
  void onEvent_but_RevisePwd(Node* clicked) override;
  void onEvent_loginWx(Node* clicked);
  void onEvent_loginQq(Node* clicked);
  void onEvent_xieyi(Node* clicked);  // "agreement"

  void onCreate() override;
};

class Setting_AccountDialogGG : public AccountDialog {
 public:
  void onEvent_but_Bind(Node* clicked) override;
  void onEvent_but_RevisePwd(Node* clicked) override;
  void onEvent_logingg(Node* clicked);
  void onEvent_loginfb(Node* clicked);
  void onEvent_xieyi(Node* clicked);

  void onCreate() override;
};

}  // namespace game
