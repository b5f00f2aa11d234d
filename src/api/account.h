// The dialogs between the cover and the game.
#pragma once
#include "api/callback.h"

namespace game {

class UILogin;
class UILoginGG;
class UIReg;

enum class PolicyPage { privacy, agreement, both };

namespace UIHelp {

// These two give none when the service of the last login lets the player in without a dialog.
UILogin* show_Cover_Login();
UILoginGG* show_Cover_LoginGG();
UIReg* show_Cover_Reg();
// "privacy"
void showYinSiDialog(PolicyPage type, callbackInt callInt = {}, bool canRefuse = false);
void showQuanXianDialog(callbackInt callInt);         // "permissions"
void showCertifition(int type, callbackInt callInt);  // type 0 the first time, 1 again for a minor

}  // namespace UIHelp

namespace NetSender {

// ---- certification. `callInt` gets SUCCESS or FAILED, and the player is told of a refusal
inline bool certificationIsAdult = false;  // as the last one found
void sendCertification(const std::string& realname, const std::string& identity_card, callbackInt callInt);
void sendBindAdult(bool adult, callbackInt callInt);  // what his account service says of him

}  // namespace NetSender

namespace Cover {

void serverChosen();                                                       // by a tester: it may go on
bool isListedByServer(const std::string& path, const std::string& bytes);  // in its last list of files

}  // namespace Cover

}  // namespace game
