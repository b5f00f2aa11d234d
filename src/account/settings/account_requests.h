// The account itself: its password, the phone and the service that it is bound to, its end. The player is told how
// each of them went; only a success is called back.
#pragma once
#include "api/callback.h"

namespace game {

struct X10108Response;

namespace NetSender {

// ---- a new password, for the old one or for a code
void sendRevisePwd(const std::string& old_password, const std::string& new_password, const std::string& new_password_2,
                   callbackInt callInt);
void sendRevisePwd_bySMS(const std::string& phone, const std::string& secCode, const std::string& new_password,
                         const std::string& new_password_2, callbackInt callInt);

// ---- a second way in
void sendBindPhone(const std::string& phone, const std::string& new_password, const std::string& securityCode,
                   callbackInt callInt);
void sendBindPhoneGG(const std::string& phone, const std::string& new_password, callbackInt callInt);  // any name
void sendBindAccount(const std::string& socialType, const std::string& openId);

// ---- asking
void sendGetWxOpenId(const std::string& code, std::function<void(const Ref<X10108Response>&)> callObj);
void sendGetWXAccount(const std::string& token);  // for scripts; takes over name and picture
// Nickname, the restaurant's name and its level; the null list if there is no such account.
// for scripts
void sendSearchAccountInfos(const std::string& account, std::function<void(const List<std::string>&)> callObj);

void sendDelUser(callbackObj callObj);  // leads to the cover, and so never calls back

}  // namespace NetSender

}  // namespace game
