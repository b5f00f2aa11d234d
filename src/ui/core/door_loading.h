// Two doors close, the scene changes behind them, and they open again. Templates are variants of "Unit/Doors".
#pragma once
#include "engine/figure/skel_view.h"
#include "engine/motion/tween.h"
#include "ui/core/base_loading.h"

namespace game {

class DoorLoading : public BaseLoading {
 public:
  static constexpr int kStages = 160, kStagesAFrame = 20;

  void resetData() override;

  void onCreate() override;
  void onStart() override;
  void onFrame() override { advance(); }

  Ptr<PositionTween> top_Tween, shadowTween, starLTween, starRTween;
  Ptr<SkelView> animation1, animation2;  // the left door, the right one
  bool closeAnimationFinish = false;
  int closeFrameCount = 0;

 protected:
  // ---- called in this order
  virtual void doorsClosed() = 0;
  virtual bool isSceneThere() const { return true; }  // buildStage() isn't called before this is true
  virtual void buildStage(int stage) {}
  virtual void doorsOpening() {}
  virtual void doorsOpened() {}  // the loading screen has been destroyed by then

 private:
  void fitScreen();
  void advance();
  void finishClosing();
  void open();
  void playDoors(const std::string& action, std::function<void()> atEnd);
};

}  // namespace game
