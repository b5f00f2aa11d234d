// Pictures that other players or the web have sent. Their head tells how large they are: one that claims more than a
// portrait can need is refused by it, before anything is unpacked.
#pragma once
#include "engine/draw/pixels.h"

namespace game {

inline constexpr int64_t kMostSentPixels = 2048 * 2048;  // of all pictures of a GIF together

Pixels decodeSentPicture(std::string_view bytes);  // else like decodePicture

}  // namespace game
