#pragma once
#include "engine/scene/node.h"

namespace game {

// On what stands on a window's title. UIHelp hides it where it would lie on another window.
class WindowOrnament : public Component {};

}  // namespace game
