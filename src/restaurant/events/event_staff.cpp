// A girl changes her job, takes the stairs, or trains upstairs.
#include "api/kitchen.h"
#include "defs/rows/furniture.h"
#include "defs/server_time.h"
#include "restaurant/events/event_helpers.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/posts.h"

namespace game {

// ---- changing jobs

void CTEvent::changeJob() {
  if (isBeginning()) return setOutForPost();
  if (stands()) takeNewJob();
}

void CTEvent::setOutForPost() {
  takeControl();
  pp->setpao(false, 0, 0);
  pp->setDuan(0, false);
  pp->seterloupao(false, -1);
  goToPost();
  run();
}

// The records of game and server already have the new job, so the girl gets to her post however the event ends.
void CTEvent::takeNewJob() {
  if (isBeginning()) setOutForPost();
  pp->land();
  finish();
  pp->gaihang(pp->nextbigkind);
  if (pp->bigkind != People::PPK_CHUSHI) return;
  turnToStove(*pp);
  Kitchen::refreshKitchen();
}

static void goToStreet(People& girl) {
  static constexpr int spread = 3;
  Vec2 cell = outsideDoor(girl);
  cell.x += float(Random::range(0, spread));
  cell.y += float(Random::range(0, spread));
  if (girl.upflag || girl.getneiwai() != onStreet || girl.bigkind == People::PPK_) flashTo(girl, cell);
}

static void goToStove(People& girl, JiaJu& stove) {
  stove.chufangdechushi = &girl;
  girl.chushidechufang = &stove;
  girl.setDirect(stove.fx * 2);
  flashTo(girl, stove.standpointarray[stove.fx]);
}

void CTEvent::goToPost() {
  switch (pp->nextbigkind) {
    case People::PPK_CHUANDANYUAN: return goToStreet(*pp);
    case People::PPK_CHUSHI:
      if (JiaJu* stove = Posts::stoveOf(*maplayer, *pp->ppbean)) return goToStove(*pp, *stove);
      pp->nextbigkind = People::PPK_FUWUYUAN;
      [[fallthrough]];
    case People::PPK_FUWUYUAN: return flashTo(*pp, PMap::getKongCell());
    case People::PPK_ERLOU:
      if (!pp->upflag) flashTo(*pp, JiaJu::upmenpointarray[0], true);
  }
}

// ---- the stairs

// The `high` of the stairs is 1. A girl on them has a greater one, so that she is drawn over them.
static constexpr int kOnStairsHigh = 2, kDoorTicks = 10;

static void setOnStairs(People& girl, bool onStairs) {
  girl.upingflag = onStairs;
  girl.aida();
  if (onStairs) girl.upflagchangflag = true;
}

// The girl's job only changes when there is a path to the stairs.
void CTEvent::climbStairs() {
  enum { toStairs, atTheFoot, climbing };
  static constexpr int foot = 3;
  if (isBeginning()) {
    takeControl();
    walkTo(*pp, jjto->standpointarray[foot]);
    pp->autoflag = !pp->zhaobudao;
    if (pp->zhaobudao) return finish();
    run(toStairs);
    return maplayer->zhuanhangone(pp->ppbean, maplayer->getworktypetransindex(People::PPK_ERLOU), true);
  }
  if (!stands()) return;
  switch (runsta++) {
    case toStairs: return walkTo(*pp, jjto->standpointarray[foot]);
    case atTheFoot:
      if (pp->bigkind != People::PPK_ERLOU) return breakOffStairs();  // another girl has taken the last place upstairs
      setOnStairs(*pp, true);
      pp->high = kOnStairsHigh;
      pp->setyingzidepth(MapDepth::shadowsOnStairs);
      return pp->walkto(*jjto, true);
    case climbing: begin(EID_UPJINMEN, pp, jjto, maplayer->getMen(true), -1); return end();
  }
}

void CTEvent::enterStaffRoom() {
  enum { opening = -1, throughDoor, inside };
  if (isBeginning()) {
    pp->setDirect(Role::minusY);
    pp->setSta(People::STA_PULL);
    maplayer->upmenkuang->kaimen();
    waittime = kDoorTicks;
    return run(opening);
  }
  if (runsta == opening ? !timeIsUp() : !stands()) return;
  switch (runsta++) {
    case opening:
      setOnStairs(*pp, false);
      pp->upflag = true;
      pp->high = 0;
      pp->setyingzidepth(MapDepth::shadowsUpstairs);
      return pp->walkto(jjfrom, jjto);
    case throughDoor: maplayer->upmenkuang->guanmen(); return walkTo(*pp, JiaJu::upmenpointarray[0]);
    case inside:
      pp->shangxialouflag = true;
      pp->autoflag = false;
      return finish();
  }
}

void CTEvent::leaveStaffRoom() {
  enum { settingOut, toDoor, opening, throughDoor };
  static constexpr int landing = 2;
  if (isBeginning()) {
    takeControl();
    pp->walkto(nullptr, jjto);
    pp->autoflag = !pp->zhaobudao;
    return pp->zhaobudao ? finish() : run(settingOut);
  }
  switch (runsta) {
    case settingOut: break;
    case toDoor:
      if (!stands()) return;
      pp->seterloupao(false, -1);
      maplayer->upmenkuang->kaimen();
      waittime = kDoorTicks;
      break;
    case opening:
      if (!timeIsUp()) return;
      pp->clearpath();
      pp->path.add(jjto->standpointarray[landing]);
      break;
    case throughDoor:
      if (!hasArrived(*pp)) return;
      setOnStairs(*pp, true);
      maplayer->upmenkuang->guanmen();
      begin(EID_XIALOU, pp, nullptr, maplayer->getLouTi(), -1);
      return end();
  }
  ++runsta;
}

void CTEvent::comeDownstairs() {
  enum { atTheTop, descending, atTheFoot, walkingIn };
  if (isBeginning()) {
    pp->setyingzidepth(MapDepth::shadowsOnStairs);
    return run(atTheTop);
  }
  if (runsta == descending ? !hasArrived(*pp) : !stands()) return;
  switch (runsta++) {
    case atTheTop: pp->high = kOnStairsHigh; return pp->walkto(*jjto, false);
    case descending:
      pp->high = 0;
      pp->upflag = false;
      setOnStairs(*pp, false);
      return pp->setyingzidepth(MapDepth::shadowsBehindHouse);
    case atTheFoot: return pp->lastbigkind == People::PPK_CHUANDANYUAN ? resumeJob() : walkTo(*pp, PMap::getKongCell());
    case walkingIn: return resumeJob();
  }
}

// Gives the girl her old job again. If others have taken all places while she rested, she leaves the map.
void CTEvent::resumeJob() {
  const Ptr<People> girl = pp;
  finish();
  girl->shangxialouflag = true;
  const int atWork =
      maplayer->visitbean->girls.getStaffSum({UserStaff::TYPE_WAITER, UserStaff::TYPE_PROMOTER, UserStaff::TYPE_COOK});
  if (atWork >= maplayer->gameData->getMaxWorkStaffSum())
    return maplayer->zhuanhangone(girl->ppbean, maplayer->getworktypetransindex(People::PPK_), false);
  maplayer->zhuanhangone(girl->ppbean, girl->lastbigkind - 1, true);
  girl->lastbigkind = -1;
  girl->autoflag = false;
}

// ---- training at `jjto`

namespace {
struct Training {
  enum { toPiece = -1, arrived, steppingOn, training, ending = 4, steppingOff, done };
  static constexpr float untilPoseEnds = -1;
};
}  // namespace

void CTEvent::eid_wan_newlogic() {
  if (isBeginning())
    setOutForTraining();
  else
    train();
}

void CTEvent::train() {
  if (runsta == Training::training && waittime != Training::untilPoseEnds) {
    waittime -= Clock::frameTime();
    if (waittime >= 0) return;
  } else if (runsta != Training::steppingOff && !stands()) {
    return;
  }
  switch (runsta) {
    case Training::toPiece:
      waittime = jjto->pastime.eventbean ? float(jjto->pastime.eventbean->Time) : Training::untilPoseEnds;
      runsta = Training::arrived;
      return;
    case Training::arrived: return stepOnto();
    case Training::steppingOn: return sitDownOn();
    case Training::training:
      NetSender::sendTrainingOver(pp, jjto, {});  // now, so that her gains are known when she gets up
      pp->setwanendsta(jjto);
      runsta = Training::ending;
      return;
    case Training::ending: return putThingsBack();
    case Training::steppingOff: return stepOff();
    case Training::done: return endTraining();
  }
}

void CTEvent::setOutForTraining() {
  pp->upflag = true;
  takeControl();
  jjto->jjsta = JiaJu::inUse;
  jjto->nowevent = Ref<CTEvent>(this);
  pp->walkto(nullptr, jjto);
  run(pp->zhaobudao ? Training::done : Training::toPiece);
}

static int facingAt(const JiaJu& piece, int rule) {
  return PastimePiece::renzuofx3.at(size_t(rule)).at(size_t(piece.fx));
}

void CTEvent::stepOnto() {
  static constexpr int sofaPoses = 3;
  if (jjto->smallkind == PastimePiece::JJK_SK_SHAFA) pp->rdmindex = Random::range(0, sofaPoses);
  if (jjto->pastime.gongnengjiarenflag) {
    jjto->pastime.shangji(pp);
    runsta = Training::steppingOn;
    return;
  }
  const int rule = jjto->pastime.gongnengmiankind;
  pp->setDirect(rule == PastimeUse::looksToFront ? PastimePiece::renzuofx2.at(size_t(jjto->fx))
                                                 : facingAt(*jjto, rule));
  pp->setwansta(jjto);
  runsta = Training::training;
}

void CTEvent::sitDownOn() {
  static constexpr int shortPiece = 3, shortPieceFromTheFront = 4;
  int rule = jjto->pastime.gongnengmiankind;
  if (jjto->pastime.length() != 2) rule = rule == PastimeUse::looksToFront ? shortPieceFromTheFront : shortPiece;
  pp->shangji(jjto, facingAt(*jjto, rule));
  jjto->setzuopp(true, pp);
  pp->setwansta(jjto);
  runsta = Training::training;
}

void CTEvent::putThingsBack() {
  pp->wanjj = nullptr;
  jjto->pastime.setInUse(false, *pp);
  runsta = Training::steppingOff;
}

static void climbOut(People& girl, JiaJu& piece) {
  piece.setzuopp(false, nullptr);
  const Vec2 beside = piece.getkongstandpoint();
  if (!isCell(beside)) return getUpOn(girl, PMap::getKongCellUpAll());
  const bool isShort = piece.pastime.length() == 1;
  getUpOn(girl, isShort ? cellOfActor(piece) : piece.standpointarray[PastimePiece::seatOfLongPiece]);
  if (isShort) walkOnTo(girl, piece.standpointarray[piece.fx]);
  if (piece.smallkind == PastimePiece::JJK_SK_CHUANG)
    girl.shanto1(toInt(beside.x), toInt(beside.y));
  else
    walkOnTo(girl, beside);
}

void CTEvent::stepOff() {
  if (jjto->pastime.gongnengjiarenflag)
    climbOut(*pp, *jjto);
  else if (jjto->smallkind != PastimePiece::JJK_SK_CHIGUI)
    walkOnTo(*pp, jjto->getkongstandpoint());
  if (pp->havetrainnum()) pp->seterloupao(true, jjto->smallkind);
  runsta = Training::done;
}

void CTEvent::endTraining() {
  pp->setSta(Role::STA_STAND);
  jjto->jjsta = JiaJu::free;
  jjto->nowevent = nullptr;
  finish();
  if (jjto->selectflag) {
    jjto->setSelect(false);
    maplayer->setSelectPP(pp);
  }
  if (jjto->smallkind == PastimePiece::JJK_SK_CHIGUI) begin(EID_SHUPIAN, pp, nullptr, nullptr, -1);
}

// ---- training at `jjto` whose time the server sets

void CTEvent::wanlogic() {
  if (isBeginning()) {
    setOutForTraining();
    if (!jjto->pastime.xltask) return;
    pp->clearpath();
    const Vec2 cell = jjto->pastime.gongnengjiarenflag ? cellOfActor(*jjto) : jjto->standpointarray[jjto->fx];
    pp->shanto1(toInt(cell.x), toInt(cell.y));
    return jjto->pastime.gongnengjiarenflag ? sitDownOn() : stepOnto();
  }
  watchReply();
  if (runsta == Training::toPiece) return beginTimedTraining();
  if (runsta == Training::training) return confirmTimedTraining();
  train();
}

void CTEvent::beginTimedTraining() {
  if (stands()) NetSender::sendTraining(pp->ppbean, jjto, awaitReply(Training::arrived, Training::done));
}

void CTEvent::confirmTimedTraining() {
  if (ServerTime::now() <= jjto->pastime.xltask->overTime) return;
  const auto rise = [girl = pp, piece = jjto] {
    piece->pastime.setdou(false);
    girl->setwanendsta(piece);
  };
  NetSender::sendTrainingIsComplete(pp->ppbean, jjto, awaitReply(Training::ending, Training::training, rise));
}

}  // namespace game
