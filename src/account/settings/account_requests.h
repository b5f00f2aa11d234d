// Requests about the account: for a new password, for binding a phone or an account service, and for deleting it. The
// player is told the result. Callbacks are called only on success.
#pragma once
#include "api/callback.h"

namespace game {

struct X10108Response;

namespace NetSender {

// ---- setting a new password, with the old one or with a code
void sendRevisePwd(const std::string& old_password, const std::string& new_password, const std::string& new_password_2,
                   callbackInt callInt);
void sendRevisePwd_bySMS(const std::string& phone, const std::string& secCode, const std::string& new_password,
                         const std::string& new_password_2, callbackInt callInt);

// ---- binding a phone or an account service
void sendBindPhone(const std::string& phone, const std::string& new_password, const std::string& securityCode,
                   callbackInt callInt);
// `phone` can be any name.
void sendBindPhoneGG(const std::string& phone, const std::string& new_password, callbackInt callInt);
void sendBindAccount(const std::string& socialType, const std::string& openId);

// ---- questions about accounts
void sendGetWxOpenId(const std::string& code, std::function<void(const Ref<X10108Response>&)> callObj);
void sendGetWXAccount(const std::string& token);  // for scripts; takes over the player's name and picture
// `callObj` gets the nickname, the restaurant's name and its level, or a null list if there is no such account.
// for scripts
void sendSearchAccountInfos(const std::string& account, std::function<void(const List<std::string>&)> callObj);

void sendDelUser(callbackObj callObj);  // ends on the title screen, and never calls back

}  // namespace NetSender

}  // namespace game
