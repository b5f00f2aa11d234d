// What a proofreader would mark on the screen as it is drawn now.
#pragma once
#include <string>
#include <vector>

#include "engine/scene/node.h"

namespace game {

// One line for each text that has a "{0}" left in it, is shrunk past reading, runs out of the screen or lies over
// another one, and for each text that a notice covers. Texts on the map, in banners, and below `roaming`, move about:
// they may leave the screen and cross.
std::vector<std::string> proofreadScreen(const std::vector<Node*>& roaming);

}  // namespace game
