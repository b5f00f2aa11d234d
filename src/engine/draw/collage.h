// Putting a picture together in memory, where there is no graphics card to draw it.
#pragma once
#include "engine/draw/pixels.h"

namespace game {

void paste(Pixels& onto, const Pixels& part, int left, int bottom);  // `onto` is opaque; what sticks out is cut off
Pixels resampled(const Pixels& pixels, int width, int height);       // each pixel the mean of those that it covers

}  // namespace game
