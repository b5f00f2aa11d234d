// How girls use each piece of furniture on the staff floor, in the order of its table.
#pragma once
#include <iterator>

namespace game {

struct PastimeUse {
  // Where the girl looks: depending on the piece, in any of the four directions; to the front of the screen; or at the
  // wall of the staff room, at which such a piece must stand.
  enum FacingRule { looksAnywhere, looksToFront, looksAtWall };

  bool carriesGirl = false;  // the girl is drawn on it, else before it
  int facingRule = looksAnywhere, layers = 0, length = 0;

  bool standsAtWall() const { return facingRule == looksAtWall; }
  bool keepsUsersCell() const { return facingRule == looksToFront && !carriesGirl; }

  static constexpr PastimeUse of(int design);
};

constexpr PastimeUse PastimeUse::of(int design) {
  constexpr PastimeUse byDesign[] = {
      {true, looksAnywhere, 2, 2},  // treadmill
      {false, looksToFront, 1, 1},  // practice counter
      {true, looksAtWall, 1, 2},    // dance machine
      {true, looksAnywhere, 2, 2},  // desk
      {false, looksToFront, 1, 1},  // coffee bar
      {true, looksToFront, 2, 1},   // guitar
      {true, looksAnywhere, 3, 2},  // computer
      {true, looksToFront, 2, 2},   // massage chair
      {true, looksAnywhere, 2, 1},  // sofa
      {true, looksAnywhere, 2, 1},  // easy chair
      {true, looksToFront, 1, 2},   // bed
      {false, looksAtWall, 1, 1},   // snack cabinet
      {false, looksAtWall, 1, 1},   // drinks cabinet
      {true, looksAtWall, 1, 2},    // television
      {false, looksAtWall, 1, 1},   // arcade machine
  };
  return design >= 0 && design < int(std::size(byDesign)) ? byDesign[design] : PastimeUse();
}

}  // namespace game
