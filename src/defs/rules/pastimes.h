// How girls use each piece of furniture on the staff floor, in the order of its table.
#pragma once
#include <iterator>

namespace game {

struct PastimeUse {
  bool carriesGirl = false;  // the girl is drawn on it, else before it
  int facingRule = 0, layers = 0, length = 0;

  bool standsAtWall() const { return facingRule == 2; }  // whether it must stand at a wall of the staff room
  bool keepsUsersCell() const { return facingRule == 1 && !carriesGirl; }

  static constexpr PastimeUse of(int design);
};

constexpr PastimeUse PastimeUse::of(int design) {
  constexpr PastimeUse byDesign[] = {
      {true, 0, 2, 2},   // treadmill
      {false, 1, 1, 1},  // practice counter
      {true, 2, 1, 2},   // dance machine
      {true, 0, 2, 2},   // desk
      {false, 1, 1, 1},  // coffee bar
      {true, 1, 2, 1},   // guitar
      {true, 0, 3, 2},   // computer
      {true, 1, 2, 2},   // massage chair
      {true, 0, 2, 1},   // sofa
      {true, 0, 2, 1},   // easy chair
      {true, 1, 1, 2},   // bed
      {false, 2, 1, 1},  // snack cabinet
      {false, 2, 1, 1},  // drinks cabinet
      {true, 2, 1, 2},   // television
      {false, 2, 1, 1},  // arcade machine
  };
  return design >= 0 && design < int(std::size(byDesign)) ? byDesign[design] : PastimeUse();
}

}  // namespace game
