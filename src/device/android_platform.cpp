/*
 * Passes the game's requests on to the application that hosts it on the device. Each request goes
 * through HostApp under a method name: `ask` waits for an answer of a given type, `call` expects
 * none. The names and the order of the arguments are an agreement with the application, and the
 * compiler can't check them. Answers to showInput() and selectAvatarImage() come later, through
 * callbacks kept in the one shared instance. Statistics take a detour through sendStatistics(),
 * which drops them in most builds.
 */
#include "device/android_platform.h"

#include "api/store.h"
#include "common/codecs.h"
#include "engine/core/log.h"
#include "model/beans/people/user.h"
#include "player/user_bean.h"

namespace game {

// Copies the application's numbers into the game's own list type, in the order received. If the
// application sends none, the list is empty, so callers must check its size before they take a
// coordinate from it.
static List<double> placeBy(const std::string& method) {
  List<double> place;
  for (const double number : HostApp::ask<std::vector<double>>(method)) place.add(number);
  return place;
}

// The first argument is the event's id.
static void sendStatistics(const std::string& method, const HostValues& arguments) {
  // Checked here once, so the callers below can report events in every build without asking about
  // the channel. In other channels the event isn't logged either.
  if (!PellixStatic::is_Channel_Vod()) return;
  // The first argument must exist and must be a string, else std::get throws. Each caller below
  // puts the event's id there.
  Log::write(Log::normal, method + "====" + std::get<std::string>(arguments[0]));
  HostApp::call(method, arguments);
}

// The instance is made at the first call. It is held by a pointer that is never deleted, so it can
// still be used while other global objects are being destroyed at the end of the program.
Ref<AndroidPlatform> AndroidPlatform::getInstance() {
  static const auto* instance = new Ref<AndroidPlatform>(make<AndroidPlatform>());
  return *instance;
}

// Does nothing in other channels. Both stores get their data through the same request, ucsubmit().
void PellixStatic::sendPlayerToStore() {
  if (is_Channel_UC() || is_Channel_HuaWei()) AndroidPlatform::getInstance()->ucsubmit();
}

// ---- this build

int AndroidPlatform::getVersionCode() { return HostApp::ask<int>("getVersionCode"); }
std::string AndroidPlatform::getVersionName() { return HostApp::ask<std::string>("getVersionName"); }
std::string AndroidPlatform::getPackageName() { return HostApp::ask<std::string>("getPackageName"); }
int AndroidPlatform::getUserSource() { return HostApp::ask<int>("getUserSource"); }

// ---- this device

std::string AndroidPlatform::getDeviceId() { return HostApp::ask<std::string>("getDeviceId"); }
std::string AndroidPlatform::getDeviceInfo() { return HostApp::ask<std::string>("getDeviceInfo"); }
std::string AndroidPlatform::getISubscriberId() { return HostApp::ask<std::string>("getISubscriberId"); }
std::string AndroidPlatform::getPhoneNumber() { return HostApp::ask<std::string>("getPhoneNumber"); }
std::string AndroidPlatform::getSdCardRoot() { return HostApp::ask<std::string>("getSdCardRoot"); }
int AndroidPlatform::getSystemLanguage() { return HostApp::ask<int>("getSystemLanguage"); }
int AndroidPlatform::getNetworkType() { return HostApp::ask<int>("getNetworkType"); }
bool AndroidPlatform::isFringeScreen() { return HostApp::ask<bool>("isFringeScreen"); }
int AndroidPlatform::getSDKVersion() { return HostApp::ask<int>("getSDKVersion"); }
std::string AndroidPlatform::getLogInfo() { return HostApp::ask<std::string>("getLogInfo"); }
// The application delivers the file's content as a string that serves only as a container for
// bytes. It isn't text, so don't convert its encoding.
Array<byte> AndroidPlatform::getBytes(const std::string& filePath) {
  return asBytes(HostApp::ask<std::string>("getBytes", {filePath}));
}

// ---- asking the player

void AndroidPlatform::showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) {
  HostApp::call("showInput", {title, content, maxLength});
  // There is room for one callback. A second showInput() before the first is answered replaces it,
  // and the first caller hears nothing more.
  inputCallBack = std::move(obj);
}

void AndroidPlatform::selectAvatarImage(bool couldSelectGif, callbackBytes callObj) {
  // Stored before the application is asked, so that it is in place however soon the answer comes.
  // As with the text input, a new request replaces the callback of the one before.
  avatarCallBack = std::move(callObj);
  HostApp::call("selectAvatarImage", {couldSelectGif});
}

void AndroidPlatform::showToast(const std::string& str) { HostApp::call("showToast", {str}); }

// ---- the player's location

void AndroidPlatform::initLocationSDK() { HostApp::call("initLocationSDK"); }
void AndroidPlatform::startLocate() { HostApp::call("startLocate"); }
List<double> AndroidPlatform::getGISLocationByBaidu() { return placeBy("getGISLocationByBaidu"); }
List<double> AndroidPlatform::getGISLocationBySystem() { return placeBy("getGISLocationBySystem"); }
std::string AndroidPlatform::getMyLocationDescription() {
  return HostApp::ask<std::string>("getMyLocationDescription");
}
// Latitude comes before longitude, here and in getNearbyUsers(). Both are doubles, so a swap would
// compile and send a wrong place.
void AndroidPlatform::uploadMyLocation(double latitude, double longitude, const std::string& cityCode,
                                       const std::string& myLocationDescription) {
  HostApp::call("uploadMyLocation", {latitude, longitude, cityCode, myLocationDescription});
}
// Returns no users: the request is only handed over, and the caller can't expect a result when
// this returns.
void AndroidPlatform::getNearbyUsers(int userId, double latitude, double longitude) {
  HostApp::call("getNearbyUsers", {userId, latitude, longitude});
}

// ---- account services

void AndroidPlatform::login_qq() { HostApp::call("login_qq"); }
void AndroidPlatform::login_weixin() { HostApp::call("login_weixin"); }
void AndroidPlatform::login_weibo() { HostApp::call("login_weibo"); }
void AndroidPlatform::login_anysdk() { HostApp::call("login_anysdk"); }
// From here on the application's names have no underscore, unlike "login_qq" and the others above.
// Keep the strings as they are when renaming methods.
void AndroidPlatform::login_hw() { HostApp::call("loginhw"); }
void AndroidPlatform::login_uc() { HostApp::call("loginuc"); }
void AndroidPlatform::login_gg() { HostApp::call("logingg"); }
void AndroidPlatform::login_fb() { HostApp::call("loginfb"); }
void AndroidPlatform::login_tt() { HostApp::call("logintt"); }
void AndroidPlatform::tryGetPlatformUserInfo(const std::string& platFlag) {
  HostApp::call("tryGetPlatformUserInfo", {platFlag});
}
void AndroidPlatform::setPomUserId(bool isFirstReg, int userId, const std::string& userName,
                                   const std::string& serverId, const std::string& serverName, int lv) {
  HostApp::call("setPomUserId", {isFirstReg, userId, userName, serverId, serverName, lv});
}

// Reports the player's id, name, zone, level and time of registration. Call it only after the
// player's data has been loaded, because own() and getUserData() are used without a test for null.
void AndroidPlatform::ucsubmit() {
  const UserBean& user = *UserBean::own();
  // A fixed text, the same for every player; it doesn't depend on the server that was chosen.
  const std::string zone = "1区";
  const int level = user.getRestaurantLevel();
  const int64_t registered = user.getUserData()->getRegTime();
  // The values follow each other without separators. Id 12, name "Mia", level 7 and time 1000 give
  // "uccc====12Mia1区71000", so the log alone doesn't show where the level ends and the time
  // begins.
  Log::write(Log::normal, "uccc====" + std::to_string(user.getUserId()) + user.getNickName() + zone +
                              std::to_string(level) + std::to_string(registered));
  HostApp::call("ucsubmit", {user.getUserId(), user.getNickName(), zone, level, registered});
}

void AndroidPlatform::exitLogin() { HostApp::call("exitLogin"); }

// ---- other people, stores, advertisements

void AndroidPlatform::shareImage(int shareType, const std::string& imgUrl, const std::string& content) {
  HostApp::call("shareImage", {shareType, imgUrl, content});
}
void AndroidPlatform::copyword(const std::string& copyBoardContent) { HostApp::call("copyword", {copyBoardContent}); }
void AndroidPlatform::joinQQGroup(int number, const std::string& key) { HostApp::call("joinQQGroup", {number, key}); }
void AndroidPlatform::joinQQServer(const std::string& qqNumber) { HostApp::call("joinQQServer", {qqNumber}); }
void AndroidPlatform::followOfficialWeixin(const std::string& copyBoardContent) {
  HostApp::call("followOfficialWeixin", {copyBoardContent});
}
void AndroidPlatform::followOfficialWeibo(const std::string& url) { HostApp::call("followOfficialWeibo", {url}); }
void AndroidPlatform::rateToStore() { HostApp::call("rateToStore"); }
void AndroidPlatform::rateTo5Star() { HostApp::call("rateToStore"); }
// Another name that differs: the application's method is called "toStoreUrl", like the last
// argument.
void AndroidPlatform::updateToStore(const std::string& gamepkg, const std::string& storePkg,
                                    const std::string& toStoreUrl) {
  HostApp::call("toStoreUrl", {gamepkg, storePkg, toStoreUrl});
}
bool AndroidPlatform::isAdisLoaded() { return HostApp::ask<bool>("isAdisLoaded"); }
// Goes out as "showAD". It doesn't ask isAdisLoaded() first; that is left to the caller.
void AndroidPlatform::lookad(const std::string& parameters) { HostApp::call("showAD", {parameters}); }

// ---- statistics for the developers, which only one store collects

void AndroidPlatform::Event(const std::string& eventId) { sendStatistics("Event1", {eventId}); }
// The three overloads of Event() have different names in the application, "Event1" to "Event3", so
// the kind of arguments decides which one is called. A new overload needs a name of its own there.
void AndroidPlatform::Event(const std::string& eventId, const std::string& label) {
  sendStatistics("Event2", {eventId, label});
}
void AndroidPlatform::Event(const std::string& eventId, const HostMap& attributes) {
  sendStatistics("Event3", {eventId, attributes});
}
void AndroidPlatform::onEventValue(const std::string& eventId, const HostMap& attributes, int value) {
  sendStatistics("onEventValue", {eventId, attributes, value});
}
void AndroidPlatform::ReyunReport(const std::string& eventId) { sendStatistics("ReyunReport", {eventId}); }

// ---- the device's own recorder

void AndroidPlatform::startRecord() { HostApp::call("startRecord"); }
// The recording arrives like a file in getBytes(), as bytes inside a string.
Array<byte> AndroidPlatform::finishRecord() { return asBytes(HostApp::ask<std::string>("finishRecord")); }

// ---- permissions

void AndroidPlatform::checkPermission(int type) { HostApp::call("checkPermission", {type}); }
bool AndroidPlatform::isPermissionSDGranted() { return HostApp::ask<bool>("isPermissionSDGranted"); }
bool AndroidPlatform::isPermissionReadPhotoGranted() { return HostApp::ask<bool>("isPermissionReadPhotoGranted"); }
bool AndroidPlatform::HasRecordPermission() { return HostApp::ask<bool>("HasRecordPermission"); }
void AndroidPlatform::jumpPermissionPage() { HostApp::call("jumpPermissionPage"); }
void AndroidPlatform::quanxianFinish() { HostApp::call("quanxianFinish"); }

// ---- notifications that call the player back

void AndroidPlatform::openPush(int64_t exploreFinishTime, int64_t dishSoldoutTime, int64_t energyFullTime,
                               int64_t cookDoneTime) {
  closePush();  // else the application would keep the old notifications, too
  // Four numbers of the same type in a row: if two are swapped, the compiler doesn't notice, and
  // the player is called back for the wrong reason. Every call replaces the whole set, so pass all
  // four times, not just the one that changed.
  HostApp::call("openPush", {exploreFinishTime, dishSoldoutTime, energyFullTime, cookDoneTime});
}

// openPush() calls this each time, also before the first notification has been planned, so it must
// be possible to close when nothing is open.
void AndroidPlatform::closePush() { HostApp::call("closePush"); }

// ---- ending the game

void AndroidPlatform::restartGame() { HostApp::call("restartGame"); }
void AndroidPlatform::showRestartGameDialog() { HostApp::call("showRestartGameDialog"); }
void AndroidPlatform::exitGame() { HostApp::call("exitGame"); }
void AndroidPlatform::killPid() { HostApp::call("killPid"); }

}  // namespace game
