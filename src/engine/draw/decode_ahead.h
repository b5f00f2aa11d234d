// Decodes pictures on other threads before they are needed. If none of them has begun when a picture is needed, it is
// decoded at once. Call these functions on the main thread only.
#pragma once
#include "engine/draw/pixels.h"
#include "engine/scene/values.h"

namespace game::DecodeAhead {

// A decoded picture, ready for the graphics card.
struct Sendable {
  Pixels pixels;  // only the seen part, with colours multiplied by alpha
  bool opaque = false;
  Rect seen;  // everything outside is transparent
};
Sendable sendable(Pixels pixels, int shrunk = 1);  // `shrunk`: how many times smaller it becomes, `seen` included

void startDecoding(std::string_view bytes);  // starts decoding a picture that will soon be loaded
// Starts preparing a loaded picture that will soon be drawn.
void startPreparing(std::string_view bytes, int shrunk = 1);
bool has(std::string_view bytes);  // whether one of these was called for it
// The results of startDecoding() and startPreparing(). Both wait if another thread is still working on it.
Pixels takeDecoded(std::string_view bytes);
Sendable takeSendable(std::string_view bytes, int shrunk = 1);

void forget();                                        // drops pictures that were begun and never loaded
void forget(std::string_view bytes, int shrunk = 1);  // drops a picture that won't be drawn

}  // namespace game::DecodeAhead
