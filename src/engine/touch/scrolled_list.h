// A list that shows only the rows near the window. How far its content reaches is seen from its ends all the same.
#pragma once
#include "engine/scene/node.h"

namespace game {

class ScrolledList : public Component {
 public:
  struct Row {
    const Node* like = nullptr;  // itself, or one that looks like it
    Vec3 place;                  // in the list
  };
  // The first and the last row, but for those that are shown.
  virtual std::vector<Row> hiddenEnds() const { return {}; }
};

}  // namespace game
