// Decodes the game's own PNG files. They are all of one simple kind, which this reads several times as fast as the
// library that knows every kind. When a screen is first opened, most of the time goes into decoding pictures.
#pragma once
#include "engine/draw/pixels.h"

namespace game {

// 8 bits a channel, with or without alpha, not interlaced. Empty for any other file, and for a damaged or larger one.
Pixels decodePlainPng(std::string_view file, int64_t mostPixels = INT64_MAX);

}  // namespace game
