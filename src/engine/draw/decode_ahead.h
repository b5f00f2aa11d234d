// Large pictures that will soon be asked for are decoded side by side, on other threads. Main thread only.
#pragma once
#include "engine/draw/pixels.h"

namespace game::DecodeAhead {

void begin(std::string bytes);
bool has(std::string_view bytes);     // those that were begun
Pixels take(std::string_view bytes);  // like decodePicture; waits for them if they are under way
void forget();                        // those that nobody came for

}  // namespace game::DecodeAhead
