// What the other floors ask of the restaurant.
#include "api/restaurant.h"

#include "api/decoration.h"
#include "api/staff_room.h"
#include "api/staff_work.h"
#include "api/visits.h"
#include "model/player/bean_instance.h"
#include "restaurant/actors/role.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"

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
  MapLayer* map = MapLayer::getInstance();
  if (!map || !map->pmap || (shown && StaffRoom::dialogRoot())) return;  // her room covers it, too
  map->pmap->node->setActive(shown);
  if (shown) map->repaint();
}

void RestaurantScene::forgetSelectedCar() {
  if (MapLayer* map = MapLayer::getInstance()) map->nowche = nullptr;
}

int RestaurantScene::keliuliang() { return exists() ? MapLayer::getInstance()->keliuliang : 0; }

int RestaurantScene::themePopularity(int themeId) {
  const List<ThemePoints> themes = exists() ? MapLayer::getInstance()->gettheme(false) : nullptr;
  for (const ThemePoints& theme : themes)
    if (theme.theme == themeId) return theme.points;
  return themes.isNull() ? -1 : 0;
}

void RestaurantScene::loadeduscript() {
  if (MapLayer* map = MapLayer::getInstance()) map->loadeduscript();
}

void RestaurantScene::loadeduscript2() {
  if (MapLayer* map = MapLayer::getInstance()) map->loadeduscript2();
}

void RestaurantScene::leave(const std::function<void()>& then) {
  const auto go = [=] {
    Visits::sendWaitingHelp();
    NetSender::sendWorkChanges(NetSender::WALK_TYPE_WALK);
    then();
  };
  isBeingRearranged() ? Decoration::leaveFor(go) : go();
}

void RestaurantScene::prepareToLeave() {
  MapManager::fromfamilyvisit = false;  // on his way to a neighbour he has been thrown out, and logs in at home
  MapLayer* map = MapLayer::getInstance();
  if (!map) return;
  setPaused(true);  // its guests would take him for their host
  BeanInstance::getInstance()->backShop();
  map->returejjbuffer();
  map->mm->clearsm();
}

List<Ref<Task>> RestaurantScene::jobsOnStoves() {
  List<Ref<Task>> jobs;
  if (const MapLayer* map = MapLayer::getInstance())
    for (const Ptr<JiaJu>& stove : map->jjlist)
      if (stove->bigkind == JiaJu::JJK_CHUFANG && stove->task) jobs.add(stove->task);
  return jobs;
}

void RestaurantScene::placeTakeoutCounter(const Ref<StorageFurniture>& piece) {
  if (MapLayer* map = MapLayer::getInstance(); map && map->zijiflag) map->baiwaimai(piece);
}

int RestaurantScene::flyingCoins() { return MapLayer::tempcoin; }
int RestaurantScene::flyingFriendship() { return MapLayer::tempaixin; }
int RestaurantScene::flyingExperience() { return MapLayer::tempexp; }

int MapEffects::depthOf(const Ptr<Role>& role) { return role->dp + role->tempceng; }

}  // namespace game
