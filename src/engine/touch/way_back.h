// On each arrow and cross that leads out of a window. Two quick taps on them go back by two windows, but close none
// that has come since the first.
#pragma once
#include "engine/scene/node.h"

namespace game {

class WayBack : public Component {};

}  // namespace game
