// How a panel that is no dialog comes and goes: it grows a little too far and fades in, and back again.
#pragma once
#include "engine/scene/node.h"

namespace game {

void popIn(Node* panel, std::function<void()> then);
void popOut(Node* panel, std::function<void()> then);  // from wherever it has got to

}  // namespace game
