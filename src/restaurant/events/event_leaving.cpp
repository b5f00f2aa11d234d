// A guest leaves the table `jjfrom`, and somebody clears it.
#include "defs/numbers/skills.h"
#include "protocol/staff.h"
#include "restaurant/events/event_helpers.h"

namespace game {

// ---- leaving

namespace {
struct Leaving {
  enum { toDoor, away };
};
}  // namespace

static bool hasPassedDoor(const People& person) {
  return PMap::dataArray(person.cellx, person.celly).inorout !=
         PMap::dataArray(person.lastcellx, person.lastcelly).inorout;
}

void CTEvent::leave() {
  if (isBeginning()) return getUpFromTable();
  if (runsta == Leaving::toDoor) {
    if (!stands()) return;
    walkHome(*pp);
    runsta = Leaving::away;
  } else if (pp->sta != Role::STA_WALK) {
    pp->over = true;
    end();
  } else if (hasPassedDoor(*pp)) {
    pp->aida();
  }
}

void CTEvent::getUpFromTable() {
  const Ptr<JiaJu> chair = jjfrom->tabledechair;
  chair->setzuopp(false, nullptr);
  chair->setlaifangpao(false, nullptr);
  pp->qishen(chair->cellx, chair->celly, chair, maplayer->getMen(false));
  jjfrom->pp = chair->pp = nullptr;
  if (caiid == unserved) pp->setEmo(Role::forever, People::cross);
  walkTo(*pp, insideDoor(*pp));
  run(pp->zhaobudao ? Leaving::toDoor : Leaving::away);
  if (pp->zhaobudao)
    flashTo(*pp, insideDoor(*pp));
  else
    walkHome(*pp);
}

void CTEvent::rerouteLeaving() {
  if (!isAt(EID_SONGKE, Leaving::toDoor)) return;
  walkTo(*pp, insideDoor(*pp));
  if (pp->zhaobudao) flashTo(*pp, insideDoor(*pp));
}

// ---- clearing

namespace {
struct Clearing {
  enum { toTable, wiping, posing, startled = 30 };
};
}  // namespace

bool CTEvent::isOnWayToClear() const { return isAt(EID_SHOUSHI, Clearing::toTable); }

void CTEvent::eid_shoushi_logic() {
  if (isBeginning()) return setOutForTable();
  if (runsta == Clearing::wiping) {
    if (timeIsUp()) endClearing();
    return;
  }
  if (!stands()) return;
  switch (runsta) {
    case Clearing::toTable:
      pp->setDirectByJiaJu(*jjfrom);
      pp->setSta(People::STA_SHOUSHI);
      reportService(*pp, StaffServiceRequest::ACT_SERVICE_CLEAR);
      jjfrom->shoushi(true);
      waittime = pp->getshoutime();
      runsta = Clearing::wiping;
      return;
    case Clearing::posing: jjfrom->jjsta = JiaJu::free; return finish();
    case Clearing::startled: return finish();
  }
}

void CTEvent::setOutForTable() {
  if (!showsDish(*jjfrom)) return end();
  pp = maplayer->getFuWuYuan();
  if (!pp) return;
  takeControl();
  pp->walkto(nullptr, jjfrom);
  if (!pp->zhaobudao) return run(Clearing::toTable);
  releasePerson();
  pp = nullptr;
}

void CTEvent::endClearing() {
  jjfrom->zzreset();
  if (!useSkill(*pp, WorkSkill::clearingCoins)) {
    pp->setSta(Role::STA_STAND);
    return finish();
  }
  jjfrom->jjsta = JiaJu::inUse;
  pp->usenewskill(WorkSkill::clearingCoins);
  pp->setSta(People::STA_SKILL2);
  runsta = Clearing::posing;
}

// If the table has been wiped, it isn't reset again, because the next guest may already be on her way to it.
void CTEvent::breakOffClearing() {
  if (runsta == Clearing::posing) jjfrom->jjsta = JiaJu::free;
  if (runsta <= Clearing::wiping) jjfrom->zzreset();
  finish();
}

// ---- clearing the table by a tap or a skill

static void liftPlate(JiaJu& table, Ptr<People> to) {
  table.maplayer->addXG(FightXiaoGuo::liftedPlate, 0, 0, &table, to, 1, 1);
}

bool CTEvent::shoushibyplayer(Ptr<JiaJu> piece) {
  if (jjfrom != piece) return false;
  if (!hasEatenUp() || !showsDish(*piece)) return clearForWaitress(nullptr);
  liftPlate(*piece, nullptr);
  piece->zzwucai();
  return true;
}

bool CTEvent::shoushibyplayer2(Ptr<People> girl) { return clearForWaitress(girl); }

bool CTEvent::clearForWaitress(Ptr<People> helper) {
  if (eid != EID_SHOUSHI || !showsDish(*jjfrom)) return false;
  liftPlate(*jjfrom, helper);
  if (sta == STA_END || runsta > Clearing::wiping) return false;
  jjfrom->zzreset();
  if (runsta == Clearing::wiping) {
    pp->setSta(People::STA_CHIJING);
    runsta = Clearing::startled;
  } else {
    finish();
  }
  return true;
}

}  // namespace game
