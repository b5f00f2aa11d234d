/*
 * Keeps a panel's settings and derives from them its place in the order, its alpha and its clip
 * window. Alpha and window depend on the nodes above, so they are worked out anew on each call by
 * walking up the tree.
 */
#include "engine/draw/panel.h"

#include <array>

#include "engine/draw/widget.h"
#include "engine/draw/window.h"

namespace game {

Panel::Panel() {
  // Numbers panels from 1 upwards. isAbove() uses this to decide between equal depths, so
  // copyFrom() leaves it alone.
  static uint32_t made = 0;
  creation_ = ++made;
  drawn_ = Drawn::panel;
}

void Panel::setDepth(int depth) { depth_ = depth; }
void Panel::setAlpha(float alpha) { alpha_ = alpha; }
void Panel::setClipping(bool on) { clipping_ = on; }
void Panel::setBaseRegion(Vec4 region) { baseRegion_ = region; }
void Panel::setClipOffset(Vec2 offset) { clipOffset_ = offset; }
void Panel::setSoftness(Vec2 softness) { softness_ = softness; }

void Panel::copyFrom(const Component& source) {
  const auto& from = dynamic_cast<const Panel&>(source);
  depth_ = from.depth_;
  alpha_ = from.alpha_;
  clipping_ = from.clipping_;
  baseRegion_ = from.baseRegion_;
  clipOffset_ = from.clipOffset_;
  softness_ = from.softness_;
}

Panel* Panel::of(const Node* node) {
  // Begins with the node itself, so a panel's own node yields that panel.
  for (; node; node = node->parent())
    for (Component* component : node->components())
      if (component->drawnAs() == Drawn::panel) return static_cast<Panel*>(component);
  return nullptr;
}

bool Panel::isAbove(const Panel& other) const {
  return depth_ != other.depth_ ? depth_ > other.depth_ : creation_ > other.creation_;
}

float Panel::finalAlpha() const { return alphaAbove(node->parent()) * alpha_; }

// ---- clip window

Vec2 Panel::viewSize() const { return clipping_ ? Vec2{baseRegion_.z, baseRegion_.w} : Window::units(); }

Rect Panel::clipRect() const {
  const Vec2 size = viewSize();
  // Base region {10, 0, 300, 200} with offset {0, 50} gives the rectangle from -140, -50 to 160,
  // 150.
  const Vec2 centre = clipping_ ? Vec2{baseRegion_.x, baseRegion_.y} + clipOffset_ : Vec2{};
  return {centre.x - size.x / 2, centre.y - size.y / 2, size.x, size.y};
}

ClipWindow Panel::ownWindow() const {
  if (!clipping_) return {};
  const Placing& placing = node->placing();
  // A mirrored panel has negative factors, but widths must stay positive.
  const Vec2 soft{softness_.x * std::abs(placing.a), softness_.y * std::abs(placing.d)};
  return ClipWindow::of(boundsOf(placing, clipRect()), soft);
}

ClipWindow Panel::window() const {
  // Searching from the node itself would find this panel again and never end.
  const Panel* above = node->parent() ? of(node->parent()) : nullptr;
  return above && !unclipped ? ownWindow().inside(above->window()) : ownWindow();
}

}  // namespace game
