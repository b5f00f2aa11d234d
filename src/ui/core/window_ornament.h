#pragma once
#include "engine/scene/node.h"

namespace game {

// Marks an ornament on a window's title. UIHelp hides it where it would cover another window.
class WindowOrnament : public Component {};

}  // namespace game
