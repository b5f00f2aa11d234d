// Takes over a new player's name and picture from the account service. These methods of `JniHandler` are here because
// the code for the device knows nothing of accounts and servers.
#include "account/settings/head_icon_dialog.h"
#include "api/device.h"
#include "api/store.h"
#include "common/logger.h"
#include "defs/numbers/login_types.h"
#include "device/jni_handler.h"
#include "protocol/account.h"
#include "requests/at_logout.h"
#include "requests/client_helper.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

static const AtLogout forgetServiceProfile([] {
  JniRevicer::platNickName.clear();
  JniRevicer::wxResponse = nullptr;
});

void JniHandler::tryGetPlatformUserInfo(const std::string& platFlag) {
  const Ref<X10108Response> known = JniRevicer::wxResponse;
  if (platFlag != PellixStatic::LOGIN_TYPE_WX || !known) return AndroidPlatform::tryGetPlatformUserInfo(platFlag);
  Logger::Log("================" + known->nick + "   " + known->headimgurl);
  if (!known->nick.empty()) JniRevicer::platNickName = known->nick;
  updatePlatUserInfo(known->headimgurl);
}

void JniHandler::updatePlatUserInfo(const std::string& url) {
  Logger::Log("================" + url);
  if (!url.empty()) start(UIHelp::getTopRoot(), Setting_HeadIconDialog::takePictureFromTheWeb(url));
}

void JniHandler::rateTo5Star() {
  const auto server = ClientHelper::getInstance()->bestServer;
  const auto word = [](bool flag) { return std::string(flag ? "true" : "false"); };
  Log::write(Log::normal,
             "=========rateTo5Star  " + word(UIUntils::isRate) + "   " + word(server && server->isIosRate));
}

}  // namespace game
