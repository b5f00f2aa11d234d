#include "restaurant/actors/walker.h"

#include "anim/skeleton/apaint_node_skel.h"
#include "anim/skeleton/flourish.h"
#include "engine/values/numbers.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"

namespace game {

// ---- walking

int Walker::getneiwai() const { return PMap::dataArray(cellx, celly).inorout; }

void Walker::halt() {
  movex = movey = 0;
  sta = STA_STAND;
}

void Walker::clearpath() {
  halt();
  path.clear();
  pIndex = 0;
}

void Walker::walkOnGround(int cellX, int cellY) {
  constexpr int outerSide = 2;  // added to a lane's index: the door's cells on the street
  const int here = getneiwai();
  const Vec2 inner = menpointarray[menrdmpoint], outer = menpointarray[menrdmpoint + outerSide];
  if (here == PMap::dataArray(cellX, cellY).inorout) return PathSearchInfo::AStar(*this, cellX, cellY, here);
  if (here == onStreet) return walkThroughDoor(outer, inner, here, cellX, cellY);
  if (here == inRestaurant) walkThroughDoor(inner, outer, here, cellX, cellY);
}

// ---- vanishing and appearing

void Walker::flash(int action) {
  xgpaintnode->node->setActive(true);
  xgpaintnode->playActionForce(action, false);
}

void Walker::shanto(int cellX, int cellY, bool upstairs) {
  if (cellX == -1 || cellY == -1 || (cellX == cellx && cellY == celly && upstairs == upflag)) return;
  Walker::clearpath();
  shantocellx = cellX;
  shantocelly = cellY;
  shantoupflag = upstairs;
  flash(teshushanflag ? Flourish::slippingAway : Flourish::flash);
  xianshen(false);
  sta = STA_SHANMEI;
  shanmeiflag = true;
}

void Walker::shanto2(int cellX, int cellY) {
  putOnCell(cellX, cellY);
  flash(std::exchange(teshushanflag, false) ? Flourish::slippingIn : Flourish::flash);
  sta = STA_SHANYOU;
  shanyouflag = true;
}

bool Walker::land() {
  if (sta != STA_SHANMEI && !shanmeiflag) return false;
  shanmeiflag = false;
  xianshen(true);
  shanto2(shantocellx, shantocelly);
  upflag = shantoupflag;
  aida();
  return true;
}

void Walker::stepTeleport() {
  if (!xgpaintnode->node->active()) return;
  xgpaintnode->logic(kSecondsOfTick);
  if (!xgpaintnode->isCurrEnd || land()) return;
  if (sta != STA_SHANYOU && !shanyouflag) return;
  xgpaintnode->node->setActive(false);
  sta = stateAfterLanding();
  shanyouflag = false;
}

// ---- passing the time

Walker::Idle Walker::standOrStroll() { return Random::range(0, 2) == 0 ? willStand : willStroll; }

void Walker::idleAs(Idle next) {
  aista = next;
  waitDelay = 0;
  setAIStyle(next == settingOut || next == strolling ? aik_random : aik_astar);
}

void Walker::passTime(int standTicks, int pauseTicks) {
  constexpr int longestTry = 150;
  switch (aista) {
    case released:
      if (sta == STA_STAND) aista = deciding;
      return;
    case willStand: return idleAs(standing);
    case willStroll: return idleAs(settingOut);
    case standing:
      if (++waitDelay >= standTicks) idleAs(pausing);
      return;
    case settingOut:
      if (++waitDelay > longestTry || sta == STA_WALK) idleAs(strolling);
      return;
    case strolling:
      if (sta == STA_STAND) idleAs(pausing);
      return;
    case pausing:
      if (++waitDelay >= pauseTicks) idleAs(deciding);
      return;
  }
}

}  // namespace game
