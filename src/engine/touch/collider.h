// The area of a node that can be touched. It does not follow the widget's size; without one a node can't be touched.
#pragma once
#include "engine/scene/node.h"

namespace game {

class PositionTween;

class Collider : public Component {
 public:
  Vec3 centre;
  Vec3 size{100, 100, 0};
  // Null for most. While this tween moves the node, the area already is where the node will stand, so that a player who
  // knows the place of a button needn't wait for it.
  Ptr<PositionTween> slide;

  bool contains(Vec2 worldPoint) const;
  Rect worldBounds() const;
  Vec2 wayAhead() const;  // how far `slide` still has to move the node, in the world's units

  // All that have been created and whose memory isn't freed, in order of creation. A touch looks only at these: to
  // search the thousands of components of a restaurant takes a hundred times as long.
  static const std::vector<Collider*>& all();
  void onCreate() override;
  ~Collider();
};

}  // namespace game
