#include "ui/core/ui_loading.h"

#include <cmath>
#include <numbers>

#include "api/connection.h"
#include "engine/scene/clock.h"
#include "engine/text/label.h"
#include "engine/touch/taps.h"
#include "engine/touch/touch.h"
#include "text/names/general.h"
#include "ui/core/ui_feedback.h"

namespace game {

static constexpr int kCancelTime = 5000;
static constexpr int kRingDots = 12;
static constexpr float kRingRadius = 40;
static constexpr float kSpinnerStep = 25.714f;  // degrees

void UILoading::onCreate() {
  instance = this;
  bg_ = node->child<Widget>("BG");
  rolls_ = node->child("Rolls");
  text_ = node->child<Label>("Label");
  spinner_ = node->child("Texture");
  for (int i = 0; i < kRingDots; ++i) ring_.push_back(addChild(rolls_.get(), spinner_.get()));
  touch(bg_->node.get()).click.add(this, &UILoading::cancel);
  // So the tap that has sent the request stays the last one, and the next tap on the same button counts sooner.
  touch(bg_->node.get()).ignoresTouches = true;
  Touch::keepPressed();
}

void UILoading::onDestroy() {
  Touch::releaseLook();
  Taps::screenChanged();
}

void UILoading::setContent(const std::string& text, int64_t delay, int64_t last, bool cancellable, bool keepOpen) {
  content = text;
  delayTime = delay;
  lastTime = last;
  couldCancel = cancellable;
  notAllowClose = keepOpen;
  visibleTime = 0;
  text_->setText(text);
  if (delay > 0) showSign(false);
}

// The sign's background takes all touches, even while the sign is invisible.
void UILoading::showSign(bool shown) {
  bg_->setAlpha(shown ? 100 / 255.0f : 0.01f);
  rolls_->setActive(shown);
  text_->node->setActive(shown);
}

void UILoading::onFrame() {
  visibleTime += Clock::frameTime() * 1000;
  turnRing();
  if (visibleTime > double(delayTime)) showSign(true);
  turnSpinner();
  if (canBeCancelled()) {
    text_->setText(content + "   " + textOf(BusyText::tapToCancel));
    touch(bg_->node.get()).ignoresTouches = false;
  }
  if (visibleTime <= double(lastTime)) return;
  // While there is a connection, the reply will still arrive. A message about a failure would make the player repeat
  // the request, and it would be done twice.
  UIHelp::showToast(NetSender::isLinkLost() ? textOf(GeneralText::linkFailed) : "网络有点慢，还在等待答复，请稍候。");
  UIHelp::hideLoading();
}

// Turns one step every eight frames. Each dot is smaller than the one before it.
void UILoading::turnRing() {
  if (ringFrame_ == 0) {
    startAngle_ += 360 / kRingDots;
    for (int i = 0; i < kRingDots; ++i) {
      const float angle = float(startAngle_ + 360 / kRingDots * i) * std::numbers::pi_v<float> / 180;
      const float scale = 1 - 0.06f * float(i + 5);
      ring_[size_t(i)]->setPosition({kRingRadius * std::cos(angle), kRingRadius * std::sin(angle)});
      ring_[size_t(i)]->setScale({scale, scale, 1});
    }
  }
  ringFrame_ = ringFrame_ >= 7 ? 0 : ringFrame_ + 1;
}

void UILoading::turnSpinner() {
  if (spinnerFrame_ >= 10) {
    spinner_->setRotation({0, 0, spinner_->rotation().z - kSpinnerStep});
    spinnerFrame_ = 0;
  }
  ++spinnerFrame_;
}

bool UILoading::canBeCancelled() const { return couldCancel && visibleTime > kCancelTime; }
void UILoading::cancel(Node*) {
  if (canBeCancelled()) UIHelp::hideLoading();
}

void UILoading::closeDialog() {
  instance = nullptr;
  destroyNow(node.get());
}

}  // namespace game
