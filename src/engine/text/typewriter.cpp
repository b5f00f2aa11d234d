#include "engine/text/typewriter.h"

#include "engine/scene/clock.h"
#include "engine/text/label.h"

namespace game {

void Typewriter::onStart() {
  if (!writing_) restart();
}

void Typewriter::restart() {
  written_ = 0;
  writing_ = true;
  node->get<Label>()->setShownLetters(0);
}

void Typewriter::finish() {
  if (!writing_) return;
  writing_ = false;
  node->get<Label>()->setShownLetters(-1);
  finished();
}

void Typewriter::onFrame() {
  if (!writing_) return;
  written_ += speed * Clock::frameTime();
  auto* label = node->get<Label>();
  label->setShownLetters(int(written_));
  if (int(written_) >= label->letterCount()) finish();
}

}  // namespace game
