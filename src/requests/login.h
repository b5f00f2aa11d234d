// Registering, logging in, restoring a lost connection, and logging out.
#pragma once
#include "model/beans/server.h"
#include "requests/net_sender.h"

namespace game {
struct X10102Response;
}

namespace game::NetSender {

inline bool isLogined = false;     // whether any login in this run has had a reply, even a refusal
inline bool isOnlogin = false;     // whether the player is logged in now, even if the connection is lost
inline bool isLoginForce = false;  // the server of a redirect can't be reached, so the next login insists on this one
inline bool isFristRegister = false;  // whether the last registration opened a new account

inline std::string loginType;  // type of the last login that was sent
// The design tables that the game has loaded, and those that the server has listed last; see `ResIndexResponse`.
inline std::string tables, listedTables;
inline std::string advertiseId = "null";

// ---- the last login that succeeded. The saved login may be switched off, or belong to another account.
inline std::string reLoginAccount, reLoginPwd, reLoginType;
inline int reLoginSource = 0;
// The new password, if the player has asked for one since. Until the reply comes, only the server knows which one is
// valid.
inline std::string newPwd;
// The player has asked to close the account. Until the reply comes, only the server knows whether it is closed.
inline bool isClosingAccount = false;
void forgetClosedAccount();  // removes it, so that neither the cover nor the next start logs in with it

// ---- the account that the player has chosen. It can change before the reply for the first choice has come.
void choose(const std::string& account);
bool isChosenAccount(const std::string& account);

// ---- registering doesn't log in. The player is told of a refusal; `callInt` gets its code, or FAILED.
void sendRegister(int source, const std::string& photo, const std::string& password, const std::string& email,
                  const std::string& activationCode, const std::string& promoCode, const std::string& bindMode,
                  const std::string& securityCode, callbackInt callInt);  // `photo` is the phone number, or any name
void sendRegisterDevice(const std::string& typeAccount, int source, const std::string& account,
                        const std::string& password, const std::string& activationCode, const std::string& promoCode,
                        const std::string& bindMode, callbackInt callInt);  // for visitors; repeated before each login

// ---- logging in. A full login leads into the restaurant. A re-login only updates the player's record.
void sendLogin(const std::string& account, const std::string& pwd, const std::string& loginType, int source,
               bool reLogin, callbackInt callInt);
void sendLoginAgain(bool reLogin, callbackInt callInt);  // with the account of the last login that succeeded
void sendLogout(bool isFromCover, callbackInt callInt);

void moveToServer(const Ref<ServerDefBean>& server);
void logDevice(const std::string& subscriberId, const std::string& deviceId);

// ---- after a full login: entering the restaurant, after the certification if that is needed
void realNameAndEnterGame(const Ref<X10102Response>& response);
void realNameCert(const Ref<X10102Response>& response, int type);  // type 0: the first time; 1: again, for a minor
void noAdultReCert(const Ref<X10102Response>& response);  // minors can only enter during the hour that is allowed

}  // namespace game::NetSender
