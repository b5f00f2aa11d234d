// Draws a line of text into a picture, without a window.
#pragma once
#include "engine/draw/pixels.h"

namespace game {

// The text is in the middle of a transparent picture. Its font size is as large as fits, but at most `size` pixels.
// Emoji are left blank.
Pixels lettering(std::string_view text, int width, int height, int size, Pixel ink);

}  // namespace game
