// While one of these exists, the comfort of the staff room is only computed once. Every resting girl asks for it in
// every tick, and it takes a loop over all furniture. No piece moves while ticks run, so the first result stays valid.
#pragma once
#include "player/own_formulas.h"

namespace game {

struct CachedComfort {
  CachedComfort() { FormulaHandle::cacheRoomValues(true); }
  CachedComfort(const CachedComfort&) = delete;
  ~CachedComfort() { FormulaHandle::cacheRoomValues(false); }
};

}  // namespace game
