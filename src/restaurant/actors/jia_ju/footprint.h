// The cells that a piece takes on the grid, and the coloured marks on them, which show when the room is seen flat.
#pragma once
#include <array>
#include <vector>

#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/values.h"

namespace game {

class JiaJu;
class PaintNode;
class Role;

class Footprint : public Part {
 public:
  explicit Footprint(JiaJu& piece) : piece(piece) {}

  void huaX();                  // "draws a cross": marks the cells as taken
  void qingX();                 // "wipes the cross": frees them
  bool keepsUsersCell() const;  // whether a further cell must stay free for whoever uses the piece
  // Whether a cell must stay free, because a door opens there.
  static bool indoorcell(const Role& actor, int cellX, int cellY);

  // ---- whether something is in the way
  bool nowposhaveX() const;              // whether the piece may not stand where it is
  std::vector<Vec2> takenCells() const;  // the cells below the piece that something else has taken, too

  // ---- the marks
  static constexpr int usersMark = 6;
  // Index: the kind. Value: the mark on its cells, or -1.
  static constexpr std::array coloractionid = {11, 10, 8,  -1, 9,  13, 7,  12, -1, -1,
                                               15, -1, -1, -1, 14, 14, 14, 14, 14, 14};
  void addMarker(Vec2 relative, int action, int depth);  // `relative`: counted from the first cell of the piece
  List<Ptr<PaintNode>> xgezilist;                        // gezi, "cell"

 private:
  void takeCells();
  void takeUsersCell();
  void dropMarkers();

  JiaJu& piece;
};

}  // namespace game
