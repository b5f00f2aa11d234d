#include "account/consent_dialogs.h"

#include "device/jni_handler.h"
#include "engine/touch/input.h"
#include "text/agreement.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_help.h"

namespace game {

void UIHelp::showYinSiDialog(PolicyPage type, callbackInt callInt, bool youjujue) {
  open<YinSiDialog>("YinSi/YinSiDialog")->setInfo(type, youjujue, std::move(callInt));
}

void UIHelp::showQuanXianDialog(callbackInt callInt) {
  open<QuanXianDialog>("YinSi/QuanXianDialog")->setInfo(std::move(callInt));
}

static void addClosingButton(DialogBehaviour* dialog, const std::string& words, int x, int y) {
  const auto close = [dialog](Node* clicked) { dialog->closeDialog(clicked); };
  PellixButton::addButton(dialog->node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, words, x, y, close)->node->name =
      "Confirm";
}

// ---- privacy

static std::optional<std::string> policyPage(const std::string& name) {
  if (name == "privacy") return AgreementCN::privacy;
  if (name == "agreement") return Lan::getAgreement();
  if (name == "policies") return AgreementCN::privacy + "\n\n" + Lan::getAgreement();
  return std::nullopt;
}

void YinSiDialog::onCreate() {
  WebView::findPage = policyPage;
  setShowAnim(true);
  setClickOutZoneClose(false);
}

void YinSiDialog::setInfo(PolicyPage type, bool youjujue, callbackInt callInt) {
  setCloseCallback(std::move(callInt));
  const bool agreementOnly = type == PolicyPage::agreement;
  title->setText(agreementOnly ? Lan::cover[2][6] : "隐私政策");
  webView->load(agreementOnly ? "agreement.html" : type == PolicyPage::both ? "policies.html" : "privacy.html");

  constexpr int y = -367;
  if (!youjujue || agreementOnly) return addClosingButton(this, Lan::but_confirm, 0, y);
  addClosingButton(this, "同意", 150, y);
  const auto quit = [](Node*) { JniHandler::getInstance()->killPid(); };
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::RED, "拒绝并退出", -150, y, quit);
}

// ---- permissions

void QuanXianDialog::onCreate() {
  setShowAnim(true);
  label_Content = node->child<Label>("Label (1)");
  addClosingButton(this, Lan::but_confirm, 0, -266);
}

void QuanXianDialog::onEvent_but_ClickLabel(Node*) {
  const std::string link = label_Content->linkAt(Input::lastTouch());
  if (link == "xieyi") UIHelp::showYinSiDialog(PolicyPage::agreement);  // "agreement"
  if (link == "yinsi") UIHelp::showYinSiDialog(PolicyPage::privacy);
}

}  // namespace game
