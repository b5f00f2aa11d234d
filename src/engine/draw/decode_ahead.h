// Pictures are decoded by other threads while the main thread goes on. One that none of them has begun when it is
// needed is decoded at once. Main thread only.
#pragma once
#include "engine/draw/pixels.h"
#include "engine/scene/values.h"

namespace game::DecodeAhead {

// As the graphics card takes it.
struct Sendable {
  Pixels pixels;  // of the seen part, with colours multiplied by alpha
  bool opaque = false;
  Rect seen;  // outside it all is transparent
};
Sendable sendable(Pixels pixels, int shrunk = 1);  // so many times, which `seen` goes by, too

void begin(std::string_view bytes);                   // one that will soon be loaded
void expect(std::string_view bytes, int shrunk = 1);  // one that was loaded and will soon be drawn
bool has(std::string_view bytes);                     // either of them
// Both wait for it if another thread is at it.
Pixels take(std::string_view bytes);
Sendable takeSendable(std::string_view bytes, int shrunk = 1);

void forget();                                        // those that were begun and never loaded
void forget(std::string_view bytes, int shrunk = 1);  // one that nobody will draw

}  // namespace game::DecodeAhead
