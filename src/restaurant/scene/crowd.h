// Where people and buttons are seen, for whatever must not hide them or be hidden. In the screen's units.
#pragma once
#include <vector>

#include "engine/scene/values.h"

namespace game {

class MapLayer;

enum class Whose { all, thoseWhoStay };  // whoever walks by is covered for a moment only
std::vector<Rect> headsInSight(const MapLayer& scene, Whose = Whose::all);
std::vector<Rect> figuresInSight(const MapLayer& scene);
float shared(const Rect& one, const Rect& other);  // the area that lies in both

void lookForButtons();                      // and bars; once a frame
const std::vector<Rect>& buttonsInSight();  // as of the last look

}  // namespace game
