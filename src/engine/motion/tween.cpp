#include "engine/motion/tween.h"

#include <algorithm>

#include "engine/draw/panel.h"
#include "engine/draw/widget.h"
#include "engine/scene/clock.h"

namespace game {

// ---- curve: cubic between the keys; the slope at a key is that of the line between its neighbours

static float slopeAt(const std::vector<Vec2>& keys, size_t i) {
  const Vec2 before = keys[i == 0 ? 0 : i - 1];
  const Vec2 behind = keys[std::min(i + 1, keys.size() - 1)];
  return behind.x > before.x ? (behind.y - before.y) / (behind.x - before.x) : 0;
}

float Curve::at(float time) const {
  if (keys.empty()) return time;
  if (time <= keys.front().x) return keys.front().y;
  if (time >= keys.back().x) return keys.back().y;
  size_t i = 0;
  while (time > keys[i + 1].x) ++i;
  const float width = keys[i + 1].x - keys[i].x;
  const float t = (time - keys[i].x) / width;
  const float t2 = t * t;
  const float t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * keys[i].y + (t3 - 2 * t2 + t) * width * slopeAt(keys, i) +
         (3 * t2 - 2 * t3) * keys[i + 1].y + (t3 - t2) * width * slopeAt(keys, i + 1);
}

// ---- tween

void Tween::reset() {
  progress_ = 0;
  resting_ = true;
  apply(curve.at(0));
}

void Tween::play() { run(1); }
void Tween::playBack() { run(-1); }

void Tween::run(int direction) {
  if (direction > 0 && resting_ && progress_ >= 1 && changedSinceEnd()) progress_ = 0;
  direction_ = direction;
  setEnabled(true);
}

void Tween::onMotion() {
  const float step = Clock::frameTime();
  if (resting_) {
    resting_ = false;
    waited_ = 0;
  }
  if (waited_ < delay) {
    waited_ += step;
    if (direction_ > 0 && progress_ <= 0) apply(curve.at(0));
    if (waited_ < delay) return;
  }
  progress_ += duration > 0 ? float(direction_) * step / duration : float(direction_) * 2;
  const bool over = progress_ < 0 || progress_ >= 1;
  if (over && repeat == Repeat::loop) progress_ -= std::floor(progress_);
  if (over && repeat == Repeat::pingPong) {
    direction_ = progress_ < 0 ? 1 : -1;
    progress_ = progress_ < 0 ? -progress_ : 2 - progress_;
  }
  progress_ = std::clamp(progress_, 0.0f, 1.0f);
  apply(curve.at(progress_));
  if (!over || repeat != Repeat::once) return;
  resting_ = true;
  setEnabled(false);  // before the call: a handler may start it again
  finished();
}

void Tween::copyFrom(const Component& source) {
  const auto& other = dynamic_cast<const Tween&>(source);
  duration = other.duration;
  delay = other.delay;
  curve = other.curve;
  repeat = other.repeat;
  whileHidden = other.whileHidden;
}

// ---- kinds

static Vec3 between(Vec3 from, Vec3 to, float factor) { return from + (to - from) * factor; }
static float between(float from, float to, float factor) { return from + (to - from) * factor; }
static int between(int from, int to, float factor) { return int(std::lround(between(float(from), float(to), factor))); }
static Colour between(Colour from, Colour to, float factor) {
  return {between(from.r, to.r, factor), between(from.g, to.g, factor), between(from.b, to.b, factor),
          between(from.a, to.a, factor)};
}

template <class Value>
void ValueTween<Value>::apply(float factor) {
  lastFrom_ = from;
  lastTo_ = to;
  setValue(between(from, to, factor));
}
template class ValueTween<Vec3>;
template class ValueTween<float>;
template class ValueTween<int>;
template class ValueTween<Colour>;

static Widget* widgetOf(const Component* component) {
  Widget* widget = component->node->get<Widget>();
  if (!widget) nullUsed(typeid(Widget));
  return widget;
}

Vec3 PositionTween::value() const { return node->position(); }
void PositionTween::setValue(Vec3 value) { node->setPosition(value); }
Vec3 ScaleTween::value() const { return node->scale(); }
void ScaleTween::setValue(Vec3 value) { node->setScale(value); }
Vec3 RotationTween::value() const { return node->rotation(); }
void RotationTween::setValue(Vec3 value) { node->setRotation(value); }
float AlphaTween::value() const {
  const Panel* panel = node->get<Panel>();
  return panel ? panel->alpha() : widgetOf(this)->alpha();
}
void AlphaTween::setValue(float value) {
  if (Panel* panel = node->get<Panel>())
    panel->setAlpha(value);
  else
    widgetOf(this)->setAlpha(value);
}
Colour ColourTween::value() const { return widgetOf(this)->colour(); }
void ColourTween::setValue(Colour value) { widgetOf(this)->setColour(value); }
int WidthTween::value() const { return widgetOf(this)->width(); }
void WidthTween::setValue(int value) { widgetOf(this)->setWidth(value); }

}  // namespace game
