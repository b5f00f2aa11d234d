#include "ui/blocks/lists/empty_note.h"

#include "engine/draw/widget.h"
#include "engine/scene/clock.h"
#include "net/client_helper.h"

namespace game {

// The screen sends its request in the frame in which it opens or clears the list, before or after that. So the number
// of the next request is read in the first frame of this note. While a reply is pending, the note stays invisible for a
// moment, like the busy sign: a fast reply would make it flash in every window.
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
