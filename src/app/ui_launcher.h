// The first of the game's own code that runs: stands in the scene "Cover".
#pragma once
#include "engine/scene/node.h"

namespace game {

// At the start it shows the logo and makes the driver; on the way back from the game only the cover.
class UILauncher : public Component {
 public:
  static inline Ptr<UILauncher> instance;
  static Ptr<UILauncher> getInstance() { return instance; }

  void initCover();
  void initLogo();

  void onCreate() override;
  void onStart() override;

 private:
  void initWindows();
};

class UILogo : public Component {
 public:
  static constexpr int logoShowTime = 3000;  // ms

  void enterCover();
  void onStart() override;
};

}  // namespace game
