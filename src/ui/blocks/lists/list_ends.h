// Tells the scroll view where the rows end that a list hides, or hasn't built yet. Each kind of list adds it to its
// node.
#pragma once
#include "engine/touch/scrolled_list.h"

namespace game {

class ListEnds : public ScrolledList {
 public:
  std::vector<Row> hiddenEnds() const override;
};

}  // namespace game
