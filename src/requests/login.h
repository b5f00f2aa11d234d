// A login from its beginning to its end: registering, logging in, mending a lost link, leaving.
#pragma once
#include "model/beans/server.h"
#include "requests/net_sender.h"

namespace game {
struct X10102Response;
}

namespace game::NetSender {

inline bool isLogined = false;        // a login was answered in this run, however
inline bool isOnlogin = false;        // the player is logged in now, though his link may be down
inline bool isLoginForce = false;     // the server he was sent to can't be reached: he insists on this one
inline bool isFristRegister = false;  // the last registration made a new account

inline std::string loginType;  // of the last login that was asked for
inline std::string advertiseId = "null";

// ---- the last login that succeeded. The saved one may be switched off, or another account's
inline std::string reLoginAccount, reLoginPwd, reLoginType;
inline int reLoginSource = 0;
inline std::string newPwd;          // asked for since. Until he hears the answer, only the server knows which one holds
inline bool closesAccount = false;  // and so it is with the end of his account
void forgetClosedAccount();         // neither cover nor next start shall log in with it

// ---- whom he has chosen to be. He may choose again while the answer to the first choice is still on its way
void choose(const std::string& account);
bool isHisChoice(const std::string& account);

// ---- registering doesn't log in. The player is told of a refusal; `callInt` gets its code, or FAILED.
void sendRegister(int source, const std::string& photo, const std::string& password, const std::string& email,
                  const std::string& activationCode, const std::string& promoCode, const std::string& bindMode,
                  const std::string& securityCode, callbackInt callInt);  // `photo`: the phone number, or any name
void sendRegisterDevice(const std::string& typeAccount, int source, const std::string& account,
                        const std::string& password, const std::string& activationCode, const std::string& promoCode,
                        const std::string& bindMode, callbackInt callInt);  // a visitor, anew before each login

// ---- a full login leads into the restaurant; a re-login renews the player where he stands
void sendLogin(const std::string& account, const std::string& pwd, const std::string& loginType, int source,
               bool reLogin, callbackInt callInt);
void sendLoginAgain(bool reLogin, callbackInt callInt);  // as the last one that succeeded
void sendLogout(bool isFromCover, callbackInt callInt);

void moveToServer(const Ref<ServerDefBean>& server);
void logDevice(const std::string& subscriberId, const std::string& deviceId);

// ---- after a full login: into the restaurant, if need be by way of the certification
void realNameAndEnterGame(const Ref<X10102Response>& response);
void realNameCert(const Ref<X10102Response>& response, int type);  // type 0 the first time, 1 again for a minor
void noAdultReCert(const Ref<X10102Response>& response);           // a minor enters only in his hour

}  // namespace game::NetSender
