// The dialogs for securing an account, by a phone with a password or by an account service. They refresh from the
// player's record in every frame.
#pragma once
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// What the dialogs of both editions share.
class AccountDialog : public DialogBehaviour {
 public:
  bool isBindAccount(bool isShowToast);  // whether it is bound to one of this edition's services

  virtual void onEvent_but_Bind(Node* clicked) = 0;
  virtual void onEvent_but_RevisePwd(Node* clicked) = 0;
  void onEvent_but_DelUser(Node* clicked);
  void onEvent_loginWb(Node* clicked);
  void onEvent_yinsi(Node* clicked);  // "yinsi" means privacy
  void onEvent_but_Close(Node* clicked);

  void onFrame() override;

  Ptr<Node> obj_Phone;  // the button for binding a phone
  Ptr<Label> label_BindPhone;
  Ptr<PellixButton> obj_revisePwd;
  Ptr<PellixButton> shanbut;  // "shan" means delete; null unless the server allows it

 protected:
  void build(int buttonsY, std::map<std::string, std::string> serviceNames);
  static void lineUp(const List<Ptr<Node>>& serviceButtons);

 private:
  void showBindings();
  std::map<std::string, std::string> serviceNames_;  // key: login type
};

class Setting_AccountDialog : public AccountDialog {
 public:
  void onEvent_but_Bind(Node* clicked) override;
  void onEvent_but_RevisePwd(Node* clicked) override;
  void onEvent_loginWx(Node* clicked);
  void onEvent_loginQq(Node* clicked);
  void onEvent_xieyi(Node* clicked);  // "xieyi" means agreement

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
