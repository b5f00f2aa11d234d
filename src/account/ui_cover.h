// The title screen: finds the server, gets the player's consent, checks the version, brings the game's files up to
// date, and waits for a tap.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "model/beans/server.h"

namespace game {

class AlphaTween;
class PellixImgButton;
class UIProgressNormal;

class UICover : public Component {
 public:
  // They follow each other in the order READY, COPY, GETLIST, CHECK, UPDATE, START. Steps of the update that aren't
  // needed are skipped.
  static constexpr int STATE_COPY = 0, STATE_READY = 1, STATE_GETLIST = 2, STATE_CHECK = 3, STATE_UPDATE = 4,
                       STATE_START = 5;
  static constexpr int STATE_HOST = 50;  // shows the application's last message; only a patch uses this state
  static inline Ptr<UICover> instance;
  static Ptr<UICover> getInstance() { return instance; }

  // ---- ui_cover.cpp: the screen, and what comes before the update
  static std::string pictureForThisScreen();
  void initBg();
  void updateLinkLabel(const std::string& text);
  void set50msg(const std::string& msg);  // a message from an application that downloads the game's files itself
  void doReady();
  void openNewVersion();

  static void onEvent_ClickCover(int state);  // the tap to start: begins the login that the game's store uses
  void onEvent_but_ClickLabel(Node*);
  void onEvent_yinsi(Node*);  // "yinsi" means privacy
  void onEvent_clickQQChat(Node*);
  void onEvent_but_Reg(Node*);      // for scripts
  void onEvent_but_Login(Node*);    // for scripts
  void onEvent_but_Visitor(Node*);  // for scripts

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  // ---- update/cover_update.cpp
  void doCopy();  // the first step
  Routine excuteCopy();
  void doGetList(bool isReSend);
  void doLocalCheckRes(const ResCheckList& datas);
  void readyUpdate(const ResCheckList& expiredRes);
  void doUpdate(const ResCheckList& expiredRes);
  void setInitFinish();  // the last step
  void updateAgain(std::function<void()> then);
  void doStart();
  static std::string getSdPath(int resType, const std::string& path);  // path of a file in the downloaded copy
  static void copyByStreamingAssets(const std::string& srcPath, const std::string& dstPath,
                                    const Ref<ResCheckBean>& bean);

  // ---- quick_accounts.cpp
  // These register an account and log in with it. It is named after the device, or after the id from an account
  // service.
  static void visitorReg();
  static void reg_QQ(const std::string& id);
  static void reg_WeiXin(const std::string& id);
  static void reg_WeiBo(const std::string& id);
  static void reg_ggSdk(const std::string& id);
  static void reg_fbSdk(const std::string& id);
  static void reg_apSdk(const std::string& id);
  static void reg_hwSdk(const std::string& id);
  static void reg_ucSdk(const std::string& id);
  static void reg_AnySdk(const std::string& id);
  static void logIn(const std::string& account, const std::string& password, const std::string& type,
                    int patience = 10'000);  // ms until the busy sign gives up

  int state = STATE_READY;
  Ref<ServerDefBean> bestServer;

  Ptr<Picture> uiBg;
  std::string coverBg;   // path of the picture in `uiBg`
  Ptr<Sprite> obj_Link;  // the background of the status text
  Ptr<Label> linkLabel, label_Version, label_Server, label_Imei, yinsilabel;
  Ptr<Sprite> sprite_Start;
  Ptr<AlphaTween> tweenAlpha;  // lets `sprite_Start` blink
  Ptr<UIProgressNormal> proBar;
  Ptr<PellixImgButton> qqchat;
  Ptr<Node> obj_Info, yinsibut;
  int notReadyTime = 0;  // frames without a server
  int animIndex = 0;     // frames, for the running dots
  std::string msg50 = "waiting";

  // Which dialogs were shown, and which were answered (`...Finish`). "html" is the privacy policy, "quanxian" the
  // permissions.
  bool isShowhtmled = false, isShowhtmlFinish = false;
  bool isShowquanxianed = false, isShowquanxianFinish = false;
  bool isShowNoticed = false, isShowNoticeFinish = false;
  bool upgradeDialogOnShow = false, isShowVersionLow = false;

  std::string copyInfo = "准备解压缩资源中。";
  float procent = 0;              // progress of the copy, 0 to 1
  int GETLIST_SEND_TIME_GAP = 5;  // seconds until the list is asked for again
  int GETLIST_SEND_COUNT = 0;
  int64_t getListStartTime = 0;
  int64_t totalDownSize = 0, curDownSize = 0;
  int downloadIndex = 0;  // number of the file, from 1
  List<std::string> downloadRes;

 private:
  void fitScreen();
  void enter(int next);  // also shows the status text, the bar or the start button, as the state needs
  void showDots(const std::string& text);
  void showDownload();
  void blinkUnlessCovered();

  void stepReady();
  void askPrivacy();
  void explainPermissions();
  void showNotices();
  void checkVersion();

  void askForListIfOverdue();
  void checkServer(const std::function<void()>& next);
  Routine download(ResCheckList expiredRes);
  void offerNewList();
  Routine downloadFile(Ref<ResCheckBean> file, Array<bool> downloadFinished, int index);
  RoutineRef updating_;
  std::function<void()> afterUpdate_;  // called once
};

}  // namespace game
