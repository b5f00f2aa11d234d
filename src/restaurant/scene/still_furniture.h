// Every resting girl asks in every tick how good the staff room is, and the answer takes a walk through all furniture.
// No piece moves while ticks run: as long as one of these lives, the first answer holds.
#pragma once
#include "model/girls/staff_formulas.h"

namespace game {

struct StillFurniture {
  StillFurniture() { FormulaHandle::holdRoom(true); }
  StillFurniture(const StillFurniture&) = delete;
  ~StillFurniture() { FormulaHandle::holdRoom(false); }
};

}  // namespace game
