#include "defs/numbers/login_types.h"
#include "device/jni_handler.h"
#include "engine/core/analytics.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "protocol/account.h"
#include "requests/known_server.h"
#include "requests/login.h"
#include "text/names/account.h"
#include "text/names/general.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/user_info.h"

namespace game::NetSender {

static constexpr int kFirstRefusal = 100;

void logDevice(const std::string& subscriberId, const std::string& deviceId) {
  Log::write(Log::normal, "idfa==" + Log::hint(subscriberId) + "   idfv" + Log::hint(deviceId));
}

// Describes the device. Its location is the first known one of `places`.
static Ref<UserExtraInfo> describeDevice(const std::string& phone, std::initializer_list<List<double>> places) {
  const auto host = JniHandler::getInstance();
  auto info = make<UserExtraInfo>();
  info->phone_no = phone;
  info->device_id = host->getDeviceId();
  info->imei = host->getISubscriberId();
  info->loc_desc = host->getDeviceInfo();
  info->advertise_id = advertiseId;
  for (const List<double>& place : places) {
    if (place.empty() || info->latitude != 0 || info->lontitude != 0) continue;
    info->latitude = place[0];
    info->lontitude = place[1];
  }
  info->reform();
  logDevice(info->imei, info->device_id);
  return info;
}

// The texts lose the spaces around them, as in the login request.
static Ref<X10101Request> registration(int source, const std::string& account, const std::string& password,
                                       const std::string& activationCode, const std::string& promoCode,
                                       const std::string& bindMode) {
  auto request = make<X10101Request>();
  request->source = source;
  request->phone = trimmed(account);
  request->password = trimmed(password);
  request->activationCode = trimmed(activationCode);
  request->promoCode = trimmed(promoCode);
  request->bindMode = bindMode;
  request->clientVersion = JniHandler::getInstance()->getVersionCode();
  return request;
}

static std::string chosenAccount;

void choose(const std::string& account) { chosenAccount = trimmed(account); }
bool isChosenAccount(const std::string& account) { return trimmed(account) == chosenAccount; }

// `refuse` tells the player why, and returns the result for the caller. The request has a busy sign, so that a second
// tap during a slow registration doesn't send it again.
static void askToRegister(const Ref<X10101Request>& request, int (*refuse)(const X10101Response&),
                          callbackInt callInt) {
  choose(request->phone);
  ask(request, upToTenSeconds, [=](X10101Response& reply) {
    reply.wasExplained = true;
    if (!isChosenAccount(request->phone)) return;
    Log::write(Log::normal, ">>>Method_RegisterResponse" + std::to_string(reply.code));
    isFristRegister = reply.firstRegister;
    if (reply.code != Response::SUCCESS) return callInt(refuse(reply));
    if (isFristRegister) Analytics::event("__register", "userid", std::to_string(reply.bean->getUserId()));
    callInt(Callback::SUCCESS);
  });
}

// For codes without a text of their own. Shows the server's reason if it has sent one.
static int refuseOtherwise(const X10101Response& reply, const std::string& usualText) {
  UIHelp::showToast(reply.codeInfo.empty() ? usualText : reply.codeInfo);
  return Callback::FAILED;
}

static int refuseAccount(const X10101Response& reply) {
  constexpr int lastRefusal = 108, oddDevice = 10101109;
  const int code = reply.code;
  if (code == oddDevice) {
    UIHelp::showToast("异常的IP或设备号 ");
    return X10101Response::ERROR_TOO_MANY_ACCOUNTS;
  }
  if (code < kFirstRefusal || code > lastRefusal) return refuseOtherwise(reply, textOf(LoginText::accountRefused));
  UIHelp::showToast(textOf(LoginText::accountRefusals, code - kFirstRefusal));
  return code;
}

static int refuseDevice(const X10101Response& reply) {
  constexpr int wrongActivation = 101, lastRefusal = 103;
  const int code = reply.code;
  // These are left to the caller.
  if (code == X10101Response::ERROR_GONE || code == X10102Response::ERROR_OTHER_TABLES) return code;
  if (code < kFirstRefusal || code > lastRefusal)
    return refuseOtherwise(reply, textOf(LoginText::deviceRefused) + " code=" + std::to_string(code));
  UIHelp::showToast(code == wrongActivation ? "注册失败，激活码无效"
                                            : textOf(LoginText::deviceRefusals, code - kFirstRefusal));
  return code;
}

// A server of the first builds wants the password of a returning visitor, too. The login that follows proves it.
static int refuseReturningVisitor(const X10101Response& reply) {
  return reply.code == X10101Response::ERROR_NAME_TAKEN ? Callback::SUCCESS : refuseDevice(reply);
}

void sendRegister(int source, const std::string& photo, const std::string& password, const std::string& email,
                  const std::string& activationCode, const std::string& promoCode, const std::string& bindMode,
                  const std::string& securityCode, callbackInt callInt) {
  const auto request = registration(source, photo, password, activationCode, promoCode, bindMode);
  request->email = email;
  request->securityCode = securityCode;
  request->extraInfo = describeDevice(request->phone, {JniHandler::getInstance()->getGISLocationByBaidu()});
  askToRegister(request, refuseAccount, [request, callInt](int result) {
    if (result == Callback::SUCCESS) {
      UIUntils::setUserAccountPwd(request->phone, request->password);
      UIHelp::showToast(textOf(GeneralText::isRegistered));
    }
    callInt(result);
  });
}

void sendRegisterDevice(const std::string& typeAccount, int source, const std::string& account,
                        const std::string& password, const std::string& activationCode, const std::string& promoCode,
                        const std::string& bindMode, callbackInt callInt) {
  const auto request = registration(source, account, password, activationCode, promoCode, bindMode);
  request->email = setting("registration_email");
  const auto host = JniHandler::getInstance();
  request->extraInfo =
      describeDevice(host->getPhoneNumber(), {host->getGISLocationByBaidu(), host->getGISLocationBySystem()});
  request->isReturning = KnownServer::hasRestaurant(request->phone);
  request->tables = tables;
  if (!request->isReturning || typeAccount != UIUntils::LOGIN_TYPE_DEVICEID)
    return askToRegister(request, refuseDevice, std::move(callInt));
  // Whoever listens on the network could log in with the password. So it is sent only when the account is opened, and
  // this request just asks whether the account still exists. Its password is always the same one, so that a second tap
  // repeats the request.
  static const std::string any = Credentials::random();
  request->password = any;
  askToRegister(request, refuseReturningVisitor, std::move(callInt));
}

}  // namespace game::NetSender
