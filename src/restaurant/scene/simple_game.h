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
  static inline Ref<TexturePacker> tp;  // serves all scenes of this run
  static inline int64_t btime = 0;      // from when the map counts the time of its frames
  static inline bool testflag = false;  // for developers: placing furniture tells more

  void setCurrScene(MuScene* cScene);  // the first one
  void changeScene(MuScene* cScene);
  static void updatetp();  // shows what has come onto the atlas
  static void measureScreen(int width, int height);

  void onCreate() override;

  Ptr<MuScene> currScene, lastScene;
  Ptr<MapManager> map;
  Ptr<MuScene> info, load;  // for tests and for loading, where the template has them
};

}  // namespace game
