// A line of text as a picture of its own, made without a window.
#pragma once
#include "engine/draw/pixels.h"

namespace game {

// In the middle of a transparent picture, as large as fits but at most `size` pixels. Emoji leave a gap.
Pixels lettering(std::string_view text, int width, int height, int size, Pixel ink);

}  // namespace game
