#include "ui/blocks/dialogs/pop.h"

#include "engine/motion/tween.h"

namespace game {

void popIn(Node* panel, std::function<void()> then) {
  constexpr float duration = 0.3f;
  panel->setScale({0.7f, 0.7f, 1});
  auto* growth = tween<ScaleTween>(panel, duration, Vec3(1, 1, 1));
  growth->curve = Curve::dialog();
  growth->finished.clear();
  panel->ensure<AlphaTween>()->setValue(0.01f);
  tween<AlphaTween>(panel, duration, 1.f)->finished.set(panel, std::move(then), true);
}

void popOut(Node* panel, std::function<void()> then) {
  auto* growth = panel->get<ScaleTween>();
  if (!growth) return then();
  growth->finished.set(panel, std::move(then), true);
  growth->playBack();
  if (auto* fading = panel->get<AlphaTween>()) {
    fading->finished.clear();
    fading->playBack();
  }
}

}  // namespace game
