#include "restaurant/scene/map_manager.h"

#include "api/family.h"
#include "api/fight.h"
#include "api/main_screen.h"
#include "api/restaurant.h"
#include "api/staff_room.h"
#include "api/story.h"
#include "api/visits.h"
#include "engine/core/log.h"
#include "engine/draw/panel.h"
#include "engine/host/resources.h"
#include "engine/scene/scene.h"
#include "player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/diao_wu.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/base_loading.h"
#include "ui/core/scene_switches.h"

namespace game {

// ---- creation and destruction

Node* MapManager::poolHolder() {
  if (poolgen) return poolgen.get();
  poolgen = ResManager::getGameObject("allpre", "umod");
  poolgen->name = "poolgen";
  poolgen->add<Panel>()->setDepth(-1);
  poolgen->setActive(false);
  keep(poolgen.get());
  return poolgen.get();
}

void MapManager::onCreate() {
  mload = poolHolder();
  initalllayer();
}

// Releases the large pictures, which no other scene needs.
void MapManager::onHide() {
  if (!map) return;
  if (map->scenery.maptopceng) map->scenery.maptopceng->agdata->ag->removetex();
  map->pmap->delbg();
  Log::write(Log::normal, "OnDisable");
}

void MapManager::clear() {
  if (map) map->clear();
  removeMap();
  destroyNodeOf(zdui);
  node->setActive(false);
  clearsm();
  StaffRoom::clear();
}

void MapManager::clearsm() { Story::clear(sm); }

// ---- replacing a restaurant

void MapManager::initalllayer() {
  sm = Story::addLayer(node.get());
  if (std::exchange(fromfamilyvisit, false))
    return reloadmap(std::exchange(fromfamilyvisitbean, nullptr), BaseLoading::TYPE_FamilyVISIT);
  int loading = BaseLoading::TYPE_LOGIN;
  if (UIUntils::isGoBack) loading = BaseLoading::TYPE_Family;
  if (UIUntils::isGoBackFight) loading = BaseLoading::TYPE_Fight;
  reloadmap(UserBean::own(), loading);
}

// For a visit, the loading screen itself calls `reloadmapyibuvisit`. For a visit that began in the family's village,
// the loading screen is already open.
void MapManager::reloadmap(const Ref<UserBean>& bean, byte loadType) {
  if (map) destroyover = false;
  this->bean = bean;
  if (loadType != BaseLoading::TYPE_FamilyVISIT) loading = BaseLoading::getInstance(loadType, false);
  if (loadType == BaseLoading::TYPE_VISIT || loadType > BaseLoading::TYPE_Fight) return;
  if (loadType != BaseLoading::TYPE_LOGIN) SimpleGame::tp->clearall();
  start(this, reloadmapyibu(bean, loadType));
}

Routine MapManager::reloadmapyibu(Ref<UserBean> bean, byte loadType) {
  static constexpr double untilCovered = 0.6;
  if (loadType != BaseLoading::TYPE_LOGIN && loadType != BaseLoading::TYPE_Family) co_await seconds(untilCovered);
  replaceMap(bean, loadType);
  if (loadType == BaseLoading::TYPE_Family || loadType == BaseLoading::TYPE_FamilyVISIT)
    FamilyScene::setInitScene(true);
  if (loadType == BaseLoading::TYPE_Fight) Fight::setInitScene(true);
}

void MapManager::reloadmapyibuvisit(byte loadType) {
  replaceMap(bean, loadType);
  map->node->name = "maplayer" + std::to_string(mapindex++);
}

void MapManager::backtohome() {
  BeanInstance::getInstance()->backShop();
  bean = UserBean::own();
  replaceMap(bean, BaseLoading::TYPE_VISIT);
  loadui(bean);
}

Routine MapManager::initalllayer1() {
  map = newPrefab<MapLayer>("vmaplayer");
  map->iinit(this);
  co_await frames(1);
  zdui = MainScreen::renew();
  co_await frames(1);
}

void MapManager::loadui(const Ref<UserBean>& bean) {
  if (bean == UserBean::own()) {
    destroyNodeOf(zdui2);
    zdui = MainScreen::renew();
  } else {
    destroyNodeOf(zdui);
    zdui2 = Visits::renewScreen();
  }
}

void MapManager::replaceMap(const Ref<UserBean>& owner, byte loadType) {
  NetSender::sendWhereabouts(owner == UserBean::own());
  removeMap();
  map = newPrefab<MapLayer>("vmaplayer");
  map->iinityibu(this, owner, loadType);
}

void MapManager::removeMap() {
  if (!map) return;
  map->creditFlyingRewards();
  DiaoWu::removeAllDrops(*map);
  map->returejjbuffer();
  destroyNow(map->node.get());
  SimpleGame::tp->clearall();
  freeUnusedRecords();
  freeAfterLeavingPlace();
}

void destroyNodeOf(const AnyPtr& component) {
  if (const auto* found = dynamic_cast<Component*>(component.thing())) destroyNow(found->node.get());
}

}  // namespace game
