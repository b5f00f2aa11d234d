// The bridge of a device without a host application. No edition uses it yet; all it can do is find the player's place.
#pragma once
#include "device/jni_inteface.h"
#include "engine/scene/routine.h"

namespace game {

class IosPlatform : public JniInteface {
 public:
  static Ref<IosPlatform> getInstance();
  static Routine StartGPS();  // for scripts; reads the place once, and tells the server

  std::string getDeviceId() override;
  List<double> getGISLocationByBaidu() override { return location; }
  List<double> getGISLocationBySystem() override { return location; }
  void uploadMyLocation(double latitude, double longitude, const std::string& cityCode,
                        const std::string& myLocationDescription) override;

  // Nothing opens, so they are never called.
  void showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) override;
  void selectAvatarImage(bool couldSelectGif, callbackBytes callObj) override;

  std::string getCountry() { return "USD"; }  // for scripts; as its store names it: by the money
  std::string getLogInfo() { return ""; }
  Array<byte> getBytes(const std::string& filePath) { return {}; }
  bool isAdisLoaded() { return true; }
  bool isSupportAPLogin() { return true; }  // for scripts

  List<double> location = {0.0, 0.0};
  static inline callbackBytes avatarCallBack;
  static inline callbackText inputCallBack;
};

}  // namespace game
