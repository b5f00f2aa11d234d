// For a map that fingers zoom.
#pragma once
#include "engine/scene/node.h"

namespace game {

// It rests at any scale, and each would need letters of its own: texts on it make do with those of a near one.
class ZoomedByHand : public Component {};

}  // namespace game
