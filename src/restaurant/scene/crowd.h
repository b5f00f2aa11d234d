// The areas of people and buttons on the screen, for bubbles and names that mustn't hide them or be hidden by them. In
// the screen's units.
#pragma once
#include <vector>

#include "engine/scene/values.h"

namespace game {

class MapLayer;

// `withoutWalkers`: without people who walk by, since they are only covered for a moment.
enum class HeadFilter { all, withoutWalkers };
std::vector<Rect> headsInSight(const MapLayer& scene, HeadFilter = HeadFilter::all);
std::vector<Rect> figuresInSight(const MapLayer& scene);
float shared(const Rect& one, const Rect& other);  // size of the area that lies in both

void lookForButtons();                      // finds buttons and bars; called once a frame
const std::vector<Rect>& buttonsInSight();  // as found by the last `lookForButtons`

}  // namespace game
