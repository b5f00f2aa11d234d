// Walking from cell to cell along a path, and strolling.
#include <numbers>

#include "engine/values/numbers.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"

namespace game {

static constexpr double kRadiansADegree = std::numbers::pi / 180;

// ---- directions

float Role::getJiao(float dx, float dy) {
  const auto degrees = float(std::atan2(double(dx), double(dy)) / kRadiansADegree);
  return degrees < 0 ? degrees + 360 : degrees;
}

int Role::getDirectByJiao(float angle) { return toInt((angle + 22.5) / 45) % 8; }

// ---- walking

void Role::setv() {
  const double heading = getJiao(movex, movey) * kRadiansADegree;
  vx = isStand() ? 0 : float(std::sin(heading) * v);
  vy = isStand() ? 0 : float(std::cos(heading) * v);
}

// Walks for one tick. What is left of a step after its last whole tick is dropped, because the next step is measured
// from the actor's real position.
void Role::move() {
  if (exMove()) return;
  if (isStand()) autoMove();
  setv();
  if (isStand()) {
    sta = STA_STAND;
    return;
  }
  const auto advance = [&](float& left, float velocity, float at, int cell) {
    const float way = left == 0 ? 0 : velocity;
    left -= way;
    if (std::abs(left) >= std::abs(v)) return at + way;
    left = 0;
    // An actor as fast as this would overshoot, so it is put on the cell.
    return v > CellData::CELLW ? float(cell * CellData::CELLW) : at + way;
  };
  const float x = advance(movex, vx, x90, cellx);
  const float y = advance(movey, vy, y90, celly);
  laststa = std::exchange(sta, STA_WALK);
  if (canmove(x90, y90, x, y)) setPosition1({x, y});
}

void Role::autoMove() {
  if (pIndex < path.size()) {
    const Vec2 next = path[pIndex++];
    movex = next.x * CellData::CELLW - x90;
    movey = next.y * CellData::CELLH - y90;
    movejiao = getJiao(movex, movey);
    setDirect(getDirectByJiao(movejiao));
    lastcellx = std::exchange(cellx, toInt(next.x));
    lastcelly = std::exchange(celly, toInt(next.y));
    return;
  }
  if (aikind != aik_random) return;
  if (upflag) return strollUpstairs();
  if (PMap::dataArray(cellx, celly).inorout == onStreet) return strollOnStreet();
  strollInRestaurant();
}

void Role::findNoWay() {
  path.clear();
  pIndex = 0;
  zhaobudao = true;
}

// ---- doors

void Role::walkUpstairs(int cellX, int cellY) {
  const int here = PMap::dataArray(cellx, celly).upperLayer();
  const int there = PMap::dataArray(cellX, cellY).upperLayer();
  if (here == 0 || there == 0) return;
  if (here == there) return PathSearchInfo::AStar(*this, cellX, cellY, here);

  const Vec2 inner = upytmenpointarray[0], outer = upytmenpointarray[2];
  if (PMap::haveX(*this, toInt(inner.x), toInt(inner.y)) || PMap::havefengX(true, 0, toInt(outer.x), toInt(outer.y)))
    findNoWay();
  else if (here == onBalcony)
    walkThroughDoor(outer, inner, here, cellX, cellY);
  else
    walkThroughDoor(inner, outer, here, cellX, cellY);
}

// Makes a path through a door. A search can't leave its layer, so the path consists of a search on each side of the
// door and the step between them.
void Role::walkThroughDoor(Vec2 near, Vec2 far, int layer, int cellX, int cellY) {
  PathSearchInfo::AStar(*this, toInt(near.x), toInt(near.y), layer);
  path.add(far);
  PathSearchInfo::AStar0(*this, toInt(far.x), toInt(far.y), cellX, cellY, -layer, path.size());
  if (zhaobudao) path.clear();  // with only one of the two parts it would lead through the furniture
}

// ---- strolling. Each tick tries one random cell nearby

void Role::strollUpstairs() {
  const int x = cellx + Random::range(-3, 4), y = celly + Random::range(-3, 4);
  if (!PMap::haveX(true, x, y)) walkUpstairs(x, y);
}

void Role::strollOnStreet() {
  const int from = cellx > 24 ? -4 : -3;  // so that everybody drifts back towards the corner of the house
  const int x = cellx + Random::range(from, from + 8);
  const int y = celly + Random::range(from, from + 8);
  const CellData& cell = PMap::dataArray(x, y);
  // A hedge is painted on the map there, beside the lawn.
  const bool hedge = x == CellData::ROADBEGINX && y > CellData::roomnowendy;
  if (CellData::isRoad(x, y) && !hedge && cell.inorout == onStreet && cell.zhi == CellData::free)
    PathSearchInfo::AStar(*this, x, y, onStreet);
}

void Role::strollInRestaurant() {
  const int x = cellx + Random::range(-3, 4), y = celly + Random::range(-3, 4);
  const CellData& cell = PMap::dataArray(x, y);
  const bool isFreeFloor = y < CellData::DOWNENDY && cell.inorout == inRestaurant && cell.szhi == CellData::free;
  if (isFreeFloor && !Footprint::indoorcell(*this, x, y)) PathSearchInfo::AStar(*this, x, y, inRestaurant);
}

}  // namespace game
