// Exists from the start to the end of the run, in all scenes. It handles pausing and resuming, the back key and the
// sparkle under a finger, and opens and closes the connection.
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

  bool isExiting() const;  // whether the question about leaving is on the screen
  // Called when the player has confirmed. Sends all changes before the game ends.
  void leaveGame();

  bool isPause = false, isFocus = false;
  int screenOrient = 0;       // 0 before the first frame
  int clickTimes = 0;         // quick presses of the back key
  int64_t clickCurTime = -1;  // time of its last press, -1 for none
  Ptr<ClickDragShow> drawShow;
  Vec2 pressPoint;

 private:
  void watchOrientation();
  void watchBackKey();
  void handleBackKey();
  void askToLeave();
  void followFinger();

  Ref<TipPoolDat> exitQuestion_;
  int64_t closedSomethingAt_ = 0;  // time at which the back key last closed something
};

namespace UIPellixDrive {

inline Ptr<Driver> instance;
inline Ptr<Driver> getInstance() { return instance; }
bool isLogined();

// Notifications by which the device calls the player back when something is ready in the restaurant.
void openPush();
void closePush();

Routine CutVisitorScreenCapture(std::string userId, std::string pwd);  // `pwd` is never shown

}  // namespace UIPellixDrive

}  // namespace game
