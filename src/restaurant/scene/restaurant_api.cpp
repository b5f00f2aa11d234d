// What the other floors ask of the restaurant.
#include "api/restaurant.h"
#include "restaurant/actors/role.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

bool RestaurantScene::exists() { return MapLayer::getInstance() != nullptr; }

bool RestaurantScene::isBeingBuilt() { return exists() && !MapLayer::getInstance()->loadingover; }

void RestaurantScene::buildStep(int progress) {
  if (MapLayer* map = MapLayer::getInstance()) guarded("building the restaurant", [&] { map->init2(progress); });
}

bool RestaurantScene::isBeingRearranged() { return exists() && MapLayer::getInstance()->configflag; }

void RestaurantScene::setPaused(bool paused) {
  if (MapLayer* map = MapLayer::getInstance()) map->setpeoplestop1(paused, false);
}

void RestaurantScene::setMapShown(bool shown) {
  if (MapLayer* map = MapLayer::getInstance(); map && map->pmap) map->pmap->node->setActive(shown);
}

void RestaurantScene::forgetSelectedCar() {
  if (MapLayer* map = MapLayer::getInstance()) map->nowche = nullptr;
}

int RestaurantScene::flyingCoins() { return MapLayer::tempcoin; }
int RestaurantScene::flyingFriendship() { return MapLayer::tempaixin; }

int MapEffects::depthOf(const Ptr<Role>& role) { return role->dp + role->tempceng; }

}  // namespace game
