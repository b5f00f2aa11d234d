// Tells the scroll view where a list begins and ends if its first or last row is hidden or doesn't exist yet. Each kind
// of list adds this component to its node.
#pragma once
#include "engine/touch/scrolled_list.h"

namespace game {

class ListEnds : public ScrolledList {
 public:
  std::vector<Row> hiddenEnds() const override;
};

}  // namespace game
