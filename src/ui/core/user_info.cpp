#include "ui/core/user_info.h"

#include <variant>

#include "device/music_player.h"
#include "device/sound_player.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "wire/java_reader.h"

namespace game::UIUntils {

static const std::string kUserInfo = "userInfo";  // the file, and the password's credential

// ---- the file: account, password (empty now), then these. New ones go to the end.

using SavedSwitch = std::variant<bool*, int*, std::string*>;
static const SavedSwitch kSavedSwitches[] = {
    &isAutoLogin,    &isRecordPwd,   &Bgm_Switch,    &Snd_Switch,    &isShowPwd, &qualityLevel,   &isMaterialNotice,
    &SELECTTYPE,     &openId_QQ,     &openId_Weixin, &openId_Weibo,  &EXTRACOOK, &isShowMiniChat, &isTipAddPoint,
    &nonActivityTip, &loginType,     &isRate,        &justShowPiece, &cv_Switch, &giftTipDay,     &expTipDay,
    &addSpeedDay,    &weaponholeDay, &openId_FB,     &openId_GG,     &openId_AP, &cam_Switch,     &menuautoclose,
    &fish0TipDay,    &fish1TipDay,   &fish2TipDay,   &fish3TipDay};
static constexpr size_t kOfTheLogin = 2;  // the first ones say what may be done with account and password

static void readSwitch(JavaReader& file, const SavedSwitch& one) {
  if (auto* flag = std::get_if<bool*>(&one)) **flag = file.readBoolean();
  if (auto* number = std::get_if<int*>(&one)) **number = file.readInt();
  if (auto* text = std::get_if<std::string*>(&one)) **text = file.readUTF(false);
}

static void writeSwitch(JavaReader& file, const SavedSwitch& one) {
  if (auto* flag = std::get_if<bool*>(&one)) file.writeBoolean(**flag);
  if (auto* number = std::get_if<int*>(&one)) file.writeInt(**number);
  if (auto* text = std::get_if<std::string*>(&one)) file.writeUTF(**text);
}

static void readSwitches(const std::string& bytes, std::string& openPassword) {
  JavaReader file;
  file.setBinaryReader(ByteSource::over(bytes));
  const std::string account = file.readUTF(false), password = file.readUTF(false);
  size_t next = 0;
  while (next < kOfTheLogin) readSwitch(file, kSavedSwitches[next++]);
  user_Account = account;
  user_Pwd = openPassword = password;
  if (password.empty() && isRecordPwd) user_Pwd = Credentials::get(kUserInfo).value_or("");
  while (next < std::size(kSavedSwitches)) readSwitch(file, kSavedSwitches[next++]);
}

void readInfo() {
  const std::string path = Files::data + kUserInfo;
  std::string openPassword;  // older versions wrote it into the file
  if (const auto bytes = Files::read(path))
    guarded(path, [&] { readSwitches(*bytes, openPassword); });
  else
    Log::write(Log::normal, "读取失败!");
  if (!openPassword.empty()) saveInfo();
  MusicPlayer::setPlayering(Bgm_Switch);
  SoundPlayer::setPlayering(Snd_Switch);
}

static bool keepPassword() {
  if (isRecordPwd && !user_Pwd.empty()) return Credentials::put(kUserInfo, user_Pwd);
  Credentials::remove(kUserInfo);
  return true;
}

void saveInfo() {
  const std::string path = Files::data + kUserInfo;
  guarded(path, [&] {
    JavaReader file;
    file.initBinaryWrite();
    file.writeUTF(user_Account);
    file.writeUTF("");
    for (const SavedSwitch& one : kSavedSwitches) writeSwitch(file, one);
    if (!keepPassword() || !Files::write(path, file.sink().all())) fail("写入失败!");
  });
}

// ---- the saved login

void setUserAccountPwd(const std::string& account, const std::string& pwd) {
  if (loginType != LOGIN_TYPE_NORMAL && loginType != LOGIN_TYPE_DEVICEID) return;
  user_Account = isRecordPwd ? account : "";
  user_Pwd = isRecordPwd ? pwd : "";
  saveInfo();
}

void setRecordPwd(bool flag) {
  isRecordPwd = flag;
  if (!flag) user_Account = user_Pwd = "";
  saveInfo();
}

void setAutoLogin(bool flag) {
  isAutoLogin = flag;
  saveInfo();
}

// ---- what may be typed

static bool isMadeOfLettersAnd(const std::string& text, const std::string& signs) {
  constexpr size_t longest = 64;
  const std::string allowed = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ" + signs;
  return text.size() <= longest && text.find_first_not_of(allowed) == text.npos;
}

bool accLegal(const std::string& str) {
  const std::string name = trimmed(str);
  return !name.empty() && isMadeOfLettersAnd(name, "._-@");
}

bool pwdLegal(const std::string& str) { return isMadeOfLettersAnd(str, "._-"); }

}  // namespace game::UIUntils
