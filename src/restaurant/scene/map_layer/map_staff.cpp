// Puts the girls at their posts, and pairs tables with chairs and stoves with cooks.
#include "api/pop_ups.h"
#include "api/restaurant.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "model/player/blocks/storage.h"
#include "player/borrowed_staffs.h"
#include "player/user_bean.h"
#include "restaurant/actors/mao.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/cached_comfort.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"

namespace game {

static void putOnCostumes(UserBean& owner) {
  for (const Ref<StorageCostume>& costume : owner.gameData->getStorageBlock()->getStorageCostumeList()) {
    const Ref<StaffBean> wearer = costume->staffUid == -1 ? nullptr : owner.girls.getStaff(costume->staffUid);
    if (wearer && wearer->getId() == costume->ownerStaffId) owner.wardrobe.changeClothes(wearer, costume);
  }
}

// If one girl can't be shown, the others are still added.
void MapLayer::addStaff() {
  const CachedComfort meanwhile;
  putOnCostumes(*visitbean);
  for (const Ref<StaffBean>& girl : visitbean->girls.getStaffList())
    guarded("the figure of " + girl->getName(), [&] {
      girl->getFightPower(true);
      removePPByUid(girl->getUid());  // a reply may have added her while the house was built
      if (!UserStaff::isOnMap(girl->getWorkType())) return;
      girl->getUserStaff()->form == UserStaff::FORM_CAT ? addmao(-1, -1, girl, -1) : addAtPost(girl);
    });
  loadborrowstaff();
  jiajupeidui(true);
  jiajupeiren();
}

People* MapLayer::addpeople(int kind, int subKind, int otherKind, int cellX, int cellY, int direction,
                            const Ref<StaffBean>& girl) {
  const bool upstairs = girl && girl->getWorkType() == UserStaff::TYPE_STAFFROOM;
  People* person = newPrefab<People>("vpeople");
  person->create(0, this, (upstairs ? pmap->nomaluplayer : pmap->nomallayer).get());
  if (girl) person->setbean(girl);
  person->iinit(kind, subKind, otherKind, cellX, cellY, direction);
  person->pauseflag = pauseflag;
  rolelist.add(person);
  pplist.add(person);
  return person;
}

static void flashToCell(People& girl, Vec2 cell) { girl.shanto1(toInt(cell.x), toInt(cell.y)); }

void MapLayer::putBeforeDoor(People& girl) { flashToCell(girl, OnGrid::menpointarray[girl.menrdmpoint + 2]); }

// A cook whose stove is gone is shown as a waitress.
void MapLayer::addAtPost(const Ref<StaffBean>& record) {
  People& girl = *addpeople(People::PPK_, 0, 0, CellData::ppbornx, CellData::ppborny, Role::minusY, record);
  const JiaJu* stove = Posts::stoveOf(*this, *record);
  int job = record->getWorkType();
  if (job == People::PPK_CHUSHI && !stove) job = People::PPK_FUWUYUAN;
  girl.nextbigkind = job;
  if (stove) flashToCell(girl, stove->standpointarray[stove->fx]);
  if (job == People::PPK_FUWUYUAN) flashToCell(girl, PMap::getKongCell());
  if (job == People::PPK_CHUANDANYUAN) putBeforeDoor(girl);
  if (job == People::PPK_ERLOU) {
    flashToCell(girl, PMap::getKongCellUpAll());
    girl.upflag = true;
  }
  girl.gaihang(job);
}

// ---- cats

static Vec2 postOfCat(int job) {
  if (job == People::PPK_ERLOU) return OnGrid::upmenpointarray[0];
  if (job != People::PPK_CHUANDANYUAN) return PMap::getKongCell();
  return OnGrid::menpointarray[2] + Vec2{float(Random::range(0, 3)), float(Random::range(0, 3))};
}

void MapLayer::addmao(int cellX, int cellY, const Ref<StaffBean>& girl, int nextKind) {
  const int job = nextKind == -1 ? girl->getWorkType() : nextKind;
  Mao* cat = newPrefab<Mao>("vmao");
  cat->create(0, this, pmap->nomallayer.get());
  cat->iinit(0, 0, 0, girl);
  cat->upflag = job == People::PPK_ERLOU;
  cat->pauseflag = pauseflag;
  if (cellX == -1 || cellY == -1) {
    const Vec2 post = postOfCat(job);
    cat->shanto1(toInt(post.x), toInt(post.y));
  } else {
    cat->shanto2(cellX, cellY);
  }
  rolelist.add(cat);
  maolist.add(cat);
}

// ---- girls borrowed from friends

// A damaged file is emptied, or else it would fail again at every start.
void MapLayer::loadborrowstaff() {
  if (isVisiting()) return;
  const bool sound = guarded("the borrowed girls", [&] {
    const Ref<BorrowedStaffs> borrowed = BorrowedStaffs::load();
    if (borrowed->removeExpiredStaffs(ServerTime::now())) {
      Banners::showNotifyNoIcon("一些借来的店员在您离开的时候偷偷走掉了...");
      SoundEventer::play("tip_finish");
      borrowed->store();
    }
    for (const Ref<UserStaff>& record : borrowed->staffs) {
      record->workType = UserStaff::TYPE_WAITER;  // set directly, so that the hour for which she was borrowed goes on
      auto girl = make<StaffBean>();
      girl->setUserStaff(record);
      borrowppaddtomap(girl);
    }
  });
  if (!sound) make<BorrowedStaffs>()->store();
}

void MapLayer::borrowppaddtomap(const Ref<StaffBean>& bean) {
  People& girl = *addpeople(People::PPK_, 0, 0, CellData::ppbornx, CellData::ppborny, Role::minusY, bean);
  girl.nextbigkind = bean->getWorkType();
  flashToCell(girl, PMap::getKongCell());
  girl.gaihang(girl.nextbigkind);
  girl.setjielaide(true);
  girl.jietime = bean->getUserStaff()->getChangeWorkTime();
}

// ---- pairs of furniture and people

static Vec2 cellBefore(const JiaJu& chair) { return cellOfActor(chair) + MapLayer::chairvstable.at(size_t(chair.fx)); }

void MapLayer::jiajupeidui(bool) {
  for (const Ptr<JiaJu>& piece : jjlist) piece->tabledechair = piece->chairdetable = nullptr;
  for (const Ptr<JiaJu>& table : jjlist) {
    if (table->bigkind != JiaJu::JJK_ZHUOZI || !table->visible) continue;
    table->tabledechair = getyizibyzhuozi2(*table);
    if (table->tabledechair) table->tabledechair->chairdetable = table;
  }
  if (arranging.configflag) return;  // while the room is rearranged, the guests keep their seats
  for (const Ptr<JiaJu>& piece : jjlist) piece->backuplinkjj();
  huojia = getHuoJiaHavePath();
}

JiaJu* MapLayer::getyizibyzhuozi2(const JiaJu& table) const {
  for (const Ptr<JiaJu>& chair : jjlist) {
    const bool isSingleChair = chair->bigkind == JiaJu::JJK_YIZI && chair->visible && !chair->chairdetable;
    if (isSingleChair && chair->upflag == table.upflag && table.isAt(cellBefore(*chair))) return chair.get();
  }
  return nullptr;
}

void MapLayer::jiajupeiren() {
  for (const Ptr<People>& person : pplist) person->chushidechufang = nullptr;
  for (const Ptr<JiaJu>& stove : jjlist) {
    if (stove->bigkind != JiaJu::JJK_CHUFANG) continue;
    stove->chufangdechushi = getchushibychufang(*stove);
    if (!stove->chufangdechushi) continue;
    stove->chufangdechushi->chushidechufang = stove;
    stove->chufangdechushi->setDirectByJiaJu(*stove);
  }
}

People* MapLayer::getchushibychufang(const JiaJu& stove) const {
  return firstActor(pplist,
                    [&](const People& girl) { return girl.ppbean && Posts::stoveOf(*this, *girl.ppbean) == &stove; });
}

void StaffFigures::redraw(int64_t staffUid) {
  const MapLayer* map = MapLayer::own();
  if (People* girl = map ? map->getFuWuYuanByUid(staffUid) : nullptr) girl->resetcloth();
}

void StaffFigures::showLevelUp(int64_t staffUid) {
  const MapLayer* map = MapLayer::own();
  if (People* girl = map ? map->getFuWuYuanByUid(staffUid) : nullptr)
    girl->addxg(FightXiaoGuo::skeleton, Flourish::grown, 0);
}

void StaffFigures::showName(const Ref<StaffBean>& staff) {
  const MapLayer* map = MapLayer::own();
  if (People* girl = map ? map->getFuWuYuanByUid(staff->getUid()) : nullptr) girl->resetbean(staff);
}

void StaffFigures::showQuality(const Ref<StaffBean>& staff) {
  if (MapLayer* map = MapLayer::own()) map->changerolenamecolor(staff);
}

void StaffFigures::remove(int64_t staffUid) {
  if (MapLayer* map = MapLayer::own()) map->delppformmapbyuid(staffUid);
}

void StaffFigures::showDrinking(const List<int64_t>& staffUids, int energy) {
  if (MapLayer* map = MapLayer::own()) map->heyao(staffUids, energy);
}

void StaffFigures::sendToStaffRoom(const Ref<StaffBean>& staff) {
  Posts::ifStaffMayLeave(staff, [staff] { Posts::changeJobIfFree(staff, UserStaff::TYPE_STAFFROOM, false, {}); });
}

}  // namespace game
