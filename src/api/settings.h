// The player's settings, account and sharing. Those with GG belong to the overseas build.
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

void editProfile(callbackInt whenClosed);  // `UIHelp::showSettingUserInfoDialog`, for those who don't know the class
inline bool isActiveSwitch = false;        // the player has logged out himself: the cover mustn't log him in again
bool isPublish(const std::string& confString, ProfileDetail detail);  // of `UserData::profile_visible`

}  // namespace Settings

namespace NetSender {

// A code by text message; `smsType` is an `SmsType` (protocol/account.h). Only a success is called back.
void sendGetVeriCode(const std::string& phone, int smsType, callbackInt callInt);

void sendUpdateSettings();                  // all switches of the player's record
bool checkNickNameVaile(std::string name);  // something is left of it without its colours
void sendSetNickName(const std::string& nickName, int gender, callbackInt callInt);  // it hears of every failure

}  // namespace NetSender

}  // namespace game
