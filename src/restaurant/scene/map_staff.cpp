// The girls take their places, and furniture finds what belongs to it.
#include "api/restaurant.h"
#include "engine/values/numbers.h"
#include "model/player/staff_bean.h"
#include "model/player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static bool isAtHome(int workType) {
  return workType == UserStaff::TYPE_COOK || workType == UserStaff::TYPE_WAITER ||
         workType == UserStaff::TYPE_PROMOTER || workType == UserStaff::TYPE_STAFFROOM ||
         workType == UserStaff::TYPE_TRAINING;
}

void MapLayer::addStaff() {
  for (const Ref<StaffBean>& girl : visitbean->getStaffList()) {
    const int job = girl->getWorkType();
    if (isAtHome(job))
      putAtPost(*addpeople(People::PPK_, 0, 0, CellData::ppbornx, CellData::ppborny, Role::minusY, girl), job);
  }
  jiajupeidui(true);
  jiajupeiren();
}

People* MapLayer::addpeople(int bk, int sk, int ok, int cx, int cy, int mx, const Ref<StaffBean>& b) {
  People* person = newPrefab<People>("vpeople");
  person->create(0, this, pmap->nomallayer.get());
  if (b) person->setbean(b);
  person->iinit(bk, sk, ok, cx, cy, mx);
  rolelist.add(person);
  pplist.add(person);
  return person;
}

void MapLayer::putAtPost(People& girl, int job) {
  const auto putOn = [&](Vec2 cell) { girl.shanto1(toInt(cell.x), toInt(cell.y)); };
  if (job == People::PPK_CHUSHI) {
    const JiaJu* stove = getJiaJu(girl.ppbean->getUserStaff()->furnitureUid);
    if (!stove || stove->bigkind != JiaJu::JJK_CHUFANG) return putAtPost(girl, People::PPK_FUWUYUAN);
    putOn(stove->standpointarray[stove->fx]);
  }
  if (job == People::PPK_FUWUYUAN) putOn(PMap::getKongCell());
  if (job == People::PPK_CHUANDANYUAN) putOn(OnGrid::menpointarray[girl.menrdmpoint + 2]);
  if (job == People::PPK_ERLOU) putOn(PMap::getKongCellUpAll());
  girl.upflag = job == People::PPK_ERLOU;
  girl.gaihang(job);
}

// ---- pairs

// Where a chair has its table, and a stove its cook.
static Vec2 cellBefore(const JiaJu& piece) {
  return Vec2{float(piece.cellx), float(piece.celly)} + MapLayer::chairvstable.at(size_t(piece.fx));
}

void MapLayer::jiajupeidui(bool) {
  for (const Ptr<JiaJu>& piece : jjlist) piece->tabledechair = piece->chairdetable = nullptr;
  for (const Ptr<JiaJu>& table : jjlist) {
    if (table->bigkind != JiaJu::JJK_ZHUOZI || !table->visible) continue;
    table->tabledechair = getyizibyzhuozi2(*table);
    if (table->tabledechair) table->tabledechair->chairdetable = table;
  }
  for (const Ptr<JiaJu>& piece : jjlist) piece->backuplinkjj();
  huojia = getHuoJiaHavePath();
}

JiaJu* MapLayer::getyizibyzhuozi2(const JiaJu& jj0) const {
  for (const Ptr<JiaJu>& chair : jjlist)
    if (chair->bigkind == JiaJu::JJK_YIZI && chair->visible && !chair->chairdetable && chair->upflag == jj0.upflag &&
        jj0.isAt(cellBefore(*chair)))
      return chair.get();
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

People* MapLayer::getchushibychufang(const JiaJu& jj0) const {
  for (const Ptr<People>& cook : pplist)
    if (cook->bigkind == People::PPK_CHUSHI && cook->visible && !cook->chushidechufang && cook->isAt(cellBefore(jj0)))
      return cook.get();
  return nullptr;
}

void StaffFigures::redraw(int64_t staffUid) {
  const MapLayer* map = MapLayer::getInstance();
  if (People* girl = map ? map->getFuWuYuanByUid(staffUid) : nullptr) girl->resetcloth();
}

void StaffFigures::showName(const Ref<StaffBean>& staff) {
  const MapLayer* map = MapLayer::getInstance();
  if (People* girl = map ? map->getFuWuYuanByUid(staff->getUid()) : nullptr) girl->resetbean(staff);
}

void StaffFigures::showDrinking(const List<int64_t>& staffUids, int energy) {
  if (MapLayer* map = MapLayer::getInstance()) map->heyao(staffUids, energy);
}

void StaffFigures::sendToStaffRoom(const Ref<StaffBean>& staff) {
  constexpr int kStaffRoomSlot = 3;
  if (MapLayer* map = MapLayer::getInstance()) map->zhuanhangone(staff, kStaffRoomSlot, false);
}

}  // namespace game
