// Passes the game's calls to the application that it runs in. Each function is one call by name. On the desktop
// `HostApp` answers. Throws if the application doesn't know a call.
#pragma once
#include "device/jni_inteface.h"
#include "engine/host/host_app.h"

namespace game {

class AndroidPlatform : public JniInteface {
 public:
  static Ref<AndroidPlatform> getInstance();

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
  int getSDKVersion();
  std::string getLogInfo();
  Array<byte> getBytes(const std::string& filePath);

  // ---- asking the player
  void showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) override;
  void selectAvatarImage(bool couldSelectGif, callbackBytes callObj) override;
  void showToast(const std::string& str);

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
  void login_qq() override;
  void login_weixin() override;
  void login_weibo() override;
  void login_anysdk() override;
  void login_hw();
  void login_uc();
  void login_gg();
  void login_fb();
  void login_tt();  // for scripts
  void tryGetPlatformUserInfo(const std::string& platFlag) override;
  void setPomUserId(bool isFirstReg, int userId, const std::string& userName, const std::string& serverId,
                    const std::string& serverName, int lv) override;
  void ucsubmit();  // tells the store who plays, and at which level
  void exitLogin() override;

  // ---- other people, stores, advertisements
  void shareImage(int shareType, const std::string& imgUrl, const std::string& content) override;
  void copyword(const std::string& copyBoardContent);  // copies it to the clipboard
  void joinQQGroup(int number, const std::string& key) override;
  void joinQQServer(const std::string& qqNumber) override;
  void followOfficialWeixin(const std::string& copyBoardContent) override;
  void followOfficialWeibo(const std::string& url) override;
  void rateToStore() override;
  void rateTo5Star() override;
  void updateToStore(const std::string& gamepkg, const std::string& storePkg, const std::string& toStoreUrl) override;
  bool isAdisLoaded();
  void lookad(const std::string& parameters);  // shows an advertisement; the application reports its start and end

  // ---- statistics for the developers, which only one store collects
  void Event(const std::string& eventId);
  void Event(const std::string& eventId, const std::string& label);
  void Event(const std::string& eventId, const HostMap& attributes);
  void onEventValue(const std::string& eventId, const HostMap& attributes, int value);
  void ReyunReport(const std::string& eventId);

  // ---- the device's own recorder
  void startRecord() override;
  Array<byte> finishRecord() override;

  // ---- permissions
  void checkPermission(int type) override;
  bool isPermissionSDGranted() override;
  bool isPermissionReadPhotoGranted() override;
  bool HasRecordPermission() override;
  void jumpPermissionPage() override;
  void quanxianFinish();  // quanxian: permissions; tells the application that the player has read what they are for

  // ---- notifications that call the player back
  void openPush(int64_t exploreFinishTime, int64_t dishSoldoutTime, int64_t energyFullTime,
                int64_t cookDoneTime) override;
  void closePush() override;

  // ---- ending the game
  void restartGame() override;
  void showRestartGameDialog() override;
  void exitGame();  // lets the store ask with its own dialog first
  void killPid() override;

  // Callbacks of the last input and of the last choice of a picture. They are never cleared.
  static inline callbackBytes avatarCallBack;
  static inline callbackText inputCallBack;
};

}  // namespace game
