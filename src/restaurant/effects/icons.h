// The small pictures that effects and dropped things show.
#pragma once
#include "anim/paint_node.h"

namespace game::EffectIcons {

// The depth of rewards and dropped things, which are drawn over everything else on the map.
constexpr int overAll = 1'000'010;
constexpr Vec2 tableTop{0, 65};

PaintNode* still(Node* parent, const std::string& file, int action, int frame);
// If the tables have no such row, these log that and return an empty icon.
PaintNode* dish(Node* parent, int dishId);
PaintNode* item(Node* parent, int type, int id);

}  // namespace game::EffectIcons
