// Scenes that can be shown before the restaurant. The game itself doesn't use them, but a patch can.
#pragma once
#include "ui/blocks/scene/mu_scene.h"

namespace game {

class APaintNode;
class APlayer;
class LoadLayer;
class LoginLayer;
class MapManager;
class Slider;

// A layer in the middle of its scene. It is destroyed when the scene is left.
class StartLayer : public MuLayer {
 public:
  void iinit(MuScene* scene) override;
  void clear() override { destroy(node.get()); }
  void restart() override { node->setActive(true); }
};

class LoadManager : public MuScene {
 public:
  void iinit() override;
  void clear() override;

  Ptr<LoadLayer> loadlayer;
};

// Shows a running girl for a hundred frames, while a bar fills.
class LoadLayer : public StartLayer {
 public:
  void iinit(MuScene* scene) override;
  void onStart() override;
  void onFrame() override;

  Ptr<LoadManager> load;
  Ptr<Slider> jindutiao;  // "jindutiao" means progress bar
  Ptr<Node> testbut;      // skips the rest
  Ptr<Node> agroot;       // parent of the girl's picture
  Ref<APlayer> agdata;
  Ptr<APaintNode> paintnode;
  int jinduzhi = 0;  // "jinduzhi" means progress: frames so far
};

class LoginManager : public MuScene {
 public:
  void iinit() override;
  void clear() override;

  Ptr<LoginLayer> loginlayer;
};

class LoginLayer : public StartLayer {
 public:
  void iinit(MuScene* scene) override;

  Ptr<LoginManager> login;
};

// A hidden layer over the whole restaurant.
class MLoadLayer : public MuLayer {
 public:
  void iinit(MuScene* scene) override;

  Ptr<MapManager> mm;
};

}  // namespace game
