// The stand points of furniture: the cells from which it is used.
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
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
      if (smallkind == mainDoor) return {{0, 0}, {1, 0}, {0, 1}, {1, 1}};
      return {};
    case JJK_HUOJIA:
      if (isTurned(fx)) return {{-1, 0}, {2, 0}, {0, -1}, {0, 1}, {1, -1}, {1, 1}};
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
  if (bigkind == JJK_YIZI && !isTurned(fx) && standpointarray.size() > 2)  // puts the cells at the chair's sides first
    std::ranges::rotate(standpointarray.raw(), standpointarray.raw().begin() + 2);
  if (bigkind != JJK_MEN || standpointarray.empty()) return;
  Array<Vec2>& upstairs = smallkind == balconyDoor ? upytmenpointarray : upmenpointarray;
  Array<Vec2>& door = upflag ? upstairs : menpointarray;
  for (int i = 0; i < door.size(); ++i) door[i] = standpointarray[i];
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
  if (pastime.length() == 2)
    return anyStandPoint({standpointarray[0], standpointarray[1], standpointarray[2]},
                         [&](Vec2 cell) { return isFree(cell) && !standpointyoufeng(cell, layer); });
  const Vec2 user = standpointarray[fx];
  return anyStandPoint({user + Vec2{1, 0}, user + Vec2{-1, 0}, user + Vec2{0, 1}, user + Vec2{0, -1}},
                       [&](Vec2 cell) { return isFree(cell) && !standpointyoufeng(user, cell, layer); });
}

bool JiaJu::isReachedBy(const Reach& ways) const {
  const int layer = upflag ? cellUnder(cellOfActor(*this)).upperLayer() : inRestaurant;
  const auto leadsTo = [&](Vec2 cell) { return ways.has(toInt(cell.x), toInt(cell.y)); };
  const bool hasUsersCell = bigkind == JJK_CHUFANG || (bigkind == JJK_GONGNENG && pastime.length() == 1);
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

}  // namespace game
