#include "account/ui_login.h"

#include "account/ui_cover.h"
#include "api/account.h"
#include "api/settings.h"
#include "device/jni_handler.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "requests/login.h"
#include "text/lan.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

UILogin* UIHelp::show_Cover_Login() { return open<UILogin>("Cover/Login"); }
UIReg* UIHelp::show_Cover_Reg() { return open<UIReg>("Cover/Reg"); }

// If not, the player has been told why. Names that the game made itself are no typing errors.
static bool isWellTyped(const std::string& account, const std::string& password, bool madeByTheGame) {
  const auto refuse = [](const std::string& reason) {
    UIHelp::showToast(reason);
    return false;
  };
  if (account.empty()) return refuse(Lan::cover[2][3]);
  if (password.empty()) return refuse(Lan::cover[2][4]);
  if (!madeByTheGame && !UIUntils::accLegal(account)) return refuse(Lan::cover[3][0]);
  return UIUntils::pwdLegal(password) || refuse(Lan::cover[3][1]);
}

static void logInByPassword(const std::string& account, const std::string& password) {
  UICover::logIn(account, password, UIUntils::LOGIN_TYPE_NORMAL, 30'000);
}

// ---- logging in

void UILogin::onCreate() {
  setShowAnim(true);
  input_Account = node->child<TextInput>("Account/AccountInput");
  input_Pwd = node->child<TextInput>("Registor/PwdInput");
  recodePwd = node->child<Toggle>("recordPwd");
  recodePwd->setValue(UIUntils::isRecordPwd);
  input_Account->submit.add(this, [this] { input_Pwd->setFocused(true); });
  input_Pwd->submit.add(this, [this] { onEvent_but_doLgoin(nullptr); });
  if (!UIUntils::isRecordPwd) return;
  input_Account->setText(UIUntils::user_Account);
  input_Pwd->setText(UIUntils::user_Pwd);
}

void UILogin::onEvent_but_doLgoin(Node*) {
  const std::string account = trimmed(input_Account->text()), password = trimmed(input_Pwd->text());
  if (isWellTyped(account, password, account.find('#') != account.npos)) logInByPassword(account, password);
}

void UILogin::onEvent_but_doReg(Node*) { UIHelp::show_Cover_Reg(); }
void UILogin::onEvent_label_forget(Node*) { UIHelp::showRevisePwdDialog(); }
void UILogin::onEvent_label_VisitLogin(Node*) { UICover::visitorReg(); }
void UILogin::onEvent_Toggle_pwd() { UIUntils::setRecordPwd(recodePwd->value()); }

// ---- registering

void UIReg::onCreate() {
  setShowAnim(true);
  input_Account = node->child<TextInput>("Account/AccountInput");
  input_Pwd = node->child<TextInput>("Registor/PwdInput");
  toggle_Procotal = node->child<Toggle>("UserProtocol");
  input_Account->submit.add(this, [this] { input_Pwd->setFocused(true); });
}

void UIReg::onEvent_but_doReg(Node*) {
  if (!toggle_Procotal->value()) return UIHelp::showToast("需要阅读并同意用户协议才可以注册哦~");
  const std::string account = input_Account->text(), password = input_Pwd->text();
  if (!isWellTyped(account, password, false)) return;
  const int source = JniHandler::getInstance()->getUserSource();
  NetSender::showConnectDialog(Lan::cover[1][6], 0, 10'000, true, false);
  NetSender::sendRegister(source, account, password, setting("registration_email"), "", "", "", "", [=](int result) {
    NetSender::hideConnectDialog();
    if (result == Callback::SUCCESS) logInByPassword(trimmed(account), password);
  });
}

void UIReg::onEvent_but_Protocal(Node*) { UIHelp::showTipFont(Lan::getAgreement(), Lan::but_confirm, {}, {}); }

}  // namespace game
