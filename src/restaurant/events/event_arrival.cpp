// Leads a guest from the street to a seat.
#include "defs/numbers/skills.h"
#include "defs/rows/global.h"
#include "defs/rows/stories.h"
#include "model/player/blocks/various.h"
#include "protocol/staff.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/events/event_helpers.h"

namespace game {

void CTEvent::leaveAtStreetsEnd() {
  if (!stands()) return;
  pp->over = true;
  end();
}

// ---- to the door

namespace {
struct Entering {
  enum { toDoor, inside, away };
};
}  // namespace

bool CTEvent::isOnWayToDoor() const { return isAt(EID_JINMEN, Entering::toDoor); }
bool CTEvent::isWalkingOn() const { return isAt(EID_JINMEN, Entering::away); }

void CTEvent::comeToDoor() {
  if (isBeginning()) {
    if (!stands()) return;
    pp->walkto(nullptr, jjto);
    return run(Entering::toDoor);
  }
  switch (runsta) {
    case Entering::toDoor: return stands() ? decideAtDoor() : stopForLeaflet();
    case Entering::inside: return lookInside();
    case Entering::away: return leaveAtStreetsEnd();
  }
}

void CTEvent::stopForLeaflet() {
  if (!pp->isStand() || pp->visit.shouguodanflag || !pp->onRoad()) return;
  People* girl = maplayer->guests.getMenTong(*pp);
  if (!girl) return;
  pp->clearpath();
  pp->setSta(Role::STA_STAND);
  maplayer->addEvent(EID_FADAN, girl, nullptr, jjto, 0, 0, pp);
  end();
}

void CTEvent::decideAtDoor() {
  if (pp->visit.jindianma()) {
    pp->jinmen(*jjto, 0);
    runsta = Entering::inside;
    return;
  }
  // Walks on in the direction in which she was going.
  walkHome(*pp, (pp->visit.bornindex + kStreetEnds / 2) % kStreetEnds);
  pp->setSta(Role::STA_WALK);
  runsta = Entering::away;
}

void CTEvent::lookInside() {
  static constexpr int ticksShown = 60;
  if (!stands()) return;
  pp->setEmo(Role::forever, People::ownFace);
  const bool hasSeat = maplayer->guests.haveKongZhuo(pp);
  const JiaJu* cabinet = maplayer->getHuoJia();
  if (hasSeat && cabinet && cabinet->getcainum() != 0) {
    begin(EID_DENGWEI, pp, jjto, nullptr, 0);
    return end();
  }
  pp->visit.manyiflag = false;
  pp->setEmo(Role::forever, People::cross);
  pp->setbiaoqingpao(true, Bubble::icons, hasSeat ? BubbleIcon::noDish : BubbleIcon::noSeat, ticksShown);
  walkHome(*pp);
  runsta = Entering::away;
}

// ---- a leaflet: the girl `pp` hands it to the guest `expp`

namespace {
struct Leaflet {
  enum { approaching, handing, parting, questionOpen = CTEvent::questionAnswered };
};
}  // namespace

void CTEvent::eid_fadan_logic() {
  if (isBeginning()) {
    takeControl();
    pp->walkto(*expp);
    return run(Leaflet::approaching);
  }
  switch (runsta) {
    case Leaflet::approaching:
      if (stands()) handOverLeaflet();
      return;
    case Leaflet::handing:
      if (stands()) runsta = Leaflet::parting;
      return;
    case Leaflet::parting:
      if (!stands() || expp->sta != Role::STA_STAND) return;
      maplayer->guests.wentimeiyouflaggk = true;
      return resumeWayToDoor();
    case Leaflet::questionOpen:
      if (isWaitSuspended() || --waittime > 0) return;
      pp->setSta(Role::STA_STAND);
      expp->setSta(Role::STA_STAND);
      expp->setpao(false, 0, 0);
      maplayer->guests.wentimeiyouflaggk = true;
      runsta = Leaflet::parting;
  }
}

void CTEvent::handOverLeaflet() {
  const bool asks = asksQuestion();
  pp->setDirectByPeople(*expp);
  expp->setDirectByPeople(*pp);
  expp->visit.fadanyuan = pp;
  pp->setSta(People::STA_FADAN);
  expp->setSta(People::STA_JIEDAN);
  NetSender::sendStaffService(pp->ppbean, StaffServiceRequest::ACT_LEAFLET);
  runsta = asks ? Leaflet::questionOpen : Leaflet::handing;
  if (!asks) return useLeafletSkills();
  expp->setpao(true, BubbleIcon::question, Role::forever);
  waittime = kQuestionTicks;
  maplayer->guests.wentimeiyouflaggk = false;
}

bool CTEvent::asksQuestion() const {
  if (!chance(100 * GlobalDef::getValueF("ASK_CUSTOMER_PROBABILITY_VALUE"))) return false;
  const int answeredToday = UserBean::own()->gameData->baseBlock->customerQuestionTimes->getTimes();
  if (answeredToday >= GlobalDef::getValue("ASK_CUSTOMER_RIGHTNUMBERLIMIT_VALUE")) return false;
  if (!maplayer->guests.wentimeiyouflaggk || maplayer->partyflag) return false;
  return expp->visit.looksLikePortrait() && Customer_QuestionDef::haveQ(expp->visit.gukeid);
}

void CTEvent::useLeafletSkills() {
  People& girl = *pp;
  if (girl.haveskillcanuse(ChanceSkill::leafletFriendship))
    reportLuck(girl, ChanceSkill::leafletFriendship,
               payFrom(&girl, FightXiaoGuo::friendship, girl.getskillcanusenum(ChanceSkill::leafletFriendship)));
  if (girl.haveskillcanuse(ChanceSkill::trainsCharm)) {
    girl.setskillxg(ChanceSkill::trainsCharm);
    girl.ppbean->bean->addTrainCharm(1);
    reportLuck(girl, ChanceSkill::trainsCharm);
  }
  if (useSkill(girl, WorkSkill::leafletCoins)) showFlourish(girl, Flourish::moneyAtFeet);
  if (useSkill(girl, WorkSkill::leafletFriendship)) showFlourish(girl, Flourish::friendship);
  constexpr int woman = 0, man = 1;
  for (const auto& [gender, skill] : {std::pair(woman, WorkSkill::charmsWomen), {man, WorkSkill::charmsMen}}) {
    if (expp->xingbie != gender || !girl.havenewskillcanuse(skill)) continue;
    expp->visit.zhongjigailv = 100 * girl.getnewskillcanusenumF(skill, 0);
    expp->setEmo(Role::forever, People::smitten);
  }
}

void CTEvent::breakOffLeaflet() {
  if (runsta == Leaflet::questionOpen) maplayer->guests.wentimeiyouflaggk = true;
  expp->setSta(Role::STA_STAND);
  resumeWayToDoor();
}

void CTEvent::resumeWayToDoor() {
  expp->setpao(false, 0, 0);
  expp->visit.shouguodanflag = true;
  finish();
  begin(EID_JINMEN, expp, nullptr, jjto, 0);
}

// ---- inside

void CTEvent::chooseSeat() {
  if (!stands()) return;
  JiaJu* chair = maplayer->guests.haveKongZhuo(pp);
  if (chair) chair->jjsta = JiaJu::inUse;
  begin(chair ? EID_LINGWEI : EID_LIULAN, pp, jjfrom, chair, 0);
  end();
}

void CTEvent::lookRound() {
  enum { looking, away };
  if (isBeginning()) {
    walkTo(*pp, PMap::getKongCell());
    return run(looking);
  }
  if (runsta == away) return leaveAtStreetsEnd();
  if (!stands()) return;
  walkHome(*pp);
  runsta = away;
}

void CTEvent::eid_lingwei_logic() {
  enum { toChair, away };
  if (isBeginning()) {
    pp->walkto(jjfrom, jjto);
    pp->setSta(Role::STA_WALK);
    run(pp->zhaobudao ? away : toChair);
    if (runsta == away) walkHome(*pp);
  } else if (runsta == away) {
    if (stands()) jjto->jjsta = JiaJu::free;
    leaveAtStreetsEnd();
  } else if (pp->isAt(cellOfActor(*jjto))) {
    jjto->luozuo(pp);
    pp->setSta(People::STA_ZHAOHUANQIAN);
    jjto->setcaipao(true, pp->caiid);
    begin(EID_XIADAN, nullptr, jjto->chairdetable, nullptr, pp->caiid);
    end();
  }
}

// ---- take-out

void CTEvent::buyToGo() {
  enum { deciding, toCounter, away, buying = 15 };
  static constexpr int endOfTheLane = 6;
  if (isBeginning()) return run(deciding);
  if (runsta == away) return leaveAtStreetsEnd();
  if (!stands()) return;
  if (runsta == toCounter) {
    pp->setDirect(Role::minusX);
    pp->setSta(People::STA_WAIMAI);
    runsta = buying;
  } else if (JiaJu* counter = runsta == deciding && pp->visit.maima() ? maplayer->getWaiMai() : nullptr) {
    jjto = counter;
    pp->walkto(nullptr, jjto);
    runsta = toCounter;
  } else {
    walkHome(*pp, endOfTheLane);
    runsta = away;
  }
}

}  // namespace game
