// Texts use plain colours with a meaning, e.g. red for too little and green for enough. On the screen these are
// replaced by matching colours of the game's own palette, its inks.
#pragma once
#include "engine/scene/values.h"

namespace game {

// Returns the ink for a colour: a dark one for paper, a lighter one for letters with a dark outline, as on buttons and
// bars. A colour that has no ink stays as it is.
Colour inked(Colour colour, bool onDarkRim);

}  // namespace game
