#include <nlohmann/json.hpp>

#include "account/settings/account_requests.h"
#include "account/settings/head_icon_dialog.h"
#include "account/settings/settings_requests.h"
#include "account/ui_cover.h"
#include "api/account.h"
#include "api/device.h"
#include "api/progress.h"
#include "api/settings.h"
#include "api/shop.h"
#include "api/store.h"
#include "app/driver.h"
#include "app/picture_picker.h"
#include "common/codecs.h"
#include "common/logger.h"
#include "defs/numbers/login_types.h"
#include "device/jni_handler.h"
#include "engine/core/analytics.h"
#include "engine/tables/method.h"
#include "engine/values/texts.h"
#include "protocol/account.h"
#include "requests/login.h"
#include "text/names/account.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game::JniRevicer {

Ref<X10108Response> wxResponse;

static void deliver(const std::string& message, const std::string& text) {
  if (message == "set50msg" && UICover::getInstance()) return UICover::getInstance()->set50msg(text);
  const Method* hearer = findClass("JniRevicer")->method(message);
  if (!hearer || hearer->arguments.size() != 1) return Logger::LogE("nothing receives the host's message " + message);
  void* values[] = {const_cast<std::string*>(&text)};
  hearer->call(values, nullptr);
}

void listen() {
  HostApp::receiver = deliver;
  HostApp::picturePicker = PicturePicker::open;
}

// ---- account services

// Whether the service has sent an id. If not, tells the player. Whoever knows an id can use the account, so the log
// only gets its end.
static bool isGivenOrExplain(const std::string& kind, const std::string& id) {
  constexpr size_t shown = 4;
  Logger::Log(kind + "=======..." + (id.size() > shown ? id.substr(id.size() - shown) : ""));
  if (id.empty()) UIHelp::showToast("没有找到" + kind);
  return !id.empty();
}

using TakeId = void (*)(const std::string& id);

static void logInOrBind(const std::string& service, const std::string& openId, TakeId logIn, TakeId keep = nullptr) {
  if (!isGivenOrExplain("openId", openId)) return;
  if (!UIUntils::isCovering()) return NetSender::sendBindAccount(service, openId);
  if (keep) keep(openId);
  logIn(openId);
}

void do_login_QQ(const std::string& openId) {
  logInOrBind(PellixStatic::LOGIN_TYPE_QQ, openId, UICover::reg_QQ, UIUntils::setOpen_QQ);
}
void do_login_Weixin(const std::string& openId) {
  logInOrBind(PellixStatic::LOGIN_TYPE_WX, openId, UICover::reg_WeiXin, UIUntils::setOpen_Weixin);
}
void do_login_Weibo(const std::string& openId) { logInOrBind(PellixStatic::LOGIN_TYPE_WB, openId, UICover::reg_WeiBo); }
void do_login_GG(const std::string& openId) {
  logInOrBind(PellixStatic::LOGIN_TYPE_GOOGLE, openId, UICover::reg_ggSdk);
}
void do_login_FB(const std::string& openId) {
  logInOrBind(PellixStatic::LOGIN_TYPE_FACEBOOK, openId, UICover::reg_fbSdk);
}
void do_login_AP(const std::string& openId) { logInOrBind(PellixStatic::LOGIN_TYPE_APPLE, openId, UICover::reg_apSdk); }

void revice_login_QQ(const std::string& json) {
  const auto answer = nlohmann::json::parse(json, nullptr, false);
  if (!answer.contains("openid")) return Logger::Log("the service's answer names nobody");
  const auto& id = answer["openid"];
  if (id.is_string())
    do_login_QQ(id.get<std::string>());
  else
    do_login_QQ(id.is_number() ? id.dump() : "");
}

void revice_login_Weixin(const std::string& code) {
  NetSender::sendGetWxOpenId(code, [](const Ref<X10108Response>& reply) {
    wxResponse = reply;
    do_login_Weixin(reply->openId);
  });
}

// A failed login sends an empty id, which must not replace the saved one.
static void keepAndRoute(const std::string& id, TakeId keep, TakeId route) {
  if (!id.empty()) keep(id);
  route(id);
}
void revice_login_Weibo(const std::string& openId) { keepAndRoute(openId, UIUntils::setOpen_Weibo, do_login_Weibo); }
void revice_login_ggSdk(const std::string& userId) { keepAndRoute(userId, UIUntils::setOpen_GG, do_login_GG); }
void revice_login_fbSdk(const std::string& userId) { keepAndRoute(userId, UIUntils::setOpen_FB, do_login_FB); }

void revice_login_apSdk(const std::string& userId) {
  if (isGivenOrExplain("userId", userId)) keepAndRoute(userId, UIUntils::setOpen_AP, UICover::reg_apSdk);
}
void revice_login_AnySdk(const std::string& userId) {
  if (isGivenOrExplain("userId", userId)) UICover::reg_AnySdk(userId);
}
void revice_login_ucSdk(const std::string& userId) {
  if (isGivenOrExplain("userId", userId)) UICover::reg_ucSdk(userId);
}
void revice_login_hwSdk(const std::string& userId) {
  if (isGivenOrExplain("userId", userId)) UICover::reg_hwSdk(userId);
}

void revice_exit_AnySdk(const std::string& userId) {
  NetSender::sendLogout(false, [userId](int) { revice_login_AnySdk(userId); });
}

void revice_logout_AnySdk(const std::string&) {
  NetSender::sendLogout(false, [](int) { UICover::onEvent_ClickCover(UICover::STATE_START); });
}

void revece_tryUseSaveAccountLogin(const std::string&) {
  constexpr int shortest = 5, patience = 10'000;
  const std::string account = UIUntils::user_Account, password = UIUntils::user_Pwd;
  if (length16(account) < shortest || length16(password) < shortest) return;
  UIHelp::showToast("使用平台登录失败，使用已保存的账号尝试登录。");
  Log::write(Log::normal, "login from LOGIN_TYPE_ANYSDK    ..." + account.substr(account.size() - (shortest - 1)));
  UIHelp::showLoading(textOf(CoverText::loggingIn), 0, patience, /*couldCancel=*/true, /*notAllowClose=*/false);
  NetSender::sendLogin(account, password, PellixStatic::AnySDK_Channel(), JniHandler::getInstance()->getUserSource(),
                       false, [](int) { NetSender::hideConnectDialog(); });
}

void reviceAdult(const std::string& text) {
  const bool adult = text == "true";
  Log::write(Log::normal, adult ? "chengran==True" : "chengran==False");
  NetSender::sendBindAdult(adult, {});
}

// ---- what the service knows of the player

static Array<byte> pictureIn(const std::string& base64) {
  const Array<byte> file = DovBase64::decode(base64);
  Logger::Log("revice_Avatar======data.length= " + std::to_string(file.size()));
  return file;
}

void revice_UpdatePlatNickName(const std::string& nickName) { platNickName = nickName; }
void updatePlatUserInfo(const std::string& url) { JniHandler::updatePlatUserInfo(url); }

void revice_UpdatePlatAvatar(const std::string& base64) {
  if (!base64.empty()) Setting_HeadIconDialog::UploadAvatar(Setting_HeadIconDialog::FIRST_SLOT, pictureIn(base64));
}

// ---- answers of the player or the device to the game's requests

void revice_Avatar(const std::string& base64) {
  Logger::Log("revice_Avatar====== " + std::to_string(base64.size()));
  if (!base64.empty()) callBack(callbackBytes(AndroidPlatform::avatarCallBack), pictureIn(base64));
}

void revice_Input(const std::string& text) {
  Logger::Log("revice_Input====== " + std::to_string(length16(text)));
  callBack(callbackText(AndroidPlatform::inputCallBack), text);
}

void revice_UserExtraInfo(const std::string& base64) {
  const std::string bytes = fromBase64(base64);
  JavaReader place;
  place.setBinaryReader(ByteSource::over(bytes));
  const double latitude = place.readDouble(), longitude = place.readDouble();
  const std::string cityCode = place.readUTF(true), description = place.readUTF(true);
  NetSender::sendUpdateUserExtraInfo(latitude, longitude, cityCode, description);
}

void revice_UserExtraInfoIOS(double latitude, double longitude, const std::string& cityCode,
                             const std::string& myLocationDescription) {
  NetSender::sendUpdateUserExtraInfo(latitude, longitude, cityCode, myLocationDescription);
}

// ---- advertisements, shared pictures, leaving the game

void revice_lookadbegin(const std::string&) { NetSender::sendLookAD({}); }
void revice_lookadend(const std::string&) { NetSender::sendLookADReward({}); }

void revice_Share(const std::string& shareType) {
  revice_Share0(shareType);
  UIHelp::showToast("分享成功");
}

void revice_Share0(const std::string&) {
  NetSender::reportAction(Monitor::picturesShared);
  Analytics::event("share_game");
  if (UIHelp::isRollShare) Analytics::event("share_summon");
}

void exitGame(const std::string&) {
  const Ptr<Driver> driver = UIPellixDrive::getInstance();  // null while the game is still starting
  if (driver)
    driver->leaveGame();
  else
    JniHandler::getInstance()->killPid();
}

}  // namespace game::JniRevicer
