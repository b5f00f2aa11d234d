// What the game asks of the phone and of the application it lives in.
#pragma once
#include <string>
#include <vector>

#include "engine/core/core.h"

namespace game {

class JniHandler : public Record {
 public:
  static constexpr int NETWORK_NULL = 0, NETWORK_WIFI = 1, NETWORK_MOBILE = 2;
  static constexpr int PERMISSION_STORAGE = 1001, PERMISSION_PHONE = 1002, PERMISSION_MICROPHONE = 1003,
                       PERMISSION_LOCATION = 1004;

  static Ref<JniHandler> getInstance();

  // ---- this build
  int getVersionCode() const;
  std::string getVersionName() const;
  std::string getPackageName() const;
  int getUserSource() const;  // the store it was installed from

  // ---- this device
  std::string getDeviceId() const;  // names a visitor's account: never whole into the log
  std::string getDeviceInfo() const;
  std::string getISubscriberId() const;
  std::string getPhoneNumber() const;
  std::string getUserCountry() const { return "0"; }
  int getSDKVersion() const;
  int getNetworkType() const;
  bool isFringeScreen() const;                 // the display has a notch
  List<double> getGISLocationByBaidu() const;  // latitude, longitude; empty where it isn't known
  List<double> getGISLocationBySystem() const;

  // ---- typing: `obj` gets the text, unless the player cancels
  void showInput(const std::string& title, const std::string& content, int maxLength,
                 std::function<void(const std::string& text)> obj) const;

  // ---- a picture of the player's: `callObj` gets its file, unless he cancels
  using callbackBytes = std::function<void(const Array<byte>& file)>;
  void selectAvatarImage(bool couldSelectGif, callbackBytes callObj);
  callbackBytes avatarCallBack;

  // ---- advertisements, stores, and where the game's makers can be met
  bool isAdisLoaded() const;
  void lookad(const std::string& canshu) const;  // "parameter"; the host tells when it begins and ends
  void rateToStore() const;
  void updateToStore(const std::string& gamepkg, const std::string& storePkg, const std::string& toStoreUrl) const;
  void joinQQGroup(int number, const std::string& key) const;
  void joinQQServer(const std::string& qqNumber) const;
  void followOfficialWeixin(const std::string& copyBoardContent) const;
  void followOfficialWeibo(const std::string& url) const;

  // ---- permissions
  void checkPermission(int type);  // the four above are asked for once in a run
  bool isPermissionReadPhotoGranted() const;
  void quanxianFinish() const;  // "permissions": the player has read what they are for

  // ---- the player, and the end
  void setPomUserId(bool isFirstReg, int userId, const std::string& userName, const std::string& serverId,
                    const std::string& serverName, int lv) const;
  void ReyunReport(const std::string& eventId) const;              // a milestone, for the makers' counts
  void tryGetPlatformUserInfo(const std::string& platFlag) const;  // name and picture that he has at that service
  void rateTo5Star() const;  // a good moment to ask for a rating; only logged, beside the setting in ui/core
  void exitLogin() const;
  // Ms from now until the device is to call the player back, for each of the four.
  void openPush(int64_t explore, int64_t soldOut, int64_t energyFull, int64_t cookDone) const;
  void closePush() const;
  void exitGame() const;  // by way of the store's own farewell
  void killPid() const;

 private:
  List<int> askedFor_;
};

}  // namespace game
