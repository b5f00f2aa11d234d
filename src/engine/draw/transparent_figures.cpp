/*
 * Draws figures solid into one shared batch and packs them in rows onto one sheet. A figure takes
 * begin(), drawing into the returned batch, then end(), which measures the new corners, reserves a
 * rectangle and moves the corners there. draw() renders the whole batch at once. clear() forgets
 * figures and places but keeps the sheet for reuse.
 */
#include "engine/draw/transparent_figures.h"

#include <cmath>

#include "engine/draw/window.h"

namespace game {

static ClipWindow withHardEdges(const ClipWindow& window) {  // the soft edges are applied when the pane is shown
  return {window.left, window.bottom, window.right, window.top};
}

Batch& TransparentFigures::begin(const Placing& placing, const ClipWindow& window) {
  if (!sheet_) {
    sheet_ = make<Target>(kWidth, kHeight);
    sheet_->begin();
  }
  first_ = solid_.vertices().size();
  solid_.beginNode(placing, 1, withHardEdges(window));
  return solid_;
}

bool TransparentFigures::findPlace(int width, int height) {
  // With right_ at 1900, a figure 200 pixels wide would end at 2100, past 2048, so it starts a new
  // row.
  if (right_ + width > kWidth) {
    y_ += std::exchange(rowHeight_, 0);
    right_ = 0;
  }
  if (width > kWidth || y_ + height > kHeight) return false;
  x_ = std::exchange(right_, right_ + width);
  rowHeight_ = std::max(rowHeight_, height);
  return true;
}

// The pane is aligned to whole pixels of the screen, so that the figure stays sharp.
std::optional<TransparentFigures::PlacedFigure> TransparentFigures::end() {
  const Rect seen = solid_.boundsFrom(first_);
  if (seen.width <= 0 || seen.height <= 0) return std::nullopt;
  const float pixels = Window::pixelsPerUnit();
  const Vec2 corner = Window::units() * -0.5f;
  const auto whole = [&](float from, float start) { return std::floor((from - start) * pixels) - 1; };
  const float left = whole(seen.x, corner.x), bottom = whole(seen.y, corner.y);
  // From 10.4 to 20.6 pixels, left is 9 and the width 19 - 9 + 3 = 13, which leaves a spare pixel
  // on both sides.
  const int width = int(whole(seen.right(), corner.x) - left) + 3;
  const int height = int(whole(seen.top(), corner.y) - bottom) + 3;

  isFull_ = !findPlace(width, height);
  const Vec2 at = corner + Vec2{left, bottom} * (1 / pixels);
  // The corners of a figure without a place stay in the batch, so they are moved far left of the
  // sheet. A smaller figure may still fit later, and its end() resets isFull_.
  const Vec2 place = isFull_ ? Vec2{-2 * kWidth, 0} : Vec2{float(x_), float(y_)};
  solid_.moveFrom(first_, place * (1 / pixels) - at);
  if (isFull_) return std::nullopt;
  return PlacedFigure{{at.x, at.y, float(width) / pixels, float(height) / pixels},
                      {place.x / kWidth, place.y / kHeight, float(width) / kWidth, float(height) / kHeight}};
}

void TransparentFigures::clear() {
  solid_.clear();
  x_ = y_ = right_ = rowHeight_ = 0;
  isFull_ = false;
}

void TransparentFigures::draw() {
  if (solid_.quadCount() == 0) return;
  solid_.upload();
  sheet_->begin();
  const Vec2 size = Vec2{kWidth, kHeight} * (1 / Window::pixelsPerUnit());
  solid_.draw(size * 0.5f, size);
}

}  // namespace game
