#include "account/code_dialog.h"

#include "api/feedback.h"
#include "api/settings.h"
#include "common/logger.h"
#include "defs/rules/accounts.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "text/lan.h"
#include "text/names/account.h"

namespace game {

void CodeDialog::askForCode(const std::string& phone, int smsType, Count count) {
  if (isClickCode) return;
  Logger::Log("获取验证码");
  if (phone.empty()) return UIHelp::showToast(textOf(CoverText::enterPhone));
  if (!UIUntils::accLegal(phone)) return UIHelp::showToast(textOf(CoverText::oddPhone));
  NetSender::sendGetVeriCode(trimmed(phone), smsType, [dialog = Ptr(this), count](int) {
    if (dialog && count == Count::onceSent) dialog->startGetCode();
  });
  if (count == Count::atOnce) startGetCode();
}

void CodeDialog::startGetCode() {
  isClickCode = true;
  clickTime = Clock::now();
}

void CodeDialog::onFrame() {
  constexpr int seconds = 60;
  DialogBehaviour::onFrame();
  if (!isClickCode) return;
  const int64_t passed = Clock::now() - clickTime;
  isClickCode = passed <= seconds * 1000;
  if (label_getCode)
    label_getCode->setText(isClickCode ? filled(textOf(CoverText::getCodeAgain), seconds - passed / 1000)
                                       : textOf(CoverText::getCode));
}

}  // namespace game
