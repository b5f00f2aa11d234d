// Opens and closes a panel that is no dialog. It grows slightly beyond its size while it fades in; closing is the
// reverse.
#pragma once
#include "engine/scene/node.h"

namespace game {

void popIn(Node* panel, std::function<void()> then);
void popOut(Node* panel, std::function<void()> then);  // also works if the panel isn't fully open yet

}  // namespace game
