// A girl wears four layers, each a skin of her model. A layer can only be put over the body: to change the hat, set the
// body again first.
#pragma once
#include "engine/core/core.h"

namespace game {

namespace Layers {

enum Number { body = 0, clothes = 2, hat = 3, glasses = 4 };  // the `layer` of the paint nodes

std::string skinName(int layer, int skinid);  // clothes and 7 make "Clo_07"; an unknown layer has no prefix
bool hasSlot(int layer, const std::string& slot);
void missBody(const std::string& skin, int layer);  // logs that the model has no such body

}  // namespace Layers

}  // namespace game
