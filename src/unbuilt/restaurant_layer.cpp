/*
 * Covers the map layer's set-up, house, scenery and staff, the map manager that loads and clears
 * layers, and three restaurant-wide calls. Actions have empty bodies, queries return empty or
 * false, and the loading coroutines end as soon as they run. Because nothing is built, clear and
 * onDestroy have nothing to release and may be called at any point, or more than once.
 */
#include "api/restaurant.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"

namespace game {

// ---- map_layer.cpp
void MapLayer::getteachstate() {}
void MapLayer::redoteachstep() {}
void MapLayer::gameDatainit1() {}
void MapLayer::clear() {}
void MapLayer::onDestroy() {}

// ---- map_house.cpp
void MapLayer::setdibanbean(const Ref<StorageFurniture>& f) {}
void MapLayer::setwallbean(const Ref<StorageFurniture>& f) {}
void MapLayer::setwmbean(const Ref<StorageFurniture>& f) {}
void MapLayer::baiwaimai(const Ref<StorageFurniture>& jjbean) {}

// ---- map_pools.cpp
void MapLayer::getjjbuffer() {}
// Adds no piece and does not reach JiaJu::initfrombuffer, so the cell at x, y stays as it was.
void MapLayer::addjiajufrombuffer(int x, int y, int k, int sk, int fx, bool upflag) {}
void MapLayer::returejjbuffer() {}

// ---- map_scenery.cpp
void MapLayer::setfishbox(int id) {}
void MapLayer::setfashivisible(bool v) {}
// Visibility is not stored, and the scenery logic functions do not consult it.
void MapLayer::setshenmirenvisible(bool v) {}
void MapLayer::setcuansongmenvisible(bool v) {}
void MapLayer::shenmirenlogic() {}
void MapLayer::addche() {}
void MapLayer::resetche() {}
void MapLayer::chelogic() {}

// ---- map_staff.cpp
void MapLayer::addmao(int cx, int cy, const Ref<StaffBean>& b, int nextbk) {}
void MapLayer::loadborrowstaff() {}
// Neither this nor loadborrowstaff adds anyone, which agrees with the empty list from
// getmapppbeanlist.
void MapLayer::borrowppaddtomap(const Ref<StaffBean>& bean) {}

// ---- map_tools.cpp
void MapLayer::xishuashua() {}
void MapLayer::resetpp() {}
void MapLayer::addzhishi() {}
// Returned by value, so a caller may change its copy without affecting the layer.
List<Ref<StaffBean>> MapLayer::getmapppbeanlist() const { return {}; }
bool MapLayer::getwaimaibuxian(int cellx, int celly) const { return false; }
// False for any ids, including those present in adjustHelpList, which is not searched.
bool MapLayer::canhelp(const List<Ref<PomAdjustHelp>>& adjustHelpList, int zjuid, int bruid, int64_t squid) {
  return false;
}
void MapLayer::readag() {}
// An empty string for either address family, so test for it before using the result as an address.
std::string MapLayer::GetIP(ADDRESSFAM Addfam) { return {}; }
void MapLayer::MyMethod() {}
void MapLayer::test() {}

// ---- map_manager.cpp
void MapManager::initalllayer() {}
// co_return is what makes this a coroutine; without it no Routine would be returned. It completes
// without loading a layer, so completion does not mean that layers exist.
Routine MapManager::initalllayer1() { co_return; }
// bean is taken by value, so the coroutine frame holds its own Ref. A reference could dangle if
// the body ever suspended and outlived the caller's variable.
Routine MapManager::reloadmapyibu(Ref<UserBean> bean, byte loadType) { co_return; }
void MapManager::reloadmapyibuvisit(byte loadType) {}
void MapManager::backtohome() {}
void MapManager::clear() {}
void MapManager::clearsm() {}

// ---- restaurant_api.cpp
List<Ref<Task>> RestaurantScene::jobsOnStoves() { return {}; }
void RestaurantScene::placeTakeoutCounter(const Ref<StorageFurniture>& piece) {}
void StaffFigures::showLevelUp(int64_t staffUid) {}

}  // namespace game
