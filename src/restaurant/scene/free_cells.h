// Where a girl or a cat may be put down.
#pragma once
#include <optional>

#include "restaurant/actors/role.h"
#include "restaurant/grid/pmap.h"

namespace game {

// The two streets along the house, without the hedge between them and it.
inline bool isPavement(int x, int y) {
  using C = CellData;
  const bool side = x >= C::ROADBEGINX && y > C::ROADBEGINY && y < C::ROADENDY;
  const bool front = x >= C::ROADBEGINX1 && y >= C::ROADBEGINY1 && y <= C::ROADENDY1;
  return x <= C::ROADENDX && (side || front) && PMap::dataArray(x, y).zhi == CellData::free;
}

// On the street or on that floor.
inline bool isFreeToStand(int x, int y, bool upstairs) {
  const CellData& cell = PMap::dataArray(x, y);
  if (cell.inorout == onStreet) return isPavement(x, y);
  return (upstairs ? cell.upflag : cell.inorout == inRestaurant) && !PMap::haveX(upstairs, x, y);
}

struct NearCell {
  int x, y;
  int ring;  // how far it is from the one that was asked for
};

// In growing squares round this one.
template <class Test>
std::optional<NearCell> nearestCellThat(int x0, int y0, Test test) {
  for (int ring = 0; ring < CellGrid::width; ++ring)
    for (int x = x0 - ring; x <= x0 + ring; ++x) {
      const bool isSide = std::abs(x - x0) == ring;
      for (int y = y0 - ring; y <= y0 + ring; y += isSide ? 1 : 2 * ring)
        if (CellGrid::has(x, y) && test(x, y)) return NearCell{x, y, ring};
    }
  return std::nullopt;
}

}  // namespace game
