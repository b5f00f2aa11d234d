// Marks the root of a window that closes once its request has succeeded. With a slow connection the player may open the
// window again before the reply, and confirm the same once more. If the first request has succeeded by then, the second
// one isn't sent, and a message says why (see `net_sender.cpp`).
#pragma once
#include "engine/scene/node.h"

namespace game {

struct ClosesAfterSuccess : Component {};

}  // namespace game
