// Fading a widget in or out.
#pragma once
#include "engine/motion/tween.h"

namespace game {

struct Fade {
  static constexpr float kUsualDelay = 0.1f;

  float from = 0, to = 1;
  float duration = 1;
  float delay = kUsualDelay;
};

// In place of the fade that the node may have.
AlphaTween* fade(Node* node, Fade how, std::function<void()> then = {});
void stopTweens(Node* node);  // where they are, and without their ends

}  // namespace game
