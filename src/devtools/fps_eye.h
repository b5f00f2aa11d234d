// Measures the frame rate. It can be put on any template. It draws nothing: scripts read the line `fps`.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class FPSEye : public DialogBehaviour {
 public:
  void onCreate() override;
  void onFrame() override;

  std::string fps;  // frame rate, version, player's id and server
  float f_Fps = 0;
  float f_UpdateInterval = 0.5f;  // seconds between two measurements

 private:
  double f_LastInterval = 0;
  int i_Frames = 0;
  int versionCode = 0;
};

}  // namespace game
