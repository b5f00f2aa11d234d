// The rough shape of a picture, so that its transparent surroundings needn't be painted: furniture leaves half of its
// box empty.
#pragma once
#include "engine/draw/pixels.h"

namespace game {

struct Geometry;

class VisibleShape {
 public:
  VisibleShape() = default;  // the whole box
  explicit VisibleShape(const Pixels& picture);

  void fill(Geometry& quads, Rect area, Rect place, Colour colour) const;
  bool operator==(const VisibleShape&) const = default;

 private:
  struct Span {  // from left to right, as shares of the width
    float left = 1, right = 0;
    bool operator==(const Span&) const = default;
    bool isEmpty() const { return left >= right; }
    float width() const { return isEmpty() ? 0 : right - left; }
    Span with(Span other) const;
  };
  using Spans = std::vector<Span>;
  static Spans rowsOf(const Pixels& picture);
  static Spans levelsOf(const Spans& rows, int bands);
  static float share(const Spans& levels);

  // The picture is cut into bands of equal height. These are the spans at the borders of the bands, from the bottom up.
  // The edges between two borders are straight. Neighbouring bands share their corners, so that no gap opens when the
  // picture is turned. Empty for the whole box.
  Spans levels_;
};

}  // namespace game
