#include "ui/blocks/dialogs/hint_bubble.h"

#include "engine/draw/picture.h"
#include "engine/motion/tween.h"
#include "engine/scene/clock.h"
#include "engine/scene/routine.h"
#include "engine/text/label.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr float kBubbleFades = 0.3f, kBubbleWaits = 0.3f;  // seconds

static int64_t timeToRead(const std::string& text) {
  constexpr int64_t toFindIt = 1000, eachCharacter = 100;
  return toFindIt + length16(text) * eachCharacter;
}

void HintBubble::onCreate() {
  panel = node->get<Panel>();
  tweenAlpha = node->get<AlphaTween>();
  bg = node->child<Sprite>("BG");
  Arrow = node->child<Sprite>("Arrow");
  label_Title = node->child<Label>("LabelTitle");
  label_Content = node->child<Label>("LabelContent");
}

void HintBubble::onStart() {
  UIUntils::setLabelEffect(label_Title.get(), 1, 28);
  UIUntils::setLabelEffect(label_Content.get(), 13, LabelFit::shrink);
  label_Content->setFontSize(28);
}

void HintBubble::setTexts(const std::string& title, const std::string& content) {
  label_Title->setText(title);
  label_Content->setText(content);
}

void HintBubble::pointAt(Vec2 icon, float x, bool fromBelow) {
  constexpr float distance = 150;
  const float side = fromBelow ? -1 : 1;
  bg->node->setScale({1, side, 1});
  Arrow->node->setScale({1, side, 1});
  const Vec3 arrow = Arrow->node->position();
  Arrow->node->setPosition({arrow.x + icon.x - x, -side * std::abs(arrow.y)});
  node->setPosition({x, icon.y + side * distance});
}

// ---- fading in and out

void HintBubble::resetTween(Node* icon) {
  tweenAlpha->from = 0;
  tweenAlpha->to = 1;
  tweenAlpha->delay = kBubbleWaits;
  tweenAlpha->duration = kBubbleFades;
  tweenAlpha->finished.set(this, [this] {
    isTimeOut = true;
    readAt_ = Clock::now() + timeToRead(label_Content->text());
    if (isClickClose) closeDialogSelf(false);
  });
  tweenAlpha->reset();
  tweenAlpha->play();

  // The player may lift the finger as soon as the bubble appears, which must not count as a tap.
  constexpr double reaction = 0.2;  // seconds
  after(this, kBubbleWaits + reaction, [this, icon = Ptr(icon)] {
    if (!isClickClose) Touch::countAsHold(icon.get());
  });
}

void HintBubble::fingerLeft() {
  if (!node->activeInScene()) return;
  isClickClose = true;
  const bool scrolls = Input::held() && !Input::up();  // the player is scrolling, and the icon was only in the way
  if (isTimeOut || scrolls) closeDialogSelf(scrolls || Clock::now() >= readAt_);
}

void HintBubble::covered(const DialogBehaviour&) {
  UIHelp::removeNotification(this, /*isImClose=*/true, /*isExceptCallback=*/false);
}

void HintBubble::closeDialogSelf(bool isSpeedClose) {
  isClosed = true;
  tweenAlpha->delay = isSpeedClose ? 0 : float(readAt_ - Clock::now()) / 1000;
  tweenAlpha->finished.set(this, [this] { UIHelp::removeNotification(this); });
  tweenAlpha->playBack();
}

}  // namespace game
