#include "restaurant/scene/map_layer/map_lifting.h"

#include "anim/placing.h"
#include "api/staff.h"
#include "api/staff_work.h"
#include "api/teaching.h"
#include "device/sound_eventer.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/timed_jobs.h"
#include "player/user_bean.h"
#include "restaurant/actors/mao.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/free_cells.h"
#include "restaurant/scene/lin_node.h"
#include "restaurant/scene/posts.h"
#include "restaurant/scene/touch_point.h"

namespace game {

// ---- lifting

bool MapLifting::onPressInOwnLin(Vec3 position1, Vec3 position) {
  if (Teaching::teachflag) return false;
  map.setSelect(false);
  const TouchPoint finger(map, position1);
  Role* girl = nullptr;
  const auto below = [&](Role& actor) {
    girl = finger.pickedGirl(actor);
    return girl != nullptr;
  };
  const auto above = [&](Role& actor) {
    girl = finger.girlOn(actor);
    if (!girl) girl = finger.pickedGirl(actor, true);
    return girl != nullptr;
  };
  const bool isFound = finger.offerBodies(map.order.outsidepaintlist1, below) ||
                       (map.twocengflag ? finger.offerBodies(map.order.upinsidepaintlist1, above)
                                        : finger.offerBodies(map.order.insidepaintlist1, below));
  return isFound && lift(*girl, position);
}

// Returns the copy of a girl who was put down and waits for the server's reply. Returns null while the player still
// carries her.
static LinNode* copyAwaitingReply(const MapLayer& map, const StaffBean& girl) {
  for (LinNode* copy : map.pmap->exlayer->all<LinNode>(true))
    if (copy->girl.get() == &girl) return copy;
  return nullptr;
}

// A job on the stove, or an order for one that the server hasn't answered yet.
static bool isStoveInUse(const People& cook) {
  const Ptr<JiaJu> stove = cook.chushidechufang;
  return stove && (stove->task || stove->nowevent);
}

// A cook's job at the stove isn't ended here, but only when the server has taken her off it. So a drop that fails costs
// nothing.
bool MapLifting::lift(Role& girl, Vec3 position) {
  SoundEventer::play("select");
  auto* person = dynamic_cast<People*>(&girl);
  if (person && Posts::hasWorkToLose(*person->ppbean)) {
    const int64_t uid = person->ppbean->getUid();
    if (!lintipoverflag && !(lintip && lintip->takeYes(uid))) {
      showlintip();
      lintip->cookUid = uid;
      return false;
    }
    Posts::noteLossAgreed(uid);
  }
  map.resetMainScreen();  // must come first, since closing the row of a tapped girl also deselects her
  if (LinNode* copy = copyAwaitingReply(map, *girl.ppbean)) destroyNow(copy->node.get());
  if (person) {
    if (!isStoveInUse(*person)) map.clearEventByPP(person, true);
    map.setSelectPP(person);
    person->xianshen(false);
  } else {
    map.setSelectMM(dynamic_cast<Mao*>(&girl));
    map.selectmm->xianshen(false);
  }
  creatlinnode(girl.ppbean, position);
  return true;
}

void MapLifting::creatlinnode(const Ref<StaffBean>& girl, Vec3 position) {
  linnode = ResManager::getGameObject("allpre", "umod")->add<LinNode>();
  linnode->create(&map, map.xg1panel.get(), girl);
  linnode->node->name = "linnode";
  linnode->node->setPosition(position);
}

void MapLifting::showlintip() {
  if (!lintip) {
    lintip = newPrefab<LinTip>("LinTip");
    lintip->create(&map, map.xg1panel.get());
  }
  lintip->show(true);
}

// ---- where a girl comes down

JiaJu* MapLifting::getChuFangByXY(int x, int y) const {
  const Vec2 cell{float(x), float(y)};
  return firstActor(map.jjlist, [&](const JiaJu& stove) {
    return stove.bigkind == JiaJu::JJK_CHUFANG && (!stove.chufangdechushi || stove.chufangdechushi == map.selectpp) &&
           (stove.isAt(cell) || stove.isAt(cell - MapLayer::chairvstable.at(size_t(stove.fx))));
  });
}

// Returns `TYPE_REST` if the girl can't be put on this cell.
int MapLifting::jobOnCell(int x, int y) const {
  const int ground = PMap::dataArray(x, y).inorout;
  if (isFreeToStand(x, y, map.twocengflag)) {
    if (ground == onStreet) return UserStaff::TYPE_PROMOTER;
    return map.twocengflag ? UserStaff::TYPE_STAFFROOM : UserStaff::TYPE_WAITER;
  }
  const bool cooks = !map.twocengflag && ground == inRestaurant && !map.selectmm && getChuFangByXY(x, y);
  return cooks ? UserStaff::TYPE_COOK : UserStaff::TYPE_REST;
}

void MapLifting::linovertest(Vec3 position1) {
  const Vec2 under = TouchPoint(map, position1).cell();
  const int a = toInt(under.x), b = toInt(under.y);
  const auto hasJob = [&](int x, int y) { return jobOnCell(x, y) != UserStaff::TYPE_REST; };
  const std::optional<NearCell> cell = CellGrid::has(a, b) ? nearestCellThat(a, b, hasJob) : std::nullopt;
  if (!cell) return putLiftedBack();
  linluo(cell->ring, cell->x - a, cell->y - b, cell->x, cell->y, jobOnCell(cell->x, cell->y));
}

// ---- putting a girl down

namespace {

struct Drop {
  Ptr<Role> girl;
  Ptr<LinNode> copy;
  int x = 0, y = 0;
  bool underFinger = false;  // whether this cell is under the finger; else it is the nearest suitable one
  int job = 0;
  Vec2 from;
};

void putDownCat(Mao& cat, const Drop& drop) {
  drop.underFinger ? cat.shanto1(drop.x, drop.y) : cat.shanto2(drop.x, drop.y);
  if (drop.underFinger) cat.setSta2(Mao::STA_DIAO);
  cat.xianshen(true);
}

void putDownGirl(MapLayer& map, People& girl, const Drop& drop) {
  map.clearEventByPP(&girl, true);
  girl.clearpath();  // or else she would walk on to where she was going
  girl.setDuan(0, false);
  if (const JiaJu* stove = Posts::stoveOf(map, *girl.ppbean)) {
    const Vec2 post = stove->standpointarray[stove->fx];
    girl.shanto1(toInt(post.x), toInt(post.y));
  } else {
    drop.underFinger ? girl.shanto1(drop.x, drop.y) : girl.shanto2(drop.x, drop.y);
  }
  Posts::unlinkFromStove(girl);
  girl.gaihang(girl.ppbean->getWorkType());
  girl.xianshen(true);
  if (!drop.underFinger) return;
  girl.setDirect(Role::minusY);
  girl.setSta(People::STA_DIAO);
  map.addEvent(CTEvent::EID_DIAO, &girl);
}

void letGo(MapLayer& map, Role& girl) {
  girl.setSelect(false);
  girl.aida();
  if (map.selectpp.get() == &girl) map.selectpp = nullptr;
  if (map.selectmm.get() == &girl) map.selectmm = nullptr;
}

void putBack(const Drop& drop) {
  auto& girl = dynamic_cast<Walker&>(*drop.girl);
  girl.shanto2(toInt(drop.from.x), toInt(drop.from.y));
  girl.xianshen(true);
}

void putDown(MapLayer& map, const Drop& drop) {
  StaffScreen::refreshShowStaff();
  drop.girl->upflag = drop.job == UserStaff::TYPE_STAFFROOM;
  if (auto* cat = dynamic_cast<Mao*>(drop.girl.get()))
    putDownCat(*cat, drop);
  else
    putDownGirl(map, dynamic_cast<People&>(*drop.girl), drop);
}

// When the reply arrives, the player may have lifted the girl again. Then the copy of this drop is gone, and the reply
// is ignored.
void endDrop(const Drop& drop, int code) {
  if (!drop.copy) return;
  destroyNow(drop.copy->node.get());
  if (!drop.girl) return;
  MapLayer& map = *drop.girl->maplayer;
  code == Callback::SUCCESS ? putDown(map, drop) : putBack(drop);
  letGo(map, *drop.girl);
}

// The copy stays on the map, and the player can touch other things.
void waitForAnswer(MapLayer& map, const Drop& drop) {
  map.lifting.linnode = nullptr;
  putUnder(*drop.copy->node, map.pmap->exlayer.get(), PMap::getpos45by90(drop.x, drop.y));
  drop.girl->putOnCell(drop.x, drop.y);  // so that the player can lift her again there
}

Role* liftedOne(const MapLayer& map) {
  return map.selectmm ? static_cast<Role*>(map.selectmm.get()) : map.selectpp.get();
}

}  // namespace

bool MapLifting::isInHand(const StaffBean& girl) const {
  const Role* lifted = linnode ? liftedOne(map) : nullptr;
  return (lifted && lifted->ppbean.get() == &girl) || copyAwaitingReply(map, girl);
}

void MapLifting::putLiftedBack() {
  Role* girl = liftedOne(map);
  endDrop({.girl = girl, .copy = linnode, .from = girl ? cellOfActor(*girl) : Vec2{}}, Callback::FAILED);
  if (girl) map.followRecord(girl->ppbean);  // a reply may have changed it meanwhile
}

void MapLifting::linluo(int ring, int dx, int dy, int cellX, int cellY, int worktype) {
  Role* girl = liftedOne(map);
  if (!girl) return putLiftedBack();
  const int64_t uid = girl->ppbean->getUid();
  const int now = girl->ppbean->getWorkTypeOnShow();
  const bool goesUp = worktype == UserStaff::TYPE_STAFFROOM;
  const bool isThere = goesUp ? now == worktype : UserStaff::isInShopWork(now);
  if (!isThere && Posts::refuseIfFull(goesUp ? Posts::staffRoom : Posts::restaurant)) return putLiftedBack();

  const JiaJu* stove = worktype == UserStaff::TYPE_COOK ? getChuFangByXY(cellX, cellY) : nullptr;
  const bool staysAtStove = now == UserStaff::TYPE_COOK && stove && stove->chufangdechushi.get() == girl;
  if (staysAtStove) return putLiftedBack();
  const bool isUnderFinger = ring == 0 && dx == 0 && dy == 0;
  const Drop drop{girl, linnode, cellX, cellY, isUnderFinger, worktype, cellOfActor(*girl)};
  waitForAnswer(map, drop);
  const auto answered = [drop, staff = girl->ppbean](int code) {
    endDrop(drop, code);
    if (MapLayer* shown = MapLayer::own()) shown->followRecord(staff);  // may have been built anew meanwhile
  };
  NetSender::sendChangeStaffWorkTypeOne(uid, worktype, stove ? stove->jjbean->uid : -1, /*force=*/false,
                                        /*isAuto=*/false, answered);
}

}  // namespace game
