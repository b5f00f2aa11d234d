#include "restaurant/scene/simple_game.h"

#include "engine/draw/window.h"
#include "engine/values/numbers.h"
#include "restaurant/scene/map_manager.h"

namespace game {

void SimpleGame::onCreate() {
  instance = this;
  CTGlobal::realWidth = toInt(Window::units().x);
  CTGlobal::realHeight = toInt(Window::units().y);
  if (!tp) tp = make<TexturePacker>();
  setCurrScene(map.get());
}

void SimpleGame::setCurrScene(MuScene* cScene) {
  cScene->iinit();
  currScene = cScene;
}

void SimpleGame::updatetp() {
  if (tp) tp->apply();
}

}  // namespace game
