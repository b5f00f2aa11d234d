#include "account/settings/account_dialogs.h"

#include "account/settings/account_requests.h"
#include "api/account.h"
#include "api/settings.h"
#include "defs/numbers/statics.h"
#include "device/jni_handler.h"
#include "model/beans/people/user.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr int kButtonDistance = 130;  // distance of the two bottom buttons from the middle

Setting_AccountDialog* UIHelp::showSetting_AccountDialog() {
  return open<Setting_AccountDialog>("Set/Setting_AccountDialog");
}
Setting_AccountDialogGG* UIHelp::showSetting_AccountDialogGG() {
  return open<Setting_AccountDialogGG>("Set/Setting_AccountDialogGG");
}

void AccountDialog::build(int buttonsY, std::map<std::string, std::string> serviceNames) {
  serviceNames_ = std::move(serviceNames);
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 279, 247, [this](Node* clicked) { onEvent_but_Close(clicked); });
  obj_Phone = node->child("But_CodeGet");
  label_BindPhone = node->child<Label>("BindPhoneLabel");
  const auto add = [&](BUTTON_COLOR colour, SettingText words, int x, void (AccountDialog::*tapped)(Node*)) {
    return PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, colour, textOf(words), x, buttonsY,
                                   std::bind_front(tapped, this));
  };
  obj_revisePwd = add(BUTTON_COLOR::YELLOR, SettingText::changePassword, Statics::ENABLE_DELUSER ? kButtonDistance : 0,
                      &AccountDialog::onEvent_but_RevisePwd);
  if (Statics::ENABLE_DELUSER)
    shanbut = add(BUTTON_COLOR::RED, SettingText::deleteAccount, -kButtonDistance, &AccountDialog::onEvent_but_DelUser);
}

void AccountDialog::lineUp(const List<Ptr<Node>>& serviceButtons) {
  constexpr float apart = 152, y = 156;
  float x = -apart / 2 * float(serviceButtons.size() - 1);
  for (const Ptr<Node>& button : serviceButtons) {
    button->setPosition({x, y});
    x += apart;
  }
}

void AccountDialog::onFrame() {
  DialogBehaviour::onFrame();
  if (NetSender::isOnlogin) showBindings();
}

void AccountDialog::showBindings() {
  const GameData& own = *UserBean::own()->gameData;
  const bool hasPhone = own.userData->phone_bind;
  const bool hasPassword = hasPhone && !isBindAccount(false);
  obj_Phone->setActive(!hasPhone);
  label_BindPhone->node->setActive(hasPhone);
  label_BindPhone->setText(textOf(SettingText::isBound) + ":" + own.reg_phone);
  obj_revisePwd->node->setActive(hasPassword);
  if (shanbut) shanbut->node->setPosition({hasPassword ? -kButtonDistance : 0.0f, shanbut->node->position().y});
}

bool AccountDialog::isBindAccount(bool isShowToast) {
  const auto service = serviceNames_.find(UserBean::own()->getUserData()->social_type);
  if (service == serviceNames_.end()) return false;
  if (isShowToast) UIHelp::showToast("已绑定" + service->second);
  return true;
}

// Asks twice. The second question has its buttons in the opposite order, so that two taps on the same spot don't delete
// the account.
void AccountDialog::onEvent_but_DelUser(Node*) {
  constexpr int leftButton = 0;
  const auto askOnceMore = [] {
    UIHelp::showTip_NoTitle2(textOf(SettingText::reallyDelete), Lan::but_contle, Lan::but_confirm, [](int second) {
      if (second == leftButton) NetSender::sendDelUser({});
    });
  };
  UIHelp::showTip_NoTitle(textOf(SettingText::whatDeletionMeans), textOf(SettingText::doDelete), Lan::but_contle,
                          ifConfirmed(askOnceMore));
}

void AccountDialog::onEvent_loginWb(Node*) {
  if (!isBindAccount(true)) JniHandler::getInstance()->login_weibo();
}

void AccountDialog::onEvent_yinsi(Node*) { UIHelp::showYinSiDialog(PolicyPage::privacy); }
void AccountDialog::onEvent_but_Close(Node*) { UIHelp::removeNotification(this); }

// ---- the Chinese edition

void Setting_AccountDialog::onCreate() {
  build(-247, {{"QQ", "QQ"}, {"WB", "微博"}, {"WX", "微信"}});
  const auto host = JniHandler::getInstance();
  const std::pair<const char*, bool> services[] = {{"Account/login_wx", host->isSupportWeiXin()},
                                                   {"Account/login_wb", host->isSupportWeibo()},
                                                   {"Account/login_qq", host->isSupportQQ()}};
  List<Ptr<Node>> offered;
  for (const auto& [path, isSupported] : services) {
    node->child(path)->setActive(isSupported);
    if (isSupported) offered.add(node->child(path));
  }
  lineUp(offered);
}

void Setting_AccountDialog::onEvent_but_Bind(Node*) { UIHelp::showSetting_BindPhone(); }
void Setting_AccountDialog::onEvent_but_RevisePwd(Node*) { UIHelp::showSetting_RevisePwd(); }
void Setting_AccountDialog::onEvent_xieyi(Node*) { UIHelp::showYinSiDialog(PolicyPage::agreement); }

void Setting_AccountDialog::onEvent_loginWx(Node*) {
  if (!isBindAccount(true)) JniHandler::getInstance()->login_weixin();
}

void Setting_AccountDialog::onEvent_loginQq(Node*) {
  if (!isBindAccount(true)) JniHandler::getInstance()->login_qq();
}

// ---- the overseas edition

void Setting_AccountDialogGG::onCreate() {
  build(-218, {{"GG", "Google+"}, {"FB", "Facebook"}});
  lineUp({node->child("Account/login_qq"), node->child("Account/login_wx")});
}

void Setting_AccountDialogGG::onEvent_but_Bind(Node*) { UIHelp::showSetting_BindPhoneGG(); }
void Setting_AccountDialogGG::onEvent_but_RevisePwd(Node*) { UIHelp::showSetting_RevisePwdGG(); }
void Setting_AccountDialogGG::onEvent_xieyi(Node*) {
  UIHelp::showTipFont(Lan::getAgreement(), Lan::but_confirm, {}, {});
}

void Setting_AccountDialogGG::onEvent_logingg(Node*) {
  if (!isBindAccount(true)) JniHandler::getInstance()->login_gg();
}

void Setting_AccountDialogGG::onEvent_loginfb(Node*) {
  if (!isBindAccount(true)) JniHandler::getInstance()->login_fb();
}

}  // namespace game
