#include "device/jni_handler.h"

#include "device/pellix_vexa_input.h"
#include "engine/core/analytics.h"
#include "engine/host/host_app.h"

namespace game {

static List<double> placeBy(const std::string& method) {
  List<double> place;
  for (const double number : HostApp::ask<std::vector<double>>(method)) place.add(number);
  return place;
}

Ref<JniHandler> JniHandler::getInstance() {
  static const auto* instance = new Ref<JniHandler>(make<JniHandler>());
  return *instance;
}

int JniHandler::getVersionCode() const { return HostApp::ask<int>("getVersionCode"); }
std::string JniHandler::getVersionName() const { return HostApp::ask<std::string>("getVersionName"); }
std::string JniHandler::getPackageName() const { return HostApp::ask<std::string>("getPackageName"); }
int JniHandler::getUserSource() const { return HostApp::ask<int>("getUserSource"); }

std::string JniHandler::getDeviceId() const { return HostApp::ask<std::string>("getDeviceId"); }
std::string JniHandler::getDeviceInfo() const { return HostApp::ask<std::string>("getDeviceInfo"); }
std::string JniHandler::getISubscriberId() const { return HostApp::ask<std::string>("getISubscriberId"); }
std::string JniHandler::getPhoneNumber() const { return HostApp::ask<std::string>("getPhoneNumber"); }
bool JniHandler::isFringeScreen() const { return HostApp::ask<bool>("isFringeScreen"); }
int JniHandler::getSDKVersion() const { return HostApp::ask<int>("getSDKVersion"); }
int JniHandler::getNetworkType() const { return HostApp::ask<int>("getNetworkType"); }
List<double> JniHandler::getGISLocationByBaidu() const { return placeBy("getGISLocationByBaidu"); }
List<double> JniHandler::getGISLocationBySystem() const { return placeBy("getGISLocationBySystem"); }

void JniHandler::showInput(const std::string&, const std::string& content, int maxLength, callbackText obj) const {
  PellixVexaInput::Instance->showInput(content, maxLength, std::move(obj));
}

void JniHandler::selectAvatarImage(bool couldSelectGif, callbackBytes callObj) {
  avatarCallBack = std::move(callObj);
  HostApp::call("selectAvatarImage", {couldSelectGif});
}

void JniHandler::checkPermission(int type) {
  if (askedFor_.contains(type)) return;
  if (type >= PERMISSION_STORAGE && type <= PERMISSION_LOCATION) askedFor_.add(type);
  HostApp::call("checkPermission", {type});
}
bool JniHandler::isPermissionReadPhotoGranted() const { return HostApp::ask<bool>("isPermissionReadPhotoGranted"); }
void JniHandler::quanxianFinish() const { HostApp::call("quanxianFinish"); }

void JniHandler::setPomUserId(bool isFirstReg, int userId, const std::string& userName, const std::string& serverId,
                              const std::string& serverName, int lv) const {
  HostApp::call("setPomUserId", {isFirstReg, userId, userName, serverId, serverName, lv});
}
void JniHandler::ReyunReport(const std::string& eventId) const { Analytics::event(eventId); }

void JniHandler::tryGetPlatformUserInfo(const std::string& platFlag) const {
  HostApp::call("tryGetPlatformUserInfo", {platFlag});
}
void JniHandler::exitLogin() const { HostApp::call("exitLogin"); }
void JniHandler::openPush(int64_t explore, int64_t soldOut, int64_t energyFull, int64_t cookDone) const {
  HostApp::call("openPush", {explore, soldOut, energyFull, cookDone});
}
void JniHandler::closePush() const { HostApp::call("closePush"); }
void JniHandler::exitGame() const { HostApp::call("exitGame"); }
void JniHandler::killPid() const { HostApp::call("killPid"); }

// ---- outside the game

bool JniHandler::isAdisLoaded() const { return HostApp::ask<bool>("isAdisLoaded"); }
void JniHandler::lookad(const std::string& canshu) const { HostApp::call("showAD", {canshu}); }
void JniHandler::rateToStore() const { HostApp::call("rateToStore"); }
void JniHandler::updateToStore(const std::string& gamepkg, const std::string& storePkg,
                               const std::string& toStoreUrl) const {
  HostApp::call("toStoreUrl", {gamepkg, storePkg, toStoreUrl});
}
void JniHandler::joinQQGroup(int number, const std::string& key) const { HostApp::call("joinQQGroup", {number, key}); }
void JniHandler::joinQQServer(const std::string& qqNumber) const { HostApp::call("joinQQServer", {qqNumber}); }
void JniHandler::followOfficialWeixin(const std::string& copyBoardContent) const {
  HostApp::call("followOfficialWeixin", {copyBoardContent});
}
void JniHandler::followOfficialWeibo(const std::string& url) const { HostApp::call("followOfficialWeibo", {url}); }

}  // namespace game
