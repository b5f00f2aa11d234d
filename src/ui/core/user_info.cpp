#include "ui/core/user_info.h"

#include <map>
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

static const std::string kSilencedBy = "silenced by";

// ---- the saved login: a credential for each server

static std::string* const kLogin[] = {&loginType,    &user_Account, &user_Pwd,  &openId_QQ, &openId_Weixin,
                                      &openId_Weibo, &openId_FB,    &openId_GG, &openId_AP};
static const std::string kLoginAt = "login at ";  // begins the name of the credential
static std::string loginHere() { return kLoginAt + PellixStatic::serverId; }

static bool saveLogin(const std::string& name) {
  std::string text;
  for (const std::string* part : kLogin) text += *part + "\t";
  return Credentials::put(name, text);
}

// The first builds saved a login for each address. It belongs to the first server that the player enters there.
static void moveLoginOfAddress() {
  const std::string former = kLoginAt + PellixStatic::address();
  const auto login = former == loginHere() ? std::nullopt : Credentials::get(former);
  if (!login) return;
  if (!Credentials::get(loginHere())) Credentials::put(loginHere(), *login);
  Credentials::remove(former);
}

void recallLogin() {
  moveLoginOfAddress();
  const auto part = split(Credentials::get(loginHere()).value_or(loginType), "\t");
  for (size_t i = 0; i < std::size(kLogin); ++i) *kLogin[i] = i < part.size() ? part[i] : "";
}

// ---- the file "userInfo": two texts that stay empty now, then these fields in this order. Add new ones at the end
// In the first builds the file also had the login that was used last. Since scripts of all servers can use the file, it
// only keeps the type, with which the player can begin at a new server.

using SavedSwitch = std::variant<bool*, int*, std::string*>;
static const SavedSwitch kSavedSwitches[] = {
    &isAutoLogin,    &isRecordPwd,   &Bgm_Switch,    &Snd_Switch,    &isShowPwd, &qualityLevel,   &isMaterialNotice,
    &SELECTTYPE,     &openId_QQ,     &openId_Weixin, &openId_Weibo,  &EXTRACOOK, &isShowMiniChat, &isTipAddPoint,
    &nonActivityTip, &loginType,     &isRate,        &justShowPiece, &cv_Switch, &giftTipDay,     &expTipDay,
    &addSpeedDay,    &weaponholeDay, &openId_FB,     &openId_GG,     &openId_AP, &cam_Switch,     &menuautoclose,
    &fish0TipDay,    &fish1TipDay,   &fish2TipDay,   &fish3TipDay};

static void readSwitch(JavaReader& file, const SavedSwitch& one) {
  if (auto* flag = std::get_if<bool*>(&one)) **flag = file.readBoolean();
  if (auto* number = std::get_if<int*>(&one)) **number = file.readInt();
  if (auto* text = std::get_if<std::string*>(&one)) **text = file.readUTF(false);
}

static void writeSwitch(JavaReader& file, const SavedSwitch& one) {
  if (auto* flag = std::get_if<bool*>(&one)) file.writeBoolean(**flag);
  if (auto* number = std::get_if<int*>(&one)) file.writeInt(**number);
  if (auto* text = std::get_if<std::string*>(&one)) file.writeUTF(*text == &loginType ? loginType : "");
}

static std::string path() { return Files::data + "userInfo"; }

static void readFile() {
  const auto bytes = Files::read(path());
  if (!bytes) return Log::write(Log::normal, "读取失败!");
  guarded(path(), [&] {
    JavaReader file;
    file.setBinaryReader(ByteSource::over(*bytes));
    for (int text = 0; text < 2; ++text) file.readUTF(false);
    for (const SavedSwitch& one : kSavedSwitches) readSwitch(file, one);
  });
}

static bool writeFile() {
  JavaReader file;
  file.initBinaryWrite();
  for (int text = 0; text < 2; ++text) file.writeUTF("");
  for (const SavedSwitch& one : kSavedSwitches) writeSwitch(file, one);
  return Files::replace(path(), file.sink().all());
}

void saveInfo() {
  Preferences::set(kSilencedBy, silencedBy);
  guarded(path(), [] {
    if (!saveLogin(loginHere()) || !writeFile()) fail("写入失败!");
  });
}

void readInfo() {
  qualityLevel = 2;
  readFile();
  recallLogin();
  silencedBy = Preferences::get(kSilencedBy, "");
  MusicPlayer::setPlayering(Bgm_Switch);
  SoundPlayer::setPlayering(Snd_Switch);
  ProjectSetting::setQualityLevel(qualityLevel);
}

void readLoginsOfFirstBuilds() {
  readFile();  // has the ids of services, and loses them below
  for (const std::string& name : Preferences::names()) {
    if (!name.starts_with(kLoginAt)) continue;
    const auto part = split(Preferences::get(name, ""), "|");
    loginType = part[0];
    user_Account = part.back();
    user_Pwd = Credentials::get(name).value_or("");
    if (saveLogin(name) && writeFile()) Preferences::remove(name);
  }
}

template <class Value>
static void setAndSave(Value& field, Value value) {
  field = std::move(value);
  saveInfo();
}

// ---- the saved login

static const std::map<std::string, std::string*> kOpenIds = {{"QQ", &openId_QQ},    {"WX", &openId_Weixin},
                                                             {"WB", &openId_Weibo}, {"GG", &openId_GG},
                                                             {"FB", &openId_FB},    {"AP", &openId_AP}};

void setUserAccountPwd(const std::string& account, const std::string& pwd) {
  if (loginType == LOGIN_TYPE_NORMAL || loginType == LOGIN_TYPE_DEVICEID) {
    user_Account = isRecordPwd ? account : "";
    user_Pwd = isRecordPwd ? pwd : "";
  }
  // The id was saved before the login, but perhaps for a server that another one has replaced since.
  const auto openId = kOpenIds.find(loginType);
  if (openId != kOpenIds.end() && account.starts_with(loginType + "#"))
    *openId->second = account.substr(loginType.size() + 1);
  saveInfo();
}

void setRecordPwd(bool flag) {
  isRecordPwd = flag;
  if (!flag) user_Account = user_Pwd = "";
  saveInfo();
}

void setAutoLogin(bool flag) { setAndSave(isAutoLogin, flag); }
void setShowPwd(bool on) { setAndSave(isShowPwd, on); }

static void logInThrough(const std::string& service, const std::string& openId) {
  loginType = service;
  setAndSave(*kOpenIds.at(service), openId);
}
void setOpen_QQ(const std::string& openId) { logInThrough("QQ", openId); }
void setOpen_Weixin(const std::string& openId) { logInThrough("WX", openId); }
void setOpen_Weibo(const std::string& openId) { logInThrough("WB", openId); }
void setOpen_GG(const std::string& openId) { logInThrough("GG", openId); }
void setOpen_FB(const std::string& openId) { logInThrough("FB", openId); }
void setOpen_AP(const std::string& openId) { logInThrough("AP", openId); }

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
