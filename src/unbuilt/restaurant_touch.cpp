/*
 * Supplies inert definitions for MapLayer's job, skill, selection, tap and lift methods, for Mao
 * and for the work requests of NetSender. The bodies read and change no state, so control goes
 * straight back to the caller; the one exception is Mao::create, which hands its arguments to the
 * base class. Methods with a result give a fixed one, whatever they are asked. The callbacks taken
 * here are never called, so a step that a caller puts into one doesn't run.
 */
#include "api/restaurant.h"
#include "api/staff_work.h"
#include "restaurant/actors/mao.h"
#include "restaurant/effects/diao_wu.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- map_jobs.cpp
void MapLayer::zhuanhangone(const Ref<StaffBean>& staff, int slot, bool isAuto) {}
// done is dropped without a call. A caller that chains its next step through it, or waits for it
// before it unlocks something, gets no signal.
void MapLayer::zhuanhangone(const Ref<StaffBean>& staff, int slot, bool isAuto, callbackInt done) {}
void MapLayer::zhuanhangonezhen(const Ref<StaffBean>& staff, int slot, bool isAuto, callbackInt done) {}
void MapLayer::zhuanhang(const Ref<StaffBean>& staff, int workType) {}
// Gives 0 for each workType, so the result can't tell two kinds of work apart.
int MapLayer::getworktypetransindex(int workType) const { return 0; }
void MapLayer::yidong(const Ref<StaffBean>& staff) {}
void MapLayer::bian(const Ref<StaffBean>& staff) {}
// Gives {-1, -1} for whichever figure is passed. Both parts are negative, so a caller must test
// for that before it uses them as an index.
Vec2 MapLayer::getkongdibypp(const People& figure) const { return {-1, -1}; }
void MapLayer::delppformmap(const Ref<StaffBean>& staff) {}
void MapLayer::delppformmapbyuid(int64_t uid) {}
void MapLayer::delmmformmap(const Ref<StaffBean>& staff) {}
void MapLayer::removePPByUid(int64_t uid) {}
void MapLayer::paisong(const Ref<PomTakeoutOrderBean>& order, int vehicleKind) {}
void MapLayer::changerolenamecolor(const Ref<StaffBean>& staff) {}

// ---- map_skills.cpp
void MapLayer::zhudongjineng(const Ref<StaffBean>& staff) {}
void MapLayer::zhudongjineng(Ptr<People> figure) {}
void MapLayer::useppskill(Ptr<People> figure, int skillId) {}
void MapLayer::usenewskill(Ptr<People> figure, int skillId, const List<Ref<RewardBean>>& rewards) {}
void MapLayer::usenewskill44(int64_t time) {}
void MapLayer::alleventuseskill(int k) {}
void MapLayer::heyao(const List<int64_t>& staffUids, int amount) {}
void MapLayer::dazhaohu(Ptr<People> figure) {}
void MapLayer::budazhaohu(Ptr<People> figure) {}
void MapLayer::xunlian(Ptr<JiaJu> furniture, int64_t uid) {}
void MapLayer::gotowan(const Ref<StaffBean>& staff, int group) {}
void MapLayer::motou(const Ref<StaffBean>& staff) {}

// ---- map_touch.cpp
void MapLayer::setSelect(bool v) {}
void MapLayer::setSelectJJ(Ptr<JiaJu> jj) {}
void MapLayer::setSelectPP(Ptr<People> pp) {}
void MapLayer::setSelectMM(Ptr<Mao> mm) {}

// ---- map_taps.cpp
bool MapLayer::onPressInOwn(Vec3 position1) { return false; }
// False whatever the position, so a caller that branches on the result takes the same branch for
// each press.
bool MapLayer::onPressInTeach(Vec3 position1) { return false; }
void MapLayer::onPressWhenParty(Vec3 position1) {}
bool MapLayer::shoushibyplayer(Ptr<JiaJu> jj) { return false; }

// ---- map_lift.cpp
void MapLayer::lintest() {}
bool MapLayer::onPressInOwnLin(Vec3 position1, Vec3 position) { return false; }
void MapLayer::creatlinnode(const Ref<StaffBean>& ppbean, Vec3 position) {}
void MapLayer::showlintip() {}
void MapLayer::linovertest(Vec3 position1) {}
void MapLayer::linluo(int d, int x, int y, int cx, int cy, int worktype) {}
// Null for any x and y, so the result must be checked before it is dereferenced.
JiaJu* MapLayer::getChuFangByXY(int x, int y) const { return nullptr; }

// ---- mao.cpp
void Mao::create(int id, MapLayer* mapLayer, Node* target) { Role::create(id, mapLayer, target); }
// Keeps none of its arguments: what Role::create set up stays as it was.
void Mao::iinit(int k, int sk, int ok, const Ref<StaffBean>& ppbean) {}
void Mao::setCloth(int k) {}
void Mao::xianshen(bool flag) {}
void Mao::setdepth(int v) {}
void Mao::setAlpha(int v) {}
void Mao::setSelect(bool gf) {}
void Mao::logic() {}
// Answers true at once without moving anything, whereas the press methods above answer false.
bool Mao::exMove() { return true; }
void Mao::walkto(int cx, int cy) {}
void Mao::runto(int sx, int sy) {}
void Mao::clearpath() {}
void Mao::shanto(int sx, int sy, bool toupflag) {}
void Mao::shanto2(int sx, int sy) {}
int Mao::getneiwai() const { return 0; }

// ---- work_requests.cpp
void NetSender::pushWorkChange(int64_t uid, int oldWorkType, int targetWorkType) {}
// pushWorkChange records nothing, so there is nothing to clear here, and the order of push, send
// and clear makes no difference.
void NetSender::clearWorkChange() {}
// callInt gets neither a success nor a failure. The same holds for the other work requests here
// that take one.
void NetSender::sendChangeStaffWorkTypeNew(callbackInt callInt, bool showNotify, int walkType, int64_t kichenUid) {}
void NetSender::sendChangeStaffWorkTypeOne(int64_t uid, int workType, int64_t kitchenUid, bool force, bool isAuto,
                                           callbackInt callInt) {}
void NetSender::sendSendStaffToWork(const Ref<UserStaff>& staff, int workType, callbackInt callInt) {}
void NetSender::sendSyncStaffWork() {}
void NetSender::sendGetWorkList(callbackInt callInt) {}
void NetSender::send_doWork_Request(bool isChatEnter, int toUserId, const Ref<StorageFurniture>& targetFurniture,
                                    const Ref<StaffBean>& bean, callbackInt callInt) {}
void NetSender::send_doWork_Centle(int64_t staffUid, int touserid, callbackInt callInt) {}
void NetSender::send_doWork_FinishStaff(int64_t staffUid, callbackInt callInt) {}
void NetSender::send_doWork_FinishPlace(int64_t workcelly, callbackInt callInt) {}
void NetSender::send_LevelWordPremission(int messageAuthType) {}

}  // namespace game
