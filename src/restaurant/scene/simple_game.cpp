#include "restaurant/scene/simple_game.h"

#include "engine/draw/window.h"
#include "engine/scene/scene.h"
#include "restaurant/scene/map_manager.h"

namespace game {

void SimpleGame::onCreate() {
  instance = this;
  const auto measure = [] { measureScreen(Window::pixelWidth(), Window::pixelHeight()); };
  measure();
  Window::sizeFollowed.add(this, measure);
  if (info) info->node->setActive(false);
  map->node->setActive(false);
  if (!tp) tp = make<TexturePacker>();
  setCurrScene(map.get());
}

void SimpleGame::measureScreen(int width, int height) {
  using G = CTGlobal;
  G::ispad = width * G::scrHeight < height * G::scrWidth;
  G::realWidth = G::ispad ? G::scrWidth : width * G::scrHeight / height;
  G::realHeight = G::ispad ? height * G::scrWidth / width : G::scrHeight;
}

void SimpleGame::setCurrScene(MuScene* cScene) {
  cScene->iinit();
  currScene = cScene;
  cScene->restart();
}

void SimpleGame::changeScene(MuScene* cScene) {
  lastScene = currScene;
  lastScene->stop();
  lastScene->clear();
  if (cScene->initover)
    cScene->restart();
  else
    cScene->iinit();
  currScene = cScene;
  releaseUnused();
}

void SimpleGame::updatetp() {
  if (tp) tp->apply();
}

}  // namespace game
