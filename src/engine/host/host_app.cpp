#include "engine/host/host_app.h"

#include <SDL2/SDL.h>
#include <openssl/evp.h>
#include <spawn.h>
#include <unistd.h>

#include <bit>
#include <fstream>

#include "engine/core/core.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/location.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"

extern char** environ;

namespace game {

std::function<void(const std::string&, const std::string&)> HostApp::receiver;

// ---- messages

static Routine later(std::string message, std::string text, double time) {
  co_await seconds(time);
  if (HostApp::receiver) HostApp::receiver(message, text);
}

void HostApp::send(const std::string& message, const std::string& text, double seconds) {
  post([=] { start(sceneRoot(), later(message, text, seconds)); });
}

// ---- methods that the game calls

namespace {

std::string described(const HostValue& value) {
  if (auto* text = std::get_if<std::string>(&value)) return *text;
  if (auto* number = std::get_if<int>(&value)) return std::to_string(*number);
  if (auto* number = std::get_if<int64_t>(&value)) return std::to_string(*number);
  if (auto* truth = std::get_if<bool>(&value)) return *truth ? "true" : "false";
  return "...";
}

using Answer = std::function<HostValue(const HostValues&)>;
struct HostMethod {
  std::string arguments;  // one letter each: i int, l long, b bool, d double, s text, m map
  Answer answer;
};

char letterOf(const HostValue& value) { return "?bildsam"[value.index()]; }

// A method that does nothing here except write a line into the log.
HostMethod logged(std::string arguments, std::string name) {
  return {arguments, [name](const HostValues& given) {
            std::string line = "host: " + name;
            for (const HostValue& value : given) line += " " + described(value);
            Log::write(Log::normal, line);
            return HostValue();
          }};
}
HostMethod always(HostValue value) {
  return {"", [value](const HostValues&) { return value; }};
}
HostMethod nothing(std::string arguments = "") {
  return {arguments, [](const HostValues&) { return HostValue(); }};
}
// Sends the message of an account service after a login. The setting "test_login_" + service names the account; without
// it each installation has its own.
HostMethod signsIn(const std::string& message, const std::string& service, bool json = false) {
  return {"", [=](const HostValues&) {
            const std::string given = setting("test_login_" + service);
            const std::string id = given.empty() ? Credentials::own("services") : given;
            HostApp::send(message, json ? "{\"openid\": \"" + id + "\"}" : id);
            return HostValue();
          }};
}

HostValue copyText(const HostValues& given) {
  SDL_SetClipboardText(std::get<std::string>(given[0]).c_str());
  return {};
}

HostValue shareImage(const HostValues& given) {
  const std::string folder = Files::data + "shared/";
  const std::string copy = folder + std::to_string(Clock::now()) + ".png";
  if (!Files::makeFolders(folder) || !Files::copy(std::get<std::string>(given[1]), copy)) {
    Log::write(Log::error, "the picture could not be shared as " + copy);
    return {};
  }
  Log::write(Log::normal, "host: shareImage " + described(given[0]) + " " + copy + " " + described(given[2]));
  HostApp::send("revice_Share", described(given[0]));
  return {};
}

// The time from which the next advert is available. An advert doesn't cover the game here, as it does on a phone, so
// the player could ask for another one while it runs.
int64_t nextAdvertAt = 0;
HostValue showAdvert(const HostValues&) {
  constexpr int length = 3, pause = 1;
  nextAdvertAt = Clock::now() + (length + pause) * 1000;
  HostApp::send("revice_lookadbegin", "");
  HostApp::send("revice_lookadend", "", length);
  return {};
}
HostValue hasAdvert(const HostValues&) { return Clock::now() >= nextAdvertAt; }

// Sends latitude and longitude, followed by two empty texts, all big-endian and in Base64. If the place isn't known,
// sends nothing.
HostValue locate(const HostValues&) {
  std::vector<unsigned char> bytes;
  for (const double number : Location::place())
    for (int shift = 56; shift >= 0; shift -= 8) bytes.push_back((std::bit_cast<uint64_t>(number) >> shift) & 0xFF);
  if (bytes.empty()) return {};
  bytes.resize(bytes.size() + 2 * sizeof(int16_t));
  unsigned char text[32];
  EVP_EncodeBlock(text, bytes.data(), int(bytes.size()));
  HostApp::send("revice_UserExtraInfo", reinterpret_cast<char*>(text));
  return {};
}

HostValue pickPicture(const HostValues& given) {
  if (HostApp::picturePicker) HostApp::picturePicker(std::get<bool>(given[0]));
  return {};
}

HostValue askToLeave(const HostValues&) {  // as if the player had confirmed the store's own question
  HostApp::send("exitGame", "");
  return {};
}
HostValue leave(const HostValues&) {
  Loop::quit();
  return {};
}
HostValue restart(const HostValues&) {
  Preferences::save();
  Log::flush();
  std::ifstream words("/proc/self/cmdline");  // not Files::read(): files in /proc have no size
  std::string line{std::istreambuf_iterator<char>(words), {}};
  char program[4096];
  const ssize_t length = readlink("/proc/self/exe", program, sizeof program - 1);
  if (length <= 0) fail("the game can't find itself to start anew");
  program[length] = 0;
  std::vector<char*> pointers;
  for (size_t at = 0; at < line.size(); at += std::strlen(&line[at]) + 1) pointers.push_back(&line[at]);
  pointers.push_back(nullptr);
  execv(program, pointers.data());
  fail("the game can't start anew");
}

std::map<std::string, HostMethod> makeMethods() {
  std::map<std::string, HostMethod> all = {
      {"getVersionCode", {"", [](const HostValues&) { return numberSetting("version_code", 11121); }}},
      {"getVersionName", always(std::string("1.0"))},
      {"getUserSource", {"", [](const HostValues&) { return numberSetting("user_source", 0); }}},
      {"getDeviceId", {"", [](const HostValues&) { return Credentials::own("device"); }}},
      {"getDeviceInfo", always(std::string("desktop"))},
      {"getPackageName", {"", [](const HostValues&) { return setting("package_name", "game.rongling"); }}},
      {"getSdCardRoot", {"", [](const HostValues&) { return Files::data; }}},
      {"getSystemLanguage", always(0)},
      {"getSDKVersion", {"", [](const HostValues&) { return numberSetting("sdk_version", 30); }}},
      {"getNetworkType", always(1)},
      {"isFringeScreen", {"", [](const HostValues&) { return setting("fringe_screen") == "true"; }}},
      {"checkPermission", nothing("i")},
      {"exitGame", {"", askToLeave}},
      {"killPid", {"", leave}},
      {"restartGame", {"", restart}},
      {"showRestartGameDialog", {"", restart}},
      {"login_qq", signsIn("revice_login_QQ", "qq", true)},
      {"login_weixin", signsIn("revice_login_Weixin", "weixin")},
      {"login_weibo", signsIn("revice_login_Weibo", "weibo")},
      {"login_anysdk", signsIn("revice_login_AnySdk", "anysdk")},
      {"loginhw", signsIn("revice_login_hwSdk", "hw")},
      {"loginuc", signsIn("revice_login_ucSdk", "uc")},
      {"logingg", signsIn("revice_login_ggSdk", "gg")},
      {"loginfb", signsIn("revice_login_fbSdk", "fb")},
      {"tryGetPlatformUserInfo",
       {"s",
        [](const HostValues&) {
          HostApp::send("revice_UpdatePlatNickName", setting("test_nick_name", "糖糖店长"));
          return HostValue();
        }}},
      {"getGISLocationByBaidu", {"", [](const HostValues&) { return Location::place(); }}},
      {"getGISLocationBySystem", {"", [](const HostValues&) { return Location::place(); }}},
      {"initLocationSDK", {"", locate}},
      {"startLocate", {"", locate}},
      {"selectAvatarImage", {"b", pickPicture}},
      {"shareImage", {"iss", shareImage}},
      {"showAD", {"s", showAdvert}},
      {"isAdisLoaded", {"", hasAdvert}},
      {"copyword", {"s", copyText}},
      {"followOfficialWeixin", {"s", copyText}},
  };
  for (const char* name : {"getISubscriberId", "getPhoneNumber", "getMyLocationDescription", "getLogInfo"})
    all[name] = always(std::string());
  for (const char* name : {"isPermissionReadPhotoGranted", "isPermissionSDGranted", "HasRecordPermission"})
    all[name] = always(true);
  for (const char* name : {"jumpPermissionPage", "quanxianFinish", "logintt", "exitLogin", "startRecord"})
    all[name] = nothing();
  all["uploadMyLocation"] = nothing("ddss");
  all["getNearbyUsers"] = nothing("idd");
  all["showInput"] = nothing("ssi");
  all["finishRecord"] = always(std::string());
  all["getBytes"] = {"s", [](const HostValues&) { return std::string(); }};
  const std::pair<const char*, const char*> onlyLogged[] = {
      {"openPush", "llll"},  {"closePush", ""},       {"setPomUserId", "bisssi"},
      {"ucsubmit", "issil"}, {"Event1", "s"},         {"Event2", "ss"},
      {"Event3", "sm"},      {"onEventValue", "smi"}, {"ReyunReport", "s"},
      {"showToast", "s"},    {"joinQQGroup", "is"},   {"joinQQServer", "s"},
      {"rateToStore", ""},   {"toStoreUrl", "sss"},   {"followOfficialWeibo", "s"},
  };
  for (auto [name, arguments] : onlyLogged) all[name] = logged(arguments, name);
  return all;
}

}  // namespace

HostValue HostApp::call(const std::string& name, const HostValues& arguments) {
  static const auto* methods = new std::map<std::string, HostMethod>(makeMethods());
  const auto found = methods->find(name);
  if (found == methods->end()) fail("the host has no method " + name);
  std::string given;
  for (const HostValue& value : arguments) given += letterOf(value);
  if (given != found->second.arguments)
    fail("the host's " + name + " takes (" + found->second.arguments + "), not (" + given + ")");
  return found->second.answer(arguments);
}

bool openBrowser(const std::string& address) {
  if (!address.starts_with("http://") && !address.starts_with("https://")) {
    Log::write(Log::error, "no address for a browser: " + address);
    return false;
  }
  std::string program = "xdg-open", page = address;
  char* words[] = {program.data(), page.data(), nullptr};
  pid_t child = 0;
  return posix_spawnp(&child, program.c_str(), nullptr, nullptr, words, environ) == 0;
}

}  // namespace game
