/*
 * Offers the ways to log in and register from the title screen. The show functions first try to
 * repeat the last login and open a dialog only if that isn't possible. Typed input is checked
 * before it goes to UICover::logIn, while each account service is described by a LoginService that
 * either reuses a saved id or asks the host. Settings::isActiveSwitch connects these paths: while
 * it is set, neither the automatic login nor the saved ids are used.
 */
#include "account/ui_login.h"

#include "account/ui_cover.h"
#include "api/account.h"
#include "api/device.h"
#include "api/settings.h"
#include "defs/numbers/login_types.h"
#include "defs/rules/accounts.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/host/settings.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "protocol/account.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

// ---- account services

namespace {

struct LoginService {
  const char* type;
  // This is a reference, so the constants below see an id that is stored after they were created.
  const std::string& openId;  // the id from the last login with this service
  void (JniHandler::*askHost)();
  void (*logInWith)(const std::string& openId);

  bool hasSavedId() const {
    constexpr size_t shortestId = 6;
    // An id needs at least six characters: "abcde" and an empty id lead to the host's login,
    // "abcdef" is reused.
    return !Settings::isActiveSwitch && openId.size() >= shortestId;
  }
  void logIn() const {
    // The id is passed on as a copy, so the login doesn't depend on the shared string staying
    // unchanged while it runs.
    if (hasSavedId())
      logInWith(std::string(openId));
    else
      (*JniHandler::getInstance().*askHost)();
  }
};

const LoginService kQQ{"QQ", UIUntils::openId_QQ, &JniHandler::login_qq, JniRevicer::do_login_QQ},
    kWeiXin{"WX", UIUntils::openId_Weixin, &JniHandler::login_weixin, JniRevicer::do_login_Weixin},
    kWeibo{"WB", UIUntils::openId_Weibo, &JniHandler::login_weibo, JniRevicer::do_login_Weibo},
    kAP{"AP", UIUntils::openId_AP, &JniHandler::login_ap, JniRevicer::do_login_AP},
    kFB{"FB", UIUntils::openId_FB, &JniHandler::login_fb, JniRevicer::do_login_FB},
    kGG{"GG", UIUntils::openId_GG, &JniHandler::login_gg, JniRevicer::do_login_GG};

}  // namespace

// Logs in as the last time, without a dialog. This is tried only once: if it fails, the next tap opens the dialog. It
// includes visitors, because they have never typed the account name that the dialog would show.
static bool logsInAsLastTime(std::initializer_list<LoginService> services) {
  if (UIUntils::loginType == UIUntils::LOGIN_TYPE_DEVICEID && !Settings::isActiveSwitch) {
    UICover::visitorReg();
    // The assignment also yields the true that is returned. With the flag set, the next call finds
    // nothing to repeat and the caller opens its dialog.
    return Settings::isActiveSwitch = true;
  }
  for (const LoginService& service : services) {
    // A service is repeated only if it was the last one used and its id is still usable. A saved
    // id of another service isn't enough.
    if (service.type != UIUntils::loginType || !service.hasSavedId()) continue;
    // The login has to come before the flag is set, because hasSavedId tests the flag. In the
    // opposite order, the host would be asked although an id is saved.
    service.logIn();
    return Settings::isActiveSwitch = true;
  }
  return false;
}

// Null means that a login has already begun, not that opening failed. Only the listed services can
// be repeated here, so a last login with "FB" leads to the dialog.
UILogin* UIHelp::show_Cover_Login() {
  return logsInAsLastTime({kQQ, kWeiXin, kWeibo, kAP}) ? nullptr : open<UILogin>("Cover/Login");
}
UILoginGG* UIHelp::show_Cover_LoginGG() {
  return logsInAsLastTime({kFB, kGG, kAP}) ? nullptr : open<UILoginGG>("Cover/LoginGG");
}
UIReg* UIHelp::show_Cover_Reg() { return open<UIReg>("Cover/Reg"); }

// ---- what is typed

// Checks the typed account and password, and tells the player what is wrong. Account names that the game has made
// aren't checked.
static bool isWellTypedOrExplain(const std::string& account, const std::string& password, bool madeByTheGame) {
  // It returns false so that a check can show its message and leave in one statement.
  const auto refuse = [](const std::string& reason) {
    UIHelp::showToast(reason);
    return false;
  };
  // Missing input is reported before malformed input, and the first problem ends the checks, so
  // the player sees one message at a time. A name made by the game skips only the check of the
  // account; its password is still tested.
  if (account.empty()) return refuse(textOf(CoverText::phoneHint));
  if (password.empty()) return refuse(textOf(CoverText::passwordHint));
  if (!madeByTheGame && !UIUntils::accLegal(account)) return refuse(textOf(CoverText::oddPhone));
  return UIUntils::pwdLegal(password) || refuse(textOf(CoverText::oddPassword));
}

// After a logout, the dialog shows a visitor the account name that the game has made. Logging in with it still counts
// as a visitor's login, so that the next start doesn't ask.
static void logInByPassword(const std::string& account, const std::string& password) {
  using namespace UIUntils;
  // The name is put together from the visitor type, a "#" and this device's id, and must match
  // completely. The same kind of name from another device counts as a normal login.
  const bool isVisitor = account == LOGIN_TYPE_DEVICEID + "#" + JniHandler::getInstance()->getDeviceId();
  // The busy sign gets 30 seconds here instead of the usual 10.
  UICover::logIn(account, password, isVisitor ? LOGIN_TYPE_DEVICEID : LOGIN_TYPE_NORMAL, 30'000);
}

// ---- logging in

void LoginDialog::onCreate() {
  setShowAnim(true);
  input_Account = node->child<TextInput>("Account/AccountInput");
  input_Pwd = node->child<TextInput>("Registor/PwdInput");
  label_Forget = node->child<Label>("Label_forgetPwd");
  label_VisitLogin = node->child<Label>("Label_VisitLogin");
  recodePwd = node->child<Toggle>("recordPwd");
  // The saved choice is set before the handler is attached, so that filling in the dialog doesn't
  // count as a change by the player.
  recodePwd->setValue(UIUntils::isRecordPwd);
  recodePwd->change.add(this, &LoginDialog::onEvent_Toggle_pwd);
  const std::pair<const char*, void (LoginDialog::*)(Node*)> taps[] = {
      {"close", &LoginDialog::closeDialog},
      {"but_Login", &LoginDialog::onEvent_but_doLgoin},
      {"but_Reg", &LoginDialog::onEvent_but_doReg},
      {"Label_forgetPwd", &LoginDialog::onEvent_label_forget},
      {"Label_VisitLogin", &LoginDialog::onEvent_label_VisitLogin}};
  for (const auto& [name, handler] : taps) touch(node->child(name)).click.add(this, handler);
  input_Account->submit.add(this, [this] { input_Pwd->setFocused(true); });
  // Submitting the password does the same as the login button. The handler ignores its argument,
  // so null will do.
  input_Pwd->submit.add(this, [this] { onEvent_but_doLgoin(nullptr); });
}

void LoginDialog::onStart() {
  node->child<Label>("Account/Label")->setText(textOf(CoverText::phoneHint));
  node->child<Label>("Registor/Label")->setText(textOf(CoverText::passwordHint));
  // Without the player's consent to remember the password, both fields stay empty, including the
  // account.
  if (!UIUntils::isRecordPwd) return;
  input_Account->setText(UIUntils::user_Account);
  input_Pwd->setText(UIUntils::user_Pwd);
}

void LoginDialog::onEvent_but_doLgoin(Node*) {
  const std::string account = trimmed(input_Account->text());
  const std::string password = trimmed(input_Pwd->text());
  // A "#" anywhere in the name marks it as made by the game and spares it the account check. This
  // lets a visitor's name through, which the dialog may have filled in itself.
  if (isWellTypedOrExplain(account, password, account.find('#') != account.npos)) logInByPassword(account, password);
}

void LoginDialog::onEvent_label_forget(Node*) {
  Log::write(Log::normal, "找回密码");
  UIHelp::showRevisePwdDialog();
}

void LoginDialog::onEvent_label_VisitLogin(Node*) {
  Log::write(Log::normal, "游客登录");
  UICover::visitorReg();
}

void LoginDialog::onEvent_but_doReg(Node*) { UIHelp::show_Cover_Reg(); }
void LoginDialog::onEvent_Toggle_pwd() { UIUntils::setRecordPwd(recodePwd->value()); }
// The service buttons take the same path as the automatic login: a saved id is used if there is a
// usable one, otherwise the host opens the service's login.
void LoginDialog::onEvent_but_LoginWeibo(Node*) { kWeibo.logIn(); }
void LoginDialog::onEvent_but_LoginAP(Node*) { kAP.logIn(); }
void UILogin::onEvent_but_LoginWeiXin(Node*) { kWeiXin.logIn(); }
void UILogin::onEvent_but_LoginQQ(Node*) { kQQ.logIn(); }
void UILoginGG::onEvent_but_LoginFB(Node*) { kFB.logIn(); }
void UILoginGG::onEvent_but_LoginGG(Node*) { kGG.logIn(); }

// Shows the account services that the device supports. The button for visitors always stays, because a desktop has no
// other quick login.
void UILogin::onCreate() {
  // The base class finds the input fields and attaches the common handlers, so it runs before the
  // part that is special to this dialog.
  LoginDialog::onCreate();
  instance = this;
  const auto host = JniHandler::getInstance();
  const std::pair<const char*, bool> services[] = {{"login_wx", host->isSupportWeiXin()},
                                                   {"login_wb", host->isSupportWeibo()},
                                                   {"login_qq", host->isSupportQQ()},
                                                   {"login_ap", false}};
  constexpr float step = 180, y = -204;
  // Centres the visible buttons around 0. Three of them start at -180 and stand at -180, 0 and
  // 180; two stand at -90 and 90.
  float x = -step * float(std::ranges::count_if(services, [](auto& one) { return one.second; }) - 1) / 2;
  for (const auto& [name, isSupported] : services) {
    Node* button = node->child("ThirdLogin")->child(name);
    button->setActive(isSupported);
    // Hidden buttons don't advance x, so they leave no gap in the row.
    if (!isSupported) continue;
    button->setPosition({x, y});
    x += step;
  }
}

void UILoginGG::onCreate() {
  LoginDialog::onCreate();
  instance = this;
  node->child("ThirdLogin/android")->setActive(true);
  node->child("ThirdLogin/ios")->setActive(false);
}

void UILogin::closeDialog(Node* obj) {
  LoginDialog::closeDialog(obj);
  // The title screen looks at this instance to decide whether its start button is covered, so it
  // must be cleared for the blinking to go on.
  instance = nullptr;
}

void UILoginGG::closeDialog(Node* obj) {
  LoginDialog::closeDialog(obj);
  instance = nullptr;
}

// ---- registering

void UIReg::onCreate() {
  instance = this;
  setShowAnim(true);
  input_Account = node->child<TextInput>("Account/AccountInput");
  input_Pwd = node->child<TextInput>("Registor/PwdInput");
  input_Email = node->child<TextInput>("Email/EmailInput");
  imput_Code = node->child<TextInput>("VaildCode/CodeInput");
  label_getCode = node->child<Label>("But_CodeGet/Label");
  toggle_Procotal = node->child<Toggle>("UserProtocol");
  input_Account->submit.add(this, [this] { input_Pwd->setFocused(true); });
}

void UIReg::onStart() {
  const std::pair<const char*, CoverText> hints[] = {{"Account", CoverText::enterAccount},
                                                     {"Registor", CoverText::enterPassword},
                                                     {"Email", CoverText::enterPasswordAgain},
                                                     {"VaildCode", CoverText::enterCode}};
  for (const auto& [line, words] : hints) node->child(line)->child<Label>("Label")->setText(textOf(words));
}

void UIReg::onEvent_but_doReg(Node*) {
  // Consent to the agreement comes first; without it, the input isn't even checked.
  if (!toggle_Procotal->value()) return UIHelp::showToast("需要阅读并同意用户协议才可以注册哦~");
  Log::write(Log::normal, "toggle statte =  True");
  const std::string account = input_Account->text(), password = input_Pwd->text();
  // No name is exempt here: one with a "#" has to pass the account check like any other.
  if (!isWellTypedOrExplain(account, password, false)) return;
  const int source = JniHandler::getInstance()->getUserSource();
  UIHelp::showLoading(textOf(CoverText::registering), 0, 10'000, /*couldCancel=*/true, /*notAllowClose=*/false);
  // The lambda holds copies of the account and password, because the answer may come after this
  // method has returned.
  NetSender::sendRegister(source, account, password, setting("registration_email"), "", "", "", "", [=](int result) {
    // The busy sign goes away for every result, but only a success continues with a login, so a
    // new player needn't type the same data again.
    NetSender::hideConnectDialog();
    if (result == Callback::SUCCESS) logInByPassword(trimmed(account), password);
  });
}

void UIReg::onEvent_but_Protocal(Node*) {
  Log::write(Log::normal, "用户协议");
  UIHelp::showTipFont(Lan::getAgreement(), Lan::but_confirm, {}, {});
}

void UIReg::closeDialog(Node* obj) {
  CodeDialog::closeDialog(obj);
  // As with the login dialog, this tells the title screen that it is no longer covered.
  instance = nullptr;
}

void UIReg::onEvent_but_GetCode(Node*) { askForCode(input_Account->text(), SmsType::registering); }

}  // namespace game
