/*
 * Opens the settings, password and share windows by way of showUnwritten, which puts a notice on
 * screen and returns null. That null becomes the typed dialog pointer of each opener, so a caller
 * can't fill or close the window through the result. Only isPublish works something out.
 */
#include "api/settings.h"

#include "api/friends.h"
#include "unbuilt/unwritten.h"

namespace game {

SettingDialog* UIHelp::showSettting() { return showUnwritten("Set/SettingDialog", "设置", "icon_gear"); }
SettingUserInfoDialog* UIHelp::showSettingUserInfoDialog() {
  return showUnwritten("Set/SettingUserInfoDialog", "设置", "icon_gear");
}
// Reads one flag per character, and an index past the end counts as published. With "101", index 0
// gives true, index 1 gives false and index 3 gives true through the length check. The index must
// not be negative, because only the upper end is checked before the character is read.
bool Settings::isPublish(const std::string& confString, int index) {
  return index >= std::ssize(confString) || confString[size_t(index)] == '1';
}
void UIHelp::selectAvatar() {}
// Drops its callback, so the caller isn't told when the profile window closes.
void Settings::editProfile(callbackInt) { UIHelp::showSettingUserInfoDialog(); }
Setting_HeadIconDialog* UIHelp::showSetHeadDialog(int) {
  return showUnwritten("Set/Setting_HeadIconDialog", "设置", "icon_gear");
}
Setting_SystemDialog* UIHelp::showSetting_SystemDialog() {
  return showUnwritten("Set/Setting_SystemDialog", "设置", "icon_gear");
}
Setting_AccountDialog* UIHelp::showSetting_AccountDialog() {
  return showUnwritten("Set/Setting_AccountDialog", "设置", "icon_gear");
}
Setting_AccountDialogGG* UIHelp::showSetting_AccountDialogGG() {
  return showUnwritten("Set/Setting_AccountDialogGG", "设置", "icon_gear");
}
void UIHelp::showSetting_BindPhone() { showUnwritten("Set/Setting_BindPhone", "设置", "icon_gear"); }
void UIHelp::showSetting_BindPhoneGG() { showUnwritten("Set/Setting_BindPhoneGG", "设置", "icon_gear"); }
Setting_RevisePwd* UIHelp::showSetting_RevisePwd() {
  return showUnwritten("Set/Setting_RevisePwd", "设置", "icon_gear");
}
Setting_RevisePwdGG* UIHelp::showSetting_RevisePwdGG() {
  return showUnwritten("Set/Setting_RevisePwdGG", "设置", "icon_gear");
}
RevisePwdDialog* UIHelp::showRevisePwdDialog() { return showUnwritten("Cover/RevisePwd", "找回密码", "icon_lock"); }
ShareDialog* UIHelp::showShareDialog(const std::string&, const std::string&, bool) {
  return showUnwritten("ShareDialog", "分享", "icon_friend");
}
ShareDialogGG* UIHelp::showShareDialogGG(const std::string&, const std::string&, bool) {
  return showUnwritten("ShareDialogGG", "分享", "icon_friend");
}

}  // namespace game
