// Furniture on the grid: its stand points (the cells from which it is used), and the cells that it covers.
#include "defs/rules/furniture_traits.h"
#include "model/beans/belongings/storage_furniture.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static CellData& cellUnder(Vec2 point) { return PMap::dataArray(toInt(point.x), toInt(point.y)); }

// ---- stand points

List<Vec2> JiaJu::relativeStandPoints() const {
  switch (bigkind) {
    case JJK_YIZI: return {{0, -1}, {0, 1}, {-1, 0}, {1, 0}};
    case JJK_ZHUOZI:
    case JJK_CHUFANG:
    case JJK_CHUGUI_FEIQI: return {{0, -1}, {-1, 0}, {0, 1}, {1, 0}};
    case JJK_MEN:  // two inside, two outside; guests head for the street door's last two
      if (!upflag) return {{0, 0}, {0, 1}, {1, 0}, {1, 1}, {3, 0}, {2, 1}};
      if (smallkind == balconyDoor) return {{0, 0}, {0, 1}, {1, 0}, {1, 1}};
      if (smallkind == 0) return {{0, 0}, {1, 0}, {0, 1}, {1, 1}};
      return {};
    case JJK_HUOJIA:
      if (fx % 2) return {{-1, 0}, {2, 0}, {0, -1}, {0, 1}, {1, -1}, {1, 1}};
      return {{0, -1}, {0, 2}, {-1, 0}, {1, 0}, {-1, 1}, {1, 1}};
    case JJK_WAIMAI: return {{1, 0}, {1, 1}};
    case JJK_LOUTI:  // from the top down to the street
      return {{-4, 4}, {-3, 4}, {6, 0}, {float(CellData::ROADBEGINX - cellx), 0}};
  }
  return {};
}

void JiaJu::placeStandPoints(const List<Vec2>& relative) {
  xdstandpointarray = relative;
  standpointarraylenght = relative.size();
  standpointarray = relative.copy();
  for (Vec2& point : standpointarray) point = point + cellOfActor(*this);
}

void JiaJu::resetgongnengstandpoint() { placeStandPoints(pastime.standPointsOfUse()); }

void JiaJu::resetstandpoint() {
  if (bigkind == JJK_GONGNENG) {
    resetgongnengstandpoint();
    return pastime.seatFigure();
  }
  placeStandPoints(relativeStandPoints());
  if (bigkind == JJK_YIZI && fx % 2 == 0)  // puts the cells at the chair's sides first
    std::ranges::rotate(standpointarray.raw(), standpointarray.raw().begin() + 2);
  if (bigkind != JJK_MEN || standpointarray.empty()) return;
  Array<Vec2>& upstairs = smallkind == balconyDoor ? upytmenpointarray : upmenpointarray;
  Array<Vec2>& door = upflag ? upstairs : menpointarray;
  for (int i = 0; i < door.size(); ++i) door[i] = standpointarray[i];
}

bool JiaJu::indoorcell(const Role& actor, int cellX, int cellY) {
  const Vec2 cell{float(cellX), float(cellY)};
  const Array<Vec2>& door = actor.upflag ? upmenpointarray : menpointarray;
  return cell == door[0] || cell == door[1] || (actor.upflag && cell == upytmenpointarray[2]);
}

// ---- choosing a stand point

static constexpr Vec2 kNoStandPoint{-1, -1};

// Returns the first stand point that passes `test`. Begins at a random one, so that people don't always go to the same
// side.
template <class Test>
static Vec2 anyStandPoint(const List<Vec2>& points, Test test) {
  const int first = points.empty() ? 0 : Random::range(0, points.size());
  for (int i = 0; i < points.size(); ++i)
    if (const Vec2 point = points[(first + i) % points.size()]; test(point)) return point;
  return kNoStandPoint;
}

Vec2 JiaJu::getstandpoint(Vec2 from) const {
  const auto isUsable = [&](Vec2 sp) {
    return cellUnder(sp).szhi == CellData::free && !standpointyoufeng(sp, inRestaurant) &&
           PathSearchInfo::AStarTest1(toInt(sp.x), toInt(sp.y), toInt(from.x), toInt(from.y), inRestaurant) != 0;
  };
  const auto distance = [&](Vec2 sp) { return std::hypot(sp.x - from.x, sp.y - from.y); };
  Vec2 nearest = anyStandPoint(standpointarray, isUsable);
  if (nearest == kNoStandPoint) return nearest;
  for (const Vec2 sp : standpointarray)
    if (distance(sp) < distance(nearest) && isUsable(sp)) nearest = sp;
  return nearest;
}

Vec2 JiaJu::getkongstandpoint() const {
  const int layer = cellUnder(cellOfActor(*this)).upperLayer();
  const auto isFree = [&](Vec2 cell) {
    return cellUnder(cell).upperLayer() == layer && !PMap::haveX(*this, toInt(cell.x), toInt(cell.y));
  };
  if (pastime.gongnnengcellh == 2)
    return anyStandPoint({standpointarray[0], standpointarray[1], standpointarray[2]},
                         [&](Vec2 cell) { return isFree(cell) && !standpointyoufeng(cell, layer); });
  const Vec2 user = standpointarray[fx];
  return anyStandPoint({user + Vec2{1, 0}, user + Vec2{-1, 0}, user + Vec2{0, 1}, user + Vec2{0, -1}},
                       [&](Vec2 cell) { return isFree(cell) && !standpointyoufeng(user, cell, layer); });
}

bool JiaJu::isReachedBy(const Reach& ways) const {
  const int layer = upflag ? cellUnder(cellOfActor(*this)).upperLayer() : inRestaurant;
  const auto leadsTo = [&](Vec2 cell) { return ways.has(toInt(cell.x), toInt(cell.y)); };
  const bool hasUsersCell = bigkind == JJK_CHUFANG || (bigkind == JJK_GONGNENG && pastime.gongnnengcellh == 1);
  if (!hasUsersCell)
    return std::ranges::any_of(standpointarray.raw(),
                               [&](Vec2 cell) { return leadsTo(cell) && !standpointyoufeng(cell, layer); });
  const Vec2 user = standpointarray[fx];  // the user's cell, which is entered from a neighbouring one
  return std::ranges::any_of(std::array<Vec2, 4>{{{1, 0}, {-1, 0}, {0, 1}, {0, -1}}}, [&](Vec2 side) {
    return leadsTo(user + side) && !standpointyoufeng(user, user + side, layer);
  });
}

bool JiaJu::standpointyoufeng(Vec2 cell, int layer) const {
  for (int x = cellx; x < cellx + cellw; ++x)
    for (int y = celly; y < celly + cellh; ++y)
      if (standpointyoufeng({float(x), float(y)}, cell, layer)) return true;
  return false;
}

bool JiaJu::standpointyoufeng(Vec2 from, Vec2 to, int layer) const {
  return std::abs(to.x - from.x) + std::abs(to.y - from.y) == 1 &&
         PathSearchInfo::AStarHaveFeng(toInt(from.x), toInt(from.y), toInt(to.x), toInt(to.y), layer);
}

// ---- marking cells

template <class Mark>
static void markCellsOf(const JiaJu& piece, Mark mark) {
  for (int x = piece.cellx; x < piece.cellx + piece.cellw; ++x)
    for (int y = piece.celly; y < piece.celly + piece.cellh; ++y) mark(PMap::dataArray(x, y));
}

void JiaJu::huaX() {
  if (bigkind == JJK_QIANGSHI || bigkind == JJK_QIANGSHI1)
    return markCellsOf(*this, [&](CellData& cell) { cell.setQiangX(*this, 1); });
  if (bigkind == JJK_MEN || bigkind == JJK_DIBAN || isWallPiece() || bigkind >= JJK_LOUTI) return;
  if (bigkind == JJK_PINGFENG) return markCellsOf(*this, [&](CellData& cell) { cell.setFengX(*this, 1); });
  if (bigkind == JJK_DITAN) return markCellsOf(*this, [&](CellData& cell) { cell.setTanX(*this, 1); });
  dropMarkers();
  takeCells();
  if (keepsUsersCell()) keepUsersCell();
}

// Marks the cells as taken. A folding screen can stand along the piece's outer edges, but not between its cells.
void JiaJu::takeCells() {
  markCellsOf(*this, [&](CellData& cell) {
    cell.setX(*this);
    if (cell.xindex == cellx) (upflag ? cell.fengupxzhi0 : cell.fengxzhi0) = 0;
    if (cell.yindex == celly + cellh - 1) (upflag ? cell.fengupxzhi1 : cell.fengxzhi1) = 0;
  });
  for (int x = 0; x < cellw; ++x)
    for (int y = 0; y < cellh; ++y)
      addMarker({float(x), float(y)}, coloractionid.at(size_t(bigkind)), MapDepth::marksOfCells(upflag));
}

void JiaJu::keepUsersCell() {
  const Vec2 user = standpointarray[fx];
  cellUnder(user).setX(*this);
  CellData::setzhongfengX(*this, cellx, celly, toInt(user.x), toInt(user.y));
  constexpr int underOtherMarks = 28105;
  addMarker(xdstandpointarray[fx], usersMark,
            bigkind == JJK_CHUFANG ? MapDepth::marksOfCells(upflag) : underOtherMarks);
}

void JiaJu::addMarker(Vec2 relative, int action, int depth) {
  if (action < 0) return;
  const Vec2 at = xiuzheng(relative.x * CellData::CELLW, relative.y * CellData::CELLH);
  PaintNode* marker = Bubble::addPicture(node.get(), doorGroup, action, 0, at);
  marker->setdepth(depth);
  marker->node->setActive(false);
  xgezilist.add(marker);
}

void JiaJu::dropMarkers() {
  for (const Ptr<PaintNode>& marker : xgezilist)
    if (marker) destroy(marker->node.get());
  xgezilist.clear();
}

// ---- when the room grows

// Whether the piece moves together with the back wall. What belongs to the front of the house stays.
bool JiaJu::movesWithWall(bool alongX) const {
  switch (bigkind) {
    case JJK_QIANG1:
    case JJK_QIANGSHI1:
    case JJK_NIUDAN:
    case JJK_WAIMAI: return false;
    case JJK_MEN: return upflag && smallkind != balconyDoor;
    case JJK_LANGAN: return fx == (alongX ? 1 : 2);
    default: return true;
  }
}

static bool standsOnBalcony(const JiaJu& piece) {
  return piece.upflag && cellUnder(cellOfActor(piece)).upperLayer() == onBalcony && piece.jjbean &&
         traitsOf(piece.jjbean->type)->staysOnBalcony();
}

// The larger room begins with free cells, so a piece that stays where it is takes its cells again, too.
void JiaJu::kuojian(bool alongX) {
  if (!movesWithWall(alongX)) return huaX();
  if (!standsOnBalcony(*this)) {
    if (alongX)
      putOnCell(cellx - 1, celly);
    else
      putOnCell(cellx, celly + 1);
  }
  if (jjbean) {
    jjbean->tileX = cellx;
    jjbean->tileY = celly;
  }
  resetstandpoint();
  huaX();
  backupcell();
  if (bigkind == JJK_CHUFANG && chufangdechushi) chufangdechushi->setPosition1(standpointarray[fx] * CellData::CELLW);
  if (bigkind == JJK_DIBAN) setdibanbian(PMap::dataArray, maplayer->weiqiangbeanindex);
}

}  // namespace game
