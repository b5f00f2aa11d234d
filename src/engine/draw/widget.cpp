/*
 * Holds the size, pivot, colour and look of a widget and turns them into quads around its pivot
 * point. Setters that alter the quads set changed_; fill() resets it and writes the quads anew,
 * first by onFill(), then by the handlers in `filled`. emit() passes the stored quads to a batch
 * without writing them again.
 */
#include "engine/draw/widget.h"

#include "engine/draw/batch.h"

namespace game {

// ---- quads

void Geometry::quad(Rect area, Rect place, Colour colour) {
  // The three lists must grow in step, four entries a quad, with their corners in the same order.
  vertices.insert(vertices.end(),
                  {{area.x, area.y}, {area.x, area.top()}, {area.right(), area.top()}, {area.right(), area.y}});
  places.insert(places.end(),
                {{place.x, place.y}, {place.x, place.top()}, {place.right(), place.top()}, {place.right(), place.y}});
  colours.insert(colours.end(), 4, colour);
}

void Geometry::clear() {
  vertices.clear();
  places.clear();
  colours.clear();
}

// ---- widget: size, order, look

Widget::Widget() {
  static uint32_t made = 0;
  creation_ = ++made;
  drawn_ = Drawn::widget;
}

void Widget::copyFrom(const Component& source) {
  // Throws std::bad_cast if the source isn't a widget. creation_ and ready_ are left out, so a
  // copy keeps its own number and its own onInit state.
  const auto& from = dynamic_cast<const Widget&>(source);
  width_ = from.width_;
  height_ = from.height_;
  sized_ = from.sized_;
  depth_ = from.depth_;
  pivot_ = from.pivot_;
  colour_ = from.colour_;
  look_ = from.look_;
  touchContinue_ = from.touchContinue_;
  changed_ = true;
}

void Widget::setWidth(int width) {
  // Set even if the width stays the same: asking for the default 100 also counts as a chosen size.
  sized_ = true;
  if (width_ == width) return;
  width_ = width;
  changed_ = true;
}

void Widget::setHeight(int height) {
  sized_ = true;
  if (height_ == height) return;
  height_ = height;
  changed_ = true;
}

void Widget::setSize(int width, int height) {
  setWidth(width);
  setHeight(height);
}

void Widget::setDepth(int depth) { depth_ = depth; }

void Widget::setPivot(Pivot pivot) {
  if (pivot_ == pivot) return;
  pivot_ = pivot;
  changed_ = true;
}

Rect Widget::area() const {
  const float w = float(width()), h = float(height());
  // Relies on the order of Pivot. topRight is 2, so column 2 and row 0 give the lower left corner
  // (-w, -h).
  const int column = int(pivot_) % 3, row = int(pivot_) / 3;  // from the left, from the top
  return {-w * float(column) / 2, -h * float(2 - row) / 2, w, h};
}

void Widget::setColour(Colour colour) {
  if (colour_ == colour) return;
  colour_ = colour;
  changed_ = true;
}

void Widget::setAlpha(float alpha) { setColour({colour_.r, colour_.g, colour_.b, alpha}); }

float alphaAbove(const Node* node) {
  float alpha = 1;
  for (; node; node = node->parent())
    for (const Component* component : node->components()) {
      if (component->drawnAs() == Component::Drawn::panel) alpha *= static_cast<const Panel*>(component)->alpha();
      if (component->drawnAs() == Component::Drawn::widget) alpha *= static_cast<const Widget*>(component)->alpha();
    }
  return alpha;
}

float Widget::finalAlpha() const {
  // Starts at the parent, so other widgets on this node don't count, but its panels do. A parent
  // at 0.5 and an own alpha of 0.8 give 0.4.
  float alpha = alphaAbove(node->parent()) * colour_.a;
  for (const Component* component : node->components())
    if (component->drawnAs() == Drawn::panel) alpha *= static_cast<const Panel*>(component)->alpha();
  return alpha;
}

void Widget::setLook(Ref<Look> look) { look_ = look; }

void Widget::setShader(const std::string& name) {
  // Changes a copy, since other widgets may share the look.
  auto own = look_ ? look_->copy() : make<Look>();
  own->shader = name;
  setLook(own);
}

// ---- place on the screen

Panel* Widget::panel() const { return Panel::of(node.get()); }

bool Widget::onScreen() const {
  const Panel* above = panel();
  if (!above) return true;
  const ClipWindow window = above->window();
  return !window.empty() && window.touches(boundsOf(node->placing(), area()));
}

// ---- drawing

void Widget::fill() {
  // Reset first, so that a markChanged() during onFill() or in a handler isn't lost.
  changed_ = false;
  quads_.clear();
  onFill(quads_);
  filled(quads_);
}

void Widget::emit(Batch& batch) {
  if (quads_.vertices.empty() || !batch.setTexture(picture(), look_.get())) return;
  batch.quads(quads_);
}

}  // namespace game
