// The area in which a tap hits an actor.
#include "api/teaching.h"
#include "restaurant/actors/role.h"
#include "text/ct_tools.h"

namespace game {

void Role::resetbian() {
  const Vec3 alongX{60, -30, 0}, alongY{60, 30, 0}, up{0, height, 0};
  const Vec3 left{-60, 0, 0};
  const Vec3 near = left + alongX * cellwhou, far = left + alongY * std::abs(cellhhou);
  const Vec3 right = near + far - left;
  bianlist1 = {left, near, right, far};
  bianlist = {left, near, right, right + up, far + up, left + up};

  // A thin piece that is turned sideways stands at the other edge of its cells.
  const bool thin = cellwhou != float(cellw) || cellhhou != float(cellh);
  if (!thin || !isTurned(fx)) return;
  const Vec3 shift = cellhhou < 0 ? alongY * (cellhhou + float(cellh)) : alongX * (float(cellw) - cellwhou);
  for (Vec3& corner : bianlist) corner = corner + shift;
}

template <size_t corners>
static bool isInOutline(Vec2 point, const std::array<Vec3, corners>& outline) {
  Array<Vec3> polygon;
  polygon.raw().assign(outline.begin(), outline.end());
  return CTTools::isinside(point, polygon);
}

bool Role::containspoint(Vec3 worldPoint) const { return node->active() && containspoint2(worldPoint); }

bool Role::containspoint1(Vec3 worldPoint) const {
  return node->active() && isInOutline(node->toLocal({worldPoint.x, worldPoint.y}), bianlist1);
}

// While a tutorial points at an actor, only that one can be hit, and taps near it count, too.
bool Role::containspoint2(Vec3 worldPoint) const {
  constexpr float reachInLessons = 250;
  const Vec2 point = node->toLocal({worldPoint.x, worldPoint.y});
  if (Teaching::teachshitubackkind == 0) return isInOutline(point, bianlist);
  return Teaching::nowobj == node && std::hypot(point.x, point.y) < reachInLessons;
}

}  // namespace game
