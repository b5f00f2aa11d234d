// The area of a node that can be touched. It does not follow the widget's size; without one a node can't be touched.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Collider : public Component {
 public:
  Vec3 centre;
  Vec3 size{100, 100, 0};

  bool contains(Vec2 worldPoint) const;
  Rect worldBounds() const;
};

}  // namespace game
