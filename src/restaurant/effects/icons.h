// The small pictures that effects and drops show.
#pragma once
#include "anim/paint_node.h"

namespace game::EffectIcons {

constexpr int overAll = 1'000'010;  // the depth of what pops out of somebody
constexpr Vec2 tableTop{0, 65};

PaintNode* still(Node* parent, const std::string& file, int action, int frame);
// Of a row that the tables lack these show nothing, and the log is told.
PaintNode* dish(Node* parent, int dishId);
PaintNode* item(Node* parent, int type, int id);

}  // namespace game::EffectIcons
