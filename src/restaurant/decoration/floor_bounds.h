// The first and last cells of the restaurant, or of the staff room.
#pragma once
#include "restaurant/grid/cell_data.h"

namespace game {

struct FloorBounds {
  int beginx, endx, beginy, endy;

  static FloorBounds ofRoom(bool upflag) {
    using C = CellData;
    if (upflag) return {C::uproomnowbeginx, C::uproomnowendx, C::uproomnowbeginy, C::uproomnowendy};
    return {C::roomnowbeginx, C::roomnowendx, C::roomnowbeginy, C::roomnowendy};
  }
  static FloorBounds withBalcony(bool upflag) {
    using C = CellData;
    return upflag ? FloorBounds{C::uproomnowbeginx, C::uproomnowendxex, C::uproomnowbeginyex, C::uproomnowendy}
                  : ofRoom(false);
  }
};

}  // namespace game
