// Lessons point into some forty screens. They name their targets in words, as scripts and templates do, so that a
// screen which isn't open costs one name and nothing else.
//
//   "ShopInteface.grids.1.2.0/Buy"
//
// A trail begins at the `instance` of a class, or at a field of a namespace. ".name" follows a field, ".2" takes that
// element of a list or that row of a list's widget, and all after the first "/" is the path of a child.
#pragma once
#include "engine/scene/node.h"

namespace game {

Node* nodeAtEndOf(std::string_view trail);  // none if anything on the way is missing

template <class T>
T* atEndOf(std::string_view trail) {
  const Node* node = nodeAtEndOf(trail);
  return node ? node->get<T>() : nullptr;
}

}  // namespace game
