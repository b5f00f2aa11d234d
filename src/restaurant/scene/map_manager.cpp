#include "restaurant/scene/map_manager.h"

#include "api/main_screen.h"
#include "api/story.h"
#include "engine/scene/scene.h"
#include "model/player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/base_loading.h"
#include "ui/core/ui_help.h"

namespace game {

void MapManager::onCreate() {
  sm = Story::addLayer(node.get());
  reloadmap(UserBean::own(), BaseLoading::TYPE_LOGIN);
}

void MapManager::onDestroy() {
  if (map) map->pmap->delbg();
}

void MapManager::reloadmap(const Ref<UserBean>& bean, byte loadType) {
  this->bean = bean;
  BaseLoading::getInstance(loadType, false);
  removeMap();
  map = newPrefab<MapLayer>("vmaplayer");
  map->iinityibu(this, bean, loadType);
}

void MapManager::loadui(const Ref<UserBean>&) { zdui = MainScreen::renew(); }

void MapManager::removeMap() {
  if (!map) return;
  destroyNow(map->node.get());
  SimpleGame::tp->clearall();
  releaseUnused();
}

}  // namespace game
