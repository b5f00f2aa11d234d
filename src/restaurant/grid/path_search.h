// Finds the way of everybody who walks. A search keeps to one layer:
//   1 street, -1 restaurant, 10 balcony, -10 staff room; any other: the ground floor without regard to walls.
// It looks only at how near the target is, not at the steps already taken: people here don't always take the
// shortest way.
#pragma once
#include <bitset>

#include "restaurant/grid/cell_data.h"

namespace game {

class PMap;

// All cells that can be reached from one: as good as a search from each of them, at the price of one.
struct Reach {
  std::bitset<CellGrid::width * CellGrid::height> cells;
  bool has(int x, int y) const { return CellGrid::has(x, y) && cells[size_t(x * CellGrid::height + y)]; }
};

class PathSearchInfo {
 public:
  static inline Ptr<PMap> pmap;  // the grid that is shown

  // A new way from where the walker stands; without one it gets `zhaobudao`.
  static void AStar(OnGrid& walker, int toX, int toY, int layer);
  // One more stretch, put into the way at `insertindex`; nothing if an earlier one wasn't found.
  static void AStar0(OnGrid& walker, int fromX, int fromY, int toX, int toY, int layer, int insertindex);
  // How many cells the way has, both ends included; 0: there is none.
  static int AStarTest1(int fromX, int fromY, int toX, int toY, int layer);
  // A partition of the layer stands between two neighbours.
  static bool AStarHaveFeng(int nowx, int nowy, int x, int y, int layer);

  static Reach reach(int x, int y, int layer);  // empty if the cell itself is not free
};

}  // namespace game
