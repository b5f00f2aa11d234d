#include "engine/touch/buttons.h"

#include <algorithm>

#include "engine/touch/input.h"
#include "engine/touch/touch.h"

namespace game {

// ---- button

void Button::onCreate() {
  touch(node.get()).look.add(this, &Button::showPressed);
  const Sprite* sprite = node->get<Sprite>();
  if (normal.empty() && sprite) normal = sprite->sprite();
  if (!enabled()) showSwitch();
}
void Button::onShow() { showSprite(normal); }
void Button::setEnabled(bool enabled) {
  if (enabled == this->enabled()) return;
  Component::setEnabled(enabled);
  showSwitch();
}
void Button::showSwitch() {
  if (!enabled()) Touch::release(node.get());
  touch(node.get()).ignoresTouches = !enabled();
  showSprite(enabled() ? normal : disabled);
}
void Button::showPressed(Node*, bool down) {
  if (enabled()) showSprite(down ? pressed : normal);  // its own click may have disabled it before the finger is lifted
}
void Button::setSprite(const std::string& sprite) {
  normal = sprite;
  showSprite(sprite);
}
void Button::showSprite(const std::string& wanted) {
  if (Sprite* sprite = node->get<Sprite>(); sprite && !wanted.empty()) sprite->setSprite(wanted);
}

// ---- toggle

static std::vector<Toggle*>& toggles() {
  static auto* all = new std::vector<Toggle*>;
  return *all;
}
static Ptr<Toggle> currentToggle;
Toggle* Toggle::current() { return currentToggle.get(); }

void Toggle::onCreate() {
  toggles().push_back(this);
  touch(node.get()).tapped.add(this, &Toggle::tapped);
  showMark();
}
Toggle::~Toggle() { std::erase(toggles(), this); }
void Toggle::onStart() {
  begun_ = true;
  showMark();
  if (value_) report();
}
void Toggle::copyFrom(const Component& source) { value_ = dynamic_cast<const Toggle&>(source).value_; }

void Toggle::tapped(Node*) {
  if (!value_ || group == 0) setValue(!value_);  // a tap can't switch off the selected toggle of a group
}

void Toggle::setValue(bool on) {
  if (value_ == on) return;
  if (on && group != 0) {
    const auto all = toggles();
    for (Toggle* other : all)
      if (other != this && other->group == group && other->value_ && other->shown() && other->node->activeInScene())
        other->setValue(false);
  }
  value_ = on;
  showMark();
  if (begun_) report();
}

void Toggle::report() {
  const Ptr<Toggle> before = std::exchange(currentToggle, this);
  change();
  currentToggle = before;
}
void Toggle::showMark() {
  if (mark) mark->setActive(value_);
}

// ---- slider

void Slider::onCreate() {
  touch(node.get()).press.add(this, &Slider::press);
  touch(node.get()).drag.add(this, &Slider::follow);
  showFill();
}
void Slider::onStart() {
  begun_ = true;
  change();
}
void Slider::copyFrom(const Component& source) { value_ = dynamic_cast<const Slider&>(source).value_; }

void Slider::setValue(float value) {
  value = std::clamp(value, 0.0f, 1.0f);
  if (value_ == value) return;
  value_ = value;
  showFill();
  if (begun_) change();
}
void Slider::showFill() {
  if (fill) fill->setAmount(value_);
}
void Slider::press(Node*, bool down) {
  if (down) follow(nullptr, {});
}
void Slider::follow(Node*, Vec2) {
  const Widget* widget = node->get<Widget>();
  if (!widget || widget->width() == 0) return;
  const Vec2 finger = node->toLocal(Touch::toWorld(Input::lastTouch(), node.get()));
  setValue((finger.x - widget->area().x) / float(widget->width()));
}

// ---- grid

void Grid::layout() {
  std::vector<Node*> shown;
  for (Node* child : node->children())
    if (child->active()) shown.push_back(child);
  const int count = int(shown.size());
  const int columns = perLine > 0 ? perLine : std::max(count, 1);
  const int lines = (count + columns - 1) / columns;
  const Vec2 middle = centred ? Vec2{float(std::min(columns, count) - 1) / 2, float(lines - 1) / 2} : Vec2{};
  for (int i = 0; i < count; ++i) {
    const Vec2 cell{float(i % columns) - middle.x, float(i / columns) - middle.y};
    shown[size_t(i)]->setPosition({cell.x * cellWidth, -cell.y * cellHeight, shown[size_t(i)]->position().z});
  }
}

}  // namespace game
