#include "device/jni_handler.h"

#include "common/logger.h"
#include "defs/rows/shops.h"
#include "engine/tables/method.h"
#include "engine/web/web_request.h"
#include "text/lan.h"

namespace game {

Ref<JniHandler> JniHandler::getInstance() {
  static const auto* instance = new Ref<JniHandler>(make<JniHandler>());
  return *instance;
}

bool JniHandler::containsMethods(const std::string& methodName) { return classOf<JniHandler>().method(methodName); }
bool JniHandler::containsField(const std::string& fieldName) { return classOf<JniHandler>().anyField(fieldName); }

// ---- asked once in a run

int JniHandler::getVersionCode() {
  constexpr int builtWith = 11121;  // used if the application can't tell its version
  if (versionCode != NOT_ASKED) return versionCode;
  versionCode = builtWith;
  guarded("version code", [this] { versionCode = AndroidPlatform::getVersionCode(); });
  return versionCode;
}

int JniHandler::getUserSource() {
  if (userSource == NOT_ASKED) userSource = AndroidPlatform::getUserSource();
  return userSource;
}

void JniHandler::checkPermission(int type) {
  bool* const asked[] = {&get1001flag, &get1002flag, &get1003flag, &get1004flag};
  const bool isAskedOnce = type >= PERMISSION_STORAGE && type <= PERMISSION_LOCATION;
  if (isAskedOnce) {
    bool& wasAsked = *asked[type - PERMISSION_STORAGE];
    if (wasAsked) return;
    wasAsked = true;
  }
  AndroidPlatform::checkPermission(type);
}

// ---- what the game does by itself

int JniHandler::getNetworkType() {
  switch (WebRequest::reachability()) {
    case WebRequest::CARRIER_NETWORK: return NETWORK_MOBILE;
    case WebRequest::LOCAL_NETWORK: return NETWORK_WIFI;
    default: return NETWORK_NULL;
  }
}

void JniHandler::openStoreForRating() {
  if (const auto store = ChannelsDef::getChannelsDefBean(getUserSource()))
    updateToStore(store->package, store->storePakcage, store->toStoreUrl);
  else
    rateToStore();
}

// ---- with something more

void JniHandler::initLocationSDK() {
  checkPermission(PERMISSION_LOCATION);
  AndroidPlatform::initLocationSDK();
}

void JniHandler::openPush(int64_t exploreFinishTime, int64_t dishSoldoutTime, int64_t energyFullTime,
                          int64_t cookDoneTime) {
  Logger::Log(filled("push信息=============    {0}    {1}    {2}    {3}", exploreFinishTime, dishSoldoutTime,
                     energyFullTime, cookDoneTime));
  AndroidPlatform::openPush(exploreFinishTime, dishSoldoutTime, energyFullTime, cookDoneTime);
}

void JniHandler::closePush() {
  Logger::Log("关闭push");
  AndroidPlatform::closePush();
}

}  // namespace game
