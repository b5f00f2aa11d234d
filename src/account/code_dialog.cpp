#include "account/code_dialog.h"

#include "api/feedback.h"
#include "api/settings.h"
#include "common/logger.h"
#include "common/tool.h"
#include "engine/values/texts.h"
#include "text/lan.h"
#include "ui/core/user_info.h"

namespace game {

void CodeDialog::askForCode(const std::string& phone, int smsType, Count count) {
  constexpr int kNoPhone = 1;   // in Lan::cover[12]
  constexpr int kOddPhone = 0;  // in Lan::cover[3]
  if (isClickCode) return;
  Logger::Log("获取验证码");
  if (phone.empty()) return UIHelp::showToast(Lan::cover[12][kNoPhone]);
  if (!UIUntils::accLegal(phone)) return UIHelp::showToast(Lan::cover[3][kOddPhone]);
  NetSender::sendGetVeriCode(trimmed(phone), smsType, [dialog = Ptr(this), count](int) {
    if (dialog && count == Count::onceSent) dialog->startGetCode();
  });
  if (count == Count::atOnce) startGetCode();
}

void CodeDialog::startGetCode() {
  isClickCode = true;
  clickTime = Tool::currentTimeMillis();
}

void CodeDialog::onFrame() {
  constexpr int kGetCode = 5, kGetCodeAgain = 6;  // in Lan::cover[12]
  constexpr int seconds = 60;
  DialogBehaviour::onFrame();
  if (!isClickCode) return;
  const int64_t passed = Tool::currentTimeMillis() - clickTime;
  isClickCode = passed <= seconds * 1000;
  if (label_getCode)
    label_getCode->setText(isClickCode ? filled(Lan::cover[12][kGetCodeAgain], seconds - passed / 1000)
                                       : Lan::cover[12][kGetCode]);
}

}  // namespace game
