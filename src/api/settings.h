// The player's settings and account, and sharing. Names with GG belong to the overseas build.
#pragma once
#include "api/callback.h"

namespace game {

class RevisePwdDialog;
class SettingDialog;
class SettingUserInfoDialog;
class Setting_AccountDialog;
class Setting_AccountDialogGG;
class Setting_HeadIconDialog;
class Setting_RevisePwd;
class Setting_RevisePwdGG;
class Setting_SystemDialog;
class ShareDialog;
class ShareDialogGG;
enum class ProfileDetail;

namespace UIHelp {

// ---- settings
SettingDialog* showSettting();
SettingUserInfoDialog* showSettingUserInfoDialog();
Setting_HeadIconDialog* showSetHeadDialog(int index);
Setting_SystemDialog* showSetting_SystemDialog();

// ---- the account
Setting_AccountDialog* showSetting_AccountDialog();
Setting_AccountDialogGG* showSetting_AccountDialogGG();  // for scripts
void showSetting_BindPhone();
void showSetting_BindPhoneGG();
Setting_RevisePwd* showSetting_RevisePwd();
Setting_RevisePwdGG* showSetting_RevisePwdGG();
RevisePwdDialog* showRevisePwdDialog();

// ---- sharing
ShareDialog* showShareDialog(const std::string& imgUrl, const std::string& content, bool isRollShare);
// for scripts
ShareDialogGG* showShareDialogGG(const std::string& imgUrl, const std::string& content, bool isRollShare);

}  // namespace UIHelp

namespace Settings {

void editProfile(callbackInt whenClosed);  // opens the dialog in which the player edits the profile
inline bool isActiveSwitch = false;  // the player has chosen to log out, so the cover must not log in again by itself
// Whether others may see this detail; `confString` is `UserData::profile_visible`.
bool isPublish(const std::string& confString, ProfileDetail detail);

}  // namespace Settings

namespace NetSender {

// Asks for a code by text message. `smsType` is an `SmsType` (protocol/account.h). `callInt` is only called on success.
void sendGetVeriCode(const std::string& phone, int smsType, callbackInt callInt);

void sendUpdateSettings();                  // sends all switches of the player's record
bool checkNickNameVaile(std::string name);  // whether anything is left of the name without its marks for colours
// `callInt` is called on every failure, too. Is refused if it costs more crystals than `agreedPrice` by now; -1 accepts
// any price.
void sendSetNickName(const std::string& nickName, int gender, callbackInt callInt, int agreedPrice = -1);

}  // namespace NetSender

}  // namespace game
