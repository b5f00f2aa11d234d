// Marks the root of a window that closes once its request has succeeded. With a slow connection the player may open it
// again before the reply, and confirm the same once more. By then he has got it, and a message says so (see
// `net_sender.cpp`).
#pragma once
#include "engine/scene/node.h"

namespace game {

struct AsksOnce : Component {};

}  // namespace game
