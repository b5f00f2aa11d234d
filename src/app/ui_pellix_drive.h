// Lives from the start to the end of the run, whatever the scene: the player's switches, the connection's life, the
// back key.
#pragma once
#include "ui/blocks/dialogs/tip.h"

namespace game {

class UIPellixDrive : public Component {
 public:
  static inline Ptr<UIPellixDrive> instance;
  static Ptr<UIPellixDrive> getInstance() { return instance; }

  static Routine CutVisitorScreenCapture(std::string userId);

  void onCreate() override;
  void onFrame() override;
  void onPause(bool paused) override;
  void onQuit() override;

  int clickTimes = 0;         // of the back key
  int64_t clickCurTime = -1;  // its last press
  bool isExiting() const;     // the question is on the screen

 private:
  void watchBackKey();
  Ref<TipPoolDat> exitQuestion_;
};

}  // namespace game
