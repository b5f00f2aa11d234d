// The calls of a device where the game runs by itself, without an application around it. No edition uses it yet. It can
// only find the player's location.
#pragma once
#include "device/jni_inteface.h"
#include "engine/scene/routine.h"

namespace game {

class IosPlatform : public JniInteface {
 public:
  static Ref<IosPlatform> getInstance();
  static Routine StartGPS();  // for scripts; reads the location once and sends it to the server

  std::string getDeviceId() override;
  List<double> getGISLocationByBaidu() override { return location; }
  List<double> getGISLocationBySystem() override { return location; }
  void uploadMyLocation(double latitude, double longitude, const std::string& cityCode,
                        const std::string& myLocationDescription) override;

  // These open nothing, so their callbacks are never called.
  void showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) override;
  void selectAvatarImage(bool couldSelectGif, callbackBytes callObj) override;

  std::string getCountry() { return "USD"; }  // for scripts; the store names a country by its currency
  std::string getLogInfo() { return ""; }
  Array<byte> getBytes(const std::string& filePath) { return {}; }
  bool isAdisLoaded() { return true; }
  bool isSupportAPLogin() { return true; }  // for scripts

  List<double> location = {0.0, 0.0};
  static inline callbackBytes avatarCallBack;
  static inline callbackText inputCallBack;
};

}  // namespace game
