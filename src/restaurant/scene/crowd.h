// Where people are seen, for whatever must not hide them. In the screen's units.
#pragma once
#include <vector>

#include "engine/scene/values.h"

namespace game {

class MapLayer;

std::vector<Rect> headsInSight(const MapLayer& scene);

}  // namespace game
