#include "api/account.h"

#include "unbuilt/unwritten.h"

namespace game {

UILoginGG* UIHelp::show_Cover_LoginGG() { return showUnwritten("Cover/LoginGG", "登录", "icon_lock"); }
void UIHelp::showCertifition(int, callbackInt) { showUnwritten("Set/CertificationDialog", "实名认证", "icon_badge"); }

}  // namespace game
