// For the application that the game lives in: each of its messages is one of these functions, by its name, with one
// text. The bodies are in app/.
#pragma once
#include <string>

#include "api/callback.h"

namespace game {

struct X10108Response;

namespace JniRevicer {

void listen();  // once at start

// ---- an account service has named the player. On the cover that logs him in, elsewhere it binds his account
void revice_login_QQ(const std::string& json);
void revice_login_Weixin(const std::string& code);  // which the server exchanges for the id
void revice_login_Weibo(const std::string& openId);
void revice_login_ggSdk(const std::string& userId);
void revice_login_fbSdk(const std::string& userId);
// The same with the id at hand.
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
void revice_exit_AnySdk(const std::string& userId);  // he has changed to another account
void revice_logout_AnySdk(const std::string& text);
void revece_tryUseSaveAccountLogin(const std::string& text);  // the store's own login has failed
void reviceAdult(const std::string& text);

// ---- what the service knows of him
void revice_UpdatePlatNickName(const std::string& nickName);
void revice_UpdatePlatAvatar(const std::string& base64);
void updatePlatUserInfo(const std::string& url);  // of his picture
inline std::string platNickName;
extern Ref<X10108Response> wxResponse;

// ---- what the player or the device was asked for
void revice_Avatar(const std::string& base64);
void revice_Input(const std::string& text);
void revice_UserExtraInfo(const std::string& base64);
void revice_UserExtraInfoIOS(double latitude, double longitude, const std::string& cityCode,
                             const std::string& myLocationDescription);

// ---- an advertisement has begun; it has been seen to its end
void revice_lookadbegin(const std::string& text);
void revice_lookadend(const std::string& text);

// ---- a picture has been shared; the same without a word to the player
void revice_Share(const std::string& shareType);
void revice_Share0(const std::string& shareType);

void exitGame(const std::string& text);

}  // namespace JniRevicer

}  // namespace game
