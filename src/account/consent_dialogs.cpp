#include "account/consent_dialogs.h"

#include <set>

#include "device/jni_handler.h"
#include "engine/touch/input.h"
#include "text/agreement.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_help.h"

namespace game {

void UIHelp::showYinSiDialog(PolicyPage type, callbackInt callInt, bool canRefuse) {
  if (auto* dialog = open<YinSiDialog>("YinSi/YinSiDialog")) dialog->setInfo(type, canRefuse, std::move(callInt));
}

void UIHelp::showQuanXianDialog(callbackInt callInt) {
  if (auto* dialog = open<QuanXianDialog>("YinSi/QuanXianDialog")) dialog->setInfo(std::move(callInt));
}

static PellixButton* addClosingButton(DialogBehaviour* dialog, const std::string& words, int x, int y) {
  const auto close = [dialog](Node* clicked) { dialog->closeDialog(clicked); };
  auto* button =
      PellixButton::addButton(dialog->node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, words, x, y, close);
  button->node->name = "Confirm";
  return button;
}

// ---- policy and agreement

static std::optional<std::string> policyPage(const std::string& name) {
  if (name == "privacy") return AgreementCN::privacy;
  if (name == "agreement") return Lan::getAgreement();
  if (name == "policies") return AgreementCN::privacy + "\n\n" + Lan::getAgreement();
  return std::nullopt;
}

static std::string nameOf(PolicyPage type) {
  if (type == PolicyPage::privacy) return "privacy";
  return type == PolicyPage::both ? "policies" : "agreement";
}

// Returns the address of a page. Some stores require pages of their own. The pages are packaged with the game; the last
// word of the address tells which one is shown.
static std::string addressOf(PolicyPage type) {
  const bool isForStore = std::set{110000, 66, 255, 23}.contains(JniHandler::getInstance()->getUserSource());
  return (isForStore ? "stores/" : "") + nameOf(type) + ".html";
}

void YinSiDialog::onCreate() {
  WebView::findPage = policyPage;
  setShowAnim(true);
  setClickOutZoneClose(false);
}

void YinSiDialog::setInfo(PolicyPage type, bool canRefuse, callbackInt callInt) {
  setCloseCallback(std::move(callInt));
  const bool agreementOnly = type == PolicyPage::agreement;
  title->setText(agreementOnly ? textOf(CoverText::userAgreement) : "隐私政策");
  webView->load(addressOf(type));

  constexpr int y = -367;
  const bool mayRefuse = canRefuse && !agreementOnly;
  confirmObject = addClosingButton(this, mayRefuse ? "同意" : Lan::but_confirm, mayRefuse ? 150 : 0, y);
  if (mayRefuse) {
    const auto quit = [this](Node* clicked) { onclickbutongyi(clicked); };
    PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::RED, "拒绝并退出", -150, y, quit);
  } else {
    wayOut = confirmObject->node;
  }
}

void YinSiDialog::onclickbutongyi(Node*) { JniHandler::getInstance()->killPid(); }

// ---- permissions

void QuanXianDialog::onCreate() {
  setShowAnim(true);
  label_Content = node->child<Label>("Label (1)");
  confirmObject = addClosingButton(this, Lan::but_confirm, 0, -266);
}

void QuanXianDialog::onEvent_but_ClickLabel(Node*) {
  const std::string link = label_Content->linkAt(Input::lastTouch());
  if (link == "xieyi") UIHelp::showYinSiDialog(PolicyPage::agreement);  // "xieyi" means agreement, "yinsi" privacy
  if (link == "yinsi") UIHelp::showYinSiDialog(PolicyPage::privacy);
}

}  // namespace game
