// Finds a node by a text, called a trail. Lessons point at widgets in some forty screens. With trails they don't depend
// on the classes of all these screens, and it does no harm if a screen isn't open.
//
//   "ShopInteface.grids.1.2.0/Buy"
//
// A trail begins with a class, which stands for its `instance`, or with a field of a namespace. ".name" follows a
// field. ".2" takes that element of a list, or that row of a list's widget. All after the first "/" is the path of a
// child.
#pragma once
#include "engine/scene/node.h"

namespace game {

Node* nodeAtEndOf(std::string_view trail);  // null if anything on the way is missing

template <class T>
T* atEndOf(std::string_view trail) {
  const Node* node = nodeAtEndOf(trail);
  return node ? node->get<T>() : nullptr;
}

}  // namespace game
