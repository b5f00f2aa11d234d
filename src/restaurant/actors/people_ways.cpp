// Where a person goes: when she is sent, and when she has nothing to do.
#include "engine/values/numbers.h"
#include "model/player/staff_bean.h"
#include "restaurant/actors/people.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- nothing to do: she stands or strolls for a while, takes a breath and thinks again

void People::logic() {
  if (upflag || bigkind == PPK_FUWUYUAN || bigkind == PPK_CHUANDANYUAN) idle();
  if (emoTime > 0 && --emoTime == 0) setEmo(0, -1);
}

void People::idle() {
  static constexpr int longestTry = 150;  // ticks, like the others
  const int standing = upflag ? 66 : 51, pause = upflag ? 41 : 51;
  ++waitDelay;
  switch (aista) {
    case Idle::arriving:
      if (sta == STA_STAND && pIndex >= path.size()) idleAs(Idle::deciding);
      return;
    case Idle::deciding: return decide();
    case Idle::standing:
      if (waitDelay >= standing) idleAs(Idle::pausing);
      return;
    case Idle::settingOut:
      if (waitDelay > longestTry || sta == STA_WALK) idleAs(Idle::strolling);
      return;
    case Idle::strolling:
      if (sta == STA_STAND) idleAs(Idle::pausing);
      return;
    case Idle::pausing:
      if (waitDelay >= pause) idleAs(Idle::deciding);
      return;
  }
}

void People::decide() {
  const bool strolls = Random::range(0, 2) == 1 && !isExhausted();
  idleAs(strolls ? Idle::settingOut : Idle::standing);
}

void People::idleAs(Idle next) {
  aista = next;
  waitDelay = 0;
  setAIStyle(next == Idle::settingOut || next == Idle::strolling ? aik_random : aik_astar);
}

// Of other players' girls we don't know.
bool People::isExhausted() const { return maplayer->zijiflag && !upflag && ppbean->getEnergy() < 1; }

// ---- sent somewhere

void People::walkto(int cx, int cy) {
  movex = movey = 0;
  sta = STA_STAND;
  idleAs(Idle::arriving);
  const int here = getneiwai(), there = PMap::dataArray(cx, cy).inorout;
  if (!CellGrid::has(cx, cy)) return PathSearchInfo::AStar(*this, cx, cy, here);  // finds nothing
  if (upflag) return walkUpstairs(cx, cy);
  if (here == there) return PathSearchInfo::AStar(*this, cx, cy, here);
  walkThroughDoor(menpointarray[menrdmpoint], menpointarray[menrdmpoint + 2], here, cx, cy);
}

void People::setDirectByJiaJu(const JiaJu& jjfrom) {
  if (jjfrom.cellx == cellx)
    direct = jjfrom.celly < celly ? minusY : plusY;
  else if (jjfrom.celly == celly)
    direct = jjfrom.cellx < cellx ? minusX : plusX;
}

int People::getneiwai() const { return PMap::dataArray(cellx, celly).inorout; }

}  // namespace game
