// Helpers for all kinds of paint nodes.
#pragma once
#include "engine/scene/node.h"

namespace game {

// Puts a node under a parent, with scale 1.
void putUnder(Node& node, Node* parent, Vec2 at = {});

// Returns how far a copy is shifted. An outline is four copies of a drawing, shifted up (1), down, right and left (4);
// 0 is the drawing itself.
Vec2 outlineShift(int place);

// Returns "dll". A patch script can replace the function by one that returns another text, to show that the patch
// works.
std::string logPatchMark();

}  // namespace game
