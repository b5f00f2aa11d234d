// What all kinds of paint nodes share.
#pragma once
#include "engine/scene/node.h"

namespace game {

// At scale 1. `die` (father) is what the paint nodes call their parent.
void putUnder(Node& node, Node* die, Vec2 at = {});

// An outline is four copies of a drawing, shifted up (1), down, right and left (4); 0 is the drawing itself.
Vec2 outlineShift(int wzindex);

std::string loggedSignOfLife();  // "dll": a patch script shows that it has taken effect by saying something else

}  // namespace game
