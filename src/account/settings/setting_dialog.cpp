#include "account/settings/setting_dialog.h"

#include "account/settings/head_icon_dialog.h"
#include "account/settings/settings_requests.h"
#include "api/account.h"
#include "api/friends.h"
#include "api/restaurant.h"
#include "common/loom.h"
#include "defs/rows/sensitive_words.h"
#include "device/jni_handler.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "requests/login.h"
#include "requests/writing.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr int kLongestSignOrCode = 100;

SettingDialog* UIHelp::showSettting() { return open<SettingDialog>("Set/SettingDialog"); }

// ---- set-up

void SettingDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 472, 360, [this](Node* clicked) { onEvent_but_Close(clicked); });
  addDetails();
  for (int place = 0; place < foreHeadTex.size(); ++place)
    foreHeadTex[place] = node->child<ImgNode>(filled("ContentGroup/HeadIcon/HeadIcon{0}/ImgNode0", place));
  label_Tip = node->child<Label>("ContentGroup/Summary/userName2");
  showTicks();
  addButtons();
}

void SettingDialog::addDetails() {
  Node* details = PrefabLoader::addCopy(node.get(), "PersonalDetails");
  details->setPosition({-307, 31});
  personalDetials = details->get<PersonalDetails>();
  personalDetials->addClickHead([](int) {
    using Slots = Setting_HeadIconDialog;
    const int shown = UserBean::own()->getAvatar();
    UIHelp::showSetHeadDialog(shown >= Slots::FIRST_SLOT && shown <= Slots::LAST_SLOT ? shown : Slots::FIRST_SLOT);
  });
}

// Whether the game manages the player's account. The other stores do that themselves.
static bool hasOwnAccounts() {
  const int source = JniHandler::getInstance()->getUserSource();
  return source <= JniHandler::USER_OTHER || source == 9000000 || source == 9000003;
}

void SettingDialog::addButtons() {
  using enum BUTTON_COLOR;
  const Vec3 toFitFour{0.88f, 0.88f, 1};
  const auto add = [&](int x, const std::string& text, BUTTON_COLOR colour, void (SettingDialog::*tapped)(Node*)) {
    PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, colour, text, x, -282, std::bind_front(tapped, this))
        ->node->setScale(toFitFour);
  };
  if (hasOwnAccounts())
    add(-330, "账号设置", NEW, &SettingDialog::onEvent_but_setAccount);
  else
    add(-330, "隐私协议", NEW, &SettingDialog::onEvent_but_yinsi);
  add(-110, "系统设置", NEW, &SettingDialog::onEvent_but_setSys);
  add(110, "兑换码", NEW, &SettingDialog::onEvent_but_setSwitchCode);
  add(330, "退出登录", RED, &SettingDialog::onEvent_but_switchAccount);
}

void SettingDialog::onStart() {
  refreshInfo();
  refreshHead();
}

void SettingDialog::onDestroy() {
  if (!logoutflag) NetSender::sendUpdateSettings();
}

// ---- showing

void SettingDialog::refreshInfo() {
  const Ref<UserBean> user = UserBean::own();
  setTip(user->getSign().empty() ? "..." : user->getSign());
  personalDetials->setUserInfo(user->getUserData()->getUserInfo());
  NetSender::requestOwnCounts([details = personalDetials] {
    if (details) details->setUserInfo(UserBean::own()->getUserData()->getUserInfo());
  });
}

void SettingDialog::refreshHead() {
  if (!NetSender::isOnlogin) return;
  for (int place = 0; place < foreHeadTex.size(); ++place)
    foreHeadTex[place]->setImageNodeData(UserBean::own()->getAvatar(place + 1)->getImage());
}

void SettingDialog::setTip(const std::string& text) { label_Tip->setText("[8b7d7a]" + text); }

void SettingDialog::showTicks() {
  gou0->setActive(UserBean::own()->gameData->showIncodeOn);
  gou1->setActive(UserBean::own()->gameData->showFamilyOn);
}

// ---- taps

void SettingDialog::onEvent_buttonForeHead(Node* clicked) {
  for (int place = 0; place < foreHeadTex.size(); ++place)
    if (clicked->parent()->name.ends_with(std::to_string(place))) UIHelp::showSetHeadDialog(place + 1);
}

void SettingDialog::onEvent_but_WriteFont(Node*) {
  const auto typed = [dialog = Ptr(this)](const std::string& text) {
    NetSender::sendChangeSign(SensitiveWords::replaceIllegalWord2Level(text), [dialog](int result) {
      if (dialog && result == Callback::SUCCESS) dialog->setTip(UserBean::own()->getSign());
    });
  };
  askToWrite("sign", UserBean::own()->getSign(), kLongestSignOrCode, typed);
}

void SettingDialog::onEvent_but_Gou0(Node*) {
  UserBean::own()->gameData->showIncodeOn ^= true;
  showTicks();
}

void SettingDialog::onEvent_but_Gou1(Node*) {
  UserBean::own()->gameData->showFamilyOn ^= true;
  showTicks();
}

void SettingDialog::onEvent_but_setAccount(Node*) { UIHelp::showSetting_AccountDialog(); }
void SettingDialog::onEvent_but_yinsi(Node*) { UIHelp::showYinSiDialog(PolicyPage::privacy); }
void SettingDialog::onEvent_but_setSys(Node*) { UIHelp::showSetting_SystemDialog(); }
void SettingDialog::onEvent_but_Close(Node*) { UIHelp::removeNotification(this); }

void SettingDialog::onEvent_but_setSwitchCode(Node*) {
  JniHandler::getInstance()->showInput("输入兑换码", "", kLongestSignOrCode, [](const std::string& code) {
    Loom::QueueOnMainThread([code] { NetSender::sendCheckRedeemCode(code); });
  });
}

void SettingDialog::onEvent_but_switchAccount(Node*) {
  const auto logOut = [dialog = Ptr(this)] {
    NetSender::sendUpdateSettings();  // before the logout, or a tick that was just set would be lost
    NetSender::sendLogout(false, {});
    if (dialog) dialog->logoutflag = true;
    isActiveSwitch = true;
  };
  UIHelp::showTip(textOf(SettingText::reallyLogOut), Lan::but_yes, Lan::but_no,
                  ifConfirmed([logOut] { RestaurantScene::leave(logOut); }));
}

}  // namespace game
