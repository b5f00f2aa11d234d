#include "account/settings/password_dialogs.h"

#include "account/settings/account_requests.h"
#include "api/settings.h"
#include "common/logger.h"
#include "defs/rules/accounts.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "player/user_bean.h"
#include "protocol/account.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- what the forms share

void PasswordForm::addButtons(Vec2 close, int confirmY, std::function<void(Node*)> confirm) {
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), int(close.x), int(close.y),
                               [this](Node* clicked) { onEvent_but_Close(clicked); });
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, confirmY,
                          std::move(confirm));
}

callbackInt PasswordForm::thenClose() {
  return [form = Ptr(this)](int) {
    if (form) form->onEvent_but_Close(nullptr);
  };
}

static bool complain(const std::string& words) {
  UIHelp::showToast(words);
  return false;
}

// Whether the login accepts such a password; if not, tells the player. Otherwise the player could be locked out.
static bool isUsablePassword(const std::string& password) {
  return UIUntils::pwdLegal(password) || complain(textOf(CoverText::oddPassword));
}

static bool isFilledIn(const Ptr<TextInput>& phone, const Ptr<TextInput>& password, const Ptr<TextInput>& code) {
  if (phone->text().empty()) return complain(textOf(CoverText::enterPhone));
  if (password->text().empty()) return complain(textOf(CoverText::enterPassword));
  if (code && code->text().empty()) return complain(textOf(CoverText::enterCode));
  if (!UIUntils::accLegal(phone->text())) return complain(textOf(CoverText::oddPhone));
  return isUsablePassword(password->text());
}

// ---- binding a phone

static bool hasNoPhoneYet() {
  return !UserBean::own()->getUserData()->phone_bind || complain(textOf(PhoneText::hasPhone));
}

void UIHelp::showSetting_BindPhone() {
  if (hasNoPhoneYet()) open<Setting_BindPhone>("Set/Setting_BindPhone");
}

void UIHelp::showSetting_BindPhoneGG() {
  if (hasNoPhoneYet()) open<Setting_BindPhoneGG>("Set/Setting_BindPhoneGG");
}

void Setting_BindPhone::onCreate() {
  instance = this;
  addButtons({281, 251}, -200, [this](Node* clicked) { onEvent_but_doReg(clicked); });
}

void Setting_BindPhone::onEvent_but_GetCode(Node*) { askForCode(input_Account->text(), SmsType::binding); }

void Setting_BindPhone::onEvent_but_doReg(Node*) {
  Logger::Log(std::string("toggle statte =  ") + (toggle_Procotal->value() ? "true" : "false"));
  if (!isFilledIn(input_Account, input_Pwd, imput_Code)) return;
  const std::string phone = trimmed(input_Account->text());
  if (imput_Code) return NetSender::sendBindPhone(phone, input_Pwd->text(), imput_Code->text(), thenClose());
  NetSender::sendBindPhoneGG(phone, input_Pwd->text(), thenClose());
}

void Setting_BindPhone::onEvent_but_Protocal(Node*) {
  Logger::Log("用户协议");
  UIHelp::showTipFont(Lan::getAgreement(), Lan::but_confirm, {}, {});
}

// ---- changing the password, from the settings

Setting_RevisePwd* UIHelp::showSetting_RevisePwd() { return open<Setting_RevisePwd>("Set/Setting_RevisePwd"); }
Setting_RevisePwdGG* UIHelp::showSetting_RevisePwdGG() { return open<Setting_RevisePwdGG>("Set/Setting_RevisePwdGG"); }

void Setting_RevisePwd::onCreate() {
  addButtons({282, 249}, -209, [this](Node* clicked) { onEvent_but_Confirm(clicked); });
}

void Setting_RevisePwd::onEvent_but_GetCode(Node*) {
  askForCode(UserBean::own()->gameData->reg_phone, SmsType::newPassword, Count::atOnce);
}

void Setting_RevisePwd::onEvent_but_Confirm(Node*) {
  const std::string proof = input_SeciCode->text();
  const std::string password = input_newPwd->text();
  const std::string again = input_secPwd->text();
  if (proof.empty() || password.empty() || again.empty()) return UIHelp::showToast(textOf(SettingText::incomplete));
  if (password != again) return UIHelp::showToast(textOf(SettingText::passwordsDiffer));
  if (isUsablePassword(password)) send(proof, password);
}

void Setting_RevisePwd::send(const std::string& proof, const std::string& password) {
  NetSender::sendRevisePwd_bySMS(UserBean::own()->gameData->reg_phone, proof, password, password, thenClose());
}

void Setting_RevisePwdGG::send(const std::string& proof, const std::string& password) {
  NetSender::sendRevisePwd(proof, password, password, thenClose());
}

// ---- replacing a forgotten password, from the title screen

RevisePwdDialog* UIHelp::showRevisePwdDialog() { return open<RevisePwdDialog>("Cover/RevisePwd"); }

void RevisePwdDialog::onCreate() {
  instance = this;
  setShowAnim(true);
}

void RevisePwdDialog::onEvent_but_GetCode(Node*) { askForCode(input_Account->text(), SmsType::newPassword); }

void RevisePwdDialog::onEvent_but_doReg(Node*) {
  if (!isFilledIn(input_Account, input_Pwd, imput_Code)) return;
  UIHelp::showLoading(textOf(CoverText::changingPassword), 0, 10'000, /*couldCancel=*/true, /*notAllowClose=*/false);
  const std::string password = input_Pwd->text();
  NetSender::sendRevisePwd_bySMS(trimmed(input_Account->text()), imput_Code->text(), password, password, thenClose());
}

void RevisePwdDialog::onEvent_but_doHelp(Node*) {
  const std::string service = setting("customer_service");  // name and number of the customer service
  const std::string way = service.empty() ? "请联系服务器的管理员" : "请添加客服QQ：" + service;
  UIHelp::showTip_NoTitle("账号没有绑定手机号的话，" + way + "，我们会帮店长大人找回密码。", Lan::but_confirm, {}, {});
}

}  // namespace game
