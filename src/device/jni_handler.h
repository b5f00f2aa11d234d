// All calls to the device go through `JniHandler::getInstance()`. Most are in `AndroidPlatform`; here is what the game
// does by itself, or only once.
#pragma once
#include "device/android_platform.h"

namespace game {

class JniHandler : public AndroidPlatform {
 public:
  static constexpr int NETWORK_NULL = 0, NETWORK_WIFI = 1, NETWORK_MOBILE = 2;
  static constexpr int PERMISSION_STORAGE = 1001, PERMISSION_PHONE = 1002, PERMISSION_MICROPHONE = 1003,
                       PERMISSION_LOCATION = 1004;
  // Editions, as scripts name them. The stores' numbers are in channels.cpp.
  static constexpr int USER_OWN = 0, USER_GOOGLEPLAY_TW = 1, USER_IOS_TW = 2, USER_TEST = 3, USER_XIAOMI = 4,
                       USER_UC = 5, USER_360 = 6, USER_TX = 7, USER_BAIDU = 8, USER_WX = 9, USER_OTHER = 10,
                       USER_VIVO = 11, USER_HUAWEI = 12, USER_GOOGLEPLAY_JA = 15, USER_GOOGLEPLAY_US = 16,
                       USER_IOS_CN = 17, USER_IOS_JA = 18, USER_IOS_US = 19, USER_AMAZON = 20, USER_GOOGLEPLAY_CN = 21;
  // Events for the statistics: four steps of the tutorial, skipping it, the first main tasks.
  static inline const std::string event_1 = "event_1", event_2 = "event_2", event_3 = "event_3", event_4 = "event_4",
                                  event_5 = "event_5", event_6 = "event_6";

  static Ref<JniHandler> getInstance();

  // ---- for scripts that run on several versions of the game
  bool containsMethods(const std::string& methodName);
  bool containsField(const std::string& fieldName);

  // ---- asked once in a run
  int getVersionCode() override;
  int getUserSource() override;
  void checkPermission(int type) override;  // for the four permissions above; others are asked for each time

  // ---- what the game does by itself
  int getNetworkType() override;
  void showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) override;
  // Edits a field that has a separate button for sending. What the player has typed stays in the field, whatever is
  // touched next.
  void editField(const std::string& content, int maxLength, callbackText obj);
  void tryGetPlatformUserInfo(const std::string& platFlag) override;  // its body is in account/
  static void updatePlatUserInfo(const std::string& url);             // makes the picture at this address the player's
  void login_ap() {}
  bool isSupportAPLogin() { return false; }  // for scripts
  void rateTo5Star() override;               // only writes a line to the log; its body is in account/
  void openStoreForRating();                 // the store from which the player has the game, else the device's own

  // ---- with something more
  void initLocationSDK() override;  // asks for the permission first
  void openPush(int64_t exploreFinishTime, int64_t dishSoldoutTime, int64_t energyFullTime,
                int64_t cookDoneTime) override;
  void closePush() override;

  // The application's answers. Each question is asked once in a run.
  static constexpr int NOT_ASKED = -999;
  static inline int userSource = NOT_ASKED, versionCode = NOT_ASKED;
  static inline bool get1001flag = false, get1002flag = false, get1003flag = false, get1004flag = false;
};

}  // namespace game
