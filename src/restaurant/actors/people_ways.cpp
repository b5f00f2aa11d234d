// Where a person goes when she is sent.
#include "restaurant/actors/people.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void People::walkto(int cx, int cy) {
  // What is left of the present step is dropped, so that `move` asks for the new path at once.
  // `idleAs(released)` also switches to aik_astar; with aik_random a stroll could begin as soon as
  // the path ends.
  movex = movey = 0;
  sta = STA_STAND;
  idleAs(released);
  const int here = getneiwai(), there = PMap::dataArray(cx, cy).inorout;
  if (!CellGrid::has(cx, cy)) return PathSearchInfo::AStar(*this, cx, cy, here);  // finds nothing
  if (upflag) return walkUpstairs(cx, cy);
  if (here == there) return PathSearchInfo::AStar(*this, cx, cy, here);
  walkThroughDoor(menpointarray[menrdmpoint], menpointarray[menrdmpoint + 2], here, cx, cy);
}

// A piece on a diagonal leaves her direction unchanged. From cell (5, 5), one on (5, 3) gives
// minusY.
void People::setDirectByJiaJu(const JiaJu& jjfrom) {
  if (jjfrom.cellx == cellx)
    direct = jjfrom.celly < celly ? minusY : plusY;
  else if (jjfrom.celly == celly)
    direct = jjfrom.cellx < cellx ? minusX : plusX;
}

int People::getneiwai() const { return PMap::dataArray(cellx, celly).inorout; }

}  // namespace game
