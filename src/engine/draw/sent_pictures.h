// Decodes pictures from other players or from the web. If the head of a file claims more pixels than a portrait can
// need, the file is refused before anything is unpacked.
#pragma once
#include "engine/draw/pixels.h"

namespace game {

inline constexpr int64_t kMostSentPixels = 2048 * 2048;  // for a GIF, of all its pictures together

Pixels decodeSentPicture(std::string_view bytes);  // otherwise like decodePicture

}  // namespace game
