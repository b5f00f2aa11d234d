// The part of the screen where something may be drawn, with edges that fade inwards.
#pragma once
#include <algorithm>

#include "engine/scene/values.h"

namespace game {

struct ClipWindow {
  float left = -1e9f, bottom = -1e9f, right = 1e9f, top = 1e9f;
  float fadeLeft = 0, fadeBottom = 0, fadeRight = 0, fadeTop = 0;  // widths of the soft edges

  static ClipWindow of(const Rect& rect, Vec2 softness = {}) {
    return {rect.x, rect.y, rect.right(), rect.top(), softness.x, softness.y, softness.x, softness.y};
  }
  bool empty() const { return left >= right || bottom >= top; }
  bool touches(const Rect& r) const { return r.x < right && r.right() > left && r.y < top && r.top() > bottom; }
  bool contains(Vec2 p) const { return p.x >= left && p.x <= right && p.y >= bottom && p.y <= top; }

  // The intersection of two windows. Each edge keeps the softness of the window that it comes from.
  ClipWindow inside(const ClipWindow& outer) const {
    ClipWindow both = *this;
    if (outer.left > left) {
      both.left = outer.left;
      both.fadeLeft = outer.fadeLeft;
    }
    if (outer.bottom > bottom) {
      both.bottom = outer.bottom;
      both.fadeBottom = outer.fadeBottom;
    }
    if (outer.right < right) {
      both.right = outer.right;
      both.fadeRight = outer.fadeRight;
    }
    if (outer.top < top) {
      both.top = outer.top;
      both.fadeTop = outer.fadeTop;
    }
    return both;
  }
  bool operator==(const ClipWindow&) const = default;
};

// The smallest upright rectangle around `r` once `placing` has moved and turned it.
inline Rect boundsOf(const Placing& placing, const Rect& r) {
  const Vec2 a = placing({r.x, r.y}), b = placing({r.right(), r.y}), c = placing({r.x, r.top()}),
             d = placing({r.right(), r.top()});
  const float left = std::min({a.x, b.x, c.x, d.x}), bottom = std::min({a.y, b.y, c.y, d.y});
  return {left, bottom, std::max({a.x, b.x, c.x, d.x}) - left, std::max({a.y, b.y, c.y, d.y}) - bottom};
}

}  // namespace game
