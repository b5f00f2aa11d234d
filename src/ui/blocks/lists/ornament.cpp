#include "ui/blocks/lists/ornament.h"

namespace game {

void placeOrnament(Sprite& ornament, const Panel& view, bool isVertical, float rowsLength) {
  constexpr float fromTheSide = 24;
  const Vec2 size = view.viewSize(), centre = view.clipOffset();
  const auto width = float(ornament.width()), height = float(ornament.height());
  ornament.node->setActive(rowsLength + (isVertical ? height : width) <= (isVertical ? size.y : size.x));
  const float x = isVertical ? 0 : (size.x - width) / 2 - fromTheSide;
  ornament.node->setPosition({centre.x + x, centre.y - size.y / 2});
}

}  // namespace game
