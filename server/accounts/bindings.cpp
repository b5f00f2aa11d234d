// Binding a phone, a name or a service to an account, changing its password, and deleting it.
#include "common/codecs.h"
#include "defs/numbers/login_types.h"
#include "defs/rules/accounts.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "protocol/account.h"
#include "server/accounts/passwords.h"
#include "server/accounts/text_messages.h"
#include "server/core/background_work.h"
#include "server/core/relations.h"
#include "server/records/profile_picture.h"

namespace game::server {

// The lengths that registration accepts and the login dialog can send.
static bool hasFittingLength(const std::string& text) { return text.size() >= 6 && text.size() <= 18; }
static bool isFitPassword(const std::string& password) {
  return hasFittingLength(password) && UIUntils::pwdLegal(password);
}

// Whether the code was right. If not, the reply says why.
template <class Reply>
static bool provesPhone(CodeIs verdict, Reply& reply) {
  if (verdict != CodeIs::right)
    reply.code = verdict == CodeIs::tooOld ? Reply::ERROR_OLD_CODE : Reply::ERROR_WRONG_CODE;
  return verdict == CodeIs::right;
}

// ---- binding a phone

template <class Reply>
static void needToBeUnbound(const Account& account, const std::string& password, Reply& reply) {
  need(!account.user().phone_bind, Reply::ERROR_BOUND);
  if (!isFitPassword(password)) reply.codeInfo = "密码格式错误（并非6-18位）";
  need(isFitPassword(password), Response::FAILED);
}

static void bindTypedName(Account& account, const std::string& name, const std::string& password, int codeIfTaken) {
  const Account* owner = playerNamed(name);
  need(!owner || owner == &account, codeIfTaken);
  addName(account, name);
  setPassword(account, password, name);
  account.data->reg_phone = name;
  account.user().phone_bind = true;
}

static void bindPhone(Account& account, X10106Request& request, X10106Response& reply) {
  needToBeUnbound(account, request.new_password, reply);
  if (provesPhone(useCode(account.name, request.phone, SmsType::binding, request.security_code), reply))
    bindTypedName(account, request.phone, request.new_password, X10106Response::ERROR_TAKEN);
}

// Binds a typed name without a code from a text message. So it can't be all digits: that could be somebody else's phone
// number.
static void bindAnyName(Account& account, X10112Request& request, X10112Response& reply) {
  const std::string& name = request.account;
  needToBeUnbound(account, request.new_password, reply);
  reply.codeInfo = "账号格式不合规定（6-18位，不能全是数字）";
  need(hasFittingLength(name) && UIUntils::accLegal(name) && name == trimmed(name) &&
           name.find_first_not_of("0123456789") != name.npos,
       Response::FAILED);
  reply.codeInfo.clear();
  bindTypedName(account, name, request.new_password, X10112Response::ERROR_TAKEN);
}

// ---- a new password

template <class Asked>
static bool namesNewPassword(const Asked& request) {
  return isFitPassword(request.new_password) && request.new_password == request.new_password_2;
}

static bool isAlreadyReset(const X10105Request& request) {
  const Account* owner = playerNamed(request.phone);
  return owner && hasPassword(*owner, request.new_password, request.phone);
}

// Before the login no reply is kept for repeated requests. So if the reply was lost, the player may repeat the request
// with the code that it has used up.
static void resetPassword(Caller& caller, X10105Request& request, X10105Response& reply) {
  need(namesNewPassword(request), X10105Response::ERROR_NEW_PASSWORD);
  const CodeIs verdict = useCode(caller.address, request.phone, SmsType::newPassword, request.security_code);
  if (verdict == CodeIs::used && isAlreadyReset(request)) return;
  if (provesPhone(verdict, reply))
    setPassword(need(playerNamed(request.phone), X10105Response::ERROR_WRONG_CODE), request.new_password,
                request.phone);
}

// Changes the password of the player who is logged in, whatever name the device has saved. If the reply was lost, the
// game repeats the request: then the new password is already the right one.
static void changePassword(Caller& caller, X10103Request& request, X10103Response&) {
  const Account& account = need(player(caller.userId), Response::ERROR_NEED_RELOGIN);
  const std::string name = account.user().phone_bind ? account.data->reg_phone : account.name;
  need(!isMadeByTheGame(name), X10103Response::ERROR_NO_USER);
  need(namesNewPassword(request), X10103Response::ERROR_NEW_PASSWORD);
  const auto isRight = [&] {
    return hasPassword(account, request.old_password, name) || hasPassword(account, request.new_password, name);
  };
  need(knowsPassword(caller, account, "", isRight), X10103Response::ERROR_OLD_PASSWORD);
  setPassword(account, request.new_password, name);
}

// ---- account services. This server can't ask any of them, and believes what the player's device says

static constexpr size_t kLongestServiceId = 100;

// The service's id isn't put into the player's record, because visitors get to see that.
static void bindService(Caller& caller, X10107Request& request, X10107Response&) {
  using namespace PellixStatic;
  Account& account = need(player(caller.userId), X10107Response::ERROR_NO_LOGIN);
  const std::string services[] = {LOGIN_TYPE_QQ,     LOGIN_TYPE_WX,       LOGIN_TYPE_WB,
                                  LOGIN_TYPE_GOOGLE, LOGIN_TYPE_FACEBOOK, LOGIN_TYPE_APPLE};
  need(std::ranges::count(services, request.socialType) > 0);
  need(!request.socialId.empty() && request.socialId.size() <= kLongestServiceId);
  const std::string name = request.socialType + "#" + request.socialId;
  const Account* owner = playerNamed(name);
  need(!owner || owner == &account, X10107Response::ERROR_TAKEN);
  need(account.user().social_type.empty(), Response::ERROR_OUT_OF_LIMIT);
  addName(account, name);
  account.user().social_type = request.socialType;
}

// Exchanges a service's code for an id. The same code always gives the same id.
static void exchangeCode(Caller&, X10108Request& request, X10108Response& reply) {
  need(!request.sid.empty() && request.sid.size() <= kLongestServiceId, X10108Response::ERROR_NO_ID);
  reply.openId = "wx" + DovMD5::toHexString(DovMD5::getMD5(request.sid));
}

static void describeServiceAccount(Account& account, GetWXAccountRequest& request, GetWXAccountResponse& reply) {
  need(!request.sid.empty());
  reply.nick = account.user().nick_name;
  reply.gender = account.user().gender;
}

// Describes only the player's own account. Otherwise anybody could find out whose phone number it is.
static void describeAccount(Account& account, SearchAccountInfosRequest& request, SearchAccountInfosResponse& reply) {
  need(playerNamed(request.account) == &account, Response::FAILED);
  reply.account = request.account;
  reply.nickName = account.user().nick_name;
  reply.cafeName = account.user().cafe_name;
  reply.level = account.level();
}

// ---- deleting the account

static void forgetLooks(Account& account) {
  constexpr int pictureSlots = 9;
  for (int slot = 0; slot < pictureSlots; ++slot) profilePictures.remove({account.id, slot});
  account.user().last_modify_avatar_time = Clock::now();
}

// Ends only one follow at each call, because each changes another player's account. Returns whether there was one.
static bool removeOneFollow(int userId) {
  for (const auto& follows : {followsBy(userId, {.most = 1}), followsOf(userId, {.most = 1})})
    for (const auto& one : follows) {
      unfollow(one->followerId, one->followedId);
      return true;
    }
  return false;
}

static void deleteOwnAccount(Caller& caller, X10116Request&, X10116Response&) {
  deletePlayer(need(player(caller.userId), Response::ERROR_NEED_RELOGIN));
  caller.userId = 0;
}

static const Answers bindings = {
    serve(bindPhone),
    serve(bindAnyName),
    serve(resetPassword),
    serve(changePassword),
    serve(bindService),
    serve(exchangeCode),
    serve(describeServiceAccount),
    serve(describeAccount),
    serve(deleteOwnAccount),
    when(Moment::deleted, forgetLooks),
    cleanUpAfter(removeOneFollow),
    cleanUpAfter([](int userId) { return mails.removeSome({"to", userId}); }),
};

}  // namespace game::server
