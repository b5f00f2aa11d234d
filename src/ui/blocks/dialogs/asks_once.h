// On the root of a window that closes once it has got what it asks for. Over a slow line he may open it anew before
// that, and say yes to the same again: he has got it by then, and is told so (`net_sender.cpp`).
#pragma once
#include "engine/scene/node.h"

namespace game {

struct AsksOnce : Component {};

}  // namespace game
