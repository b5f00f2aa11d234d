// All calls to the device go through `JniHandler::getInstance()`. It passes nearly everything on to `AndroidPlatform`.
// What the functions do is explained there and in `JniInteface`.
#pragma once
#include "device/jni_inteface.h"
#include "engine/host/host_app.h"

namespace game {

class JniHandler : public JniInteface {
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

  // ---- for scripts that must run on older versions too
  bool containsMethods(const std::string& methodName);
  bool containsField(const std::string& fieldName);

  // ---- this build
  int getVersionCode() override;
  std::string getVersionName() override;
  std::string getPackageName() override;
  int getUserSource() override;

  // ---- this device
  std::string getDeviceId() override;
  std::string getDeviceInfo() override;
  std::string getISubscriberId() override;
  std::string getPhoneNumber() override;
  std::string getSdCardRoot() override;
  int getSystemLanguage() override;
  int getNetworkType() override;
  bool isFringeScreen() override;

  // ---- asking the player
  // Opens the game's own input box; the body is in ui/.
  void showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) override;
  // Edits a field that has a separate button for sending. What the player has typed stays in the field, whatever is
  // touched next.
  void editField(const std::string& content, int maxLength, callbackText obj);
  void selectAvatarImage(bool couldSelectGif, callbackBytes callObj) override;

  // ---- the player's location
  void initLocationSDK() override;
  void startLocate() override;
  List<double> getGISLocationByBaidu() override;
  List<double> getGISLocationBySystem() override;
  std::string getMyLocationDescription() override;
  void uploadMyLocation(double latitude, double longitude, const std::string& cityCode,
                        const std::string& myLocationDescription) override;
  void getNearbyUsers(int userId, double latitude, double longitude) override;

  // ---- account services
  bool isSupportQQ() override;
  bool isSupportWeiXin() override;
  bool isSupportWeibo() override;
  void login_qq() override;
  void login_weixin() override;
  void login_weibo() override;
  void login_anysdk() override;
  void login_hw();
  void login_uc();
  void login_gg();
  void login_fb();
  void login_ap() {}
  bool isSupportAPLogin() { return false; }                           // for scripts
  void tryGetPlatformUserInfo(const std::string& platFlag) override;  // its body is in account/
  static void updatePlatUserInfo(const std::string& url);             // makes the picture at this address the player's
  void setPomUserId(bool isFirstReg, int userId, const std::string& userName, const std::string& serverId,
                    const std::string& serverName, int lv) override;
  void exitLogin() override;

  // ---- other people, stores, advertisements
  void shareImage(int shareType, const std::string& imgUrl, const std::string& content) override;
  void copyword(const std::string& copyBoardContent);
  void joinQQGroup(int number, const std::string& key) override;
  void joinQQServer(const std::string& qqNumber) override;
  void followOfficialWeixin(const std::string& copyBoardContent) override;
  void followOfficialWeibo(const std::string& url) override;
  void rateToStore() override;
  void rateTo5Star() override;  // only writes a line to the log; the body is in ui/core
  void updateToStore(const std::string& gamepkg, const std::string& storePkg, const std::string& toStoreUrl) override;
  void openStoreForRating();  // the store from which the player has the game, else the device's own
  bool isAdisLoaded();
  void lookad(const std::string& parameters);

  // ---- statistics for the developers, which only one store collects
  void Event(const std::string& eventId);
  void Event(const std::string& eventId, const std::string& label);
  void Event(const std::string& eventId, const HostMap& attributes);
  void ReyunReport(const std::string& eventId);  // takes one of the events at the top of this class

  // ---- the device's own recorder
  void startRecord() override;
  Array<byte> finishRecord() override;

  // ---- permissions
  void checkPermission(int type) override;  // asks for each of the four permissions above only once in a run
  bool isPermissionReadPhotoGranted() override;
  bool HasRecordPermission() override;
  void jumpPermissionPage() override;
  void quanxianFinish();

  // ---- notifications that call the player back
  void openPush(int64_t exploreFinishTime, int64_t dishSoldoutTime, int64_t energyFullTime,
                int64_t cookDoneTime) override;
  void closePush() override;

  // ---- ending the game
  void restartGame() override;
  void showRestartGameDialog() override;
  void exitGame();
  void killPid() override;

  // The application's answers. Each question is asked once in a run.
  static constexpr int NOT_ASKED = -999;
  static inline int userSource = NOT_ASKED, versionCode = NOT_ASKED;
  static inline bool get1001flag = false, get1002flag = false, get1003flag = false, get1004flag = false;
};

}  // namespace game
