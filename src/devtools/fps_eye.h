// Put on any template, it measures the frame rate. It draws nothing: a script reads its line.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class FPSEye : public DialogBehaviour {
 public:
  void onCreate() override;
  void onFrame() override;

  std::string fps;  // rate, version, player and server
  float f_Fps = 0;
  float f_UpdateInterval = 0.5f;  // seconds between two measurements

 private:
  double f_LastInterval = 0;
  int i_Frames = 0;
  int versionCode = 0;
};

}  // namespace game
