#include "api/account.h"

#include "account/ui_cover.h"
#include "unbuilt/unwritten.h"

namespace game {

UILoginGG* UIHelp::show_Cover_LoginGG() { return showUnwritten("Cover/LoginGG", "登录", "icon_lock"); }
void UIHelp::showCertifition(int, callbackInt) { showUnwritten("Set/CertificationDialog", "实名认证", "icon_badge"); }
void UICover::reg_QQ(const std::string&) {}
void UICover::reg_WeiXin(const std::string&) {}
void UICover::reg_WeiBo(const std::string&) {}
void UICover::reg_AnySdk(const std::string&) {}
void UICover::reg_ggSdk(const std::string&) {}
void UICover::reg_fbSdk(const std::string&) {}
void UICover::reg_apSdk(const std::string&) {}
void UICover::reg_hwSdk(const std::string&) {}
void UICover::reg_ucSdk(const std::string&) {}
void NetSender::sendBindAdult(bool, callbackInt) {}

}  // namespace game
