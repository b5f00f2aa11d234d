#include "api/restaurant.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"

namespace game {

// ---- map_layer.cpp
void MapLayer::getteachstate() {}
void MapLayer::redoteachstep() {}
void MapLayer::gameDatainit1() {}
void MapLayer::repaint() {}
void MapLayer::clear() {}
void MapLayer::onDestroy() {}

// ---- map_house.cpp
void MapLayer::setdibanbean(const Ref<StorageFurniture>& f) {}
void MapLayer::setwallbean(const Ref<StorageFurniture>& f) {}
void MapLayer::setwmbean(const Ref<StorageFurniture>& f) {}
void MapLayer::baiwaimai(const Ref<StorageFurniture>& jjbean) {}

// ---- map_pools.cpp
void MapLayer::getjjbuffer() {}
void MapLayer::addjiajufrombuffer(int x, int y, int k, int sk, int fx, bool upflag) {}
void MapLayer::returejjbuffer() {}

// ---- map_scenery.cpp
void MapLayer::setfishbox(int id) {}
void MapLayer::setfashivisible(bool v) {}
void MapLayer::setshenmirenvisible(bool v) {}
void MapLayer::setcuansongmenvisible(bool v) {}
void MapLayer::shenmirenlogic() {}
void MapLayer::addche() {}
void MapLayer::resetche() {}
void MapLayer::chelogic() {}

// ---- map_staff.cpp
void MapLayer::addmao(int cx, int cy, const Ref<StaffBean>& b, int nextbk) {}
void MapLayer::loadborrowstaff() {}
void MapLayer::borrowppaddtomap(const Ref<StaffBean>& bean) {}

// ---- map_tick.cpp
void MapLayer::xglogic() {}
void MapLayer::beginparty(int64_t endtime) {}
void MapLayer::testweituo() {}
Ref<PomTaskStaff> MapLayer::getnewstafftaskfrompool() { return nullptr; }

// ---- map_guests.cpp
int MapLayer::refreshInteval() { return 0; }
void MapLayer::addGK() {}
void MapLayer::addGKLoading(int num) {}
void MapLayer::addGKTeach(int tstep) {}
void MapLayer::addGKMan() {}
void MapLayer::addGKSK(Ptr<People> pp, int num) {}
void MapLayer::addGKSK2(Ptr<People> pp, int num) {}
void MapLayer::addQuestion() {}
People* MapLayer::getDianYuan() { return nullptr; }
People* MapLayer::getMenTong(const People& pp) { return nullptr; }
JiaJu* MapLayer::haveKongZhuo(Ptr<People> pp) { return nullptr; }
Vec2 MapLayer::getRandomPosInDoor() const { return {-1, -1}; }

// ---- map_events.cpp
Ref<CTEvent> MapLayer::addEvent(int id, Ptr<People> pp, Ptr<JiaJu> jjfrom, Ptr<JiaJu> jjto, int cid, int gukenum,
                                Ptr<People> ep) {
  return make<CTEvent>(this);
}
void MapLayer::addEvent1(int id, Ptr<People> pp, Ptr<JiaJu> jjfrom, Ptr<JiaJu> jjto, int cid, int gukenum,
                         Ptr<People> ep) {}
void MapLayer::storeEvent() {}
void MapLayer::clearEventByPP(Ptr<People> npp, bool delflag) {}
void MapLayer::clearEventByJJ(Ptr<JiaJu> linkjiaju, bool delflag) {}
void MapLayer::clearEventByJJcf(Ptr<JiaJu> linkjiaju, bool delflag) {}
void MapLayer::clearmenu(Ptr<JiaJu> jjfrom) {}

// ---- map_queries.cpp
JiaJu* MapLayer::getMen(bool upflag) const { return nullptr; }
JiaJu* MapLayer::getyizibyzhuozi(const JiaJu& table) const { return nullptr; }
JiaJu* MapLayer::getzhuozibyyizi(const JiaJu& chair) const { return nullptr; }
JiaJu* MapLayer::getGongNeng(int subKind) const { return nullptr; }
JiaJu* MapLayer::getGongNengByType(int group) const { return nullptr; }
JiaJu* MapLayer::getfloorbycellxy(int cellx, int celly, bool upflag) const { return nullptr; }
JiaJu* MapLayer::getwallbycellxy(int cellx, int celly, bool upflag) const { return nullptr; }
JiaJu* MapLayer::getChuFangXian(int need) const { return nullptr; }
JiaJu* MapLayer::getChuFangMang() const { return nullptr; }
JiaJu* MapLayer::getChuFangEnergyEnough(float need) const { return nullptr; }
JiaJu* MapLayer::getChuFangMaxEnergy() const { return nullptr; }
JiaJu* MapLayer::getChuFangNoChuShi() const { return nullptr; }
JiaJu* MapLayer::getChuFangNoChuShi1() const { return nullptr; }
List<Ptr<JiaJu>> MapLayer::getChuFangList() const { return {}; }
JiaJu* MapLayer::getHuoJiaHavePath() const { return nullptr; }
JiaJu* MapLayer::getHuoJiaHavePath(const People& figure) const { return nullptr; }
JiaJu* MapLayer::getChuGui(int cid, bool findkongflag, Ptr<People> pp, bool findotherflag) const { return nullptr; }
JiaJu* MapLayer::getKongChuGui() const { return nullptr; }
int MapLayer::getchufangtempnum() { return 0; }
int MapLayer::gethuojiatempnum() { return 0; }
JiaJu* MapLayer::getWaiMai() const { return nullptr; }
JiaJu* MapLayer::getWaiMai(int64_t uid, int row) const { return nullptr; }
JiaJu* MapLayer::getWaiMai2(int64_t uid, int row) const { return nullptr; }
JiaJu* MapLayer::getOneWaiMai() const { return nullptr; }
JiaJu* MapLayer::getwmbycellxy(int cellx, int celly) const { return nullptr; }
List<Ptr<JiaJu>> MapLayer::getWaiMaiKong() const { return {}; }
List<Ref<StorageFurniture>> MapLayer::getWaiMaiKong2() { return {}; }
People* MapLayer::getFuWuYuan() const { return nullptr; }
People* MapLayer::getFuWuYuan(const Ref<StaffBean>& staff) const { return nullptr; }
People* MapLayer::getChuShi() const { return nullptr; }
Mao* MapLayer::getMao(int64_t uid) const { return nullptr; }
Ref<PomTaskStaff> MapLayer::haveweituo(const Ref<StaffBean>& staff) { return nullptr; }
bool MapLayer::getpathtomen(const People& figure) const { return false; }
bool MapLayer::getpathtomen(const JiaJu& furniture) const { return false; }
Ref<Furniture_EventBean> MapLayer::geteventdefbyid(int id) { return nullptr; }

// ---- map_depth.cpp
void MapLayer::paixu1() {}
int MapLayer::inserttotemp(const List<Ptr<Role>>& templist, const Role& v) { return 0; }
int MapLayer::inserttotemp(const List<Ref<Rolepx>>& templist, const Rolepx& v) { return 0; }
int MapLayer::inserttotempy(const List<Ptr<Role>>& templist, const Role& v) { return 0; }
int MapLayer::inserttotempy(const List<Ref<Rolepx>>& templist, const Rolepx& v) { return 0; }
int MapLayer::inserttotemp1(const List<Ptr<Role>>& templist, const Role& v) { return 0; }
int MapLayer::inserttotemp1up(const List<Ptr<Role>>& templist, const Role& v) { return 0; }

// ---- map_camera.cpp
void MapLayer::movePMapTo(Vec3 worldpos, float scale, automovecallback m) {}
void MapLayer::movescreentowm() {}
void MapLayer::setscreenbyjj(Vec3 pos) {}
bool MapLayer::inscreenbyjj(Vec3 pos) const { return false; }
void MapLayer::zoom(float initialDistance, float distance) {}
int MapLayer::isEnlarge(Vec2 oP1, Vec2 oP2, Vec2 nP1, Vec2 nP2) { return 0; }
void MapLayer::setsuofang(int result) {}
void MapLayer::testbutda() {}

// ---- map_tools.cpp
void MapLayer::xishuashua() {}
void MapLayer::resetpp() {}
void MapLayer::addzhishi() {}
List<Ref<StaffBean>> MapLayer::getmapppbeanlist() const { return {}; }
bool MapLayer::getwaimaibuxian(int cellx, int celly) const { return false; }
bool MapLayer::canhelp(const List<Ref<PomAdjustHelp>>& adjustHelpList, int zjuid, int bruid, int64_t squid) {
  return false;
}
void MapLayer::readag() {}
std::string MapLayer::GetIP(ADDRESSFAM Addfam) { return {}; }
void MapLayer::MyMethod() {}
void MapLayer::test() {}

// ---- map_manager.cpp
void MapManager::initalllayer() {}
Routine MapManager::initalllayer1() { co_return; }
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
