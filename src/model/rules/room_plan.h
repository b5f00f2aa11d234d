// The two floors of a restaurant, calculated from its owner's record: where a piece may stand, and where it moves when
// the house grows. For code that has no restaurant scene, such as the server.
#pragma once
#include "model/beans/belongings/storage_furniture.h"
#include "model/player/game_data.h"

namespace game {

// An area of cells, including its borders. x grows to the lower right of the screen, y to the upper right.
struct CellArea {
  int left, right, front, back;

  bool has(const CellArea& other) const {
    return other.left >= left && other.right <= right && other.front >= front && other.back <= back;
  }
};

struct PiecePlace {
  int type, id, x, y, facing;

  static PiecePlace of(const StorageFurniture& piece) {
    return {piece.type, piece.id, piece.tileX, piece.tileY, piece.direct};
  }
  CellArea footprint() const;

  // The cells that the piece occupies. Two pieces of the same stratum can't share a cell.
  using Claim = std::tuple<int, int, int, int>;  // floor, stratum, x, y
  std::vector<Claim> claims(byte floor) const;
};

// `floor` is a `useType` of `StorageFurniture`.
class RoomPlan {
 public:
  static constexpr int balconyWidth = 4, doorWidth = 2;
  static constexpr int columnOfCounters = 3;
  static constexpr int rowOfCounter(int number) { return 24 + 2 * number; }
  static constexpr CellArea counters(int number) {
    return {columnOfCounters, columnOfCounters, rowOfCounter(0), rowOfCounter(number - 1)};
  }
  static constexpr byte floor(bool upstairs) {
    return upstairs ? StorageFurniture::USE_IN_STAFFROOM : StorageFurniture::USE_IN_CAFE;
  }

  explicit RoomPlan(const GameData& data);
  RoomPlan(int width, int depth);  // of a restaurant without counters

  CellArea room(byte floor) const;  // the restaurant or the staff room, without walls and balcony
  CellArea withBalcony(byte floor) const;
  CellArea leftWall(byte floor) const;
  CellArea rightWall(byte floor) const;  // upstairs it begins after the door

  // Whether the piece may stand there, ignoring other pieces.
  bool hasPlaceFor(const PiecePlace& piece, byte floor) const;

  static void enlarge(GameData& data, bool alongX);  // adds a row of cells, without tiles and wallpaper
  static bool movesWithWall(const StorageFurniture& piece);
  static void moveWithWall(StorageFurniture& piece, bool alongX);

 private:
  CellArea below_, above_;
  int counters_;
};

}  // namespace game
