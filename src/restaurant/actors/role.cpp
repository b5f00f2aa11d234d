// An actor's creation, position and visibility.
#include "restaurant/actors/role.h"

#include "engine/values/numbers.h"
#include "resources/ct_global.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void Role::create(int id, MapLayer* mapLayer, Node* target) {
  this->id = id;
  maplayer = mapLayer;
  over = false;
  useflag = true;
  aikind = aik_astar;
  sta = laststa = STA_STAND;
  pIndex = motounum = 0;
  movex = movey = movejiao = 0;
  node->setParent(target);
  node->setScale(1);
}

void Role::destroyself() {
  destroy(nameroot.get());
  destroy(agroot1.get());
  destroy(node.get());
}

// ---- position

static int nearestCell(float units) { return toInt(std::floor((units + CellData::CELLW / 2) / CellData::CELLW)); }

// The cell is the nearest one: with 60 units a cell, x = 89 gives cell 1 and x = 90 gives cell 2.
// Rounding down keeps this right below zero, where -40 gives -1.
void Role::setPosition1(Vec2 pos) {
  x90 = pos.x;
  y90 = pos.y;
  cellx = nearestCell(x90);
  celly = nearestCell(y90);
  setPosition2(PMap::getpos45by90(0, 0) + JiaJu::xiuzheng(x90, y90));
}

// Leaves x90 and y90 alone too, so the grid position and the picture can differ until
// `resetcellxy` or `setPosition1` is called.
void Role::setPosition2(Vec2 pos) {
  node->setPosition(pos);
  xtemp = pos.x;
  ytemp = pos.y;
}

void Role::putOnCell(int cellX, int cellY) { setPosition1(Vec2{float(cellX), float(cellY)} * CellData::CELLW); }

// The reverse of `setPosition1`: it reads the node's place and doesn't move the node.
void Role::resetcellxy() {
  const Vec2 pos = PMap::to90pos({node->position().x, node->position().y});
  x90 = pos.x;
  y90 = pos.y;
  cellx = nearestCell(x90);
  celly = nearestCell(y90);
}

Vec3 Role::getpos45by90() const { return PMap::getpos45by90(cellx, celly); }

// The size is saved along with the facing, because turning a piece can change the cells that it
// covers.
void Role::backupcell() {
  backcellx = cellx;
  backcelly = celly;
  backcellw = cellw;
  backcellh = cellh;
  backfx = fx;
}

// From (2, 3) to (5, 10) the differences are 3 and 7, so the result is 7. The sizes of the actors
// don't count.
float Role::getDis(const Role& target) const {
  return float(std::max(std::abs(target.cellx - cellx), std::abs(target.celly - celly)));
}

// ---- visibility

// Whether the upper floor covers the whole actor. A carpet that sticks out from under the balcony stays visible.
bool Role::isUnderUpperFloor() const {
  // The last cell along x decides: a piece 3 cells wide at x = 4 ends at 6, and 6 must still lie
  // under the floor.
  return !upflag && PMap::dataArray(cellx, celly).inorout == inRestaurant &&
         cellx + cellw - 1 <= CellData::uproomnowendxex && celly >= CellData::uproomnowbeginyex;
}

bool Role::isOnShownFloor() const { return maplayer->twocengflag == upflag; }

bool Role::areBubblesInSight() const {
  return isOnShownFloor() || (!upflag && PMap::dataArray(cellx, celly).inorout != inRestaurant);
}

void Role::aida() {
  if (maplayer->louti.get() == this) return;
  // `autoflag` keeps an actor in view on the way to or from the stairs, even where the upper floor
  // would cover it.
  node->setActive(visible && (!maplayer->twocengflag || autoflag || !isUnderUpperFloor()));
  if (CTGlobal::paotootherpanel && agroot1) agroot1->setActive(areBubblesInSight() && !autoflag && !upingflag);
  upflagchangflag = true;
}

// `visible` keeps the wish for later calls of `aida`, which combines it with the floor test that
// isn't made here.
void Role::setActive(bool active) {
  visible = active;
  node->setActive(active);
  if (agroot1 && isOnShownFloor()) agroot1->setActive(active);
}

void Role::setActive2(bool active) {
  visible = active;
  node->setActive(active);
  if (agroot1) agroot1->setActive(active);
}

}  // namespace game
