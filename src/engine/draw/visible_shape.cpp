#include "engine/draw/visible_shape.h"

#include <algorithm>

#include "engine/draw/widget.h"

namespace game {

VisibleShape::Span VisibleShape::Span::with(Span other) const {
  return {std::min(left, other.left), std::max(right, other.right)};
}

// The visible part of each row, one pixel wider on both sides: smoothing mixes each pixel with its neighbours.
VisibleShape::Spans VisibleShape::rowsOf(const Pixels& picture) {
  const int width = picture.width;
  Spans rows(size_t(picture.height));
  for (int y = 0; y < picture.height; ++y) {
    const Pixels::Stretch seen = picture.seenIn(y);
    if (seen.isEmpty()) continue;
    rows[size_t(y)] = {float(std::max(seen.begin - 1, 0)) / float(width),
                       float(std::min(seen.end + 1, width)) / float(width)};
  }
  return rows;
}

// The spans at the borders of the bands. Each is as wide as the bands on both sides of it, so the straight edges
// between two borders cut off nothing that is visible.
VisibleShape::Spans VisibleShape::levelsOf(const Spans& rows, int bands) {
  const int height = int(rows.size());
  Spans levels(size_t(bands) + 1);
  for (int band = 0; band < bands; ++band) {
    const int first = std::max(height * band / bands - 1, 0);
    const int end = std::min(height * (band + 1) / bands + 2, height);
    Span seen;
    for (int row = first; row < end; ++row) seen = seen.with(rows[size_t(row)]);
    for (Span* level : {&levels[size_t(band)], &levels[size_t(band) + 1]}) *level = level->with(seen);
  }
  return levels;
}

// The share of the picture's box that the outline covers.
float VisibleShape::share(const Spans& levels) {
  float sum = 0;
  for (size_t i = 1; i < levels.size(); ++i) sum += levels[i - 1].width() + levels[i].width();
  return sum / 2 / float(levels.size() - 1);
}

VisibleShape::VisibleShape(const Pixels& picture) {
  constexpr int kMostBands = 8;
  constexpr float kQuad = 600;  // painting this many pixels takes as long as one more quad
  const Spans rows = rowsOf(picture);
  const float box = float(picture.width) * float(picture.height);
  float least = box + kQuad;
  for (int bands = 2; bands <= std::min(kMostBands, picture.height); ++bands) {
    const Spans levels = levelsOf(rows, bands);
    const float cost = share(levels) * box + float(bands) * kQuad;
    if (cost >= least) continue;
    least = cost;
    levels_ = levels;
  }
}

void VisibleShape::fill(Geometry& quads, Rect area, Rect place, Colour colour) const {
  if (levels_.empty()) return quads.quad(area, place, colour);
  const float bands = float(levels_.size() - 1);
  for (size_t i = 1; i < levels_.size(); ++i) {
    const Span &lower = levels_[i - 1], &upper = levels_[i];
    if (lower.isEmpty() || upper.isEmpty()) continue;  // then the band between them is empty, too
    const float bottom = float(i - 1) / bands;
    const float top = float(i) / bands;
    for (const Vec2 corner : {Vec2{lower.left, bottom}, {upper.left, top}, {upper.right, top}, {lower.right, bottom}}) {
      quads.vertices.push_back({area.x + corner.x * area.width, area.y + corner.y * area.height});
      quads.places.push_back({place.x + corner.x * place.width, place.y + corner.y * place.height});
      quads.colours.push_back(colour);
    }
  }
}

}  // namespace game
