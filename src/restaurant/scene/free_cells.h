// Finds cells on which a girl or a cat can be put down.
#pragma once
#include <optional>

#include "restaurant/actors/role.h"
#include "restaurant/grid/pmap.h"

namespace game {

// Whether a cell is a free part of the two streets along the house. The hedge between streets and house doesn't count.
inline bool isPavement(int x, int y) {
  using C = CellData;
  const bool side = x >= C::ROADBEGINX && y > C::ROADBEGINY && y < C::ROADENDY;
  const bool front = x >= C::ROADBEGINX1 && y >= C::ROADBEGINY1 && y <= C::ROADENDY1;
  return x <= C::ROADENDX && (side || front) && PMap::dataArray(x, y).zhi == CellData::free;
}

// Whether somebody can stand on a cell: on the street, or on the given floor.
inline bool isFreeToStand(int x, int y, bool upstairs) {
  const CellData& cell = PMap::dataArray(x, y);
  if (cell.inorout == onStreet) return isPavement(x, y);
  return (upstairs ? cell.upflag : cell.inorout == inRestaurant) && !PMap::haveX(upstairs, x, y);
}

struct NearCell {
  int x, y;
  int ring;  // distance from the cell that was asked for
};

// Returns the nearest cell that passes `test`, or none. Searches in growing squares around (x0, y0).
template <class Test>
std::optional<NearCell> nearestCellThat(int x0, int y0, Test test) {
  for (int ring = 0; ring < CellGrid::width; ++ring)
    for (int x = x0 - ring; x <= x0 + ring; ++x) {
      const bool isSide = std::abs(x - x0) == ring;
      const int step = isSide ? 1 : 2 * ring;  // inside the square, only a column's two ends are on its edge
      for (int y = y0 - ring; y <= y0 + ring; y += step)
        if (CellGrid::has(x, y) && test(x, y)) return NearCell{x, y, ring};
    }
  return std::nullopt;
}

}  // namespace game
