#include "account/settings/account_requests.h"

#include "api/connection.h"
#include "api/device.h"
#include "api/settings.h"
#include "common/logger.h"
#include "device/jni_handler.h"
#include "model/beans/people/user.h"
#include "protocol/account.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game::NetSender {

// Uses the new password for the next reconnection and the next start, if the player has logged in with a typed name.
// All typed names of an account share one password.
static void useNewPassword(const std::string& password) {
  if (!isOnlogin || reLoginAccount.find('#') != std::string::npos) return;
  reLoginPwd = password;
  if (UIUntils::user_Account != reLoginAccount) return;
  UIUntils::user_Pwd = password;
  UIUntils::saveInfo();
}

// ---- passwords and codes

// Sends a request for a new password. If the connection is lost before the reply, the next login tries the new password
// when the old one is refused.
template <class Asked, class Handler>
static void askForPassword(const Ref<Asked>& request, Handler handler) {
  newPwd = request->new_password;
  ask(request, std::move(handler));
}

static void passwordChanged(const std::string& password, const callbackInt& callInt) {
  useNewPassword(password);
  UIHelp::showToast(textOf(PasswordText::changed));
  callBack(callInt, Callback::SUCCESS);
}

void sendRevisePwd(const std::string& old_password, const std::string& new_password, const std::string& new_password_2,
                   callbackInt callInt) {
  const auto request = make<X10103Request>();
  request->account = UIUntils::user_Account;
  request->old_password = old_password;
  request->new_password = new_password;
  request->new_password_2 = new_password_2;
  askForPassword(request, [=](X10103Response& reply) {
    if (accepted(reply, {{reply.ERROR_NO_USER, textOf(PasswordText::noSuchUser)},
                         {reply.ERROR_OLD_PASSWORD, textOf(PasswordText::wrongOldOne)},
                         {reply.ERROR_NEW_PASSWORD, textOf(PasswordText::wrongNewOne)}}))
      passwordChanged(new_password, callInt);
  });
}

void sendRevisePwd_bySMS(const std::string& phone, const std::string& secCode, const std::string& new_password,
                         const std::string& new_password_2, callbackInt callInt) {
  const auto request = make<X10105Request>();
  request->phone = phone;
  request->security_code = secCode;
  request->new_password = new_password;
  request->new_password_2 = new_password_2;
  askForPassword(request, [=](X10105Response& reply) {
    if (accepted(reply, {{reply.ERROR_WRONG_CODE, textOf(PasswordText::wrongCode)},
                         {reply.ERROR_OLD_CODE, textOf(PasswordText::expiredCode)},
                         {reply.ERROR_NEW_PASSWORD, textOf(PasswordText::wrongNewOne)}}))
      passwordChanged(new_password, callInt);
  });
}

void sendGetVeriCode(const std::string& phone, int smsType, callbackInt callInt) {
  const auto request = make<X10104Request>();
  request->phone = phone;
  request->smsType = smsType;
  ask(request, [=](X10104Response& reply) {
    if (reply.code >= reply.ERROR_TAKEN && reply.code <= reply.ERROR_NO_PHONE)
      explain(reply, textOf(CodeText::phoneIsTaken, reply.code - reply.ERROR_TAKEN));
    if (reply.code != Response::SUCCESS) return;
    UIHelp::showToast(textOf(CodeText::sent));
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- binding a phone or an account service

static void phoneBound(const std::string& phone, const std::string& password, const callbackInt& callInt) {
  UIHelp::showToast(textOf(PhoneText::bound));
  user->gameData->reg_phone = phone;
  user->getUserData()->phone_bind = true;
  useNewPassword(password);
  callBack(callInt, Callback::SUCCESS);
}

void sendBindPhone(const std::string& phone, const std::string& new_password, const std::string& securityCode,
                   callbackInt callInt) {
  const auto request = make<X10106Request>();
  request->phone = phone;
  request->security_code = securityCode;
  request->new_password = new_password;
  askForPassword(request, [=](X10106Response& reply) {
    if (accepted(reply, {{reply.ERROR_WRONG_CODE, textOf(PhoneText::wrongCode)},
                         {reply.ERROR_OLD_CODE, textOf(PhoneText::expiredCode)},
                         {reply.ERROR_TAKEN, textOf(PhoneText::phoneIsTaken)},
                         {reply.ERROR_BOUND, textOf(PhoneText::hasPhone)}}))
      phoneBound(phone, new_password, callInt);
  });
}

void sendBindPhoneGG(const std::string& phone, const std::string& new_password, callbackInt callInt) {
  const auto request = make<X10112Request>();
  request->account = phone;
  request->new_password = new_password;
  askForPassword(request, [=](X10112Response& reply) {
    if (accepted(reply, {{reply.ERROR_BOUND, "该用户已绑定"}, {reply.ERROR_TAKEN, "账号名已占用"}}))
      phoneBound(phone, new_password, callInt);
  });
}

void sendBindAccount(const std::string& socialType, const std::string& openId) {
  const auto request = make<X10107Request>();
  request->socialType = socialType;
  request->socialId = openId;
  ask(request, [=](X10107Response& reply) {
    if (reply.code == reply.ERROR_TAKEN) {
      reply.wasExplained = true;
      UIHelp::showTip_NoTitle(textOf(PhoneText::serviceIsTaken), Lan::but_confirm, {}, {});
      return;
    }
    if (!accepted(reply, {{reply.ERROR_NO_LOGIN, "还没有登录"}})) return;
    user->getUserData()->social_type = socialType;
    user->getUserData()->social_id = openId;
    Logger::Log("绑定成功 ===   " + socialType);
    UIHelp::showToast(textOf(PhoneText::bound));
  });
}

// ---- questions about accounts

void sendGetWxOpenId(const std::string& code, std::function<void(const Ref<X10108Response>&)> callObj) {
  const auto request = make<X10108Request>();
  request->sid = code;
  ask(request, [=](X10108Response& reply) {
    if (accepted(reply, {{reply.ERROR_NO_ID, "获取微信openId失败，请重试。"}})) callBack(callObj, Ref(&reply));
  });
}

void sendGetWXAccount(const std::string& token) {
  const auto request = make<GetWXAccountRequest>();
  request->sid = token;
  ask(request, [](GetWXAccountResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    JniRevicer::platNickName = reply.nick;
    JniHandler::updatePlatUserInfo(reply.headimgurl);
  });
}

void sendSearchAccountInfos(const std::string& account, std::function<void(const List<std::string>&)> callObj) {
  if (account.empty()) return callBack(callObj, nullptr);
  const auto request = make<SearchAccountInfosRequest>();
  request->account = account;
  ask(request, [=](SearchAccountInfosResponse& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callObj, nullptr);
    callBack(callObj, {reply.nickName, reply.cafeName, std::to_string(reply.level)});
  });
}

// ---- deleting the account

// Forgets the saved login only when the account was deleted. If that is refused, the player still needs it.
void sendDelUser(callbackObj) {
  isClosingAccount = true;
  ask(make<X10116Request>(), [](X10116Response& reply) {
    isClosingAccount = false;
    if (!accepted(reply)) return;
    forgetClosedAccount();
    linkBreak(CLOSE_LOGOUT, {});
  });
}

}  // namespace game::NetSender
