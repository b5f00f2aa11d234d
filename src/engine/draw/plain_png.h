// Unpacking pictures is most of what a screen's first opening costs. The game's own are all of one plain kind, which
// this reads several times as fast as the library that knows every kind.
#pragma once
#include "engine/draw/pixels.h"

namespace game {

// 8 bits a channel, with or without alpha, not interlaced. Empty for any other file, and for a damaged or larger one.
Pixels decodePlainPng(std::string_view file, int64_t mostPixels = INT64_MAX);

}  // namespace game
