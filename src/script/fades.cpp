#include "script/fades.h"

namespace game {

AlphaTween* fade(Node* node, Fade how, std::function<void()> then) {
  auto* fading = node->ensure<AlphaTween>();
  fading->from = how.from;
  fading->to = how.to;
  fading->duration = how.duration;
  fading->delay = how.delay;
  fading->repeat = Repeat::once;
  fading->finished.clear();
  if (then) fading->finished.add(node, std::move(then), true);
  fading->reset();
  fading->play();
  return fading;
}

void stopTweens(Node* node) {
  for (Component* component : node->components())
    if (auto* moving = dynamic_cast<Tween*>(component)) {
      moving->finished.clear();
      moving->setEnabled(false);
    }
}

}  // namespace game
