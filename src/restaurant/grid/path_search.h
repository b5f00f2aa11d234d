// Finds paths on the grid for everybody who walks. A search stays within one `WalkLayer`. Any other number stands for
// the ground floor without regard to walls.
// It always goes on from a cell near the target and ignores the steps already taken, so people here don't always take
// the shortest path.
#pragma once
#include <bitset>

#include "restaurant/grid/cell_data.h"

namespace game {

class PMap;

// All cells that can be reached from one cell. A single search finds them, instead of one search for each cell.
struct Reach {
  std::bitset<CellGrid::width * CellGrid::height> cells;
  bool has(int x, int y) const { return CellGrid::has(x, y) && cells[size_t(x * CellGrid::height + y)]; }
};

class PathSearchInfo {
 public:
  static inline Ptr<PMap> pmap;  // the grid that is shown

  // Replaces the walker's path by a new one from its present cell. If there is none, sets the walker's `zhaobudao`.
  static void AStar(OnGrid& walker, int toX, int toY, int layer);
  // Inserts one more stretch into the walker's path, at `insertindex`. Does nothing if an earlier stretch wasn't found.
  static void AStar0(OnGrid& walker, int fromX, int fromY, int toX, int toY, int layer, int insertindex);
  // Returns how many cells the path has, both ends included, or 0 if there is none.
  static int AStarTest1(int fromX, int fromY, int toX, int toY, int layer);
  // Whether a partition of the layer stands between two neighbouring cells.
  static bool AStarHaveFeng(int nowx, int nowy, int x, int y, int layer);

  static Reach reach(int x, int y, int layer);  // empty if the cell itself is not free
};

}  // namespace game
