/*
 * Steps the blueprint level up within its table.
 */
#include "model/player/blocks/blueprints.h"

#include "defs/rows/restaurant.h"

namespace game {

// A level already above the last row's ID drops to it.
void GameDataBlueprintBlock::addLevel() { level = std::min(level + 1, BlueprintLimitDef::datas.last()->ID); }

}  // namespace game
