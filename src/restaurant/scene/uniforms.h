// Chooses the colours of uniforms, so that no two people look the same. Girls with the same name wear the uniform in
// different colours, unless the player has dressed them.
#pragma once
#include "engine/core/core.h"

namespace game {

class MapLayer;
class SPaintNode;
struct StaffBean;

namespace Uniforms {

// Difference between a skin and the same one in the next colour. Also for guests.
constexpr int kNextColour = 1000;

// Returns a girl's skin. Its colour depends on her index among the girls with the same name.
int skinOf(const MapLayer& scene, const StaffBean& girl);
// Returns the same skin in a colour that nobody wears, or else in the one that the fewest wear.
int unlikeOthers(const MapLayer& scene, int skin, const SPaintNode& wearer);

}  // namespace Uniforms

}  // namespace game
