/*
 * Runs a loading scene and a login scene, and prepares a hidden layer over the restaurant. Each
 * manager turns on its node, creates its layer from a prefab and passes itself to the layer's
 * iinit, which casts it back to the concrete type and places the layer in the middle of the scene.
 * The loading layer counts frames and ends by changing to the restaurant.
 */
#include "account/start_scenes.h"

#include "anim/dolls/a_paint_node.h"
#include "engine/draw/panel.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/scene/map_manager.h"

namespace game {

static void layInTheMiddle(Node& layer, const MuScene& scene) {
  layer.setParent(scene.node.get());
  layer.setPosition({0, 0, 0});
  layer.setScale({1, 1, 1});
}

void StartLayer::iinit(MuScene* scene) { layInTheMiddle(*node, *scene); }

// ---- loading

void LoadManager::iinit() {
  node->setActive(true);
  loadlayer = newPrefab<LoadLayer>("vloadlayer");
  loadlayer->iinit(this);
}

void LoadManager::clear() {
  node->setActive(false);
  loadlayer->clear();
}

void LoadLayer::iinit(MuScene* scene) {
  load = dynamic_cast<LoadManager*>(scene);
  StartLayer::iinit(scene);
  agdata = make<APlayer>();
  agdata->init(AActionGroup::allPeople(), 0, 0, 20);
  paintnode = newPrefab<APaintNode>("vapaintnode");
  paintnode->create1(agroot.get(), agdata, 0);
  paintnode->setdepth(1);
  jinduzhi = 0;
}

static void goToRestaurant() { SimpleGame::instance->changeScene(SimpleGame::instance->map.get()); }

void LoadLayer::onStart() {
  touch(testbut.get()).click.add(this, [](Node*) { goToRestaurant(); });
}

void LoadLayer::onFrame() {
  constexpr int allFrames = 100, running = 8;
  // The counter is raised before the division, so the bar shows 0.01 on the first frame and
  // reaches 1 on the hundredth.
  jindutiao->setValue(float(++jinduzhi) / allFrames);
  agdata->playAction(running, 0);
  paintnode->setFrameSpr(agdata->currActionId, agdata->currFrameId);
  // The map's layers are set up at frame 50, ahead of the change of scene at frame 100.
  if (jinduzhi == allFrames / 2) SimpleGame::instance->map->initalllayer();
  if (jinduzhi == allFrames) goToRestaurant();
}

// ---- logging in

void LoginManager::iinit() {
  node->setActive(true);
  loginlayer = newPrefab<LoginLayer>("vloginlayer");
  loginlayer->iinit(this);
}

void LoginManager::clear() {
  node->setActive(false);
  loginlayer->clear();
}

void LoginLayer::iinit(MuScene* scene) {
  login = dynamic_cast<LoginManager*>(scene);
  StartLayer::iinit(scene);
}

// ---- the layer over the restaurant

void MLoadLayer::iinit(MuScene* scene) {
  mm = dynamic_cast<MapManager*>(scene);
  layInTheMiddle(*node, *scene);
  width = CTGlobal::scrWidth;
  height = CTGlobal::realHeight;
  node->get<Panel>()->setDepth(2'110'000);
  // The layer starts hidden, so something else has to activate it.
  node->setActive(false);
}

}  // namespace game
