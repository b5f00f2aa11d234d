#include "ui/blocks/lists/empty_note.h"

#include "engine/draw/widget.h"
#include "engine/scene/clock.h"
#include "net/client_helper.h"

namespace game {

// The screen asks in the frame in which it opens or clears the list, before that or after. Like the busy sign the note
// leaves an answer that comes soon its time, or it would flash up in each window.
void EmptyNote::onFrame() {
  constexpr double soon = 1;
  if (std::exchange(isNew_, false)) {
    nextRequest_ = NettyCallback::callbackIndex;
    cameUp_ = Clock::time();
  }
  const bool isLate = ClientHelper::getInstance()->firstUnanswered(false) < nextRequest_;
  words->setActive(!isLate);
  waiting->setActive(isLate);
  node->get<Widget>()->setAlpha(isLate && Clock::time() - cameUp_ < soon ? 0 : 1);
}

}  // namespace game
