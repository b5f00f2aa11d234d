#include "restaurant/grid/path_search.h"

#include <optional>

#include "restaurant/grid/pmap.h"

namespace game {

static bool isFree(const CellData& cell, int layer) {
  switch (layer) {
    case onStreet: return cell.inorout == onStreet && cell.zhi == CellData::free;
    case inRestaurant: return cell.inorout == inRestaurant && cell.szhi == CellData::free;
    case onBalcony:
    case inStaffRoom: return cell.upperLayer() == layer && cell.upzhi == CellData::free;
    default: return cell.zhi == CellData::free;
  }
}

static bool hasPartition(const CellData& cell, int axis, int layer) {
  if (layer == inRestaurant)
    return axis ? cell.fengxzhi1 == 1 || cell.fengxzhi11 == 1 : cell.fengxzhi0 == 1 || cell.fengxzhi00 == 1;
  if (layer != onBalcony && layer != inStaffRoom) return false;
  return axis ? cell.fengupxzhi1 == 1 || cell.fengupxzhi11 == 1 : cell.fengupxzhi0 == 1 || cell.fengupxzhi00 == 1;
}

namespace path_search {

using Index = int16_t;  // of a cell in `CellGrid::cells`
constexpr int count = CellGrid::width * CellGrid::height;
constexpr int ranks = 11;  // 0 to 10, which is the square root of the longest distance, rounded down

constexpr std::array<uint8_t, CellGrid::width + CellGrid::height> ranksByDistance() {
  std::array<uint8_t, CellGrid::width + CellGrid::height> roots{};
  for (size_t distance = 1, root = 0; distance < roots.size(); ++distance) {
    if ((root + 1) * (root + 1) <= distance) ++root;
    roots[distance] = uint8_t(root);
  }
  return roots;
}

// A best-first search. A cell's rank is the square root of its distance to the target, rounded down. The next cell is
// the open one with the lowest rank; among equals, the one that was found first. Since there are only a few ranks, each
// has a queue of its own.
class Search {
 public:
  explicit Search(int layer) : nw_(layer) {
    std::fill(std::begin(first_), std::end(first_), none);
    std::fill(std::begin(found_), std::end(found_), false);
  }

  // Returns whether `target` was reached. If it is `none`, visits all cells that can be reached.
  bool run(Index start, Index target) {
    if (target != none) setTarget(target);
    open(start, none);
    for (Index now = next(); now != none; now = next()) {
      if (now == target) return true;
      const int x = now / CellGrid::height, y = now % CellGrid::height;
      if (x + 1 < CellGrid::width) look(now, Index(now + CellGrid::height), Index(now + CellGrid::height), 0);
      if (y > 0) look(now, Index(now - 1), Index(now - 1), 1);
      if (x > 0) look(now, Index(now - CellGrid::height), now, 0);
      if (y + 1 < CellGrid::height) look(now, Index(now + 1), now, 1);
    }
    return false;
  }

  Index before(Index cell) const { return parent_[cell]; }
  bool found(Index cell) const { return found_[cell]; }

  static constexpr Index none = -1;

 private:
  // Opens a neighbour of `now` if somebody can walk there. `marked`: which of the two cells stores the mark of a
  // partition between them.
  void look(Index now, Index cell, Index marked, int axis) {
    if (found_[cell] || !isFree(cells_[cell], nw_) || hasPartition(cells_[marked], axis, nw_)) return;
    open(cell, now);
  }

  void open(Index cell, Index from) {
    const int rank = columnDistance_[cell / CellGrid::height] + rowDistance_[cell % CellGrid::height];
    const int queue = rankOf[rank];
    found_[cell] = true;
    parent_[cell] = from;
    next_[cell] = none;
    if (first_[queue] == none)
      first_[queue] = cell;
    else
      next_[last_[queue]] = cell;
    last_[queue] = cell;
    best_ = std::min(best_, queue);
  }

  Index next() {
    while (best_ < ranks && first_[best_] == none) ++best_;
    if (best_ == ranks) return none;
    const Index cell = first_[best_];
    first_[best_] = next_[cell];
    return cell;
  }

  void setTarget(Index target) {
    for (int x = 0; x < CellGrid::width; ++x) columnDistance_[x] = uint8_t(std::abs(x - target / CellGrid::height));
    for (int y = 0; y < CellGrid::height; ++y) rowDistance_[y] = uint8_t(std::abs(y - target % CellGrid::height));
  }

  static constexpr auto rankOf = ranksByDistance();

  const CellData* cells_ = PMap::dataArray.cells.data();
  int nw_;
  int best_ = ranks;
  uint8_t columnDistance_[CellGrid::width] = {}, rowDistance_[CellGrid::height] = {};
  Index first_[ranks], last_[ranks];
  Index next_[count], parent_[count];
  bool found_[count];
};

static Index indexOf(int x, int y) { return Index(x * CellGrid::height + y); }

// Returns the path without its first cell, in walking order, or none if there is none.
static std::optional<std::vector<Vec2>> way(int fromX, int fromY, int toX, int toY, int layer) {
  if (fromX == toX && fromY == toY) return std::vector<Vec2>();
  if (!CellGrid::has(fromX, fromY) || !isFree(PMap::dataArray(toX, toY), layer)) return {};
  Search search(layer);
  if (!search.run(indexOf(fromX, fromY), indexOf(toX, toY))) return {};
  std::vector<Vec2> cells;
  for (Index cell = indexOf(toX, toY); search.before(cell) != Search::none; cell = search.before(cell))
    cells.push_back({float(cell / CellGrid::height), float(cell % CellGrid::height)});
  std::reverse(cells.begin(), cells.end());
  return cells;
}

}  // namespace path_search

void PathSearchInfo::AStar(OnGrid& walker, int toX, int toY, int layer) {
  walker.path.clear();
  walker.pIndex = 0;
  walker.zhaobudao = false;
  AStar0(walker, walker.cellx, walker.celly, toX, toY, layer, 0);
}

void PathSearchInfo::AStar0(OnGrid& walker, int fromX, int fromY, int toX, int toY, int layer, int insertindex) {
  if (walker.zhaobudao) return;
  const auto cells = path_search::way(fromX, fromY, toX, toY, layer);
  walker.zhaobudao = !cells;
  if (!cells) return;
  if (insertindex < 0 || insertindex > walker.path.size()) badIndex(insertindex, walker.path.size());
  auto& path = walker.path.raw();
  path.insert(path.begin() + insertindex, cells->begin(), cells->end());
}

int PathSearchInfo::AStarTest1(int fromX, int fromY, int toX, int toY, int layer) {
  if (!isFree(PMap::dataArray(fromX, fromY), layer) || !isFree(PMap::dataArray(toX, toY), layer)) return 0;
  const auto cells = path_search::way(fromX, fromY, toX, toY, layer);
  return cells ? int(cells->size()) + 1 : 0;
}

bool PathSearchInfo::AStarHaveFeng(int nowx, int nowy, int x, int y, int layer) {
  const auto marked = [&](int cellx, int celly, int axis) {
    return hasPartition(PMap::dataArray(cellx, celly), axis, layer);
  };
  if (y == nowy && x == nowx + 1) return marked(x, y, 0);
  if (y == nowy && x == nowx - 1) return marked(nowx, nowy, 0);
  if (x == nowx && y == nowy + 1) return marked(nowx, nowy, 1);
  if (x == nowx && y == nowy - 1) return marked(x, y, 1);
  return false;
}

Reach PathSearchInfo::reach(int x, int y, int layer) {
  using namespace path_search;
  Reach reached;
  if (!isFree(PMap::dataArray(x, y), layer)) return reached;
  Search search(layer);
  search.run(indexOf(x, y), Search::none);
  for (int cell = 0; cell < count; ++cell) reached.cells[size_t(cell)] = search.found(Index(cell));
  return reached;
}

}  // namespace game
