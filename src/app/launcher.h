// The first of the game's own code that runs.
#pragma once
#include "api/application.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/ui_launcher.h"

namespace game {

// Stands in the scene "Cover". At the start it shows the logo and makes the driver; on the way back from the game it
// only shows the cover.
class Launcher : public Component {
 public:
  void onCreate() override;
  void onStart() override;
};

namespace UILauncher {

inline Ptr<Launcher> instance;
inline Ptr<Launcher> getInstance() { return instance; }

void initCover();
void initLogo();
void initWindows();  // the driver, and the next
void loadWhatScreensShare();

}  // namespace UILauncher

// While it is looked at, the largest dialogs are read.
class UILogo : public DialogBehaviour {
 public:
  static constexpr int logoShowTime = 3000;  // ms

  void enterCover();

  void onStart() override;
  void onFrame() override;

  int updateIndex = 0;  // frames so far
  int64_t startLogoTime = 0;
  Ptr<Tip> tip;  // one that a patch has put over it goes with it
};

}  // namespace game
