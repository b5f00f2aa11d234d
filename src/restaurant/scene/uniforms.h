// Nobody meets her twin: girls of one name wear the house's uniform in different colours, unless she has been dressed.
#pragma once
#include "engine/core/core.h"

namespace game {

class MapLayer;
class SPaintNode;
struct StaffBean;

namespace Uniforms {

constexpr int kNextColour = 1000;  // from a skin to the same one in other colours; guests have them, too

int skinOf(const MapLayer& scene, const StaffBean& girl);  // in the colour of her place among those of her name
int unlikeOthers(const MapLayer& scene, int skin, const SPaintNode& wearer);  // or else in the one that fewest wear

}  // namespace Uniforms

}  // namespace game
