// What the grid knows of everything that stands or walks on it: girls, guests, cats and furniture.
#pragma once
#include "defs/numbers/facings.h"
#include "engine/scene/node.h"

namespace game {

// The parts of the ground. A path search stays within one of them.
enum WalkLayer { onStreet = 1, inRestaurant = -1, onBalcony = 10, inStaffRoom = -10 };

class OnGrid : public Component {
 public:
  int cellx = 0, celly = 0;
  int fx = lowerLeft;   // which way furniture faces, a `Facing`
  bool upflag = false;  // on the upper floor

  // ---- the path that it walks
  List<Vec2> path;         // cells
  int pIndex = 0;          // index of the next cell in `path`
  bool zhaobudao = false;  // "can't find it": the last search found no path

  // The cells at the doors: first the two inside, then the two outside. The door objects set them.
  static inline Array<Vec2> menpointarray = Array<Vec2>(4);      // men, "door": to the street
  static inline Array<Vec2> upmenpointarray = Array<Vec2>(4);    // from the staff room to the stairs
  static inline Array<Vec2> upytmenpointarray = Array<Vec2>(4);  // yangtai, "balcony": from the staff room out
};

}  // namespace game
