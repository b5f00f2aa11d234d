// The living restaurant.
#pragma once
#include "engine/core/core.h"

namespace game {

class CustomInterface;

namespace UIHelp {

CustomInterface* showCustomInterface(int tanrenwuid);  // "tanrenwuid": whose task pops up; -1 for none

}  // namespace UIHelp

}  // namespace game
