// Scenes that can stand before the restaurant. The game's own way leads past them; a patch may make one current.
#pragma once
#include "ui/blocks/scene/mu_scene.h"

namespace game {

class APaintNode;
class APlayer;
class LoadLayer;
class LoginLayer;
class MapManager;
class Slider;

// A layer that lies in the middle of its scene, and goes when that is left.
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

// A girl runs for a hundred frames while a bar fills.
class LoadLayer : public StartLayer {
 public:
  void iinit(MuScene* scene) override;
  void onStart() override;
  void onFrame() override;

  Ptr<LoadManager> load;
  Ptr<Slider> jindutiao;  // "progress bar"
  Ptr<Node> testbut;      // skips the rest
  Ptr<Node> agroot;       // where she runs
  Ref<APlayer> agdata;
  Ptr<APaintNode> paintnode;
  int jinduzhi = 0;  // "progress": frames so far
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

// Lies hidden over the whole restaurant.
class MLoadLayer : public MuLayer {
 public:
  void iinit(MuScene* scene) override;

  Ptr<MapManager> mm;
};

}  // namespace game
