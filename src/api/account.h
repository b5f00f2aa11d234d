// Dialogs of the cover (the title screen), before the game begins.
#pragma once
#include "api/callback.h"

namespace game {

class UILogin;
class UILoginGG;
class UIReg;

enum class PolicyPage { privacy, agreement, both };

namespace UIHelp {

// These two return null if the account service of the last login lets the player in without a dialog.
UILogin* show_Cover_Login();
UILoginGG* show_Cover_LoginGG();
UIReg* show_Cover_Reg();
// yinsi: privacy
void showYinSiDialog(PolicyPage type, callbackInt callInt = {}, bool canRefuse = false);
void showQuanXianDialog(callbackInt callInt);         // quanxian: permissions
void showCertifition(int type, callbackInt callInt);  // type 0: the first time; 1: again, for a minor

}  // namespace UIHelp

namespace NetSender {

// ---- certification of the player's age. `callInt` gets SUCCESS or FAILED; the player is also told of a refusal.
inline bool certificationIsAdult = false;  // the result of the last certification
void sendCertification(const std::string& realname, const std::string& identity_card, callbackInt callInt);
// Reports whether the player is an adult, as the account service says.
void sendBindAdult(bool adult, callbackInt callInt);

}  // namespace NetSender

namespace Cover {

void serverChosen();                           // a tester has chosen a server, so the cover can go on
void updateAgain(std::function<void()> then);  // fetches what has changed on the server since the last update
// Registers the account of a visitor or an account service at the present server, if it needs that, and logs in.
void enterWithoutPassword(const std::string& type, const std::string& account);
// Whether the server's last list of files has this file with these bytes.
bool isListedByServer(const std::string& path, const std::string& bytes);

}  // namespace Cover

}  // namespace game
