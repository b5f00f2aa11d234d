#include "restaurant/scene/map_manager.h"

#include "engine/scene/scene.h"
#include "model/player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/base_loading.h"
#include "ui/core/ui_help.h"

namespace game {

// Nobody would see it behind a dialog that fills the screen.
static void hideMapBehindDialogs(bool, bool fullDialog) {
  if (MapLayer* map = MapLayer::getInstance()) map->pmap->node->setActive(!fullDialog);
}

void MapManager::onCreate() {
  Loading::isSceneReady = [] { return MapLayer::getInstance() != nullptr; };
  Loading::buildStep.add(this, [this](int progress) { map->init2(progress); });
  Loading::finished.add(this, GameUIInteface::LoadingFinish);
  UIHelp::scenes().dialogsChanged = hideMapBehindDialogs;
  reloadmap(UserBean::own(), BaseLoading::TYPE_LOGIN);
}

void MapManager::onDestroy() {
  if (map) map->pmap->delbg();
}

void MapManager::reloadmap(const Ref<UserBean>& bean, int loadType) {
  BaseLoading::getInstance(loadType, false);
  removeMap();
  map = newPrefab<MapLayer>("vmaplayer");
  map->iinityibu(this, bean);
}

void MapManager::loadui() {
  if (zdui) destroyNow(zdui->node.get());
  zdui = UIHelp::addGameUI();
}

void MapManager::removeMap() {
  if (!map) return;
  destroyNow(map->node.get());
  SimpleGame::tp->clearall();
  releaseUnused();
}

}  // namespace game
