// Puts furniture into a record, one floor at a time.
#pragma once
#include <set>

#include "defs/rows/restaurant.h"
#include "model/rules/room_plan.h"

namespace game::server {

// Where a chair has its table, a table its guest and a stove its cook, as seen on the screen.
enum Facing : byte { lowerLeft, upperLeft, upperRight, lowerRight };

// A row of a furniture table.
struct Design {
  int type, id;
};

struct Placed {
  Design design;
  int x, y;  // of its cell with the smallest numbers; x grows to the lower right, y to the upper right
  Facing facing = lowerLeft;
};

using Area = CellArea;

void setRoomSize(GameData& data, const Expand_RestaurantBean& size);

class Furnisher {
 public:
  Furnisher(GameData& data, byte floor);

  const Area room;  // the restaurant or the staff room, without walls and balcony

  void shell(Design tile, Design otherTile, Design wall);  // tiles laid in turns, and the two walls behind them
  void put(const Placed& piece);
  bool putIfFree(const Placed& piece, const Area& within);  // carpets mind only carpets

 private:
  using Cell = std::tuple<int, int, bool>;  // the last says: under the others' feet
  static Area footprintOf(const Placed& piece);
  static std::vector<Cell> cellsOf(const Placed& piece);

  GameData& data_;
  byte floor_;
  std::set<Cell> taken_;
};

}  // namespace game::server
