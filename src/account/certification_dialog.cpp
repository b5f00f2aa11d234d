#include "account/certification_dialog.h"

#include "api/account.h"
#include "engine/values/texts.h"
#include "requests/at_logout.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

void UIHelp::showCertifition(int type, callbackInt callInt) {
  if (auto* dialog = open<CertificationDialog>("Set/CertificationDialog"))
    dialog->setCallback(type, std::move(callInt));
}

void CertificationDialog::onCreate() {
  setShowAnim(true);
  setClickOutZoneClose(false);
  AtLogout::all.add(this, [this] { UIHelp::removeNotification(this); });  // closes it when the player is logged out
  c = PellixButtonClose::addButton(node.get(), 282, 249, [this](Node* clicked) { onEvent_but_Close(clicked); });
  input_Name = node->child<TextInput>("name/PwdInput");
  input_Number = node->child<TextInput>("number/EmailInput");
  input_Name->submit.add(this, [this] { input_Number->setFocused(true); });
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -209,
                          [this](Node* clicked) { onEvent_but_Confirm(clicked); });
}

void CertificationDialog::setCallback(int type, callbackInt callInt) {
  this->type = type;
  this->callInt = std::move(callInt);
  tiplabel->setText(textOf(type == 0 ? RealNameText::notCertified : RealNameText::isMinor));
}

void CertificationDialog::onEvent_but_Confirm(Node*) {
  constexpr int shortestNumber = 15, shortestName = 2;
  if (length16(input_Number->text()) < shortestNumber) return UIHelp::showToast(textOf(RealNameText::oddNumber));
  if (length16(input_Name->text()) < shortestName) return UIHelp::showToast(textOf(RealNameText::oddName));
  const auto answered = [dialog = Ptr<CertificationDialog>(this)](int result) {
    if (!dialog || dialog->stage != Stage::open) return;  // closed before the reply, or by the reply to a first tap
    const callbackInt tell = dialog->callInt;
    if (result == Callback::SUCCESS) UIHelp::removeNotification(dialog.get());
    callBack(tell, result);
  };
  NetSender::sendCertification(input_Name->text(), input_Number->text(), answered);
}

void CertificationDialog::onEvent_but_Close(Node*) {
  UIHelp::removeNotification(this);
  callBack(callInt, Callback::FAILED);
  UIHelp::showToast(textOf(type == 0 ? RealNameText::neededToPlay : RealNameText::nothingChanged));
  NetSender::sendLogout(true, {});
}

}  // namespace game
