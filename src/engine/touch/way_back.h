// Marks the arrows and crosses that close a window. Two quick taps on them can close two windows, but not one that has
// opened after the first tap.
#pragma once
#include "engine/scene/node.h"

namespace game {

class WayBack : public Component {};

}  // namespace game
