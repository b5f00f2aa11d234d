// Marks a node that the player zooms with two fingers, such as the map.
#pragma once
#include "engine/scene/node.h"

namespace game {

// It can stay at any scale, and each scale would need its own pictures of letters. So texts on it use those of a near
// scale.
class ZoomedByHand : public Component {};

}  // namespace game
