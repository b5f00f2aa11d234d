// A list that only has nodes for the rows near the window. From its first and its last row the scroll view knows how
// far the content reaches.
#pragma once
#include "engine/scene/node.h"

namespace game {

class ScrolledList : public Component {
 public:
  struct Row {
    const Node* like = nullptr;  // the row's node, or one that looks like it
    Vec3 place;                  // position in the list
  };
  // Returns the first and the last row, without those that are shown.
  virtual std::vector<Row> hiddenEnds() const { return {}; }
};

}  // namespace game
