// The living restaurant.
#pragma once
#include "engine/core/core.h"

namespace game {

class CustomInterface;

namespace UIHelp {

CustomInterface* showCustomInterface(int tanrenwuid);  // "tanrenwuid": whose task pops up; -1 for none

}  // namespace UIHelp

// The staff room as the scene has it. The girls' rest depends on it.
namespace UpperFloor {

bool isThere();  // not on the cover, nor between two scenes
bool isBeingRearranged();
float coveredShare();
float bonusADay(int effect);  // of its furniture: `Furniture_EventDef::POWER_ADD` or `EXP_ADD`

}  // namespace UpperFloor

}  // namespace game
