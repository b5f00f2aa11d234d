#include "device/ios_platform.h"

#include "api/device.h"
#include "api/feedback.h"
#include "engine/core/log.h"
#include "engine/host/location.h"
#include "engine/values/numbers.h"

namespace game {

Ref<IosPlatform> IosPlatform::getInstance() {
  static const auto* instance = new Ref<IosPlatform>(make<IosPlatform>());
  return *instance;
}

std::string IosPlatform::getDeviceId() {
  Log::write(Log::normal, "getDeviceId==================================================");
  return "";
}

void IosPlatform::showInput(const std::string&, const std::string&, int, callbackText obj) { inputCallBack = obj; }
void IosPlatform::selectAvatarImage(bool, callbackBytes callObj) { avatarCallBack = callObj; }

void IosPlatform::uploadMyLocation(double latitude, double longitude, const std::string& cityCode,
                                   const std::string& myLocationDescription) {
  JniRevicer::revice_UserExtraInfoIOS(latitude, longitude, cityCode, myLocationDescription);
}

static void takePlace(IosPlatform& bridge) {
  const double latitude = float(Location::place()[0]);
  const double longitude = float(Location::place()[1]);
  Log::write(Log::normal, "得到位置===" + general(latitude) + "     " + general(longitude));
  bridge.location = {latitude, longitude};
  bridge.uploadMyLocation(latitude, longitude, "", "");
}

Routine IosPlatform::StartGPS() {
  if (!Location::isEnabled()) {
    UIHelp::showToast("定位服务未开启，去设置的定位服务里启用它吧~");
    co_return;
  }
  Location::start();
  int maxWait = 20;
  for (; Location::status == Location::initialising && maxWait > 0; --maxWait) co_await seconds(1);
  if (maxWait < 1) UIHelp::showToast("初始化定位服务超时，下次再试吧~");
  Log::write(Log::normal, "定位状态===" + std::to_string(Location::status));
  if (Location::status == Location::failed) {
    UIHelp::showToast("定位失败了。");
    co_await frames(1);
  } else {
    if (Location::status == Location::running) takePlace(*getInstance());
    co_await seconds(1);
  }
  Location::stop();
}

}  // namespace game
