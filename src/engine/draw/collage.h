// Puts a picture together in memory, where there is no graphics card to draw it.
#pragma once
#include <vector>

#include "engine/draw/pixels.h"

namespace game {

Pixels resampled(const Pixels& pixels, int width, int height);  // each pixel is the mean of those that it covers

// Pictures on an opaque ground, which is stretched to width x height.
struct Collage {
  struct Part {
    const Pixels* picture;
    int left, bottom;  // what sticks out is cut off
  };
  const Pixels& ground;
  int width, height;
  std::vector<Part> parts;  // later ones over earlier ones

  Pixels shrunkTo(int shownWidth, int shownHeight) const;  // on several threads
};

}  // namespace game
