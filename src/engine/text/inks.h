// Marks and styles name colours by meaning: red is short, green is enough. They are printed in the inks of this game.
#pragma once
#include "engine/scene/values.h"

namespace game {

// On paper, or lighter where letters have a dark rim, as on buttons and bars. Colours without an ink of their own stay.
Colour inked(Colour colour, bool onDarkRim);

}  // namespace game
