// The first of the game's own code that runs.
#pragma once
#include "api/application.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/ui_launcher.h"

namespace game {

// A component of the scene "Cover". At the start it shows the logo and creates the driver. When the player returns from
// the game, it only shows the cover.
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
void initWindows();  // creates the driver and calls the next function
void loadWhatScreensShare();

}  // namespace UILauncher

// Shows the logo. Meanwhile the largest dialogs are loaded.
class UILogo : public DialogBehaviour {
 public:
  static constexpr int logoShowTime = 3000;  // ms

  void enterCover();

  void onStart() override;
  void onFrame() override;

  int updateIndex = 0;  // frames so far
  int64_t startLogoTime = 0;
  Ptr<Tip> tip;  // a tip that a patch has put above the logo; it is removed with the logo
};

}  // namespace game
