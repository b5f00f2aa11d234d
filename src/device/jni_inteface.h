// What the game can ask of a device and of the application it lives in. The bodies here are those of a device that can
// do nothing. What takes time isn't a result: it comes as a message to `JniRevicer`.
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
  virtual int getUserSource() { return 0; }  // the store it was installed from

  // ---- this device
  virtual std::string getDeviceId() { return ""; }  // names a visitor's account: never whole into the log
  virtual std::string getDeviceInfo() { return ""; }
  virtual std::string getISubscriberId() { return ""; }
  virtual std::string getPhoneNumber() { return ""; }
  virtual std::string getUserCountry() { return "0"; }
  virtual std::string getSdCardRoot() { return ""; }
  virtual int getSystemLanguage() { return 0; }
  virtual int getNetworkType() { return 0; }
  virtual bool isFringeScreen() { return false; }  // the display has a notch

  // ---- asking the player: the callback hears nothing if he cancels
  virtual void showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) {}
  virtual void selectAvatarImage(bool couldSelectGif, callbackBytes callObj) {}

  // ---- where he is
  virtual void initLocationSDK() {}
  virtual void startLocate() {}
  virtual List<double> getGISLocationByBaidu() { return {}; }  // latitude, longitude; none or zeros if it isn't known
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
  virtual void login_anysdk() {}                                       // the broker that speaks for many stores
  virtual void tryGetPlatformUserInfo(const std::string& platFlag) {}  // name and picture that he has there
  virtual void setPomUserId(bool isFirstReg, int userId, const std::string& userName, const std::string& serverId,
                            const std::string& serverName, int lv) {}
  virtual void exitLogin() {}

  // ---- other people, stores, and where the game's makers can be met
  virtual void shareImage(int shareType, const std::string& imgUrl, const std::string& content) {}
  virtual void inviteFriends(const std::string& tip, const std::string& promoCode) {}          // for scripts
  virtual void inviteFacebookFriends(const std::string& url, const std::string& promoCode) {}  // for scripts
  virtual void sendFeedback(const std::string& str) {}
  virtual void joinQQGroup(int number, const std::string& key) {}
  virtual void joinQQServer(const std::string& qqNumber) {}
  virtual void followOfficialWeixin(const std::string& copyBoardContent) {}
  virtual void followOfficialWeibo(const std::string& url) {}
  virtual void rateToStore() {}
  virtual void rateTo5Star() {}  // a good moment to ask for a rating
  virtual void updateToStore(const std::string& gamepkg, const std::string& storePkg, const std::string& toStoreUrl) {}

  // ---- the device's own recorder
  virtual void startRecord() {}
  virtual Array<byte> finishRecord() { return {}; }

  // ---- permissions
  virtual void checkPermission(int type) {}
  virtual bool isPermissionSDGranted() { return true; }
  virtual bool isPermissionReadPhotoGranted() { return true; }  // to read the device's id
  virtual bool HasRecordPermission() { return false; }
  virtual void jumpPermissionPage() {}

  // ---- calling the player back: ms from now, for each of the four
  virtual void openPush(int64_t exploreFinishTime, int64_t dishSoldoutTime, int64_t energyFullTime,
                        int64_t cookDoneTime) {}
  virtual void closePush() {}

  // ---- the end
  virtual void restartGame() {}
  virtual void showRestartGameDialog() {}
  virtual void killPid() {}
};

}  // namespace game
