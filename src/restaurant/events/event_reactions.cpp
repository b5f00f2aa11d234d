// How an event releases a girl who is taken away, or furniture that is moved.
#include "engine/core/log.h"
#include "player/dish_bean.h"
#include "player/timed_jobs.h"
#include "restaurant/events/event_helpers.h"

namespace game {

// ---- a girl is taken away

void CTEvent::ppmovetest(Ptr<People> person, bool) {
  if (!pp || person != pp || sta == STA_END) return;
  switch (eid) {
    case EID_SHANGCAI:
      pp->setDuan(0, false);
      returnPortion();
      if (hasServed()) return finish();
      [[fallthrough]];
    case EID_XIADAN:  // another waitress will come
      releasePerson();
      pp = nullptr;
      sta = STA_BEGIN;
      if (eid == EID_XIADAN) waittime = 0;  // for a dish, the guest has no new patience with the next waitress
      return;
    case EID_SHOUSHI: return breakOffClearing();
    case EID_FADAN: return breakOffLeaflet();
    case EID_ZUOCAI:
    case EID_ZUOCAI2:
      if (isWaitingForTap()) return;
      if (!jjfrom->task || !jjfrom->task->isFinished()) return cancelStoveJob();
      releasePerson();  // the job has ended in this tick, so the event goes on and waits for the player's tap
      pp = nullptr;
      return;
    case EID_ZHUANHANG: return takeNewJob();
    case EID_SHANGLOU:
    case EID_UPJINMEN:
    case EID_UPCHUMEN:
    case EID_XIALOU: return breakOffStairs();
    case EID_WAN: return breakOffTraining(false);
    case EID_SKILL2: endSkill(); return pp->clearxg();
    case EID_SKILL:
    case EID_ZHAOHU:
      pp->setSta(Role::STA_STAND);
      pp->clearxg();
      return finish();
    case EID_HEYAO:
      showEnergyGained(*pp, caiid);
      finish();
      return turnToStove(*pp);
    case EID_WENTI: closeQuestion(); [[fallthrough]];
    case EID_RANDOM:
    case EID_TOULAN:
    case EID_DIAO: pp->setpao(false, 0, 0); return finish();
    case EID_SHUPIAN:
    case EID_FENGJING:
    case EID_BIANDANG:
    case EID_WANJI: pp->shupianflag = false; return finish(false);
  }
}

// Puts the girl where her present job is. If that is upstairs by now, nothing else would bring her there.
void CTEvent::breakOffStairs() {
  finish();
  pp->autoflag = pp->upingflag = false;
  pp->shangxialouflag = true;
  pp->high = 0;
  maplayer->upmenkuang->guanmen();
  const auto place = [&](Vec2 cell, bool upstairs) {
    pp->upflag = upstairs;
    placeOn(*pp, cell);
  };
  if (pp->bigkind == People::PPK_CHUANDANYUAN)
    place(outsideDoor(*pp), false);
  else if (pp->bigkind == People::PPK_ERLOU)
    place(JiaJu::upmenpointarray[0], true);
  else
    place(PMap::getKongCell(), false);
}

void CTEvent::breakOffTraining(bool clearPath) {
  JiaJu& piece = *jjto;
  PastimePiece& pastime = piece.pastime;
  pastime.xltask = nullptr;
  if (pastime.gongnengjiarenflag && pp->sitflag) {
    piece.setzuopp(false, nullptr);
    pastime.setdou(false);
    const Vec2 beside = piece.getkongstandpoint();
    getUpOn(*pp, isCell(beside) ? beside : PMap::getKongCellUpAll());
  }
  pastime.setInUse(false, *pp);
  pastime.setyanvisible(false);
  piece.setSelect(false);
  piece.jjsta = JiaJu::free;
  piece.nowevent = nullptr;
  pp->wanjj = nullptr;
  finish(clearPath);
}

// ---- stoves

void CTEvent::dropStoveJob() {
  if (pp && eid == EID_ZUOCAI2) pp->setSta(Role::STA_STAND);
  releasePerson();
  clearStove();
}

// Sends no request: the change of job or of furniture that has led here also ends the job on the server.
void CTEvent::cancelStoveJob() {
  UserBean& owner = *maplayer->visitbean;
  owner.jobs.removeEvent(jjfrom->task);
  if (const auto cooking = jjfrom->task.as<CookingTask>()) {
    owner.gameData->removeCookSequence(cooking->sequence->uid);
  } else if (const auto research = jjfrom->task.as<DishUpgradeTask>()) {
    owner.kitchen.getDish(research->sequence->dishId)->stopResearch();
    owner.gameData->removeDishUpgradeSequence(research->sequence->uid);
  }
  dropStoveJob();
}

void CTEvent::jjmovetestcf(Ptr<JiaJu>, bool) {
  if (sta == STA_END || !isStoveJob() || !jjfrom->task) return;
  isOutdated = isWaitingForReply();
  if (!isOutdated) dropStoveJob();
}

// ---- furniture is moved. Whichever piece it is, all guests at the tables must go

void CTEvent::jjmovetest(Ptr<JiaJu> piece, bool delflag) {
  if (sta == STA_END) return;
  switch (eid) {
    case EID_LINGWEI:
    case EID_XIADAN:
    case EID_DENGCAI:
    case EID_SHANGCAI:
    case EID_CHI: return sendGuestAway();
    case EID_ZUOCAI:
    case EID_ZUOCAI2:
      if (piece == jjfrom && delflag) cancelStoveJob();
      return;
    case EID_SONGKE: return rerouteLeaving();
    case EID_SHOUSHI:
      if (piece == jjfrom || (piece && piece->chairdetableconfigqian == jjfrom)) breakOffClearing();
      return;
    case EID_WAN:
      if (piece == jjto) breakOffTraining(true);
  }
}

void CTEvent::sendGuestAway() {
  const bool isSeated = eid != EID_LINGWEI;
  const bool hasWaitress = (eid == EID_XIADAN || eid == EID_SHANGCAI) && !isBeginning();
  Ptr<JiaJu> table = eid == EID_XIADAN || eid == EID_CHI ? jjfrom : jjto;
  if (!isSeated) table = jjto->chairdetableconfigqian;
  if (hasWaitress) {
    pp->setDuan(0, false);
    releasePerson();
  }
  returnPortion();
  if (eid == EID_CHI) {
    table->nowevent = nullptr;
    table->zzreset();
  }
  end();
  maplayer->addEvent1(EID_GANKE, isSeated ? table->pp : pp, table, nullptr, -1, 0, nullptr);
}

// ---- furniture is moved, for `jjmovetest1`: only events that use the piece react, and they go on if they can

static bool findsNewWay(People& walker, JiaJu& goal) {
  Log::write(Log::normal, "xunlu=======================================");
  walker.walkto(nullptr, &goal);
  return !walker.zhaobudao;
}

static bool belongsTo(const Ptr<JiaJu>& piece, const JiaJu& furniture) {
  return piece && (piece == &furniture || piece == furniture.chairdetableconfigqian ||
                   piece == furniture.tabledechairconfigqian);
}

bool CTEvent::concerns(const JiaJu& furniture) const {
  return belongsTo(jjfrom, furniture) || belongsTo(jjto, furniture);
}

void CTEvent::jjmovetest1(Ptr<JiaJu> piece, bool delflag) {
  if (sta == STA_END || !piece || !concerns(*piece)) return;
  switch (eid) {
    case EID_LINGWEI:
      if (!delflag && jjto->chairdetable && findsNewWay(*pp, *jjto)) return;
      jjto->jjsta = JiaJu::free;
      end();
      return maplayer->addEvent1(EID_LIULAN, pp, jjfrom, nullptr, 0, 0, nullptr);
    case EID_DENGCAI:
    case EID_SHANGCAI: return belongsTo(jjto, *piece) ? followTable(delflag) : followCabinet(delflag);
    case EID_XIADAN:
    case EID_SHOUSHI: return followTable(delflag);
    case EID_CHI:
      if (belongsTo(jjfrom, *piece)) followTable(delflag);
      return;
    case EID_SONGKE: return rerouteLeaving();
    case EID_ZUOCAI:
    case EID_ZUOCAI2:
      if (!delflag) jjfrom->zuocai(false, eid == EID_ZUOCAI2);
      jjfrom->jjsta = JiaJu::free;
      return finish();
    case EID_WAN:
      if (!delflag) return;
      NetSender::sendTrainingIsComplete(
          pp->ppbean, jjto, [](int code) { Log::write(Log::normal, code == Callback::SUCCESS ? "成功2" : "faild2"); });
      return breakOffTraining(true);
  }
}

void CTEvent::followTable(bool removed) {
  JiaJu& table = eid == EID_DENGCAI || eid == EID_SHANGCAI ? *jjto : *jjfrom;
  const bool isOnWay = isOnWayToTable() || isOnWayToClear();
  if (!removed && table.tabledechair && (!isOnWay || findsNewWay(*pp, table))) return;
  return eid == EID_SHOUSHI ? breakOffClearing() : sendGuestAway();
}

void CTEvent::followCabinet(bool removed) {
  if (eid == EID_DENGCAI) jjfrom = nullptr;  // the event looks for another one
  if (!isOnWayToCabinet()) return;
  if (!removed && findsNewWay(*pp, *jjfrom)) return;
  finish();
  maplayer->addEvent1(EID_DENGCAI, nullptr, nullptr, jjto, caiid, 0, nullptr);
}

}  // namespace game
