// The root of the restaurant's scene. It shows one `MuScene` at a time.
#pragma once
#include "anim/atlas/texture_packer.h"
#include "resources/ct_global.h"
#include "ui/blocks/scene/mu_scene.h"

namespace game {

class MapManager;

class SimpleGame : public Component {
 public:
  static inline Ptr<SimpleGame> instance;
  static inline Ref<TexturePacker> tp;  // shared by all scenes until the game ends
  static inline int64_t btime = 0;      // start of the present time measurement, in epoch ms
  static inline bool testflag = false;  // for developers: logs how long each piece of furniture takes to create

  void setCurrScene(MuScene* cScene);  // shows the first scene
  void changeScene(MuScene* cScene);
  static void updatetp();  // uploads what has been added to the atlas
  static void measureScreen(int width, int height);

  void onCreate() override;

  Ptr<MuScene> currScene, lastScene;
  Ptr<MapManager> map;
  Ptr<MuScene> info, load;  // scenes for tests and for loading; null if the template has none
};

}  // namespace game
