#include "restaurant/grid/cell_data.h"

#include "model/rules/room_plan.h"
#include "restaurant/grid/pmap.h"

namespace game {

static bool within(int value, int first, int last) { return value >= first && value <= last; }

bool CellData::isRoad(int x, int y) {
  return (within(x, ROADBEGINX, ROADENDX) && within(y, ROADBEGINY, ROADENDY - 1)) ||
         (within(x, ROADBEGINX1, ROADENDX1) && within(y, ROADBEGINY1, ROADENDY1 - 1));
}

void CellData::refreshup() {
  roomnowbeginx = ROOMENDX - roomwidth + 1;
  roomnowendy = ROOMBEGINY + roomheight - 1;
  uproomnowbeginx = roomnowbeginx - 4;
  uproomnowendy = roomnowendy + 4;
  uproomnowendx = uproomnowbeginx + uproomwidth - 1;
  uproomnowbeginy = uproomnowendy - uproomheight + 1;
  uproomnowendxex = uproomnowbeginx + roomwidth - 1;
  uproomnowbeginyex = uproomnowendy - roomheight + 1;
  uproommenx = uproomnowbeginx;
  uproommeny = uproomnowendy;
  uproomyangtaimenx = uproomnowendx;
  uproomyangtaimeny = uproomnowbeginy;
}

RoomPlan CellData::plan() { return {roomwidth, roomheight}; }

// ---- a cell without furniture

void CellData::resetdata(int x, int y) {
  const int rank = depth, upperRank = updepth;
  *this = {};
  depth = rank;
  updepth = upperRank;
  xindex = x;
  yindex = y;
  qiangxzhi = qiangupxzhi = 1;
  if (within(x, ROOMBEGINX, ROOMENDX) && within(y, ROOMBEGINY, ROOMENDY))
    resetRoomZone();
  else
    resetStreet();
  resetUpperFloor();
  waimaizhi =
      x == RoomPlan::columnOfCounters && within(y, RoomPlan::rowOfCounter(0), RoomPlan::rowOfCounter(3)) && y % 2 == 0;
}

void CellData::resetStreet() {
  inorout = onStreet;
  szhi = blocked;
  behindwallflag = xindex < ROOMBEGINX;
  const bool before = yindex == roomnowbeginy - 1 && within(xindex, roomnowbeginx, roomnowendx);
  const bool beside = xindex == roomnowendx + 1 && within(yindex, roomnowbeginy, roomnowendy);
  const bool door = xindex == roommenx + 1 && within(yindex, roommeny, roommeny + 1);
  if ((before || beside) && !door) {
    zhi = before ? frontWall : sideWall;
    qiangxzhi = 0;
  }
  if (xindex >= ROADBEGINX1 && yindex < ROADBEGINY1) zhi = blocked;
}

void CellData::resetRoomZone() {
  inorout = inRestaurant;
  const bool column = within(xindex, roomnowbeginx, roomnowendx);
  const bool row = within(yindex, roomnowbeginy, roomnowendy);
  if (column && row) {
    fengxzhi0 = fengxzhi00 = xindex == roomnowbeginx;
    fengxzhi1 = fengxzhi11 = yindex == roomnowendy;
    return;
  }
  const bool left = row && xindex == roomnowbeginx - 1;
  const bool right = column && yindex == roomnowendy + 1;
  zhi = right ? rightWall : blocked;
  if (left) zhi = leftWall;
  szhi = zhi;
  qiangxzhi = !left && !right;
}

void CellData::resetUpperFloor() {
  upflag = true;
  const bool column = within(xindex, uproomnowbeginx, uproomnowendxex);
  const bool row = within(yindex, uproomnowbeginyex, uproomnowendy);
  const bool roomColumn = within(xindex, uproomnowbeginx, uproomnowendx);
  const bool roomRow = within(yindex, uproomnowbeginy, uproomnowendy);
  fengupxzhi0 = fengupxzhi00 = row && xindex == uproomnowbeginx;
  fengupxzhi1 = fengupxzhi11 = column && yindex == uproomnowendy;
  if (roomColumn && roomRow) {
    upinorout = -1;
  } else if (column && row) {
    upinorout = 1;
    if (roomRow && xindex == uproomnowendx + 1) upbianfx = sideWall;
    if (roomColumn && yindex == uproomnowbeginy - 1) upbianfx = frontWall;
  } else {
    upzhi = upperWall();
    qiangupxzhi = !within(upzhi, frontWall, sideWall);
  }
}

// Returns the wall or railing on a cell just outside the upper floor, or `blocked`. The doorway has no wall.
int CellData::upperWall() const {
  if (yindex == uproommeny + 1 && within(xindex, uproommenx, uproommenx + 1)) return blocked;
  const bool left = xindex == uproomnowbeginx - 1;
  const bool right = yindex == uproomnowendy + 1;
  if (left && within(yindex, uproomnowbeginy, uproomnowendy)) return leftWall;
  if (right && within(xindex, uproomnowbeginx, uproomnowendx)) return rightWall;
  const bool column = within(xindex, uproomnowbeginx, uproomnowendxex);
  const bool row = within(yindex, uproomnowbeginyex, uproomnowendy);
  if (row && left) return leftRailing;
  if (column && right) return rightRailing;
  if (row && xindex == uproomnowendxex + 1) return frontWall;
  if (column && yindex == uproomnowbeginyex - 1) return sideWall;
  return blocked;
}

// ---- furniture

void CellData::setX(const OnGrid& piece) {
  if (!piece.upflag) {
    zhi = szhi = blocked;
    fengxzhi0 = fengxzhi1 = 1;
  } else if (upzhi == free) {
    upzhi = blocked;
    fengupxzhi0 = fengupxzhi1 = 1;
  }
}

void CellData::setNoX(const OnGrid& piece) {
  if (piece.upflag)
    upzhi = fengupxzhi0 = fengupxzhi1 = 0;
  else
    zhi = szhi = fengxzhi0 = fengxzhi1 = 0;
}

void CellData::setQiangX(const OnGrid& piece, int mark) { (piece.upflag ? qiangupxzhi : qiangxzhi) = mark; }

void CellData::setFengX(const OnGrid& piece, int mark) {
  if (isTurned(piece.fx))
    (piece.upflag ? fengupxzhi11 : fengxzhi11) = mark;
  else
    (piece.upflag ? fengupxzhi00 : fengxzhi00) = mark;
}

void CellData::setTanX(const OnGrid& piece, int mark) { (piece.upflag ? ditanupxzhi : ditanxzhi) = mark; }

void CellData::setzhongfengX(const OnGrid& piece, int nowx, int nowy, int x, int y) {
  const auto mark = [&](int cellx, int celly, int axis) -> int& {
    CellData& cell = PMap::dataArray(cellx, celly);
    if (piece.upflag) return axis ? cell.fengupxzhi1 : cell.fengupxzhi0;
    return axis ? cell.fengxzhi1 : cell.fengxzhi0;
  };
  mark(x, y, 0) = mark(x, y, 1) = 0;
  if (nowx == x + 1 && nowy == y) mark(nowx, y, 0) = 1;
  if (nowx == x && nowy == y - 1) mark(x, nowy, 1) = 1;
  if (nowx == x - 1 && nowy == y) mark(x, y, 0) = 1;
  if (nowx == x && nowy == y + 1) mark(x, y, 1) = 1;
}

CellData& CellGrid::outside() {
  static CellData cell;
  cell = {};
  cell.xindex = cell.yindex = -1;
  cell.zhi = cell.szhi = cell.upzhi = CellData::blocked;
  cell.qiangxzhi = cell.qiangupxzhi = cell.ditanxzhi = cell.ditanupxzhi = 1;
  for (int* partition : {&cell.fengxzhi0, &cell.fengxzhi1, &cell.fengupxzhi0, &cell.fengupxzhi1}) *partition = 1;
  return cell;
}

}  // namespace game
