#include "restaurant/actors/jia_ju/footprint.h"

#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

bool Footprint::keepsUsersCell() const {
  return piece.bigkind == JiaJu::JJK_CHUFANG || piece.pastime.needsPlaceInFront();
}

bool Footprint::indoorcell(const Role& actor, int cellX, int cellY) {
  const Vec2 cell{float(cellX), float(cellY)};
  const Array<Vec2>& door = actor.upflag ? OnGrid::upmenpointarray : OnGrid::menpointarray;
  return cell == door[0] || cell == door[1] || (actor.upflag && cell == OnGrid::upytmenpointarray[2]);
}

// ---- taking cells

template <class Mark>
static void markCells(int firstX, int firstY, int width, int length, Mark mark) {
  for (int x = firstX; x < firstX + width; ++x)
    for (int y = firstY; y < firstY + length; ++y) mark(PMap::dataArray(x, y));
}

template <class Mark>
static void markCellsOf(const JiaJu& piece, Mark mark) {
  markCells(piece.cellx, piece.celly, piece.cellw, piece.cellh, mark);
}

void Footprint::huaX() {
  const int kind = piece.bigkind;
  if (kind == JiaJu::JJK_QIANGSHI || kind == JiaJu::JJK_QIANGSHI1)
    return markCellsOf(piece, [&](CellData& cell) { cell.setQiangX(piece, 1); });
  if (kind == JiaJu::JJK_MEN || kind == JiaJu::JJK_DIBAN || piece.isWallPiece() || kind >= JiaJu::JJK_LOUTI) return;
  if (kind == JiaJu::JJK_PINGFENG) return markCellsOf(piece, [&](CellData& cell) { cell.setFengX(piece, 1); });
  if (kind == JiaJu::JJK_DITAN) return markCellsOf(piece, [&](CellData& cell) { cell.setTanX(piece, 1); });
  dropMarkers();
  takeCells();
  if (keepsUsersCell()) takeUsersCell();
}

// Marks the cells as taken. A folding screen can stand along the piece's outer edges, but not between its cells.
void Footprint::takeCells() {
  const bool up = piece.upflag;
  markCellsOf(piece, [&](CellData& cell) {
    cell.setX(piece);
    if (cell.xindex == piece.cellx) (up ? cell.fengupxzhi0 : cell.fengxzhi0) = 0;
    if (cell.yindex == piece.celly + piece.cellh - 1) (up ? cell.fengupxzhi1 : cell.fengxzhi1) = 0;
  });
  for (int x = 0; x < piece.cellw; ++x)
    for (int y = 0; y < piece.cellh; ++y)
      addMarker({float(x), float(y)}, coloractionid.at(size_t(piece.bigkind)), MapDepth::marksOfCells(up));
}

void Footprint::takeUsersCell() {
  constexpr int underOtherMarks = 28105;
  const Vec2 user = piece.standpointarray[piece.fx];
  const int x = toInt(user.x), y = toInt(user.y);
  PMap::dataArray(x, y).setX(piece);
  CellData::setzhongfengX(piece, piece.cellx, piece.celly, x, y);
  addMarker(piece.xdstandpointarray[piece.fx], usersMark,
            piece.bigkind == JiaJu::JJK_CHUFANG ? MapDepth::marksOfCells(piece.upflag) : underOtherMarks);
}

void Footprint::qingX() {
  const auto wipeSaved = [&](auto clear) {
    markCells(piece.backcellx, piece.backcelly, piece.backcellw, piece.backcellh, clear);
  };
  switch (piece.bigkind) {
    case JiaJu::JJK_MEN:
    case JiaJu::JJK_DIBAN:
    case JiaJu::JJK_QIANG:
    case JiaJu::JJK_QIANG1:
    case JiaJu::JJK_LOUTI: return;
    case JiaJu::JJK_QIANGSHI:
    case JiaJu::JJK_QIANGSHI1: return wipeSaved([&](CellData& cell) { cell.setQiangX(piece, 0); });
    case JiaJu::JJK_PINGFENG: return markCellsOf(piece, [&](CellData& cell) { cell.setFengX(piece, 0); });
    case JiaJu::JJK_DITAN: return markCellsOf(piece, [&](CellData& cell) { cell.setTanX(piece, 0); });
  }
  dropMarkers();
  wipeSaved([&](CellData& cell) { cell.setNoX(piece); });
  if (!keepsUsersCell()) return;
  const Vec2 user = piece.xdstandpointarray[piece.fx];
  PMap::dataArray(piece.backcellx + toInt(user.x), piece.backcelly + toInt(user.y)).setNoX(piece);
}

// ---- the marks

void Footprint::addMarker(Vec2 relative, int action, int depth) {
  if (action < 0) return;
  const Vec2 at = JiaJu::xiuzheng(relative.x * CellData::CELLW, relative.y * CellData::CELLH);
  PaintNode* marker = Bubble::addPicture(piece.node.get(), JiaJu::doorGroup, action, 0, at);
  marker->setdepth(depth);
  marker->node->setActive(false);
  xgezilist.add(marker);
}

void Footprint::dropMarkers() {
  for (const Ptr<PaintNode>& marker : xgezilist)
    if (marker) destroy(marker->node.get());
  xgezilist.clear();
}

// ---- whether something is in the way

namespace overlap {

template <class Test>
bool anyCell(const JiaJu& piece, Test test) {
  for (int x = piece.cellx; x < piece.cellx + piece.cellw; ++x)
    for (int y = piece.celly; y < piece.celly + piece.cellh; ++y)
      if (test(piece, x, y)) return true;
  return false;
}

bool isTaken(const JiaJu& piece, int x, int y) {
  return PMap::haveX(piece, x, y) || Footprint::indoorcell(piece, x, y);
}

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

bool Footprint::nowposhaveX() const {
  using namespace overlap;
  switch (piece.bigkind) {
    case JiaJu::JJK_DIBAN: return false;
    case JiaJu::JJK_WAIMAI: return !piece.jjbean;
    case JiaJu::JJK_QIANG:
    case JiaJu::JJK_QIANG1: return isInDoorway(piece);
    case JiaJu::JJK_QIANGSHI:
    case JiaJu::JJK_QIANGSHI1:
    case JiaJu::JJK_PINGFENG: return isInDoorway(piece) || anyCell(piece, isTakenFor);
    case JiaJu::JJK_DITAN: return (piece.upflag && straddles(piece)) || anyCell(piece, isTakenFor);
  }
  if (anyCell(piece, isCrossedByScreen) || anyCell(piece, isTakenFor)) return true;
  const bool staysInRoom =
      piece.bigkind == JiaJu::JJK_GONGNENG || (piece.bigkind == JiaJu::JJK_ZHUANGSHI && piece.upflag);
  if (staysInRoom && straddles(piece)) return true;
  return keepsUsersCell() && hasNoRoomForUser(piece);
}

std::vector<Vec2> Footprint::takenCells() const {
  std::vector<Vec2> cells;
  for (int x = piece.cellx; x < piece.cellx + piece.cellw; ++x)
    for (int y = piece.celly; y < piece.celly + piece.cellh; ++y) cells.push_back({float(x), float(y)});
  if (keepsUsersCell()) cells.push_back(cellOfActor(piece) + piece.xdstandpointarray[piece.fx]);
  std::erase_if(cells, [&](Vec2 cell) { return !overlap::isTakenFor(piece, toInt(cell.x), toInt(cell.y)); });
  return cells;
}

}  // namespace game
