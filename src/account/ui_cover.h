// The title screen: finds the server, gets the player's consent, checks the version, and waits for a tap.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "model/beans/server.h"

namespace game {

class UICover : public Component {
 public:
  static constexpr int STATE_READY = 1;  // on the way to START
  static constexpr int STATE_START = 5;  // the player may log in
  static inline Ptr<UICover> instance;
  static Ptr<UICover> getInstance() { return instance; }

  void doReady();
  void setInitFinish();
  static void visitorReg();  // an account that belongs to this device; logs in with it
  static void logIn(const std::string& account, const std::string& password, const std::string& type,
                    int patience = 10'000);  // ms of the busy sign

  static void reg_QQ(const std::string& id);
  static void reg_WeiXin(const std::string& id);
  static void reg_WeiBo(const std::string& id);
  static void reg_AnySdk(const std::string& id);
  static void reg_ggSdk(const std::string& id);
  static void reg_fbSdk(const std::string& id);
  static void reg_apSdk(const std::string& id);
  static void reg_hwSdk(const std::string& id);
  static void reg_ucSdk(const std::string& id);

  void onEvent_ClickCover(Node* clicked);
  void onEvent_but_ClickLabel(Node* clicked);
  void onEvent_yinsi(Node* clicked);  // "privacy"

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  int state = STATE_READY;
  Ptr<Picture> uiBg;
  Ptr<Sprite> obj_Link;  // behind the status text
  Ptr<Label> linkLabel, label_Version, label_Server, yinsilabel;
  Ptr<Node> sprite_Start;
  std::string coverBg;  // the picture's path
  Ref<ServerDefBean> bestServer;
  int notReadyTime = 0;  // frames without a server

 private:
  void fitScreen();
  void updateLinkLabel(const std::string& text);

  Routine getReady();
  Routine findServer();
  Routine askConsent();
  Routine showNotices();
  Routine checkVersion();
  Routine logInAsBefore();
  RoutineRef gettingReady_;
};

}  // namespace game
