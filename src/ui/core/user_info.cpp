#include "ui/core/user_info.h"

#include <variant>

#include "common/installation.h"
#include "defs/calendar.h"
#include "defs/server_time.h"
#include "device/music_player.h"
#include "device/project_setting.h"
#include "device/sound_player.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "player/user_bean.h"
#include "wire/java_reader.h"

namespace game::UIUntils {

static const std::string kUserInfo = "userInfo";  // name of the file
static const std::string kSilencedBy = "silenced by";
static const std::string kLastLogin = "last login";
static std::string loginAt(const std::string& address) { return "login at " + address; }
static std::string loginHere() { return loginAt(PellixStatic::address()); }

// ---- the file: account, password, then these fields in this order. Add new ones at the end
// The game leaves the password empty. If the file has one, and none is saved yet, it is moved to the credentials.

using SavedSwitch = std::variant<bool*, int*, std::string*>;
static const SavedSwitch kSavedSwitches[] = {
    &isAutoLogin,    &isRecordPwd,   &Bgm_Switch,    &Snd_Switch,    &isShowPwd, &qualityLevel,   &isMaterialNotice,
    &SELECTTYPE,     &openId_QQ,     &openId_Weixin, &openId_Weibo,  &EXTRACOOK, &isShowMiniChat, &isTipAddPoint,
    &nonActivityTip, &loginType,     &isRate,        &justShowPiece, &cv_Switch, &giftTipDay,     &expTipDay,
    &addSpeedDay,    &weaponholeDay, &openId_FB,     &openId_GG,     &openId_AP, &cam_Switch,     &menuautoclose,
    &fish0TipDay,    &fish1TipDay,   &fish2TipDay,   &fish3TipDay};
// The first two of these fields belong to the login: whether to log in automatically, and whether to keep the password.
static constexpr size_t kOfTheLogin = 2;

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
  const auto saved = isRecordPwd ? Credentials::get(loginHere()) : std::nullopt;
  if (!saved) openPassword = password;
  user_Pwd = saved.value_or(password);
  while (next < std::size(kSavedSwitches)) readSwitch(file, kSavedSwitches[next++]);
}

// ---- the login at each server
// Each server address has a saved login of its own. The file has the one that was used last. At an address without a
// login only its type is taken over. With the account and password, the operator there could log in elsewhere.

static bool keepLoginAt(const std::string& place) {
  Preferences::set(loginAt(place), loginType + "|" + user_Account);
  if (isRecordPwd && !user_Pwd.empty()) return Credentials::put(loginAt(place), user_Pwd);
  Credentials::remove(loginAt(place));
  return true;
}

static bool keepLoginHere() {
  Preferences::set(kLastLogin, loginHere());
  return keepLoginAt(PellixStatic::address());
}

static void recallLoginAt(const std::string& place) {
  const std::string known = Preferences::get(loginAt(place), loginType + "|");
  const size_t end = known.find('|');
  loginType = known.substr(0, end);
  user_Account = known.substr(end + 1);
  user_Pwd = Credentials::get(loginAt(place)).value_or("");
}

void putLoginAside(const std::string& place) {
  keepLoginAt(place);
  user_Account = user_Pwd = "";
  saveInfo();
}

void takeLoginFrom(const std::string& place) {
  if (!user_Account.empty()) return;
  recallLoginAt(place);
  saveInfo();
}

// ---- reading and writing

void saveInfo() {
  const std::string path = Files::data + kUserInfo;
  guarded(path, [&] {
    JavaReader file;
    Preferences::set(kSilencedBy, silencedBy);
    file.initBinaryWrite();
    file.writeUTF(user_Account);
    file.writeUTF("");
    for (const SavedSwitch& one : kSavedSwitches) writeSwitch(file, one);
    if (!keepLoginHere() || !Files::write(path, file.sink().all())) fail("写入失败!");
  });
}

void readInfo() {
  qualityLevel = 2;
  const std::string path = Files::data + kUserInfo;
  std::string openPassword;  // the one in the file
  if (const auto bytes = Files::read(path))
    guarded(path, [&] { readSwitches(*bytes, openPassword); });
  else
    Log::write(Log::normal, "读取失败!");
  if (!openPassword.empty()) saveInfo();
  silencedBy = Preferences::get(kSilencedBy, "");
  if (Preferences::get(kLastLogin, loginHere()) != loginHere()) recallLoginAt(PellixStatic::address());
  MusicPlayer::setPlayering(Bgm_Switch);
  SoundPlayer::setPlayering(Snd_Switch);
  ProjectSetting::setQualityLevel(qualityLevel);
}

template <class Value>
static void setAndSave(Value& field, Value value) {
  field = std::move(value);
  saveInfo();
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

void setAutoLogin(bool flag) { setAndSave(isAutoLogin, flag); }
void setShowPwd(bool on) { setAndSave(isShowPwd, on); }

static void logInThrough(const char* service, std::string& field, const std::string& openId) {
  loginType = service;
  setAndSave(field, openId);
}
void setOpen_QQ(const std::string& openId) { logInThrough("QQ", openId_QQ, openId); }
void setOpen_Weixin(const std::string& openId) { logInThrough("WX", openId_Weixin, openId); }
void setOpen_Weibo(const std::string& openId) { logInThrough("WB", openId_Weibo, openId); }
void setOpen_GG(const std::string& openId) { logInThrough("GG", openId_GG, openId); }
void setOpen_FB(const std::string& openId) { logInThrough("FB", openId_FB, openId); }
void setOpen_AP(const std::string& openId) { logInThrough("AP", openId_AP, openId); }

// ---- switches

void setShowMiniChat(bool flag) { setAndSave(isShowMiniChat, flag); }
void setJustShowPiece(bool flag) { setAndSave(justShowPiece, flag); }
void setAutoClose(bool on) { setAndSave(menuautoclose, on); }
void setSelectType(bool isSelect) { setAndSave(SELECTTYPE, isSelect ? 0 : 1); }
void setSelectExtraCook(bool isSelect) { setAndSave(EXTRACOOK, isSelect ? 0 : 1); }
void setTipAddPoint(bool flag) {
  if (!isTipAddPoint) setAndSave(isTipAddPoint, flag);
}

// ---- days without a reminder

int today() { return dayOf(ServerTime::now()); }
bool isSilent(int silentDay) { return silentDay == today() && silencedBy == ownName(); }

std::string ownName() {
  const Ref<UserBean> player = UserBean::own();
  if (!player) return "";
  return replaced(PellixStatic::mainArchivePath, Files::data, "") + std::to_string(player->getUserId());
}

static void silence(int& question, int day) {
  if (silencedBy != ownName())
    for (int* others : {&nonActivityTip, &giftTipDay, &expTipDay, &addSpeedDay, &weaponholeDay, &fish0TipDay,
                        &fish1TipDay, &fish2TipDay, &fish3TipDay})
      *others = -1;
  silencedBy = ownName();
  setAndSave(question, day);
}

void setNonActivityTip(int day) { silence(nonActivityTip, day); }
void setgiftTipDay(int day) { silence(giftTipDay, day); }
void setexpTipDay(int day) { silence(expTipDay, day); }
void setaddSpeedDay(int day) { silence(addSpeedDay, day); }
void setweaponholeDay(int day) { silence(weaponholeDay, day); }
void setfish0TipDay(int day) { silence(fish0TipDay, day); }
void setfish1TipDay(int day) { silence(fish1TipDay, day); }
void setfish2TipDay(int day) { silence(fish2TipDay, day); }
void setfish3TipDay(int day) { silence(fish3TipDay, day); }

}  // namespace game::UIUntils
