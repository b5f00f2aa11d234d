#include "staff/figure/layer_view.h"

#include <algorithm>

#include "engine/touch/touch.h"
#include "staff/figure/layer_model_proxy.h"

namespace game {

static constexpr float kFlickPixels = 100, kShake = 1.5f, kGazeSpeed = 7;

void LayerView::touchesBegan(Vec2 pixels) {
  start_ = pixels;
  touched_ = mayFlick_ = true;
  lookAt(pixels);
}

void LayerView::touchesMoved(Vec2 pixels) {
  if (!touched_) return;
  lookAt(pixels);
  if (!mayFlick_ || Touch::distance(pixels - start_) <= kFlickPixels) return;
  mayFlick_ = false;
  const Vec2 at = onCanvas(start_);
  model_.FlickEvent(at.x, at.y);
}

void LayerView::touchesEnded(Vec2 pixels) {
  if (!touched_) return;
  touched_ = false;
  const Vec2 at = onCanvas(pixels);
  model_.TapEvent(at.x, at.y);
}

void LayerView::update(Vec2 acceleration, float seconds) {
  if ((acceleration - acceleration_).length() > kShake) model_.ShakeEvent();
  acceleration_ = acceleration;
  if (!model_.hudongflag) touched_ = false;  // touchesEnded() isn't called once the character ignores touches
  drag_ = drag_ + ((touched_ ? target_ : Vec2{}) - drag_) * (1 - std::exp(-kGazeSpeed * seconds));
}

Vec2 LayerView::onCanvas(Vec2 pixels) const {
  const Node* node = model_.parent->node.get();
  return node->toLocal(Touch::toWorld(pixels, node)) * (2 / model_.GetBounds().width);
}

void LayerView::lookAt(Vec2 pixels) {
  const Vec2 way = onCanvas(pixels) - model_.hitArea("head1").value_or(Rect{}).centre();
  const float limit = std::abs(LayerModel::limitxy);
  target_ = {std::clamp(way.x, -limit, limit), std::clamp(way.y, -limit, limit)};
}

}  // namespace game
