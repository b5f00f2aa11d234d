#include "ui/blocks/buttons/count_stepper.h"

#include <algorithm>

#include "api/feedback.h"
#include "device/jni_handler.h"
#include "device/sound_eventer.h"
#include "engine/scene/clock.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "text/names/general.h"

namespace game {

static constexpr int kSpeedUpEvery = 400;  // ms of holding, after which the step grows
static constexpr int kLargestHeldStep = 100;
static constexpr int kTypedDigits = 10;

// ---- repeating while a button is held down

void HoldToRepeat::onCreate() {
  touch(node.get()).press.add(this, [this](Node*, bool down) {
    isHeld_ = down;
    pressTime_ = Clock::now();
  });
}

void HoldToRepeat::onFrame() {
  constexpr int delay = 300;  // ms until it begins to repeat
  const int64_t held = Clock::now() - pressTime_;
  if (!isHeld_ || held <= delay) return;
  if (!repeat.empty()) return repeat(int(held));
  Touch::countAsHold(node.get());
  touch(node.get()).click(node.get());
}

// ---- the stepper

void CountStepper::onCreate() {
  bind(add, &CountStepper::stepUp, &addTapped);
  bind(reduce, &CountStepper::stepDown, &reduceTapped);
  bind(min, &CountStepper::toLeast);
  bind(max, &CountStepper::toMost, &maxTapped);
  if (field) touch(field.get()).click.add(this, [this](Node*) { askForCount(); });
  add->ensure<HoldToRepeat>()->repeat.add(this, [this](int heldMs) { hold(1, heldMs); });
  reduce->ensure<HoldToRepeat>()->repeat.add(this, [this](int heldMs) { hold(-1, heldMs); });
  show();
}

void CountStepper::bind(const Ptr<Node>& button, void (CountStepper::*tap)(),
                        const std::function<void(Node*)>* instead) {
  if (!button) return;
  touch(button.get()).click.add(this, [=, this](Node* clicked) {
    if (instead && *instead)
      (*instead)(clicked);
    else
      (this->*tap)();
  });
  SoundEventer::add_But_ClickSound(button.get());
}

void CountStepper::setRange(int newLeast, int newMost) {
  least = newLeast;
  most = newMost;
  show();
}

void CountStepper::setValue(int value) {
  value_ = value;
  show();
}

void CountStepper::stepUp() {
  const bool tooMuch = int64_t(value_) + step > most;
  moveBy(step);
  if (tooMuch) overMost();
}
void CountStepper::stepDown() { moveBy(-step); }

void CountStepper::hold(int direction, int heldMs) {
  const int64_t grown = std::clamp<int64_t>(int64_t(heldMs / kSpeedUpEvery) * step, 1, kLargestHeldStep);
  const int64_t way = speedsUp ? grown : step;
  const int before = value_;
  moveBy(direction * way);
  // A slow tap must still count if holding has done less than a tap would: a price that moves by 100 at each tap moves
  // by 1 at first, and at the highest value a tap explains why it doesn't rise.
  if (way >= step && value_ != before) Touch::countAsHold((direction > 0 ? add : reduce).get());
}

void CountStepper::moveBy(int64_t way) {
  if (least <= most) choose(int(std::clamp<int64_t>(value_ + way, least, most)));
}

void CountStepper::askForCount() {
  JniHandler::getInstance()->editField("", kTypedDigits, [stepper = Ptr(this)](const std::string& text) {
    if (stepper) stepper->takeTyped(text);
  });
}

void CountStepper::takeTyped(const std::string& text) {
  if (text.empty()) return;
  int typed = 0;
  try {
    typed = parseInt(text);
  } catch (const Failure&) {
    return UIHelp::showToast(textOf(GeneralText::invalidInput));
  }
  choose(std::max(std::min(typed, most), 0));
}

void CountStepper::choose(int value) {
  if (most < least) return;
  setValue(value);
  changed(value_);
}

void showStep(Sprite& button, bool goes) { button.setSprite(goes ? "small_paper" : "small_grey"); }

void CountStepper::show() {
  if (add) showStep(*add->get<Sprite>(), value_ < most);
  if (reduce) showStep(*reduce->get<Sprite>(), value_ > least);
  if (label) label->setText(prefix + std::to_string(value_) + (showsMost ? "/" + std::to_string(most) : ""));
}

}  // namespace game
