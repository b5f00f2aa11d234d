// Logs players in who don't type an account: visitors, and those who use an account service.
#include "account/ui_cover.h"
#include "api/account.h"
#include "api/application.h"
#include "api/store.h"
#include "defs/numbers/login_types.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/host/settings.h"
#include "net/checksum.h"
#include "protocol/account.h"
#include "requests/known_server.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/core/ui_feedback.h"

namespace game {

void UICover::logIn(const std::string& account, const std::string& password, const std::string& type, int patience) {
  UIHelp::showLoading(textOf(CoverText::loggingIn), 0, patience, /*couldCancel=*/true, /*notAllowClose=*/false);
  NetSender::sendLogin(account, password, type, JniHandler::getInstance()->getUserSource(), false,
                       [](int) { NetSender::hideConnectDialog(); });
}

// Returns none if the device is full. With an account service the password must be the same on each of the player's
// devices, so it is made from the service's id.
static std::optional<std::string> passwordOf(const std::string& account) {
  const std::string given = setting("registration_password");
  if (!given.empty()) return given;
  if (account.starts_with(PellixStatic::LOGIN_TYPE_DEVICEID + "#")) return KnownServer::visitorPassword();
  return checksumOf(account);
}

// Asks before a new restaurant is created, because the player's former one no longer exists.
static void askToCreateNewRestaurant(const std::string& account, const std::function<void()>& begin) {
  UIHelp::showTip("这里已经没有你的餐厅了，\n账号注销了，或是朋友重新开了服。\n要在这里开一家新的吗？", "开新店",
                  "先不开", ifConfirmed([=] {
                    KnownServer::forgetRestaurant(account);
                    begin();
                  }));
}

static void registerAndLogIn(const std::string& type, const std::string& id, const std::string& logTag) {
  const std::string account = type + "#" + id;
  const auto password = passwordOf(account);
  if (!password) return UIHelp::showToast("登录信息存不下来，手机的存储空间可能满了。");
  const int source = JniHandler::getInstance()->getUserSource();
  UIHelp::showLoading(textOf(CoverText::registering), 0, 10'000, /*couldCancel=*/true, /*notAllowClose=*/false);
  NetSender::sendRegisterDevice(type, source, account, *password, "", "", "", [=](int result) {
    NetSender::hideConnectDialog();
    if (result == X10101Response::ERROR_GONE)
      return askToCreateNewRestaurant(account, [=] { registerAndLogIn(type, id, logTag); });
    if (result == X10102Response::ERROR_OTHER_TABLES)
      return Cover::updateAgain([=] { registerAndLogIn(type, id, logTag); });
    if (result != Callback::SUCCESS) return;
    if (type == PellixStatic::LOGIN_TYPE_DEVICEID && NetSender::isFristRegister) saveVisitorPicture(account);
    Log::write(Log::normal, "login from LOGIN_TYPE_" + logTag + " " + type + "#" + Log::hint(id));
    UICover::logIn(account, *password, type);
  });
}

void Cover::enterWithoutPassword(const std::string& type, const std::string& account) {
  registerAndLogIn(type, account.substr(type.size() + 1), type);
}

void UICover::visitorReg() {
  constexpr size_t shortestId = 7;
  const auto host = JniHandler::getInstance();
  const std::string device = host->getDeviceId();
  const bool mayRead = host->isPermissionReadPhotoGranted();
  Log::write(Log::normal, "========" + Log::hint(device) + "    " + (mayRead ? "True" : "False"));
  if (mayRead && device.size() >= shortestId)
    return registerAndLogIn(PellixStatic::LOGIN_TYPE_DEVICEID, device, "DEVICEID");
  UIHelp::showTip(Lan::readPhotoPermissionTip, Lan::but_yes, Lan::but_no,
                  ifConfirmed([host] { host->checkPermission(JniHandler::PERMISSION_PHONE); }));
}

void UICover::reg_QQ(const std::string& id) { registerAndLogIn(PellixStatic::LOGIN_TYPE_QQ, id, "QQ"); }
void UICover::reg_WeiXin(const std::string& id) { registerAndLogIn(PellixStatic::LOGIN_TYPE_WX, id, "WX"); }
void UICover::reg_WeiBo(const std::string& id) { registerAndLogIn(PellixStatic::LOGIN_TYPE_WB, id, "WB"); }
void UICover::reg_ggSdk(const std::string& id) { registerAndLogIn(PellixStatic::LOGIN_TYPE_GOOGLE, id, "ANYSDK"); }
void UICover::reg_fbSdk(const std::string& id) { registerAndLogIn(PellixStatic::LOGIN_TYPE_FACEBOOK, id, "ANYSDK"); }
void UICover::reg_apSdk(const std::string& id) { registerAndLogIn(PellixStatic::LOGIN_TYPE_APPLE, id, "ANYSDK"); }
void UICover::reg_hwSdk(const std::string& id) { registerAndLogIn(PellixStatic::LOGIN_TYPE_HUAWEI, id, "HWSDK"); }
void UICover::reg_ucSdk(const std::string& id) { registerAndLogIn(PellixStatic::LOGIN_TYPE_UC, id, "UCSDK"); }
void UICover::reg_AnySdk(const std::string& id) { registerAndLogIn(PellixStatic::AnySDK_Channel(), id, "ANYSDK"); }

}  // namespace game
