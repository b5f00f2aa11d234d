// Finds faults in the texts on the screen, as it is drawn now.
#pragma once
#include <string>
#include <vector>

#include "engine/scene/node.h"

namespace game {

// Returns one line for each text that still has a "{0}", is too small to read, is cut off by the edge of the screen,
// lies over another text or is covered by a notice. Texts on the map, in banners and below `roaming` move, so they may
// leave the screen and cross others.
std::vector<std::string> proofreadScreen(const std::vector<Node*>& roaming);

}  // namespace game
