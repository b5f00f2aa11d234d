// The faint picture that fills the end of a short list, such as the template "Unit/FaintSweets". It belongs below the
// list's scroll view. In a horizontal list it is in the lower right corner.
#pragma once
#include "engine/draw/panel.h"
#include "engine/draw/picture.h"

namespace game {

// Hides the ornament if the rows would cover it. `rowsLength` is the length of all rows together.
void placeOrnament(Sprite& ornament, const Panel& view, bool isVertical, float rowsLength);

}  // namespace game
