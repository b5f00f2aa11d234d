// Puts furniture into a player's record, one floor at a time.
#pragma once
#include <set>

#include "defs/numbers/facings.h"
#include "defs/rows/restaurant.h"
#include "model/rules/room_plan.h"

namespace game::server {

// A row of one of the furniture tables.
struct Design {
  int type, id;
};

struct Placed {
  Design design;
  int x, y;  // the piece's cell with the smallest numbers; x grows to the lower right, y to the upper right
  Facing facing = lowerLeft;
};

using Area = CellArea;

void setRoomSize(GameData& data, const Expand_RestaurantBean& size);

class Furnisher {
 public:
  Furnisher(GameData& data, byte floor);

  const Area room;  // the restaurant or the staff room, without walls and balcony

  void shell(Design tile, Design otherTile, Design wall);  // the floor with two tiles in turns, and the walls behind it
  void put(const Placed& piece);
  bool putIfFree(const Placed& piece, const Area& within);  // false if it is taken; a carpet minds only carpets

 private:
  using Cell = std::tuple<int, int, bool>;  // x, y, and whether it is for a carpet
  static Area footprintOf(const Placed& piece);
  static std::vector<Cell> cellsOf(const Placed& piece);

  GameData& data_;
  byte floor_;
  std::set<Cell> taken_;
};

}  // namespace game::server
