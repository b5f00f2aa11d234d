// Functions for the application that the game runs in. Each of its messages calls the function of the same name, with
// one text. The bodies are in app/.
#pragma once
#include <string>

#include "api/callback.h"

namespace game {

struct X10108Response;

namespace JniRevicer {

void listen();  // called once at the start

// ---- an account service has identified the player. On the cover this logs in, elsewhere it binds the account.
void revice_login_QQ(const std::string& json);
void revice_login_Weixin(const std::string& code);  // the server exchanges the code for the id
void revice_login_Weibo(const std::string& openId);
void revice_login_ggSdk(const std::string& userId);
void revice_login_fbSdk(const std::string& userId);
// Logs in with this id, or binds it to the account, without asking the server for it.
void do_login_QQ(const std::string& openId);
void do_login_Weixin(const std::string& openId);
void do_login_Weibo(const std::string& openId);
void do_login_GG(const std::string& openId);
void do_login_FB(const std::string& openId);
void do_login_AP(const std::string& openId);

// ---- these only log in
void revice_login_apSdk(const std::string& userId);
void revice_login_AnySdk(const std::string& userId);
void revice_login_ucSdk(const std::string& userId);
void revice_login_hwSdk(const std::string& userId);
void revice_exit_AnySdk(const std::string& userId);  // called when the player has changed to another account
void revice_logout_AnySdk(const std::string& text);
// The login by the store has failed: tries the saved account.
void revece_tryUseSaveAccountLogin(const std::string& text);
void reviceAdult(const std::string& text);

// ---- what the service knows of the player
void revice_UpdatePlatNickName(const std::string& nickName);
void revice_UpdatePlatAvatar(const std::string& base64);
void updatePlatUserInfo(const std::string& url);  // the address of the player's picture
inline std::string platNickName;
extern Ref<X10108Response> wxResponse;

// ---- answers of the player or the device to the game's requests
void revice_Avatar(const std::string& base64);
void revice_Input(const std::string& text);
void revice_UserExtraInfo(const std::string& base64);
void revice_UserExtraInfoIOS(double latitude, double longitude, const std::string& cityCode,
                             const std::string& myLocationDescription);

// ---- advertisements: one has begun, or has been watched to its end
void revice_lookadbegin(const std::string& text);
void revice_lookadend(const std::string& text);

// ---- sharing: a picture has been shared. `revice_Share0` doesn't tell the player
void revice_Share(const std::string& shareType);
void revice_Share0(const std::string& shareType);

void exitGame(const std::string& text);

}  // namespace JniRevicer

}  // namespace game
