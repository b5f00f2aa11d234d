#include "device/jni_handler.h"

#include "common/logger.h"
#include "defs/rows/shops.h"
#include "device/android_platform.h"
#include "engine/tables/method.h"
#include "engine/web/web_request.h"
#include "text/lan.h"

namespace game {

static AndroidPlatform& bridge() { return *AndroidPlatform::getInstance(); }

Ref<JniHandler> JniHandler::getInstance() {
  static const auto* instance = new Ref<JniHandler>(make<JniHandler>());
  return *instance;
}

bool JniHandler::containsMethods(const std::string& methodName) { return classOf<JniHandler>().method(methodName); }
bool JniHandler::containsField(const std::string& fieldName) { return classOf<JniHandler>().anyField(fieldName); }

// ---- this build

int JniHandler::getVersionCode() {
  constexpr int builtWith = 11121;  // used if the application can't tell its version
  if (versionCode != NOT_ASKED) return versionCode;
  versionCode = builtWith;
  guarded("version code", [] { versionCode = bridge().getVersionCode(); });
  return versionCode;
}

std::string JniHandler::getVersionName() { return bridge().getVersionName(); }
std::string JniHandler::getPackageName() { return bridge().getPackageName(); }

int JniHandler::getUserSource() {
  if (userSource == NOT_ASKED) userSource = bridge().getUserSource();
  return userSource;
}

// ---- this device

std::string JniHandler::getDeviceId() { return bridge().getDeviceId(); }
std::string JniHandler::getDeviceInfo() { return bridge().getDeviceInfo(); }
std::string JniHandler::getISubscriberId() { return bridge().getISubscriberId(); }
std::string JniHandler::getPhoneNumber() { return bridge().getPhoneNumber(); }
std::string JniHandler::getSdCardRoot() { return bridge().getSdCardRoot(); }
int JniHandler::getSystemLanguage() { return bridge().getSystemLanguage(); }

int JniHandler::getNetworkType() {
  switch (WebRequest::reachability()) {
    case WebRequest::CARRIER_NETWORK: return NETWORK_MOBILE;
    case WebRequest::LOCAL_NETWORK: return NETWORK_WIFI;
    default: return NETWORK_NULL;
  }
}

bool JniHandler::isFringeScreen() { return bridge().isFringeScreen(); }

// ---- asking the player

void JniHandler::selectAvatarImage(bool couldSelectGif, callbackBytes callObj) {
  bridge().selectAvatarImage(couldSelectGif, std::move(callObj));
}

// ---- the player's location

void JniHandler::initLocationSDK() {
  checkPermission(PERMISSION_LOCATION);
  bridge().initLocationSDK();
}

void JniHandler::startLocate() { bridge().startLocate(); }
List<double> JniHandler::getGISLocationByBaidu() { return bridge().getGISLocationByBaidu(); }
List<double> JniHandler::getGISLocationBySystem() { return bridge().getGISLocationBySystem(); }
std::string JniHandler::getMyLocationDescription() { return bridge().getMyLocationDescription(); }
void JniHandler::uploadMyLocation(double latitude, double longitude, const std::string& cityCode,
                                  const std::string& myLocationDescription) {
  bridge().uploadMyLocation(latitude, longitude, cityCode, myLocationDescription);
}
void JniHandler::getNearbyUsers(int userId, double latitude, double longitude) {
  bridge().getNearbyUsers(userId, latitude, longitude);
}

// ---- account services

bool JniHandler::isSupportQQ() { return bridge().isSupportQQ(); }
bool JniHandler::isSupportWeiXin() { return bridge().isSupportWeiXin(); }
bool JniHandler::isSupportWeibo() { return bridge().isSupportWeibo(); }
void JniHandler::login_qq() { bridge().login_qq(); }
void JniHandler::login_weixin() { bridge().login_weixin(); }
void JniHandler::login_weibo() { bridge().login_weibo(); }
void JniHandler::login_anysdk() { bridge().login_anysdk(); }
void JniHandler::login_hw() { bridge().login_hw(); }
void JniHandler::login_uc() { bridge().login_uc(); }
void JniHandler::login_gg() { bridge().login_gg(); }
void JniHandler::login_fb() { bridge().login_fb(); }
void JniHandler::setPomUserId(bool isFirstReg, int userId, const std::string& userName, const std::string& serverId,
                              const std::string& serverName, int lv) {
  bridge().setPomUserId(isFirstReg, userId, userName, serverId, serverName, lv);
}
void JniHandler::exitLogin() { bridge().exitLogin(); }

// ---- other people, stores, advertisements

void JniHandler::shareImage(int shareType, const std::string& imgUrl, const std::string& content) {
  bridge().shareImage(shareType, imgUrl, content);
}
void JniHandler::copyword(const std::string& copyBoardContent) { bridge().copyword(copyBoardContent); }
void JniHandler::joinQQGroup(int number, const std::string& key) { bridge().joinQQGroup(number, key); }
void JniHandler::joinQQServer(const std::string& qqNumber) { bridge().joinQQServer(qqNumber); }
void JniHandler::followOfficialWeixin(const std::string& copyBoardContent) {
  bridge().followOfficialWeixin(copyBoardContent);
}
void JniHandler::followOfficialWeibo(const std::string& url) { bridge().followOfficialWeibo(url); }
void JniHandler::rateToStore() { bridge().rateToStore(); }
void JniHandler::updateToStore(const std::string& gamepkg, const std::string& storePkg, const std::string& toStoreUrl) {
  bridge().updateToStore(gamepkg, storePkg, toStoreUrl);
}
void JniHandler::openStoreForRating() {
  if (const auto store = ChannelsDef::getChannelsDefBean(getUserSource()))
    updateToStore(store->package, store->storePakcage, store->toStoreUrl);
  else
    rateToStore();
}
bool JniHandler::isAdisLoaded() { return bridge().isAdisLoaded(); }
void JniHandler::lookad(const std::string& parameters) { bridge().lookad(parameters); }

// ---- statistics for the developers, which only one store collects

void JniHandler::Event(const std::string& eventId) { bridge().Event(eventId); }
void JniHandler::Event(const std::string& eventId, const std::string& label) { bridge().Event(eventId, label); }
void JniHandler::Event(const std::string& eventId, const HostMap& attributes) { bridge().Event(eventId, attributes); }
void JniHandler::ReyunReport(const std::string& eventId) { bridge().ReyunReport(eventId); }

// ---- the device's own recorder

void JniHandler::startRecord() { bridge().startRecord(); }
Array<byte> JniHandler::finishRecord() { return bridge().finishRecord(); }

// ---- permissions

void JniHandler::checkPermission(int type) {
  bool* const asked[] = {&get1001flag, &get1002flag, &get1003flag, &get1004flag};
  const bool isAskedOnce = type >= PERMISSION_STORAGE && type <= PERMISSION_LOCATION;
  if (isAskedOnce) {
    bool& wasAsked = *asked[type - PERMISSION_STORAGE];
    if (wasAsked) return;
    wasAsked = true;
  }
  bridge().checkPermission(type);
}

bool JniHandler::isPermissionReadPhotoGranted() { return bridge().isPermissionReadPhotoGranted(); }
bool JniHandler::HasRecordPermission() { return bridge().HasRecordPermission(); }
void JniHandler::jumpPermissionPage() { bridge().jumpPermissionPage(); }
void JniHandler::quanxianFinish() { bridge().quanxianFinish(); }

// ---- notifications that call the player back

void JniHandler::openPush(int64_t exploreFinishTime, int64_t dishSoldoutTime, int64_t energyFullTime,
                          int64_t cookDoneTime) {
  Logger::Log(filled("push信息=============    {0}    {1}    {2}    {3}", exploreFinishTime, dishSoldoutTime,
                     energyFullTime, cookDoneTime));
  bridge().openPush(exploreFinishTime, dishSoldoutTime, energyFullTime, cookDoneTime);
}

void JniHandler::closePush() {
  Logger::Log("关闭push");
  bridge().closePush();
}

// ---- ending the game

void JniHandler::restartGame() { bridge().restartGame(); }
void JniHandler::showRestartGameDialog() { bridge().showRestartGameDialog(); }
void JniHandler::exitGame() { bridge().exitGame(); }
void JniHandler::killPid() { bridge().killPid(); }

}  // namespace game
