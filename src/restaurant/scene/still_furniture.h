// While one of these exists, the comfort of the staff room is only computed once. Every resting girl asks for it in
// every tick, and it takes a loop over all furniture. No piece moves while ticks run, so the first result stays valid.
#pragma once
#include "player/own_formulas.h"

namespace game {

struct StillFurniture {
  StillFurniture() { FormulaHandle::holdRoom(true); }
  StillFurniture(const StillFurniture&) = delete;
  ~StillFurniture() { FormulaHandle::holdRoom(false); }
};

}  // namespace game
