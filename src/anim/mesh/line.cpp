/*
 * Stretches the node's widget into a line by position, length and rotation, or into a box without
 * touching the rotation.
 */
#include "anim/mesh/line.h"

#include <numbers>

#include "engine/values/numbers.h"

namespace game {

void Line::onCreate() {
  w = node->get<Widget>();
  w->wtianqiflag = true;
}

void Line::setpoint(Vec3 from, Vec3 to, int) {
  begin = from;
  end = to;
  const Vec2 way = to - from;
  setpoint(from, toInt(std::ceil(way.length())), 1);
  // For a way of (3, -4) atan2 gives 53 degrees, which becomes 307 because the line falls.
  const float angle = std::atan2(std::abs(way.y), way.x) * 180 / std::numbers::pi_v<float>;
  node->setRotation({0, 0, way.y > 0 ? angle : 360 - angle});
}

void Line::setpoint(Vec3 from, int width, int height) {
  node->setPosition(from);
  w->setSize(width, height);
}

}  // namespace game
