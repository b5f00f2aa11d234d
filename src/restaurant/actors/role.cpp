#include "restaurant/actors/role.h"

#include <numbers>

#include "engine/values/numbers.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static constexpr float kCellUnits = CellData::CELLW;
static constexpr double kDegree = std::numbers::pi / 180;

void Role::create(int id, MapLayer* mapLayer, Node* target) {
  this->id = id;
  maplayer = mapLayer;
  useflag = true;
  node->setParent(target);
  node->setScale(1);
}

// ---- place

void Role::setPosition1(Vec2 pos) {
  x90 = pos.x;
  y90 = pos.y;
  const Vec2 pixel = PMap::getpos45by90(0, 0) + Vec2{pos.x + pos.y, (pos.y - pos.x) / 2};
  node->setPosition(pixel);
  xtemp = pixel.x;
  ytemp = pixel.y;
  cellx = toInt(std::floor((pos.x + kCellUnits / 2) / kCellUnits));
  celly = toInt(std::floor((pos.y + kCellUnits / 2) / kCellUnits));
}

void Role::putOnCell(int cx, int cy) { setPosition1(Vec2{float(cx), float(cy)} * kCellUnits); }

// ---- directions

float Role::getJiao(float mx, float my) {
  const auto degrees = float(std::atan2(double(mx), double(my)) / kDegree);
  return degrees < 0 ? degrees + 360 : degrees;
}

int Role::getDirectByJiao(float j) { return toInt((j + 22.5) / 45) % 8; }

// ---- walking

// What is left of a step after the last whole tick is dropped; the next step begins where the walker really is.
void Role::move() {
  if (exMove()) return;
  if (isStand()) autoMove();
  sta = isStand() ? STA_STAND : STA_WALK;
  if (isStand()) return;

  const double heading = getJiao(movex, movey) * kDegree;
  const auto advance = [&](float& left, double share, float at, int cell) {
    const float way = left == 0 ? 0 : float(share * v);
    left -= way;
    if (std::abs(left) >= std::abs(v)) return at + way;
    left = 0;
    return v > kCellUnits ? float(cell) * kCellUnits : at + way;  // so fast, it would overshoot
  };
  const float x = advance(movex, std::sin(heading), x90, cellx);
  const float y = advance(movey, std::cos(heading), y90, celly);
  setPosition1({x, y});
}

void Role::autoMove() {
  if (pIndex < path.size()) {
    const Vec2 next = path[pIndex++];
    movex = next.x * kCellUnits - x90;
    movey = next.y * kCellUnits - y90;
    setDirect(getDirectByJiao(getJiao(movex, movey)));
    cellx = toInt(next.x);
    celly = toInt(next.y);
    return;
  }
  if (aikind != aik_random) return;
  if (upflag) return strollUpstairs();
  if (PMap::dataArray(cellx, celly).inorout == onStreet) return strollOnStreet();
  strollInRestaurant();
}

void Role::walkUpstairs(int cx, int cy) {
  const int here = PMap::dataArray(cellx, celly).upinorout * onBalcony;
  const int there = PMap::dataArray(cx, cy).upinorout * onBalcony;
  if (here == 0 || there == 0) return;
  if (here == there) return PathSearchInfo::AStar(*this, cx, cy, here);
  walkThroughDoor(upytmenpointarray[0], upytmenpointarray[2], here, cx, cy);
}

// The search can't leave its layer, so the way is made of one on each side of the door and the step between them.
void Role::walkThroughDoor(Vec2 inner, Vec2 outer, int layer, int cx, int cy) {
  const bool outside = layer > 0;
  const Vec2 near = outside ? outer : inner, far = outside ? inner : outer;
  PathSearchInfo::AStar(*this, toInt(near.x), toInt(near.y), layer);
  if (PMap::haveX(upflag, toInt(far.x), toInt(far.y)) || PMap::havefengX(upflag, 0, toInt(outer.x), toInt(outer.y)))
    zhaobudao = true;
  path.add(far);
  PathSearchInfo::AStar0(*this, toInt(far.x), toInt(far.y), cx, cy, -layer, path.size());
  if (zhaobudao) path.clear();
}

// ---- strolling: one try a tick, at some cell nearby

void Role::strollUpstairs() {
  const int x = cellx + Random::range(-3, 4), y = celly + Random::range(-3, 4);
  if (!PMap::haveX(true, x, y)) walkUpstairs(x, y);
}

void Role::strollOnStreet() {
  const int from = cellx > 24 ? -4 : -3;  // so that everybody drifts back towards the house's corner
  const int x = cellx + Random::range(from, from + 8), y = celly + Random::range(from, from + 8);
  const CellData& cell = PMap::dataArray(x, y);
  const bool hedge = x == CellData::ROADBEGINX && y > CellData::roomnowendy;  // painted on the map beside the lawn
  if (CellData::isRoad(x, y) && !hedge && cell.inorout == onStreet && cell.zhi == 0)
    PathSearchInfo::AStar(*this, x, y, onStreet);
}

void Role::strollInRestaurant() {
  const int x = cellx + Random::range(-3, 4), y = celly + Random::range(-3, 4);
  const CellData& cell = PMap::dataArray(x, y);
  if (cell.inorout == inRestaurant && cell.szhi == 0 && !JiaJu::indoorcell(*this, x, y))
    PathSearchInfo::AStar(*this, x, y, inRestaurant);
}

// ---- being seen

// The whole of it: a carpet that sticks out from under the balcony stays.
bool Role::isUnderUpperFloor() const {
  return !upflag && PMap::dataArray(cellx, celly).inorout == inRestaurant &&
         cellx + cellw - 1 <= CellData::uproomnowendxex && celly >= CellData::uproomnowbeginyex;
}

void Role::aida() {
  if (maplayer->louti.get() == this) return;
  node->setActive(visible && !(maplayer->twocengflag && isUnderUpperFloor()));
}

}  // namespace game
