// The dialogs between the cover and the game.
#pragma once
#include "api/callback.h"

namespace game {

class UILogin;
class UILoginGG;
class UIReg;

enum class PolicyPage { privacy, agreement, both };

namespace UIHelp {

UILogin* show_Cover_Login();
UILoginGG* show_Cover_LoginGG();
UIReg* show_Cover_Reg();
// "privacy"; "youjujue": with refusal
void showYinSiDialog(PolicyPage type, callbackInt callInt = {}, bool youjujue = false);
void showQuanXianDialog(callbackInt callInt);      // "permissions"
void showCertifition(int v, callbackInt callInt);  // v: 0 the first time, 1 again for a minor

}  // namespace UIHelp

namespace NetSender {

void sendBindAdult(bool adult, callbackInt callInt);
inline bool certificationIsAdult = false;  // as the last certification found
inline constexpr int DOWNLOAD_RES_FAILED = -1, DOWNLOAD_RES_SUCCESS = 1;
inline int downloadResStatus = 0;  // of the chunk that is being fetched; 0 while it is under way

}  // namespace NetSender

namespace Cover {

void serverChosen();  // by a tester: it may go on

}  // namespace Cover

}  // namespace game
