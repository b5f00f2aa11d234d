// What all kinds of paint nodes share.
#pragma once
#include "engine/scene/node.h"

namespace game {

// At scale 1.
void putUnder(Node& node, Node* parent, Vec2 at = {});

// An outline is four copies of a drawing, shifted up (1), down, right and left (4); 0 is the drawing itself.
Vec2 outlineShift(int place);

std::string loggedSignOfLife();  // "dll": a patch script shows that it has taken effect by saying something else

}  // namespace game
