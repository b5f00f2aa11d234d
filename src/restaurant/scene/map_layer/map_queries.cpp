// Searches for furniture and people on the map.
#include "api/restaurant.h"
#include "defs/rows/furniture.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/tasks/goals.h"
#include "model/beans/tasks/jobs.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/rest.h"
#include "player/user_bean.h"
#include "restaurant/actors/mao.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// Uses the player's own record, also on a visit.
static FurnitureList ownPiecesInCafe(int type) {
  return rowsWith(UserBean::own()->gameData->storageFurnitureList, [&](const StorageFurniture& piece) {
    return piece.type == type && piece.useType == StorageFurniture::USE_IN_CAFE;
  });
}

// ---- furniture

List<Ptr<JiaJu>> MapLayer::slots() const {
  List<Ptr<JiaJu>> all;
  for (const List<Ptr<JiaJu>>& ofOneKind : {floorlist, walllist, upfloorlist, upwalllist, waimailist})
    all.addAll(ofOneKind);
  return all;
}

JiaJu* MapLayer::getJiaJu(int64_t beanid) const {
  return firstActor(jjlist, [&](const JiaJu& piece) { return piece.jjbean && piece.jjbean->uid == beanid; });
}

JiaJu* MapLayer::getJiaJuByPos(int x, int y) const { return actorOnCell(jjlist, x, y); }

JiaJu* MapLayer::firstOfKind(int kind) const {
  return firstActor(jjlist, [&](const JiaJu& piece) { return piece.bigkind == kind; });
}

int MapLayer::getJiaJuNum(int kind) const {
  int count = 0;
  for (const Ptr<JiaJu>& piece : jjlist) count += piece->bigkind == kind && piece->visible;
  return count;
}

JiaJu* MapLayer::getMen(bool upflag) const {
  return firstActor(jjlist, [&](const JiaJu& door) { return door.bigkind == JiaJu::JJK_MEN && door.upflag == upflag; });
}

// Returns a piece of this kind that stands beside `piece` and has no partner. It may have `piece` itself as its
// partner, or the piece of which `piece` is a copy.
static JiaJu* partnerBeside(const List<Ptr<JiaJu>>& furniture, const JiaJu& piece, int kind,
                            Ptr<JiaJu> JiaJu::* partner) {
  return firstActor(furniture, [&](const JiaJu& other) {
    const Ptr<JiaJu>& taken = other.*partner;
    const bool isFree = !taken || taken == &piece || taken == piece.linkjiaju;
    return other.bigkind == kind && other.visible && isFree && areSideBySide(other, piece);
  });
}

JiaJu* MapLayer::getyizibyzhuozi(const JiaJu& table) const {
  return partnerBeside(jjlist, table, JiaJu::JJK_YIZI, &JiaJu::chairdetable);
}

JiaJu* MapLayer::getzhuozibyyizi(const JiaJu& chair) const {
  return partnerBeside(jjlist, chair, JiaJu::JJK_ZHUOZI, &JiaJu::tabledechair);
}

static bool isFreeToUse(const JiaJu& piece) { return piece.bigkind == JiaJu::JJK_GONGNENG && !piece.isInUse(); }

JiaJu* MapLayer::getGongNeng(int subKind) const {
  return firstActor(jjlist, [&](const JiaJu& piece) { return isFreeToUse(piece) && piece.smallkind == subKind; });
}

JiaJu* MapLayer::getGongNengByType(int group) const {
  return anyActor(actorsWith(jjlist, isFreeToUse), [&](const JiaJu& piece) {
    return GameData::getFurnitureDef(piece.jjbean->type, piece.jjbean->id)->upfloorgroupId == group;
  });
}

JiaJu* MapLayer::getfloorbycellxy(int cellx, int celly, bool upflag) const {
  return actorOnCell(upflag ? upfloorlist : floorlist, cellx, celly);
}

JiaJu* MapLayer::getwallbycellxy(int cellx, int celly, bool upflag) const {
  return actorOnCell(upflag ? upwalllist : walllist, cellx, celly);
}

// ---- stoves

static bool isStoveWithCook(const JiaJu& piece) { return piece.bigkind == JiaJu::JJK_CHUFANG && piece.chufangdechushi; }
static bool isStoveAlone(const JiaJu& piece) { return piece.bigkind == JiaJu::JJK_CHUFANG && !piece.chufangdechushi; }
static bool isStoveReady(const JiaJu& piece) { return isStoveWithCook(piece) && !piece.nowevent; }

JiaJu* MapLayer::getChuFangXian(int need) const { return getChuFangEnergyEnough(float(need)); }

JiaJu* MapLayer::getChuFangMang() const {
  return firstActor(jjlist, [](const JiaJu& stove) { return isStoveWithCook(stove) && stove.nowevent; });
}

// Despite its name, this checks the cook's skill.
JiaJu* MapLayer::getChuFangEnergyEnough(float need) const {
  return firstActor(jjlist, [&](const JiaJu& stove) {
    return isStoveReady(stove) && stove.chufangdechushi->ppbean->isEnergyCook(need);
  });
}

JiaJu* MapLayer::getChuFangMaxEnergy() const {
  JiaJu* best = nullptr;
  int most = 0;
  for (const Ptr<JiaJu>& stove : actorsWith(jjlist, isStoveReady))
    if (const int energy = stove->chufangdechushi->ppbean->getEnergy(); energy > most) {
      most = energy;
      best = stove.get();
    }
  return best;
}

JiaJu* MapLayer::getChuFangNoChuShi() const { return firstActor(jjlist, isStoveAlone); }

JiaJu* MapLayer::getChuFangNoChuShi1() const {
  return firstActor(jjlist, [](const JiaJu& stove) { return isStoveAlone(stove) && !stove.tempchushi; });
}

List<Ptr<JiaJu>> MapLayer::getChuFangList() const { return actorsWith(jjlist, isStoveWithCook); }

int MapLayer::getchufangtempnum() { return ownPiecesInCafe(F_KitchenDef::type).size(); }

// ---- cabinets

int MapLayer::gethuojiatempnum() { return ownPiecesInCafe(F_ContainerDef::type).size(); }

JiaJu* MapLayer::getHuoJiaHavePath() const {
  return firstActor(jjlist,
                    [&](const JiaJu& piece) { return piece.bigkind == JiaJu::JJK_HUOJIA && getpathtomen(piece); });
}

JiaJu* MapLayer::getHuoJiaHavePath(const People& figure) const {
  JiaJu* nearest = nullptr;
  int least = INT32_MAX;
  for (const Ptr<JiaJu>& piece : jjlist) {
    const int distance = std::abs(piece->cellx - figure.cellx) + std::abs(piece->celly - figure.celly);
    if (piece->bigkind != JiaJu::JJK_HUOJIA || distance >= least || !getpathtomen(*piece)) continue;
    least = distance;
    nearest = piece.get();
  }
  return nearest;
}

static constexpr int kNoDishInIt = -1;

JiaJu* MapLayer::getChuGui(int dishId, bool orEmpty, Ptr<People> girl, bool orOther) const {
  const auto cabinets = actorsWith(jjlist, [](const JiaJu& piece) { return piece.bigkind == JiaJu::JJK_CHUGUI_FEIQI; });
  for (const Ptr<JiaJu>& cabinet : cabinets) {
    if (cabinet->caiid != dishId) continue;
    if (getpathtomen(*cabinet)) return cabinet.get();
    if (girl) return nullptr;
  }
  const auto reachable = [&](bool empty) {
    return firstActor(cabinets,
                      [&](const JiaJu& one) { return (one.caiid == kNoDishInIt) == empty && getpathtomen(one); });
  };
  if (JiaJu* empty = orEmpty ? reachable(true) : nullptr) return empty;
  return orOther ? reachable(false) : nullptr;
}

JiaJu* MapLayer::getKongChuGui() const {
  return firstActor(jjlist, [](const JiaJu& piece) {
    return piece.bigkind == JiaJu::JJK_CHUGUI_FEIQI && piece.caiid == kNoDishInIt;
  });
}

// ---- take-out counters

// There is a counter at each of the four places from the start, but only those with a record are open.
static bool isOpenCounter(const JiaJu& piece) { return piece.bigkind == JiaJu::JJK_WAIMAI && piece.jjbean; }

template <class Test>
static JiaJu* firstCounterFrom(const List<Ptr<JiaJu>>& counters, int start, Test test) {
  for (int i = 0; i < counters.size(); ++i)
    if (const Ptr<JiaJu>& counter = counters[(start + i) % counters.size()]; test(*counter)) return counter.get();
  return nullptr;
}

JiaJu* MapLayer::getWaiMai() const {
  return firstCounterFrom(waimailist, Random::range(0, waimailist.size()), [](const JiaJu& counter) {
    return isOpenCounter(counter) && !counter.work.dagongbean.empty() && counter.renpaintnode &&
           counter.renpaintnode->node->active();
  });
}

JiaJu* MapLayer::getWaiMai(int64_t, int row) const {
  return firstActor(waimailist, [&](const JiaJu& counter) { return counter.jjbean && counter.jjbean->tileY == row; });
}

JiaJu* MapLayer::getWaiMai2(int64_t uid, int row) const { return isVisiting() ? nullptr : getWaiMai(uid, row); }

JiaJu* MapLayer::getOneWaiMai() const { return firstCounterFrom(waimailist, waimailist.size() - 1, isOpenCounter); }

JiaJu* MapLayer::getwmbycellxy(int cellx, int celly) const { return actorOnCell(waimailist, cellx, celly); }

List<Ptr<JiaJu>> MapLayer::getWaiMaiKong() const {
  return actorsWith(waimailist,
                    [](const JiaJu& counter) { return isOpenCounter(counter) && counter.work.dagongbean.empty(); });
}

List<Ref<StorageFurniture>> MapLayer::getWaiMaiKong2() {
  return rowsWith(ownPiecesInCafe(F_VendingDef::type), [](const StorageFurniture& counter) {
    return !anyWith(UserBean::own()->help.getWorkBeans(), [&](const PomWork& work) {
      return work.furniture_y == counter.tileY && (work.agree || !CounterWork::hasRunOut(work));
    });
  });
}

// ---- girls

static bool isFreeDownstairs(const People& girl, int job) {
  return girl.bigkind == job && !girl.upflag && !girl.isBusy() && !girl.selectflag && !girl.nowevent;
}

// A waitress who has finished something in this tick is free from the next tick on. Then the event that has waited for
// the longest gets her, because it comes first in the list. Otherwise a later event would, and in a full restaurant a
// guest could wait for ever.
People* MapLayer::getFuWuYuan() const {
  People* waitress = firstActor(pplist, [&](People& girl) {
    return isFreeDownstairs(girl, People::PPK_FUWUYUAN) && !girl.wasJustFreed && girl.isEnergyEnough(0, false) &&
           getpathtomen(girl);
  });
  if (waitress) return waitress;
  const bool guideHelps =
      zhishi && !zhishi->isBusy() && PMap::dataArray(zhishi->cellx, zhishi->celly).inorout == inRestaurant;
  return guideHelps ? zhishi.get() : nullptr;
}

People* MapLayer::getFuWuYuan(const Ref<StaffBean>& staff) const {
  return firstActor(pplist, [&](const People& person) { return person.ppbean && person.ppbean == staff; });
}

People* MapLayer::getFuWuYuanByUid(int64_t uid) const {
  return firstActor(pplist, [&](const People& person) { return person.ppbean && person.ppbean->getUid() == uid; });
}

People* MapLayer::getFuWuYuanById(int id) const {
  return firstActor(pplist, [&](const People& person) { return person.ppbean && person.ppbean->getId() == id; });
}

int MapLayer::getFuWuYuanNum(int kind) const {
  int count = 0;
  for (const Ptr<People>& person : pplist) count += person->bigkind == kind;
  return count;
}

People* MapLayer::getChuShi() const {
  return firstActor(pplist, [](const People& girl) {
    return isFreeDownstairs(girl, People::PPK_CHUSHI) && girl.sta == Role::STA_STAND;
  });
}

Mao* MapLayer::getMao(int64_t uid) const {
  return firstActor(maolist, [&](const Mao& cat) { return cat.ppbean && cat.ppbean->getUid() == uid; });
}

Ref<PomTaskStaff> MapLayer::haveweituo(const Ref<StaffBean>& staff) {
  return firstRow(UserBean::own()->gameData->getTaskBlock()->staffTaskPool,
                  [&](const PomTaskStaff& task) { return task.staffId == staff->getId() && task.isShow; });
}

// ---- paths to the door

static bool leadsToStreetDoor(Vec2 cell) {
  for (const int lane : {0, 1}) {
    const Vec2 door = OnGrid::menpointarray[lane];
    if (PathSearchInfo::AStarTest1(toInt(cell.x), toInt(cell.y), toInt(door.x), toInt(door.y), inRestaurant) > 0)
      return true;
  }
  return false;
}

bool MapLayer::getpathtomen(const People& figure) const { return leadsToStreetDoor(cellOfActor(figure)); }

bool MapLayer::getpathtomen(const JiaJu& furniture) const {
  for (int i = 0; i < furniture.standpointarraylenght; ++i) {
    const Vec2 point = furniture.standpointarray[i];
    if (!CellGrid::has(toInt(point.x), toInt(point.y))) continue;
    if (!furniture.standpointyoufeng(point, inRestaurant) && leadsToStreetDoor(point)) return true;
  }
  return false;
}

// ---- how good a rest upstairs is

Ref<Furniture_EventBean> MapLayer::geteventdefbyid(int id) { return rowById(Furniture_EventDef::datas, id); }

float MapLayer::getjiacheng(int effect) { return Rest::bonusADay(*UserBean::own()->gameData, effect); }
float MapLayer::getshushidu() { return Rest::coveredFraction(*UserBean::own()->gameData); }

}  // namespace game
