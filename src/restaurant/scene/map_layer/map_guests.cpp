#include "restaurant/scene/map_layer/map_guests.h"

#include "api/teaching.h"
#include "common/durations.h"
#include "defs/numbers/statics.h"
#include "defs/rows/global.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rules/service.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/grid/cell_data.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static constexpr int kWalkInGuest = 0, kTakeOutGuest = 1;

People* MapGuests::newGuest(int kind) {
  People* guest = GuestVisit::getguke(&map, kind);
  map.rolelist.add(guest);
  map.pplist.add(guest);
  return guest;
}

void MapGuests::sendToDoor(People* guest, int event) {
  map.addEvent(event, guest, nullptr, map.getMen(false), 0, 0, nullptr);
}

// Whether guests come by themselves. The tutorial adds its own guests, and the showroom of a theme has none.
bool MapGuests::isOpenForBusiness() const {
  return !Teaching::teachflag && !PlayerFriends::isThemeAccount(map.visitbean->getUserId());
}

// ---- passers-by

// Depends on the player's own popularity, even on a visit.
int MapGuests::refreshInteval() {
  const int ms = pauseBetweenGuests(UserBean::own()->getGp());
  keliuliang = int(kMinute / ms);
  return ms / Statics::INTEVAL;
}

void MapGuests::addGK() {
  static constexpr int guestsPerTakeOut = 6;
  if (!isOpenForBusiness() || ++creatgkdelay < refreshInteval()) return;
  creatgkdelay = 0;
  sendToDoor(newGuest(kWalkInGuest), CTEvent::EID_JINMEN);
  if (++creatwmgkindex % guestsPerTakeOut == 0) sendToDoor(newGuest(kTakeOutGuest), CTEvent::EID_WMJINMEN);
}

// Adds guests behind the loading screen. They begin close to the door, so that they needn't walk down the whole street.
void MapGuests::addGKLoading(int num) {
  static constexpr int beforeTheDoor = 3;
  if (!isOpenForBusiness()) return;
  for (int i = 0; i < num; ++i) {
    People* guest = newGuest(kWalkInGuest);
    guest->visit.shouguodanflag = true;
    guest->shanto1(toInt(JiaJu::menpointarray[0].x) + beforeTheDoor, toInt(JiaJu::menpointarray[0].y));
    sendToDoor(guest, CTEvent::EID_JINMEN);
  }
}

void MapGuests::addGKTeach(int) {
  static constexpr int firstDishes = 5;
  People* guest = newGuest(kWalkInGuest);
  guest->setPosition1({CellData::CELLW * 28, CellData::CELLH * 20});
  guest->caiid = Random::range(0, firstDishes);
  guest->v = 4;
  guest->visit.bornindex = 2;
  sendToDoor(guest, CTEvent::EID_JINMEN);
}

// ---- guests whom a skill calls

static void sparkleAsCalled(Role& actor) { showFlourish(actor, Flourish::guestFromNowhere); }

void MapGuests::addGKMan() {
  while (JiaJu* chair = haveKongZhuo(nullptr)) {
    chair->jjsta = JiaJu::inUse;
    People* guest = newGuest(kWalkInGuest);
    guest->shanto1(chair->cellx, chair->celly);
    sparkleAsCalled(*chair);
    const Ref<CTEvent> seating = map.addEvent(CTEvent::EID_LINGWEI, guest, nullptr, chair, 0, 0, nullptr);
    guest->setActive(false);
    seating->sta = CTEvent::STA_RUNNING;
  }
}

void MapGuests::addGKSK(Ptr<People> girl, int num) {
  for (int i = 0; i < num; ++i) {
    People* guest = newGuest(kWalkInGuest);
    guest->visit.shouguodanflag = guest->visit.zhongjiflag = true;
    const Vec2 cell = cellOfActor(*girl) + People::standpointarray.at(size_t(2 * i + girl->direct) % 8);
    guest->shanto(toInt(cell.x), toInt(cell.y), false);
    sparkleAsCalled(*guest);
    sendToDoor(guest, CTEvent::EID_JINMEN);
  }
}

static bool isOnPavement(Vec2 cell) {
  using C = CellData;
  if (cell.x > C::ROADENDX) return false;
  return (cell.x >= C::ROADBEGINX && cell.y > C::ROADBEGINY && cell.y < C::ROADENDY) ||
         (cell.x >= C::ROADBEGINX1 && cell.y >= C::ROADBEGINY1 && cell.y <= C::ROADENDY1);
}

// Returns the first cell around the girl that is part of the street, beginning with `first`. If there is none, returns
// the last one tried.
static Vec2 pavementBeside(const People& girl, int first) {
  Vec2 cell;
  for (size_t i = 0; i < MapLayer::stdpos.size(); ++i) {
    cell = cellOfActor(girl) + MapLayer::stdpos[(size_t(first) + i) % MapLayer::stdpos.size()];
    if (isOnPavement(cell)) break;
  }
  return cell;
}

void MapGuests::addGKSK2(Ptr<People> girl, int num) {
  for (int i = 0; i < num; ++i) {
    People* guest = newGuest(kWalkInGuest);
    guest->visit.shouguodanflag = guest->visit.zhongjiflag = true;
    const Vec2 cell = pavementBeside(*girl, i);
    guest->shanto1(toInt(cell.x), toInt(cell.y));
    sparkleAsCalled(*guest);
    sendToDoor(guest, CTEvent::EID_JINMEN);
  }
}

// ---- what a guest looks for

static bool hasTimeForMore(const People& girl) { return !girl.isBusy() && !girl.selectflag && !girl.nowevent; }

People* MapGuests::getMenTong(const People& guest) {
  static constexpr float armsLength = 2;
  if (!guest.isStand()) return nullptr;
  return firstActor(map.pplist, [&](People& girl) {
    return girl.bigkind == People::PPK_CHUANDANYUAN && hasTimeForMore(girl) && girl.getDis(guest) <= armsLength &&
           girl.isEnergyEnough(0, false);
  });
}

JiaJu* MapGuests::haveKongZhuo(Ptr<People> guest) {
  const auto free = actorsWith(map.jjlist, [](const JiaJu& chair) {
    return chair.bigkind == JiaJu::JJK_YIZI && chair.chairdetable && !chair.isInUse();
  });
  return anyActor(free, [&](const JiaJu& chair) { return map.havepath(guest, chair); });
}

// ---- the girls' questions

// Whether a girl asks a question now: by chance, at intervals, and only a few times a day.
bool MapGuests::isQuestionDue() {
  static constexpr int ticksOfInterval = 1800;
  if (++wentirandomactiondelay <= GlobalDef::getValue("ASK_STAFF_INTERVAL_VALUE") * ticksOfInterval) return false;
  const int today = UserBean::own()->gameData->baseBlock->staffQuestionTimes->getTimes();
  if (today >= GlobalDef::getValue("ASK_STAFF_RIGHTNUMBERLIMIT_VALUE")) return false;
  wentirandomactiondelay = 0;
  return GlobalDef::getValueF("ASK_STAFF_PROBABILITY_VALUE") * 100 > float(Random::range(0, 100));
}

void MapGuests::addQuestion() {
  if (!isOpenForBusiness() || isVisiting() || !wentimeiyouflag || map.partyflag) return;
  People* girl = isQuestionDue() ? getDianYuan() : nullptr;
  if (!girl || girl->shejiaopaovisible || !Staff_QuestionDef::haveQ(girl->ppbean->getId())) return;
  if (girl->bigkind == People::PPK_CHUSHI && girl->chushidechufang && girl->chushidechufang->task) return;
  wentimeiyouflag = false;
  map.addEvent(CTEvent::EID_WENTI, girl);
}

People* MapGuests::getDianYuan() {
  return anyActor(map.pplist, [](const People& girl) {
    if (!girl.ppbean || girl.bigkind == People::PPK_GUKE || girl.bigkind == People::PPK_ERLOU) return false;
    return girl.ppbean->getDef()->Rare != StaffRareDef::STAFF_RARE_N && !girl.upflag && girl.sta == Role::STA_STAND &&
           hasTimeForMore(girl);
  });
}

}  // namespace game
