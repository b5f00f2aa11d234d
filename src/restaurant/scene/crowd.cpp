#include "restaurant/scene/crowd.h"

#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// Heads are a little smaller than this with their hair.
static Rect headOver(const Node& feet, float height) {
  constexpr float kWide = 64, kHigh = 62;
  const Placing& placing = feet.placing();
  const Vec2 middle = placing({0, height});
  const float zoom = std::abs(placing.d);
  return {middle.x - kWide / 2 * zoom, middle.y - kHigh / 2 * zoom, kWide * zoom, kHigh * zoom};
}

// Who sits is drawn by the seat.
std::vector<Rect> headsInSight(const MapLayer& scene) {
  constexpr float kStanding = 118, kSitting = 103;
  std::vector<Rect> heads;
  for (const Ptr<People>& person : scene.pplist)
    if (person->node->activeInScene() && !person->sitflag) heads.push_back(headOver(*person->node, kStanding));
  for (const Ptr<JiaJu>& seat : scene.jjlist)
    if (Bubble::isShown(seat->renpaintnode) && seat->node->activeInScene())
      heads.push_back(headOver(*seat->renpaintnode->node, kSitting));
  return heads;
}

}  // namespace game
