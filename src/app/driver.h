// Lives from the start to the end of the run, whatever the scene: background and foreground, the back key, the sparkle
// under a finger, the connection's life.
#pragma once
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/ui_pellix_drive.h"

namespace game {

class ClickDragShow;

class Driver : public Component {
 public:
  void onCreate() override;
  void onShow() override { isPause = isFocus = false; }
  void onFrame() override;
  void onPause(bool paused) override;
  void onFocus(bool focus) override { isFocus = focus; }
  void onQuit() override;

  bool isExiting() const;  // the question is on the screen
  void leaveGame();        // he has said so: nothing that he has changed is lost on the way out

  bool isPause = false, isFocus = false;
  int screenOrient = 0;       // 0 before the first frame
  int clickTimes = 0;         // of the back key
  int64_t clickCurTime = -1;  // its last press
  Ptr<ClickDragShow> drawShow;
  Vec2 pressPoint;

 private:
  void watchOrientation();
  void watchBackKey();
  void takeBackKey();
  void askToLeave();
  void followFinger();

  Ref<TipPoolDat> exitQuestion_;
  int64_t closedSomethingAt_ = 0;  // by the back key
};

namespace UIPellixDrive {

inline Ptr<Driver> instance;
inline Ptr<Driver> getInstance() { return instance; }
bool isLogined();

// The device calls the player back when something is ready in his restaurant.
void openPush();
void closePush();

Routine CutVisitorScreenCapture(std::string userId, std::string pwd);  // the password is never shown

}  // namespace UIPellixDrive

}  // namespace game
