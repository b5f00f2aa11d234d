// Placing a piece while the room is rearranged: whether it may stand somewhere, and how it takes and frees its cells.
#include "model/beans/belongings/storage_furniture.h"
#include "model/rules/room_plan.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- whether it may stand here

namespace overlap {

template <class Test>
bool anyCell(const JiaJu& piece, Test test) {
  for (int x = piece.cellx; x < piece.cellx + piece.cellw; ++x)
    for (int y = piece.celly; y < piece.celly + piece.cellh; ++y)
      if (test(piece, x, y)) return true;
  return false;
}

bool isTaken(const JiaJu& piece, int x, int y) { return PMap::haveX(piece, x, y) || JiaJu::indoorcell(piece, x, y); }

// Whether something is in the way of this piece. Wall decorations, folding screens, carpets and other furniture only
// block their own sort.
bool isTakenFor(const JiaJu& piece, int x, int y) {
  switch (piece.bigkind) {
    case JiaJu::JJK_DIBAN:
    case JiaJu::JJK_WAIMAI:
    case JiaJu::JJK_QIANG:
    case JiaJu::JJK_QIANG1: return false;
    case JiaJu::JJK_QIANGSHI:
    case JiaJu::JJK_QIANGSHI1: return PMap::haveqiangX(piece, x, y);
    case JiaJu::JJK_PINGFENG: return PMap::havefengX(piece, x, y);
    case JiaJu::JJK_DITAN: return PMap::havetanX(piece, x, y);
  }
  return isTaken(piece, x, y);
}

bool isCrossedByScreen(const JiaJu& piece, int x, int y) {
  return (x > piece.cellx && PMap::havefengX(piece.upflag, 0, x, y)) ||
         (y < piece.celly + piece.cellh - 1 && PMap::havefengX(piece.upflag, 1, x, y));
}

bool isInDoorway(const JiaJu& piece) {
  const Array<Vec2>& door = piece.upflag ? OnGrid::upmenpointarray : OnGrid::menpointarray;
  return piece.isAt(door[2]) || piece.isAt(door[3]);
}

// Whether the piece lies half in the staff room and half on the balcony. Only compares the zones, because a carpet can
// also lie under furniture.
bool straddles(const JiaJu& piece) {
  const int zone = PMap::dataArray(piece.cellx, piece.celly).upinorout;
  return anyCell(piece, [&](auto&, int x, int y) { return PMap::dataArray(x, y).upinorout != zone; });
}

bool hasNoRoomForUser(const JiaJu& piece) {
  const Vec2 user = cellOfActor(piece) + piece.xdstandpointarray[piece.fx];
  const int x = toInt(user.x), y = toInt(user.y);
  if (isTaken(piece, x, y)) return true;
  if (piece.bigkind == JiaJu::JJK_CHUFANG)
    return piece.standpointyoufeng(cellOfActor(piece), user, piece.upflag ? onBalcony : inRestaurant);
  return PMap::dataArray(x, y).upinorout != PMap::dataArray(piece.cellx, piece.celly).upinorout;
}

}  // namespace overlap

bool JiaJu::nowposhaveX() const {
  using namespace overlap;
  switch (bigkind) {
    case JJK_DIBAN: return false;
    case JJK_WAIMAI: return !jjbean;
    case JJK_QIANG:
    case JJK_QIANG1: return isInDoorway(*this);
    case JJK_QIANGSHI:
    case JJK_QIANGSHI1:
    case JJK_PINGFENG: return isInDoorway(*this) || anyCell(*this, isTakenFor);
    case JJK_DITAN: return (upflag && straddles(*this)) || anyCell(*this, isTakenFor);
  }
  if (anyCell(*this, isCrossedByScreen) || anyCell(*this, isTakenFor)) return true;
  if ((bigkind == JJK_GONGNENG || (bigkind == JJK_ZHUANGSHI && upflag)) && straddles(*this)) return true;
  return keepsUsersCell() && hasNoRoomForUser(*this);
}

std::vector<Vec2> JiaJu::takenCells() const {
  std::vector<Vec2> cells;
  for (int x = cellx; x < cellx + cellw; ++x)
    for (int y = celly; y < celly + cellh; ++y) cells.push_back({float(x), float(y)});
  if (keepsUsersCell()) cells.push_back(cellOfActor(*this) + xdstandpointarray[fx]);
  std::erase_if(cells, [&](Vec2 cell) { return !overlap::isTakenFor(*this, toInt(cell.x), toInt(cell.y)); });
  return cells;
}

// ---- freeing its cells, and taking others

void JiaJu::qingX() {
  const auto wipe = [](int firstx, int firsty, int width, int length, auto clear) {
    for (int x = firstx; x < firstx + width; ++x)
      for (int y = firsty; y < firsty + length; ++y) clear(PMap::dataArray(x, y));
  };
  const auto wipeSaved = [&](auto clear) { wipe(backcellx, backcelly, backcellw, backcellh, clear); };
  switch (bigkind) {
    case JJK_MEN:
    case JJK_DIBAN:
    case JJK_QIANG:
    case JJK_QIANG1:
    case JJK_LOUTI: return;
    case JJK_QIANGSHI:
    case JJK_QIANGSHI1: return wipeSaved([&](CellData& cell) { cell.setQiangX(*this, 0); });
    case JJK_PINGFENG: return wipe(cellx, celly, cellw, cellh, [&](CellData& cell) { cell.setFengX(*this, 0); });
    case JJK_DITAN: return wipe(cellx, celly, cellw, cellh, [&](CellData& cell) { cell.setTanX(*this, 0); });
  }
  dropMarkers();
  wipeSaved([&](CellData& cell) { cell.setNoX(*this); });
  if (!keepsUsersCell()) return;
  const Vec2 user = xdstandpointarray[fx];
  PMap::dataArray(backcellx + toInt(user.x), backcelly + toInt(user.y)).setNoX(*this);
}

void JiaJu::standOn(int cellX, int cellY) {
  putOnCell(cellX, cellY);
  visible = true;
  aida();
  resetstandpoint();
  huaX();
  backupcell();
}

// The facing of a tile isn't written, because a tile looks the same from all sides.
void JiaJu::noteInRecord() const {
  if (!jjbean) return;
  jjbean->useType = RoomPlan::floor(upflag);
  jjbean->tileX = byte(cellx);
  jjbean->tileY = byte(celly);
  if (bigkind != JJK_DIBAN) jjbean->direct = byte(fx);
}

// ---- appearance

void JiaJu::backupsk() {
  skbackup = smallkind;
  jjbeanbackup = jjbean;
  if (jjbean) usetypebackup = jjbean->useType;
}

void JiaJu::setpingmode(bool flat) {
  if (bigkind == JJK_MEN || bigkind == JJK_LOUTI || isWallPiece()) return;
  agroot->setActive(!flat);
  if (agroot1) agroot1->setActive(!flat && visible && isOnShownFloor());
  for (const Ptr<PaintNode>& marker : xgezilist) marker->node->setActive(flat);
}

}  // namespace game
