#include "ui/blocks/lists/empty_note.h"

#include <algorithm>

#include "api/connection.h"
#include "engine/draw/widget.h"
#include "engine/scene/clock.h"
#include "net/netty_callback.h"

namespace game {

// The screen sends its request in the frame in which it opens or clears the list, before or after that. So the number
// of the next request is read in the first frame of this note. While a reply is pending, the note stays invisible for a
// moment, like the busy sign: a fast reply would make it flash in every window.
void EmptyNote::onFrame() {
  constexpr double soon = 1;
  if (isNew_) {
    isNew_ = false;
    nextRequest_ = NettyCallback::callbackIndex;
    cameUp_ = Clock::time();
  }
  const bool isLate = NetSender::isAnyPending(nextRequest_);
  words->setActive(!isLate);
  waiting->setActive(isLate);
  node->get<Widget>()->setAlpha(isLate && Clock::time() - cameUp_ < soon ? 0 : 1);
}

void EmptyNote::fit(Vec2 view) {
  constexpr Vec2 whole{408, 233};
  constexpr float smallest = 0.1f, smallestWords = 0.75f;
  const float scale = std::clamp(std::min(view.x / whole.x, view.y / whole.y), smallest, 1.0f);
  node->setScale(scale);
  for (const Ptr<Node>& line : {words, waiting}) line->setScale(std::max(smallestWords / scale, 1.0f));
}

}  // namespace game
