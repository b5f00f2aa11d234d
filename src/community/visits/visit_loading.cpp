#include "community/visits/visit_loading.h"

#include "api/main_screen.h"
#include "api/restaurant.h"
#include "api/staff_room.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"

namespace game {

// Starts the change to another restaurant. The one that the player leaves is paused.
void VisitLoading::leadTo(const Ref<UserBean>& owner) {
  StaffRoom::clear();
  RestaurantScene::setPaused(true);
  SimpleGame::instance->map->reloadmap(owner, TYPE_VISIT);
}

void VisitLoading::onCreate() {
  DoorLoading::onCreate();
  instance = this;
  boxCollider = node->child<Collider>("Texturesss");
}

void VisitLoading::doorsClosed() {
  SimpleGame::instance->map->reloadmapyibuvisit(TYPE_VISIT);
  boxCollider->setEnabled(false);
}

void VisitLoading::buildStage(int stage) { RestaurantScene::buildStep(stage); }

void VisitLoading::doorsOpening() {
  MainScreen::setViewMode(MapLayer::viewAll);
  MainScreen::doShowNormal();
}

// While the doors were opening, the player may have been sent on to yet another restaurant.
void VisitLoading::doorsOpened() {
  const MapManager& scene = *SimpleGame::instance->map;
  if (scene.bean != scene.map->visitbean) leadTo(scene.bean);
}

}  // namespace game
