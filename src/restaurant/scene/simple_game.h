// The root of the restaurant's scene. It shows one `MuScene` at a time, and that is made of `MuLayer`s.
#pragma once
#include "anim/atlas/texture_packer.h"
#include "engine/scene/node.h"
#include "resources/ct_global.h"

namespace game {

class MapManager;

class MuScene : public Component {
 public:
  virtual void iinit() = 0;  // it becomes the one that is shown
};

class MuLayer : public Component {
 public:
  int width = 0, height = 0;
  bool initover = false;  // ready for its frames
};

class SimpleGame : public Component {
 public:
  static inline Ptr<SimpleGame> instance;
  static inline Ref<TexturePacker> tp;  // serves all scenes of this run

  void setCurrScene(MuScene* cScene);
  static void updatetp();  // shows what has come onto the atlas

  void onCreate() override;

  Ptr<MapManager> map;
  Ptr<MuScene> currScene;
};

}  // namespace game
