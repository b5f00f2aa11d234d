// Trials of the game's own scenes and layers. All trials: ./play --show Trials, or one page: --show Trials/Layers
#pragma once
#include "engine/motion/tween.h"
#include "ui/blocks/scene/mu_scene.h"
#include "wire/byte_array.h"

namespace game {

class InfoManager;
class MapManager;

// One of the three layers that an `InfoManager` shows by turns.
class InfoLayer : public MuLayer {
 public:
  void iinit(MuScene* scene) override;
  void clear() override { destroyNow(node.get()); }
  void restart() override { node->setActive(true); }

  Ptr<InfoManager> info;
};

class XXLayer : public InfoLayer {
 public:
  void TestButton();
};

class OOLayer : public InfoLayer {
 public:
  void TestButton();
};

// This layer is only hidden when another one is shown. Its button leads back to the restaurant.
class XOLayer : public InfoLayer {
 public:
  void iinit(MuScene* scene) override;
  void clear() override { node->setActive(false); }
  void TestButton();
};

class InfoManager : public MuScene {
 public:
  enum Shown { XX, OO, XO };

  void iinit() override { node->setActive(true); }
  void clear() override;
  void setSta(int state);

  int sta = XX, laststa = -1;  // -1 if none has been shown yet
  Ptr<MuLayer> curlayer;
  Ptr<XXLayer> xx;
  Ptr<OOLayer> oo;
  Ptr<XOLayer> xo;

 private:
  template <class Layer>
  void show(Ptr<Layer>& layer, const std::string& prefab);
};

// Four panels that slide in from the sides (si bian) over a scene.
class ZDUILayer : public MuLayer {
 public:
  void iinit(MuScene* scene) override;
  void changeSta();
  void TestButton();

  Ptr<MapManager> mm;
  Ptr<Node> upgen, downgen;  // the bars at the top and the bottom
  Array<Ptr<Node>> sibiannode;
  Array<Vec2> sibianbackpos{{-200, 0}, {200, 0}, {0, 200}, {0, -200}};
  int sta = 0;  // 1 if they are visible
};

// shu xing: properties. A record for trying out byte streams.
struct HeroShuXing : Record {
  explicit HeroShuXing(Ref<ByteArray> bytes);

  int id = 0;
  std::string name, cardname;
  int totalGold = 0, nowgold = 0, nowgoldback = 0;
  int nowPostion = 0, nowPostionback = 0;
  int tginitflag = 0;
  int cardid = -1;
};

// Starts the scene and its layers, as the game would do.
class LayersTrial : public Component {
 public:
  void onStart() override;

  Ptr<InfoManager> scene;
  Ptr<ZDUILayer> sides;
};

}  // namespace game
