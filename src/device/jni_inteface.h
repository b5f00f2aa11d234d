// What the game can ask of a device and of the application that it runs in. The functions here are for a device that
// can do nothing. Answers that take time aren't returned: they come as messages to `JniRevicer`.
#pragma once
#include <string>

#include "engine/core/core.h"

namespace game {

using callbackText = std::function<void(const std::string& text)>;
using callbackBytes = std::function<void(const Array<byte>& file)>;

class JniInteface : public Record {
 public:
  // ---- this build
  virtual int getVersionCode() { return 0; }
  virtual std::string getVersionName() { return ""; }
  virtual std::string getPackageName() { return ""; }
  virtual int getUserSource() { return 0; }  // the store that the game was installed from

  // ---- this device
  // Identifies a visitor's account, so the log must never show all of it.
  virtual std::string getDeviceId() { return ""; }
  virtual std::string getDeviceInfo() { return ""; }
  virtual std::string getISubscriberId() { return ""; }
  virtual std::string getPhoneNumber() { return ""; }
  virtual std::string getUserCountry() { return "0"; }
  virtual std::string getSdCardRoot() { return ""; }
  virtual int getSystemLanguage() { return 0; }
  virtual int getNetworkType() { return 0; }
  virtual bool isFringeScreen() { return false; }  // whether the display has a notch

  // ---- asking the player. The callback isn't called if the player cancels.
  virtual void showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) {}
  virtual void selectAvatarImage(bool couldSelectGif, callbackBytes callObj) {}

  // ---- the player's location
  virtual void initLocationSDK() {}
  virtual void startLocate() {}
  virtual List<double> getGISLocationByBaidu() { return {}; }  // latitude and longitude; empty or zeros if unknown
  virtual List<double> getGISLocationBySystem() { return {}; }
  virtual std::string getMyLocationDescription() { return ""; }
  virtual void uploadMyLocation(double latitude, double longitude, const std::string& cityCode,
                                const std::string& myLocationDescription) {}
  virtual void getNearbyUsers(int userId, double latitude, double longitude) {}

  // ---- account services
  virtual bool isSupportQQ() { return true; }
  virtual bool isSupportWeiXin() { return true; }
  virtual bool isSupportWeibo() { return true; }
  virtual void login_qq() {}
  virtual void login_weixin() {}
  virtual void login_weibo() {}
  virtual void login_anysdk() {}                                       // through a service that connects many stores
  virtual void tryGetPlatformUserInfo(const std::string& platFlag) {}  // asks the service for name and picture
  virtual void setPomUserId(bool isFirstReg, int userId, const std::string& userName, const std::string& serverId,
                            const std::string& serverName, int lv) {}
  virtual void exitLogin() {}

  // ---- other people, stores, and contact with the developers
  virtual void shareImage(int shareType, const std::string& imgUrl, const std::string& content) {}
  virtual void inviteFriends(const std::string& tip, const std::string& promoCode) {}          // for scripts
  virtual void inviteFacebookFriends(const std::string& url, const std::string& promoCode) {}  // for scripts
  virtual void sendFeedback(const std::string& str) {}
  virtual void joinQQGroup(int number, const std::string& key) {}
  virtual void joinQQServer(const std::string& qqNumber) {}
  virtual void followOfficialWeixin(const std::string& copyBoardContent) {}
  virtual void followOfficialWeibo(const std::string& url) {}
  virtual void rateToStore() {}
  virtual void rateTo5Star() {}  // called when it is a good time to ask for a rating
  virtual void updateToStore(const std::string& gamepkg, const std::string& storePkg, const std::string& toStoreUrl) {}

  // ---- the device's own recorder
  virtual void startRecord() {}
  virtual Array<byte> finishRecord() { return {}; }

  // ---- permissions
  virtual void checkPermission(int type) {}
  virtual bool isPermissionSDGranted() { return true; }
  // Despite its name, tells whether the game may read the device's id.
  virtual bool isPermissionReadPhotoGranted() { return true; }
  virtual bool HasRecordPermission() { return false; }
  virtual void jumpPermissionPage() {}

  // ---- notifications that call the player back. Each time is in ms from now.
  virtual void openPush(int64_t exploreFinishTime, int64_t dishSoldoutTime, int64_t energyFullTime,
                        int64_t cookDoneTime) {}
  virtual void closePush() {}

  // ---- ending the game
  virtual void restartGame() {}
  virtual void showRestartGameDialog() {}
  virtual void killPid() {}
};

}  // namespace game
